/** How the application was built (`VITE_FLAVOR`); a production build has no flavour. */
export type Flavor = 'test'

export const Flavor = {
  fromEnv(): Flavor | undefined {
    return import.meta.env.VITE_FLAVOR === 'test' ? 'test' : undefined
  },

  get isTest(): boolean {
    return Flavor.fromEnv() === 'test'
  },
}
