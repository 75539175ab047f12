/*
 * Measures in the browser how much longer the program's own readers take than a bare `JSON.parse`
 * of the same text. Both texts are made once, when the module loads, so that making them stays out
 * of the measured time. Each exported function hands `compare` the full reading and the bare
 * parsing, and answers what it finds.
 */
import { AccGameItem } from '#app/accelerator/engine/records/AccGameItem.ts'
import { type JsonMap, readJson } from '#app/arch/records/readJson.ts'
import { readView } from '#app/domain/uiDsl/readView.ts'
import { compare } from './median.ts'

const text = JSON.stringify(
  Array.from({ length: 2000 }, (_, index) => ({
    name: `星海远征 ${index}`,
    appid: `${10_000 + index}`,
    icon: `https://img.brimlo.test/icons/${index}.png`,
    score_new: 8.5,
    is_release: 1,
    tags: [
      { id: 1, name: '冒险', highlight: 0 },
      { id: 2, name: '多人', highlight: 1 },
    ],
    android_packages: [{ name: `com.example.game${index}`, version: 12, apk_size: '1.2GB' }],
    acc_info: {
      acc_id: index,
      region_list: [
        { region_id: '1', region_name: '亚服' },
        { region_id: '2', region_name: '欧服' },
      ],
      is_download: true,
      default_region_id: '1',
    },
  })),
)

/** What reading a whole answer costs, from its text to its records, against `JSON.parse` alone. */
export function recordsRatio(): number {
  // Parsing alone would leave out the records, so each of the 2,000 games also goes through
  // `fromJson`.
  const read = () => (readJson(text) as unknown[]).map((game) => AccGameItem.fromJson(game))
  return compare(read, () => JSON.parse(text))
}

/**
 * One card is three nodes: itself, an image and a text. The 100 cards below thus make 300, besides
 * the outer node that holds them.
 */
const card = (index: number) => ({
  type: 'linear',
  view_id: `card${index}`,
  orientation: 1,
  width: -2,
  padding: { left: 12, right: 12, top_expression: 'h 50 /' },
  background: { background_color: '#ffffff#242628', background_corner_radius: 8 },
  click_action_list: ['{"protocol_type":"openWindow","url":"https://web.brimlo.test/"}'],
  children: [
    { type: 'image', image_url: 'https://img.brimlo.test/a.png', width: 48, height: 48 },
    { type: 'text', text: `星海远征 ${index}`, text_size: 14, text_color: '#14191e#e1e2e3' },
  ],
})
const view = JSON.stringify({
  type: 'linear',
  children: Array.from({ length: 100 }, (_, i) => card(i)),
})

/** The same for a server-described view of 300 nodes. */
export function viewRatio(): number {
  // The browser's clock counts in tenths of a millisecond, and one view takes hardly more.
  const often = (run: () => void) => () => {
    // Both sides repeat 20 times, so the ratio between them stays that of a single run.
    for (let time = 0; time < 20; time++) run()
  }
  return compare(
    often(() => readView(readJson(view) as JsonMap)),
    often(() => JSON.parse(view)),
  )
}
