/*
 * Labels the permissions, and also serves as their list at run time: the panel makes a checkbox
 * for each key, and `runOwnerPanel` asks the owner about each key to find the refused ones.
 */
import type { Permission } from '#device/Owner.ts'

export const permissionNames: Readonly<Record<Permission, string>> = {
  vpn: 'VPN 连接',
  notification: '通知',
  camera: '相机',
  photos: '相册',
  storage: '存储',
  location: '位置',
  microphone: '麦克风',
  mediaLibrary: '媒体库',
  sensors: '传感器',
  bluetooth: '蓝牙',
  contacts: '联系人',
  reminders: '提醒事项',
  activityRecognition: '活动识别',
  phone: '手机状态',
  appList: '应用列表',
  usageAccess: '应用使用情况',
  overlay: '悬浮窗',
  phoneNumber: '本机号码登录',
  weChatLogin: '微信登录',
  payment: '付款',
}
