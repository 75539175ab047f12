import type { FeatureFactory } from '#sandbox/Feature.ts'

/** Everything the provider answers, loaded with the first request. */
export const features: readonly (() => Promise<FeatureFactory>)[] = [
  async () => (await import('#sandbox/features/games.ts')).games,
  async () => (await import('#sandbox/features/pictures.ts')).pictures,
  async () => (await import('#sandbox/features/policies.ts')).policies,
  async () => (await import('#sandbox/features/probe.ts')).probe,
]
