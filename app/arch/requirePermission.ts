import type { PermissionKind } from '#app/platform/contract/phone.ts'
import { platform } from '#app/platform/platform.ts'

const names: Readonly<Record<PermissionKind, string>> = {
  camera: '相机',
  storage: '存储',
  location: '位置',
  microphone: '麦克风',
  photos: '相册',
  mediaLibrary: '媒体库',
  sensors: '传感器',
  bluetooth: '蓝牙',
  notification: '通知',
  contacts: '联系人',
  reminders: '提醒事项',
  activityRecognition: '活动识别',
  phone: '获取手机状态信息',
}

/** Asks the owner for a permission unless it was given. Fails with a text for the user. */
export async function requirePermission(kind: PermissionKind): Promise<void> {
  if ((await platform.permissions.status(kind)) === 'granted') return
  if ((await platform.permissions.request(kind)) === 'granted') return
  throw new Error(`请授予${names[kind]}权限`)
}
