/*
 * Runs `toastError` over a table of failures and compares the warnings that reach `toast` with the
 * expected text, where undefined stands for no toast at all.
 */
import { expect, test, vi } from 'vitest'
import { RemoteException } from '#app/http/RemoteException.ts'
import { toastError } from '#app/http/toastError.ts'
import { PlatformException } from '#app/platform/PlatformException.ts'
import { toast } from '#app/ui/overlay/toast.tsx'

const answer = {
  status: 'failed',
  msg: '余额不足',
  version: '',
  protocol: undefined,
  result: null,
} as const

// The optional third column is the caller's own message. It gives even an aborted request a toast,
// while the blank one in the last row leaves the failure's own text in place.
test.each<[failure: unknown, text: string | undefined, message?: string]>([
  ['请先安装微信', '请先安装微信'],
  [new Error('读取失败'), '读取失败'],
  [new PlatformException('refused', '没有权限'), '没有权限'],
  [new PlatformException('refused'), '内部错误'],
  [new RemoteException('serverDefined', { message: '请稍后再试', answer }), '请稍后再试'],
  [new RemoteException('serverDefined', { answer }), '未知错误'],
  [new RemoteException('network', { cause: new Error('reset') }), '网络错误'],
  [new RemoteException('noInternet'), '网络错误'],
  [new RemoteException('badCertificate'), '证书错误'],
  [new RemoteException('timeout'), '未知错误'],
  [new RemoteException('aborted'), undefined],
  [new RemoteException('aborted'), '加载失败', '加载失败'],
  [new Error('读取失败'), '读取失败', ' '],
])('%s is told as %s', (failure, text, message) => {
  const warn = vi.spyOn(toast, 'warning').mockResolvedValue()
  toastError(failure, message)
  // Compares the whole list of calls, so a second toast fails a row just as a wrong text does.
  expect(warn.mock.calls).toEqual(text === undefined ? [] : [[text]])
})
