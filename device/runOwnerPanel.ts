/*
 * Answers the panel's calls by reading and changing the phone's owner, VPN and translation ball.
 * Each `view` is put together anew and changes aren't pushed, so the panel has to ask again to see
 * them. The service is reached through a `Session` on the given transport.
 */
import type { AnyService, Service } from '#app/platform/Contract.ts'
import type { Transport } from '#app/platform/wire.ts'
import type { Permission } from '#device/Owner.ts'
import type { Phone } from '#device/Phone.ts'
import type { OwnerPanel } from '#device/panel/OwnerPanel.ts'
import { permissionNames } from '#device/panel/permissionNames.ts'
import { Session } from '#device/Session.ts'

/** Lets the panel at the other end of `transport` play the phone's owner. */
export function runOwnerPanel(phone: Phone, transport: Transport): void {
  const { owner } = phone
  const service: Service<OwnerPanel> = {
    // The refused permissions are found by asking the owner about each key of `permissionNames`.
    // Of 25 acts, the view holds the last 20, from index 24 down to 5; `slice` copies, so
    // `reverse` leaves the phone's own order alone.
    view: () => ({
      connectivity: owner.connectivity,
      proxy: owner.systemProxy,
      refused: (Object.keys(permissionNames) as Permission[]).filter((kind) => !owner.allows(kind)),
      apps: owner.apps,
      notifications: owner.notifications,
      isAccelerating: phone.vpn.isRunning,
      fault: phone.vpn.fault,
      translated: phone.ball.shownFor?.currentPackages ?? [],
      acts: phone.acts
        .slice(-20)
        .reverse()
        .map(({ what, details }) => ({
          what,
          details: details === null ? '' : JSON.stringify(details),
        })),
    }),
    connect: (kinds) => {
      owner.connect(kinds)
    },
    setProxy: (proxy) => {
      owner.systemProxy = proxy
    },
    allow: (kind, allowed) => {
      owner.allow(kind, allowed)
    },
    install: (packageName) => {
      owner.install(packageName)
    },
    uninstall: (packageName) => {
      owner.uninstall(packageName)
    },
    openLink: (text) => {
      owner.openLink(text)
    },
    tap: (notification) => {
      owner.tap(notification)
    },
    setFault: (fault) => {
      phone.vpn.fault = fault
    },
    async translate(text) {
      // A failure becomes the answer, so the panel's call succeeds either way and the outcome
      // shows up among the acts.
      const answer = await phone.ball.translate([text]).catch((error: Error) => error.message)
      phone.record('translation_ball_plugin.translate', { text, answer })
    },
    pressBack: () => {
      owner.pressBack()
    },
    setInFront: (inFront) => {
      owner.setLifecycle(inFront ? 'resumed' : 'paused')
    },
  }
  // Only the group `owner` leads to a service, so this transport doesn't reach the application's
  // own groups.
  new Session(transport, (group) => (group === 'owner' ? (service as AnyService) : undefined))
}
