import { BrimloKeyValues } from '#app/arch/BrimloKeyValues.ts'
import { logger } from '#app/arch/logger.ts'
import { readJson } from '#app/arch/records/readJson.ts'
import { notBlankStr } from '#app/arch/texts.ts'
import { SpecialMockResultItem } from '#app/domain/mock/SpecialMockResultItem.ts'
import type { Interceptor } from '#app/http/ApiRequest.ts'

/** Test builds can let the developers' server of canned answers stand in, for some requests or all. */
export const redirectToMock: Interceptor = (request, send) => {
  const server = BrimloKeyValues.mockServerHost.get()
  const chosen = BrimloKeyValues.selectedSpecialMock.get()
  const mock = chosen ? SpecialMockResultItem.fromJson(readJson(chosen)) : undefined
  const all = BrimloKeyValues.fullMockEnabled.get() ?? false
  if (notBlankStr(server) && (all || answers(mock, request.url))) {
    if (all) logger.w(`Full mock enabled, redirecting ${request.url.pathname}`)
    request.url = new URL(request.url.pathname + request.url.search, server)
    const name = BrimloKeyValues.selectedSpecialMockPath.get() ?? mock?.name
    if (mock && name) request.headers.set('brimlo_special_mock', encodeURIComponent(name))
  }
  return send(request)
}

/** The first address of the same path decides: one of its parameters must be the same, if it has any. */
function answers(
  mock: SpecialMockResultItem | undefined,
  { pathname, searchParams }: URL,
): boolean {
  const match = mock?.mockList
    ?.map((address) => new URL(address, 'http://mock'))
    .find((address) => address.pathname === pathname)
  const wanted = [...(match?.searchParams ?? [])]
  return (
    match !== undefined &&
    (wanted.length === 0 || wanted.some(([name, value]) => searchParams.get(name) === value))
  )
}
