import { IBrimloAuthService } from '#app/arch/IBrimloAuthService.ts'
import { IBrimloRouteNavigator } from '#app/arch/IBrimloRouteNavigator.ts'
import { BrimloAlert } from '#app/ui/overlay/BrimloAlert.tsx'

/**
 * Whether somebody is signed in. If not, the user is asked to; the answer stays no, because the way
 * to the login leaves the page behind.
 */
export async function ensureLoggedIn(): Promise<boolean> {
  if (IBrimloAuthService.get.hasLoggedIn) return true
  await showNeedLoginDialog()
  return false
}

export function showNeedLoginDialog(): Promise<unknown> {
  return BrimloAlert.show('提示', {
    contentWidget: '该功能需要登录使用',
    cancelText: '取消',
    confirmText: '去登录',
    onConfirm(close) {
      close()
      void IBrimloRouteNavigator.get.navigate('/login')
    },
  })
}
