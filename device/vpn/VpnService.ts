import { PlatformException } from '#app/platform/PlatformException.ts'
import type { Phone } from '#device/Phone.ts'
import { folders, realPath } from '#device/paths.ts'
import type { WorkerFault } from '#device/vpn/WorkerControl.ts'
import { WorkerProcess } from '#device/vpn/WorkerProcess.ts'

/** Id of the ongoing notification, under which the application cancels it on some phones. */
const notificationId = 143

/** The phone's VPN service: one worker at a time, and the notification that tells of it. */
export class VpnService {
  readonly #phone: Phone
  #worker: WorkerProcess | undefined
  #fault: WorkerFault | null = null

  constructor(phone: Phone) {
    this.#phone = phone
  }

  get isRunning(): boolean {
    return this.#worker !== undefined
  }

  get fault(): WorkerFault | null {
    return this.#fault
  }

  /** Makes the worker fail in this way, at once and after every start, until it's taken back. */
  set fault(fault: WorkerFault | null) {
    this.#fault = fault
    if (this.#worker) void this.#instruct(this.#worker)
  }

  /** Answers whether a worker runs now, which takes the owner's permission. */
  async start(title: string, text: string, payload: string): Promise<boolean> {
    void this.#worker?.end()
    const { data, owner, provider } = this.#phone
    if (owner.permission('vpn') !== 'granted') return false
    const worker = new WorkerProcess({
      folder: realPath(data, `${folders.cache}/gateway`),
      provider: { domain: provider.domain, local: provider.local },
    })
    this.#worker = worker
    const stopWatching = owner.listen('connectivity', () => void this.#instruct(worker))
    void worker.ended.then(() => {
      stopWatching()
      if (this.#worker !== worker) return
      this.#worker = undefined
      owner.cancel(notificationId)
    })
    const isReady = await this.#instruct(worker)
    if (!isReady || this.#worker !== worker) return false
    owner.post({ id: notificationId, title, text }, () => {
      owner.hand('accelerationTap', payload)
    })
    return true
  }

  async stop(): Promise<void> {
    await this.#worker?.end()
  }

  /** Sends the worker to the application at this port. */
  async connect(port: number): Promise<void> {
    if (!this.#worker) throw new PlatformException('not_found', 'No VPN worker runs')
    await this.#worker.control.connect(port)
  }

  /** Whether the worker made the connection that comes from this address. */
  async owns(address: string, port: number): Promise<boolean> {
    return (await this.#worker?.control.owns(address, port).catch(() => false)) ?? false
  }

  /** Answers whether the worker has heard it. */
  #instruct(worker: WorkerProcess): Promise<boolean> {
    const { online } = this.#phone.owner
    return worker.control.behave({ online, fault: this.#fault }).then(
      () => true,
      () => false,
    )
  }
}
