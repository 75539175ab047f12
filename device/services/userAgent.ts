/*
 * Names one fixed mobile browser on Android, whatever machine this runs on.
 */
import type { ServiceFactory } from '#device/Phone.ts'

export const userAgent: ServiceFactory<'webview_useragent'> = () => ({
  getPlatformUserAgent: () =>
    'Mozilla/5.0 (Linux; Android 14; Desktop) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/140.0.0.0 Mobile Safari/537.36',
})
