/*
 * Starts the VPN worker as a child process and gives the phone two things to hold it by: a remote
 * control whose calls travel over the IPC pipe, and a promise for its end. The options go along
 * once, as a JSON argument.
 */
import { type ChildProcess, fork } from 'node:child_process'
import { fileURLToPath } from 'node:url'
import { Connection } from '#app/platform/Connection.ts'
import type { Remote } from '#app/platform/Contract.ts'
import { makeRemote } from '#app/platform/makeRemote.ts'
import { pipeTransport } from '#device/vpn/pipeTransport.ts'
import type { WorkerControl } from '#device/vpn/WorkerControl.ts'
import type { WorkerOptions } from '#device/vpn/worker.ts'

/** The VPN worker as the phone holds it. It ends with the pipe to it, however the phone ends. */
export class WorkerProcess {
  readonly control: Remote<WorkerControl>
  readonly ended: Promise<void>
  readonly #process: ChildProcess

  constructor(options: WorkerOptions) {
    this.#process = fork(
      fileURLToPath(new URL('./worker.ts', import.meta.url)),
      [JSON.stringify(options)],
      {
        // The loader is found from here.
        cwd: fileURLToPath(new URL('../..', import.meta.url)),
        execArgv: ['--import', 'tsx'],
        stdio: ['ignore', 'ignore', 'inherit', 'ipc'],
      },
    )
    const connection = new Connection(pipeTransport(this.#process))
    this.control = makeRemote((method, args) => connection.call('worker', method, args))
    this.ended = new Promise((resolve) => {
      // A process that couldn't be started emits "error" and may never emit "exit"; listening to
      // both keeps `end` from waiting forever.
      this.#process.once('exit', () => resolve())
      this.#process.once('error', () => resolve())
    })
  }

  async end(): Promise<void> {
    // Calling this again does no harm: the promise stays resolved once the process has gone.
    this.#process.kill()
    await this.ended
  }
}
