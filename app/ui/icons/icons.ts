import {
  ArrowDownToLine,
  Check,
  ChevronDown,
  ChevronLeft,
  CircleAlert,
  CircleCheck,
  CircleX,
  Gauge,
  Heart,
  House,
  type IconNode,
  Languages,
  PackageOpen,
  Search,
  Star,
  Timer,
  Trash2,
  Unplug,
  UserRound,
  X,
} from 'lucide'

/** The application's mark, the bolt of `icon.svg`. */
const logo: IconNode = [
  ['path', { d: 'M13.9 3.4 5.6 13.5h5.3l-1.5 7.1 9-10.9h-5.6z', fill: 'currentColor' }],
]

/** Drawings by what they show, with their numbers in the icon font of the design. */
export const icons = {
  optionMark: [['path', { d: 'M20 12v8h-8Z', fill: 'currentColor' }]], // E9A0
  back: ChevronLeft, // E9A3
  chosen: Check, // E9AF
  close: X, // E9B1
  search: Search, // E9E9
  toastError: CircleX, // E9FF
  toastSaving: ArrowDownToLine, // EA00
  toastWarning: CircleAlert, // EA01
  toastSuccess: CircleCheck, // EA02
  nothing: PackageOpen, // EA0D
  logo, // EA1D
  follow: Heart, // EA20
  check: heavy(Check), // EA6C
} satisfies Record<string, IconNode>

/** The accelerator's own icons. */
export const accIcons = {
  close: X, // E96A
  remove: Trash2, // E973
  latency: Timer, // E975
  dropMark: [['path', { d: 'M5 9h14l-7 8z', fill: 'currentColor' }]], // E97A
  packetLoss: Unplug, // E99B
  speedUp: Gauge, // E9B3
  minimize: ChevronDown, // E9BD
  score: filled(Star), // E9CC
  homeSelected: [...filled(House), ['path', { d: 'M9 16.5h6', stroke: 'var(--colorBgPage)' }]], // E9D2
  home: House, // E9D3
  mineSelected: filled(UserRound), // E9D6
  mine: UserRound, // E9D7
  translate: Languages, // E9E1
} satisfies Record<string, IconNode>

function filled(icon: IconNode): IconNode {
  return icon.map(([tag, attributes]) => [tag, { ...attributes, fill: 'currentColor' }])
}

function heavy(icon: IconNode): IconNode {
  return icon.map(([tag, attributes]) => [tag, { ...attributes, 'stroke-width': 4 }])
}
