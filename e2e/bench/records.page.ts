import { AccGameItem } from '#app/accelerator/engine/records/AccGameItem.ts'
import { readJson } from '#app/arch/records/readJson.ts'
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
export function ratio(): number {
  const read = () => (readJson(text) as unknown[]).map((game) => AccGameItem.fromJson(game))
  return compare(read, () => JSON.parse(text))
}
