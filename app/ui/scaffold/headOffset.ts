interface AppBarWidths {
  readonly bar: number
  readonly leading: number
  readonly head: number
  readonly tail: number
}

/** Where the title of an app bar begins: in the middle of the bar if it then keeps clear of both ends. */
export function headOffset({ bar, leading, head, tail }: AppBarWidths): number {
  const centred = (bar - head) / 2
  return centred >= leading && centred + head <= bar - tail ? centred : leading
}
