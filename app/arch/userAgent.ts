/*
 * Builds the user agent from the browser's own name and the tags of this application. The name
 * comes from the platform, with a fixed text in its place when that fails or is empty; the tags
 * are worked out anew at each call, so a changed setting counts from the next one.
 */
import { BrimloKeyValues } from '#app/arch/BrimloKeyValues.ts'
import { Flavor } from '#app/arch/Flavor.ts'
import { remember } from '#app/arch/remember.ts'
import { notBlankStr } from '#app/arch/texts.ts'
import { platform } from '#app/platform/platform.ts'

/**
 * Ends in a space because the tags are joined straight on to it.
 */
const unknownBrowser =
  'Mozilla/5.0 (Phone; android) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/114.0.0.0 Safari/537.36  Mobile '

const getBrowser = remember(() => platform.webview_useragent.getPlatformUserAgent())

/** How requests and web pages introduce themselves. */
export async function getDefaultUserAgent(url?: URL): Promise<string> {
  const browser = await getBrowser().catch(() => null)
  return (browser ? `${browser} ` : unknownBrowser) + makeTags(url)
}

/** Test builds name the version of the server, and of the web pages, that shall answer. */
function makeTags(url?: URL): string {
  const plain = 'ApiDralen/1.0'
  if (!Flavor.isTest) return plain
  const part = BrimloKeyValues.partRylaiServiceTag.get()
  const prefixes = BrimloKeyValues.partRylaiServiceTagPrefixList.get() ?? []
  // The part tag counts for every request when there is no address or no prefix to compare,
  // otherwise just for paths that start with one of them.
  const meant = !url || !prefixes.length || prefixes.some((each) => url.pathname.startsWith(each))
  // A blank part tag gives way to the general one.
  const tag = [meant ? part : undefined, BrimloKeyValues.rylaiServiceTag.get()].find(notBlankStr)
  const branch = BrimloKeyValues.webBranch.get()
  const server = tag ? `RylaiServiceTag/${tag}` : plain
  return notBlankStr(branch) ? `${server} WebBranch/${branch}` : server
}
