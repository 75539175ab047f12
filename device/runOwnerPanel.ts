import type { AnyService, Service } from '#app/platform/Contract.ts'
import type { PermissionKind } from '#app/platform/contract/phone.ts'
import type { Transport } from '#app/platform/wire.ts'
import type { Phone } from '#device/Phone.ts'
import type { OwnerPanel } from '#device/panel/OwnerPanel.ts'
import { permissionNames } from '#device/panel/permissionNames.ts'
import { Session } from '#device/Session.ts'

/** Lets the panel at the other end of `transport` play the phone's owner. */
export function runOwnerPanel(phone: Phone, transport: Transport): void {
  const { owner } = phone
  const service: Service<OwnerPanel> = {
    view: () => ({
      connectivity: owner.connectivity,
      refused: (Object.keys(permissionNames) as (PermissionKind | 'vpn')[]).filter(
        (kind) => !owner.allows(kind),
      ),
      apps: owner.apps,
      signedIn: owner.login?.brimlo_id ?? null,
      notifications: owner.notifications,
      acts: phone.acts
        .slice(-20)
        .reverse()
        .map(({ what, details }) => ({ what, details: JSON.stringify(details) ?? '' })),
    }),
    connect: (kinds) => {
      owner.connect(kinds)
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
    pressBack: () => {
      owner.pressBack()
    },
    setInFront: (inFront) => {
      owner.setLifecycle(inFront ? 'resumed' : 'paused')
    },
  }
  new Session(transport, (group) =>
    group === 'owner' ? (service as unknown as AnyService) : undefined,
  )
}
