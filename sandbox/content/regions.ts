/** A server area that games are played in. */
export interface Region {
  readonly id: string
  readonly name: string
  /** In which its games speak to players, where that isn't Chinese. */
  readonly language?: string
  /** Milliseconds to its servers without acceleration. */
  readonly direct: number
  /** Milliseconds from the gateways that lead there. */
  readonly beyond: Readonly<Record<string, number>>
}

export const regions: readonly Region[] = [
  {
    id: '11',
    name: '日服',
    language: 'ja',
    direct: 96,
    beyond: { '上海 BGP': 24, '广州 BGP': 38, '东京 03': 2 },
  },
  {
    id: '12',
    name: '韩服',
    language: 'ko',
    direct: 88,
    beyond: { '上海 BGP': 21, '香港 01': 36, '东京 03': 28 },
  },
  {
    id: '13',
    name: '港澳台服',
    direct: 62,
    beyond: { '上海 BGP': 28, '广州 BGP': 7, '香港 01': 2 },
  },
  {
    id: '21',
    name: '东南亚服',
    direct: 134,
    beyond: { '广州 BGP': 39, '香港 01': 33, '新加坡 02': 2 },
  },
  {
    id: '31',
    name: '美服',
    language: 'en',
    direct: 241,
    beyond: { '上海 BGP': 127, '香港 01': 146, '东京 03': 99 },
  },
  {
    id: '41',
    name: '欧服',
    language: 'en',
    direct: 287,
    beyond: { '上海 BGP': 171, '香港 01': 178, '法兰克福 01': 4 },
  },
]
