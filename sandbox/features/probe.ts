import { PlainAnswer } from '#sandbox/answers.ts'
import type { FeatureFactory } from '#sandbox/Feature.ts'

/** The front page of every host: it only shows that the internet can be reached. */
export const probe: FeatureFactory = () => ({
  'GET /': { open: true, handle: () => new PlainAnswer(200) },
})
