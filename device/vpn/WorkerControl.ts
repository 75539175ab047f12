/**
 * How a worker can fail until it is told otherwise:
 * - "dies": its process ends with the next command
 * - "breaks": it reports an error of its own with every command
 * - "hangs": it takes everything and answers nothing
 * - "late": it says everything after 4 seconds, later than the application waits
 * - "rubbish": it sends bodies that are no packet, and calls and answers with wrong values
 * - "twice": it says everything twice
 * - "loses": the tunnel lets nothing through
 */
export type WorkerFault = 'dies' | 'breaks' | 'hangs' | 'late' | 'rubbish' | 'twice' | 'loses'

/** What the phone tells and asks its worker over the pipe between them. */
export interface WorkerControl {
  behave(as: { online: boolean; fault: WorkerFault | null }): void
  /** Comes to the application at this loopback port. */
  connect(port: number): void
  /** Whether the connection from this address to the application is the worker's. */
  owns(address: string, port: number): boolean
}
