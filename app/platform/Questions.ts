interface Waiting<Answer> {
  resolve(answer: Answer): void
  reject(error: Error): void
}

/** What one end of a connection asked the other one, until the answers come. */
export class Questions<Answer> {
  readonly #waiting = new Map<number, Waiting<Answer>>()
  #lastId = 0

  /** `send` puts the question on its way, under the id that its answer will bear. */
  ask(send: (id: number) => void): Promise<Answer> {
    return new Promise((resolve, reject) => {
      const id = ++this.#lastId
      this.#waiting.set(id, { resolve, reject })
      send(id)
    })
  }

  resolve(id: number, answer: Answer): void {
    this.#take(id)?.resolve(answer)
  }

  reject(id: number, error: Error): void {
    this.#take(id)?.reject(error)
  }

  /** Nobody is there any more to answer. */
  rejectAll(error: Error): void {
    for (const id of [...this.#waiting.keys()]) this.reject(id, error)
  }

  #take(id: number): Waiting<Answer> | undefined {
    const waiting = this.#waiting.get(id)
    this.#waiting.delete(id)
    return waiting
  }
}
