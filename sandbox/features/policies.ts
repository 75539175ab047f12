import type { FeatureFactory } from '#sandbox/Feature.ts'
import { webPage } from '#sandbox/webPage.ts'

const userAgreement = `
<section>
<h1>用户协议</h1>
<p class="quiet">自 2026 年 1 月 1 日起生效</p>
<h2>一、我们提供什么</h2>
<p>Pindle加速器为你选择的游戏改善网络线路，并提供玩家社区。加速只作用于你选中的游戏，其他应用照常联网。</p>
<h2>二、你的账号</h2>
<p>账号归你本人使用。请保管好登录信息；发现他人冒用时，请立即告诉我们，我们会先冻结账号，再与你核实。</p>
<h2>三、请不要这样做</h2>
<ul>
<li>借助本服务作弊、攻击他人，或绕过游戏自身的规则；</li>
<li>发布违法、侵权或骚扰他人的内容；</li>
<li>转售、拆解或干扰本服务。</li>
</ul>
<h2>四、会员与付款</h2>
<p>价格与时长以付款页为准。因我们的故障而无法使用的时间，会如数补到你的会员期内。</p>
<h2>五、服务变更</h2>
<p>协议有重要改动时，我们会提前七天在应用内通知。你不同意的话，可以停止使用并注销账号。</p>
</section>`

const privacyPolicy = `
<section>
<h1>隐私政策</h1>
<p class="quiet">自 2026 年 1 月 1 日起生效</p>
<h2>一、我们收集什么</h2>
<ul>
<li>账号信息：用户编号、昵称、头像，以及你绑定的手机号；</li>
<li>设备信息：机型、系统版本、设备标识，用来识别登录并排查故障；</li>
<li>应用列表：只用来找出你手机里可以加速的游戏；</li>
<li>加速数据：线路、延迟与流量，不包含通信内容。</li>
</ul>
<h2>二、我们怎样使用</h2>
<p>只用来提供加速与社区服务、保障账号安全和改进线路。在你同意本政策之前，我们不会上传任何信息。</p>
<h2>三、与谁共享</h2>
<p>我们不出售你的信息。只有在你主动使用支付、分享或第三方登录时，才会向对应的服务方提供必需的部分。</p>
<h2>四、保存与删除</h2>
<p>加速数据保存三十天。注销账号后，我们会在十五天内删除你的个人信息，法律要求保留的除外。</p>
<h2>五、你的选择</h2>
<p>你可以随时在设置中查看、更正或删除信息，也可以在系统设置中收回任何一项权限。</p>
</section>`

export const policies: FeatureFactory = () => ({
  'GET /account/privacy_introduce/': {
    open: true,
    handle({ query }) {
      if (query.type === '1') return webPage('用户协议', userAgreement)
      if (query.type === '2') return webPage('隐私政策', privacyPolicy)
      return webPage('Pindle加速器服务及隐私政策', userAgreement + privacyPolicy)
    },
  },
})
