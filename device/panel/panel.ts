/*
 * Builds the controls of the owner's panel in its page and sends what is pressed to the phone over
 * a socket. The phone holds the truth: after a call that may change something, and once a second
 * while the page is visible, `refresh` fetches a whole view and `show` writes it into inputs and
 * lists. The inputs are built before the first refresh, because `show` only sets those it finds.
 */
import { Connection } from '#app/platform/Connection.ts'
import type { ConnectivityKind } from '#app/platform/contract/network.ts'
import { makeRemote } from '#app/platform/makeRemote.ts'
import { readKey } from '#app/platform/readKey.ts'
import { openSocket } from '#app/platform/socketTransport.ts'
import type { Permission } from '#device/Owner.ts'
import { faultNames } from '#device/panel/faultNames.ts'
import type { OwnerPanel, OwnerView } from '#device/panel/OwnerPanel.ts'
import { permissionNames } from '#device/panel/permissionNames.ts'
import type { WorkerFault } from '#device/vpn/WorkerControl.ts'

const networks: readonly (readonly [ConnectivityKind, string])[] = [
  ['wifi', 'Wi-Fi'],
  ['mobile', '移动网络'],
  ['none', '断开'],
]

/**
 * The module waits here, so no control is built before the socket is open.
 */
const connection = new Connection(
  await openSocket(`ws://${location.host}/owner?key=${readKey('owner')}`),
)
const owner = makeRemote<OwnerPanel>(async (method, args) => {
  const answer = await connection.call('owner', method, args)
  // `view` is left out because `refresh` calls it, which would go round without end. Other calls
  // settle only after the panel has been redrawn.
  if (method !== 'view') await refresh()
  return answer
})

for (const [kind, name] of networks) {
  find('network').append(
    choice(name, 'radio', 'network', kind, () => {
      void owner.connect([kind])
    }),
  )
}
// A radio's value is a text, so "no fault" is the empty one here and null in the call; `show` maps
// it back the same way.
for (const [fault, name] of [['', '正常'], ...Object.entries(faultNames)] as const) {
  find('faults').append(
    choice(name, 'radio', 'fault', fault, () => {
      void owner.setFault((fault as WorkerFault) || null)
    }),
  )
}
for (const [kind, name] of Object.entries(permissionNames)) {
  const label = choice(name, 'checkbox', 'permission', kind, ({ checked }) => {
    void owner.allow(kind as Permission, checked)
  })
  find('permissions').append(label)
}
onPress('back', () => owner.pressBack())
onPress('leave', () => owner.setInFront(false))
onPress('return', () => owner.setInFront(true))
onSubmit('setProxy', (text) => owner.setProxy(text))
onSubmit('translate', (text) => owner.translate(text))
onSubmit('link', (text) => owner.openLink(text))
onSubmit('install', (text) => owner.install(text))

await refresh()
setInterval(() => {
  if (!document.hidden) void refresh()
}, 1000)

async function refresh(): Promise<void> {
  show(await owner.view())
}

function show(view: OwnerView): void {
  // Inputs with other names are passed over, so a refresh doesn't touch what is being typed into
  // the forms.
  for (const input of document.querySelectorAll('input')) {
    if (input.name === 'network') {
      // Radios of one group exclude each other: with both `wifi` and `mobile` in the view, the
      // later one, `mobile`, stays checked.
      input.checked = view.connectivity.includes(input.value as ConnectivityKind)
    }
    if (input.name === 'fault') input.checked = input.value === (view.fault ?? '')
    if (input.name === 'permission') {
      // The view lists what is refused, the boxes show what is allowed.
      input.checked = !view.refused.includes(input.value as Permission)
    }
  }
  // A single value becomes a list of none or one, so that `list` can show the text for "nothing"
  // as well.
  list('proxy', '没有代理', view.proxy === null ? [] : [view.proxy], (proxy) => [
    proxy,
    button('移除', () => owner.setProxy(null)),
  ])
  list('acceleration', '没有加速', view.isAccelerating ? ['加速进程正在运行'] : [], (text) => [
    text,
  ])
  list('ball', '没有显示', view.translated, (name) => [`显示在 ${name}`])
  list('notifications', '没有通知', view.notifications, ({ id, title, text }) => [
    `${title} ${text}`,
    button('点按', () => owner.tap(id)),
  ])
  list('apps', '没有安装其他应用', view.apps, (name) => [
    name,
    button('卸载', () => owner.uninstall(name)),
  ])
  list('acts', '还没有记录', view.acts, ({ what, details }) => [what, details])
}

/**
 * Draws one row per item and one span per part, or a single row with `empty` when there are no
 * items.
 */
function list<T>(
  id: string,
  empty: string,
  items: readonly T[],
  parts: (item: T) => (string | Node)[],
): void {
  const rows = items.length > 0 ? items.map(parts) : [[empty]]
  const drawn = rows.map((row) => {
    const item = document.createElement('li')
    for (const part of row) {
      const span = document.createElement('span')
      span.append(part)
      item.append(span)
    }
    return item
  })
  const element = find(id)
  const next = drawn.map((item) => item.textContent).join('\n')
  // Drawn anew only when something changed, so that a button isn't taken away under the pointer.
  if (element.dataset.shown === next) return
  // Kept on the element, so each list remembers its own text. It is undefined at first, so the
  // first call draws.
  element.dataset.shown = next
  element.replaceChildren(...drawn)
}

/**
 * `changed` runs when the user changes the input. Setting `checked` from `show` fires no such
 * event, so a refresh doesn't send calls back to the phone.
 */
function choice(
  name: string,
  type: string,
  group: string,
  value: string,
  changed: (input: HTMLInputElement) => void,
): HTMLLabelElement {
  const label = document.createElement('label')
  const input = Object.assign(document.createElement('input'), { type, name: group, value })
  input.addEventListener('change', () => {
    changed(input)
  })
  // Inside the label, the input also reacts to a click on its name, without needing an id.
  label.append(name, input)
  return label
}

function button(name: string, press: () => Promise<void>): HTMLButtonElement {
  const element = Object.assign(document.createElement('button'), { type: 'button' })
  element.append(name)
  element.addEventListener('click', () => void press())
  return element
}

function onPress(id: string, press: () => Promise<void>): void {
  find(id).addEventListener('click', () => void press())
}

function onSubmit(id: string, submit: (text: string) => Promise<void>): void {
  const form = find(id) as HTMLFormElement
  form.addEventListener('submit', (event) => {
    // Otherwise the browser would submit the form itself and load a page, which would end this one
    // and its socket.
    event.preventDefault()
    // The text is read before the reset empties the field.
    void submit(String(new FormData(form).get('text')))
    form.reset()
  })
}

/**
 * Throws for a missing element, so a page that doesn't match this code fails by name instead of on
 * null.
 */
function find(id: string): HTMLElement {
  const element = document.getElementById(id)
  if (!element) throw new Error(`No element #${id}`)
  return element
}
