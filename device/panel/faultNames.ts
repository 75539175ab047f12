/*
 * Labels the fault choices of the panel; a `WorkerFault` without a label is a type error.
 */
import type { WorkerFault } from '#device/vpn/WorkerControl.ts'

export const faultNames: Readonly<Record<WorkerFault, string>> = {
  dies: '崩溃',
  breaks: '报错',
  hangs: '无响应',
  late: '响应太晚',
  rubbish: '乱响应',
  twice: '重复响应',
  loses: '全部丢包',
}
