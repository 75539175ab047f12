import { expect, test } from 'vitest'
import { games } from '#sandbox/content/games.ts'
import { ask, testSandbox } from '#sandbox/testSandbox.ts'

test('every game has an icon and a cover of its own', async () => {
  await using sandbox = await testSandbox()
  const draw = async (kind: string, width: number, height: number) => {
    const pictures = await Promise.all(
      games.map(({ id }) => ask(sandbox, `/game/${kind}/${id}.png`)),
    )
    for (const { headers, bytes } of pictures) {
      expect(headers).toMatchObject({
        'content-type': 'image/png',
        'access-control-allow-origin': '*',
      })
      expect([bytes.readUInt32BE(16), bytes.readUInt32BE(20)]).toEqual([width, height])
    }
    expect(new Set(pictures.map(({ bytes }) => bytes.toString('base64'))).size).toBe(games.length)
  }
  await draw('icon', 256, 256)
  await draw('cover', 640, 360)
})
