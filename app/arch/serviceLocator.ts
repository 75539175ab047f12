/**
 * Names a service by its interface. Declared beside the interface, under the same name:
 * `export const KeyValueStorage = serviceToken<KeyValueStorage>('KeyValueStorage')`.
 */
export interface ServiceToken<T> {
  readonly name: string
  /** The registered service; an error when there is none. */
  readonly get: T
}

export function serviceToken<T>(name: string): ServiceToken<T> {
  const token: ServiceToken<T> = {
    name,
    get get() {
      return serviceLocator.get(token)
    },
  }
  return token
}

const services = new Map<ServiceToken<unknown>, unknown>()

/** Every service of the process, registered once at start-up. */
export const serviceLocator = {
  registerSingleton<T>(token: ServiceToken<T>, service: T): void {
    if (services.has(token)) throw new Error(`${token.name} is already registered`)
    services.set(token, service)
  },

  /** Replaces a service that was registered earlier, if there is one. */
  registerSingletonOverride<T>(token: ServiceToken<T>, service: T): void {
    services.set(token, service)
  },

  isRegistered(token: ServiceToken<unknown>): boolean {
    return services.has(token)
  },

  unregister(token: ServiceToken<unknown>): void {
    services.delete(token)
  },

  get<T>(token: ServiceToken<T>): T {
    if (!services.has(token)) throw new Error(`${token.name} is not registered`)
    return services.get(token) as T
  },
}

export function getGlobalInstanceOr<T>(token: ServiceToken<T>, fallback: T): T {
  return services.has(token) ? (services.get(token) as T) : fallback
}
