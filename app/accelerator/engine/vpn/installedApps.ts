import { BrimloAccKeyValues } from '#app/arch/BrimloAccKeyValues.ts'
import { notBlankStr } from '#app/arch/texts.ts'
import { platform } from '#app/platform/platform.ts'
import { BrimloAlert } from '#app/ui/overlay/BrimloAlert.tsx'

const separator = ','

/** The packages on the phone. Offers the phone's settings when it keeps them to itself. */
export async function getUserInstalledApks(): Promise<readonly string[]> {
  const found = (await platform.vpn_service_plugin.getUserInstalledApks()) ?? []
  const names = found.map(String).filter(notBlankStr)
  if (await isWithheld(names)) {
    const settle = await BrimloAlert.show<boolean>('权限不足', {
      contentWidget:
        '未获取到已安装应用列表权限导致无法生成您的加速游戏列表，请前往[设置->权限管理->读取应用列表]打开该权限',
      confirmText: '前往设置',
      cancelText: '取消',
      onConfirm: (close) => close(true),
      // Several who look for the games ask it together.
      tag: 'installedApps',
      keepSingle: true,
    })
    if (settle) {
      await platform.vpn_service_plugin.toAppDetailsSetting()
      throw new Error('前往设置页面，请重新打开本地加速页面')
    }
  }
  BrimloAccKeyValues.installedApks.set(names.join(separator))
  return names
}

/** The packages as they were last seen, if ever. */
export function getUserInstalledApksFromDisk(): readonly string[] {
  return BrimloAccKeyValues.installedApks.get()?.split(separator) ?? []
}

/** A phone that withholds the list names this application alone. */
async function isWithheld(names: readonly string[]): Promise<boolean> {
  const [only, ...others] = names
  return others.length === 0 && only === (await platform.info.package()).packageName
}
