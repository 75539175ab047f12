/*
 * Turns a hand-written catalogue into the full list of games when the module loads. Names, kinds
 * and taglines come from the catalogue, and the remaining details are drawn from a random
 * generator made from the game's name. Package name and domain are both built from one drawn
 * studio and the art key.
 */
import type { drawings } from '#sandbox/art/drawings.ts'
import { randomFor } from '#sandbox/art/random.ts'
import { type Region, regions } from '#sandbox/content/regions.ts'

export interface Game {
  readonly id: number
  /**
   * Also the key in the catalogue, whose type demands an entry for every drawing, so adding a
   * drawing without a game does not compile.
   */
  readonly art: keyof typeof drawings
  readonly name: string
  readonly kinds: readonly string[]
  readonly tagline: string
  /** Out of 10. */
  readonly score: number
  readonly megabytes: number
  readonly released: Date
  readonly packageName: string
  /** Below which its servers are called. */
  readonly domain: string
  /** Accelerated without a membership. */
  readonly isFree: boolean
  /** Where its servers stand, the usual one first. */
  readonly regions: readonly Region[]
}

/**
 * The draw is scaled to the length of this list, so adding or removing a studio can give existing
 * games another package name and domain.
 */
const studios = ['paperkite', 'lanmu', 'ninewells', 'saltbridge', 'hemugames']

/** By what their art shows, the most played first. New ones go to the end: the place gives the id. */
const catalogue: Readonly<
  Record<Game['art'], readonly [name: string, kinds: string, tagline: string]>
> = {
  fox: ['狐火巡礼', '角色扮演 二次元', '提一盏狐火，走完九十九座荒祠'],
  mecha: ['铁眠机师', '射击 科幻', '沉睡百年的机甲，只听你的口令'],
  ship: ['咸风商会', '策略 航海', '一船盐起家，把商旗插到海图边缘'],
  neonRoad: ['霓虹外环线', '竞速 多人', '午夜的环城高速，没有限速，只有对手'],
  crown: ['碎镜王冠', '卡牌 策略', '每块碎镜里，都有一个不同的你登基'],
  sword: ['墨岭剑匣', '武侠 动作', '十二把剑，十二种出鞘的理由'],
  dumpling: ['团子擂台', '派对 休闲', '软是软了点，出拳可不含糊'],
  scope: ['折光靶场', '射击 竞技', '子弹会拐弯，胜负在镜面之间'],
  dragon: ['赤鳞契约', '角色扮演 多人', '与火山下的古龙，签一份百年之约'],
  gate: ['第七道城门', '塔防 策略', '前六道已经失守，天亮还有一个时辰'],
  whale: ['雾港鲸歌', '冒险 剧情', '跟着一头老鲸，驶出散不去的雾'],
  planet: ['环带拓荒', '建造 科幻', '在行星环上，种下第一棵树'],
  helmet: ['云梯骑士团', '战棋 策略', '城墙很高，好在骑士们也会爬梯子'],
  cards: ['纸牌方舟', '卡牌 肉鸽', '洪水将至，你只能带走五十二张牌'],
  car: ['赤砂漂移', '竞速 单机', '三千公里戈壁，一箱油，一张手绘地图'],
  skull: ['骨笛地宫', '肉鸽 动作', '笛声一响，地宫就换一副骨架'],
  bow: ['麦浪猎手', '动作 开放世界', '风从麦田来，箭往山那边去'],
  football: ['雨战十一人', '体育 竞技', '大雨、烂泥，和补时最后一分钟'],
  chess: ['琉璃棋局', '策略 竞技', '落子有声，棋子会碎'],
  submarine: ['深潜十二哩', '生存 建造', '氧气还剩四成，声呐上多了一个点'],
  basketball: ['天井篮球社', '体育 剧情', '老楼天井里，藏着全城最好的半场'],
  tiles: ['雀隐茶楼', '棋牌 休闲', '一壶茶，四方客，牌桌上不问来路'],
  train: ['霜线慢车', '模拟 剧情', '每一站都有人上车，也有人不再下车'],
  bee: ['蜂巢议会', '策略 多人', '六边形的国会里，人人有刺'],
  panda: ['竹节武馆', '格斗 休闲', '先吃饱，再比武'],
  crystals: ['晶脉矿车', '放置 休闲', '矿车自己会跑，你只管数晶石'],
  volcano: ['火山面包房', '模拟 经营', '炉火不用添柴，就是偶尔会喷发'],
  lantern: ['深井回声', '恐怖 解谜', '朝井里喊一声，别等它回答'],
  rocket: ['向月投递', '休闲 物理', '包裹易碎，月球很远，燃料刚好'],
  owl: ['夜枭邮局', '模拟 治愈', '只在夜里营业，只送没寄出的信'],
  turtle: ['背岛而行', '建造 治愈', '岛会走路，你的家也是'],
  potion: ['三勺炼金铺', '消除 经营', '第一勺救人，第二勺赚钱，第三勺别问'],
  cat: ['屋檐第九夜', '跑酷 冒险', '整座城的屋顶，都是猫的近路'],
  mountain: ['八千级石阶', '冒险 单机', '山顶什么都没有，除了你自己'],
  headphones: ['耳机里的雨林', '音乐 休闲', '每个节拍落下，都有一棵树长高'],
  mushroom: ['蘑菇测绘局', '探索 休闲', '给会发光的森林，画第一张地图'],
  balloon: ['气球远征队', '冒险 休闲', '风往哪儿吹，今天就去哪儿'],
  hourglass: ['逆流沙漏', '平台 解谜', '沙子往上流的时候，门就开了'],
  deer: ['苔原来信', '冒险 治愈', '替一头白鹿，把信送到极光下面'],
  gearFlower: ['发条苗圃', '解谜 治愈', '浇水之前，请先上紧发条'],
  lighthouse: ['守灯人夜记', '模拟 剧情', '一座灯塔，三百六十五个醒着的夜'],
  jellyfish: ['水母灯会', '音乐 治愈', '海面以下，也有元宵节'],
  tank: ['履带与雏菊', '射击 策略', '坦克碾过的地方，第二年开满了花'],
  penguin: ['浮冰冠军杯', '体育 派对', '赛场每分钟小一圈，裁判是海豹'],
  axes: ['北墙十二斧', '动作 生存', '墙外有雪，雪里有光，光里有东西'],
  ghost: ['胆小鬼旅馆', '模拟 恐怖', '客人都是活人，老板怕得要命'],
  paperPlane: ['纸翼王牌', '飞行 竞技', '折痕就是涂装，窗台就是航母'],
  noodles: ['凌晨一碗面', '经营 剧情', '汤底熬了一夜，故事刚好听完'],
  dinosaur: ['白垩快跑', '跑酷 休闲', '后面是陨石，前面还是陨石'],
  shield: ['盾墙之后', '战棋 多人', '左边的人护着你，你护着右边的人'],
  robot: ['拧螺丝的小八', '解谜 治愈', '工厂早就关门了，它还在准时上班'],
  mask: ['假面纳凉会', '冒险 二次元', '庙会散场以前，别摘下面具'],
  guitar: ['地下室巡演', '音乐 剧情', '第一场观众三个，其中一个是房东'],
  dice: ['六面迷宫', '肉鸽 策略', '每掷一次，脚下就换一面'],
  ufo: ['菜地不明物', '休闲 科幻', '外星人只想要一颗完整的卷心菜'],
  chest: ['箱中还有箱', '放置 探索', '最小的那只箱子里，装着你现在的房间'],
  octopus: ['八臂调酒师', '经营 休闲', '八只手不够用，因为客人有九个'],
  bomb: ['三秒引线', '派对 多人', '传下去！别问，传下去'],
  cactus: ['仙人掌警长', '射击 单机', '整个镇子，只有他从不口渴'],
  rabbit: ['月兔夜班', '模拟 二次元', '今晚要捣的不是药，是客户的需求'],
  key: ['借来的钥匙', '解谜 剧情', '它能打开所有的门，除了你家的'],
  windmill: ['风车镇年鉴', '建造 经营', '风向每季一换，镇子跟着转身'],
}

/**
 * The first entry, fox, gets id 20101 and the second, mecha, 20102.
 */
export const games: readonly Game[] = Object.entries(catalogue).map(
  ([art, [name, kinds, tagline]], place) => {
    // The draws are used up in the order the code runs, so moving a property below, or adding a
    // draw between them, changes the values that follow. The filter draws once for each region
    // except home, so a longer region list also shifts isFree.
    const random = randomFor(name)
    // Needs a list with at least one element, since the cast hides the undefined an empty one
    // would give.
    const pick = <T>(list: readonly T[]) => list[Math.floor(random() * list.length)] as T
    const home = pick(regions)
    // With draws from 0 up to but not including 1, scores run from 7.2 to 9.7. Squaring favours
    // small downloads: a draw of 0.5 gives 990 megabytes, not 1890. Months count on from January
    // 2023, so 14 becomes March 2024, and days stop at 28 to exist in every month.
    return {
      id: 20101 + place,
      art: art as Game['art'],
      name,
      kinds: kinds.split(' '),
      tagline,
      score: Math.round(72 + random() * 25) / 10,
      megabytes: Math.round(90 + random() ** 2 * 3600),
      released: new Date(Date.UTC(2023, Math.floor(random() * 36), 1 + Math.floor(random() * 28))),
      ...addressesOf(pick(studios), art.toLowerCase()),
      regions: [home, ...regions.filter((region) => region !== home && random() < 0.45)],
      isFree: random() < 0.2,
    }
  },
)

/**
 * For neonRoad and the studio lanmu this gives com.lanmu.neonroad and neonroad.lanmu.example. It
 * has to stay a function declaration, which is hoisted, because the list above calls it while the
 * module loads.
 */
function addressesOf(studio: string, game: string): Pick<Game, 'packageName' | 'domain'> {
  return { packageName: `com.${studio}.${game}`, domain: `${game}.${studio}.example` }
}

/** By which the acceleration knows a game. */
export function accIdOf({ id }: Game): string {
  // Game 20101 becomes the string 70101; the fixed offset keeps different games apart.
  return String(id + 50_000)
}
