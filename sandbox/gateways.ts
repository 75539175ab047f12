/*
 * Starts a gateway for each named route, with the delay, jitter and loss listed for it.
 */
import { Gateway, type Route } from '#sandbox/Gateway.ts'

const routes: Readonly<Record<string, Route>> = {
  '上海 BGP': { delay: 9, jitter: 2, loss: 0 },
  '广州 BGP': { delay: 16, jitter: 4, loss: 0 },
  '香港 01': { delay: 32, jitter: 5, loss: 0 },
  '东京 03': { delay: 54, jitter: 8, loss: 0.01 },
  '新加坡 02': { delay: 71, jitter: 12, loss: 0.02 },
  '法兰克福 01': { delay: 168, jitter: 25, loss: 0.05 },
}

/**
 * The gateways keep the order of `routes`; one failed start rejects the whole promise.
 */
export function startGateways(): Promise<Gateway[]> {
  return Promise.all(Object.entries(routes).map(([name, route]) => Gateway.start(name, route)))
}
