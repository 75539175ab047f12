import type { FeatureFactory } from '#sandbox/Feature.ts'

/** Everything the provider answers, loaded with the first request. */
export const features: readonly (() => Promise<FeatureFactory>)[] = [
  async () => (await import('#sandbox/features/acceleration.ts')).acceleration,
  async () => (await import('#sandbox/features/auth.ts')).auth,
  async () => (await import('#sandbox/features/flags.ts')).flags,
  async () => (await import('#sandbox/features/games.ts')).games,
  async () => (await import('#sandbox/features/membership.ts')).membership,
  async () => (await import('#sandbox/features/monitor.ts')).monitor,
  async () => (await import('#sandbox/features/pictures.ts')).pictures,
  async () => (await import('#sandbox/features/policies.ts')).policies,
  async () => (await import('#sandbox/features/probe.ts')).probe,
  async () => (await import('#sandbox/features/remarks.ts')).remarks,
  async () => (await import('#sandbox/features/tracking.ts')).tracking,
  async () => (await import('#sandbox/features/uploads.ts')).uploads,
  async () => (await import('#sandbox/features/weChat.ts')).weChat,
]
