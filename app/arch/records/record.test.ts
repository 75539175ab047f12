/*
 * Puts record classes built from tables of rows through reading, writing, comparing, copying and
 * their text form. `Team` nests `Player` and itself and serves the general cases, while smaller
 * classes inside or between the tests pin down single rules. Typically a loose object goes through
 * `fromJson`, and the fields or the output of `toJson` are then checked. The last part covers
 * records that extend other records, and value equality on its own.
 */
import { expect, test } from 'vitest'
import type { Kind } from '#app/arch/records/Field.ts'
import {
  choice,
  choiceKind,
  custom,
  flag,
  int,
  intFlag,
  json,
  list,
  one,
  real,
  strictText,
  text,
} from '#app/arch/records/fields.ts'
import { FormatException, isJsonMap } from '#app/arch/records/readJson.ts'
import { record } from '#app/arch/records/record.ts'
import { sameValue } from '#app/arch/records/sameValue.ts'

/**
 * Keys are the members that code sees, values are what goes over the wire: 'is_closed' is read as
 * 'closed' and written back as 'is_closed'.
 */
const status = { open: 'is_open', closed: 'is_closed' }

class Player extends record({ id: text('id').must(), level: int(['level', 'lv']) }) {}

/**
 * The order of the rows is the order of the written keys. The arrow functions are called when a
 * nested value is read, not here, so `Team` can name itself before the class exists.
 */
class Team extends record({
  name: text('name').or('-'),
  size: int('size'),
  score: real('score').unreadable(undefined),
  active: intFlag('active'),
  ranked: flag('ranked').writeNull(),
  tags: list('tags', text),
  captain: one('captain', () => Player),
  players: list('players', () => Player),
  /** Teams can stand in teams. */
  parent: one('parent', () => Team),
  status: choice('status', status),
  mode: choice('mode', { solo: 0, duo: 1 }).mustRead(),
  extra: json('extra'),
  code: strictText('code'),
}) {
  get label(): string {
    return `${this.name} (${this.players?.length ?? 0})`
  }
}

/** Its state can't be seen from outside. */
class Lamp {
  /**
   * A private field isn't among an object's keys, so comparing key by key would wrongly find two
   * lamps equal.
   */
  readonly #on: boolean
  constructor(on: boolean) {
    this.#on = on
  }
  isOn(): boolean {
    return this.#on
  }
}

test.each<[string, object, Partial<Team>]>([
  [
    'numbers as texts',
    { size: '12', score: '1.5', tags: [1, 'b'] },
    { size: 12, score: 1.5, tags: ['1', 'b'] },
  ],
  ['texts as numbers', { name: 42 }, { name: '42' }],
  ['flags as anything', { active: 'YES', ranked: 0 }, { active: true, ranked: false }],
  ['missing and null alike', { size: null }, { name: '-', size: undefined, players: undefined }],
  ['unreadable values', { size: 'many', score: 'high' }, { size: 0, score: undefined }],
  ['members by wire value', { status: 'is_closed', mode: '1' }, { status: 'closed', mode: 'duo' }],
  ['an unknown member', { status: 'lost' }, { status: undefined }],
])('reads %s', (_, given, expected) => {
  const team = Team.fromJson(given)
  // Picks just the expected fields, so a case needn't spell out the rest of the team.
  const read = Object.keys(expected).map((name) => [name, team[name as keyof Team]])
  expect(Object.fromEntries(read)).toEqual(expected)
})

test('reads the first key that is present', () => {
  expect(Player.fromJson({ id: 1, lv: 3 }).level).toBe(3)
  // Zero counts as present; only null or undefined lets the next key have its turn.
  expect(Player.fromJson({ id: 1, level: 0, lv: 3 }).level).toBe(0)
})

test('reads one key into several fields', () => {
  // The second row finds its key taken, so it is read from the raw value in a pass of its own: '7'
  // gives both the text '7' and the number 7.
  class Twice extends record({ id: text('id'), number: int('id') }) {}
  expect(Twice.fromJson({ id: '7' })).toMatchObject({ id: '7', number: 7 })
})

test.each([
  ['a missing value that must be there', { captain: { level: 1 } }],
  ['a text for a list', { tags: 'a,b' }],
  ['a text in a list of records', { players: ['p'] }],
  ['nothing in a list', { tags: ['a', null] }],
  ['an unknown member that must be known', { mode: 7 }],
  ['another type for a strict text', { code: 7 }],
  ['a list for the record itself', []],
])('fails the whole reading on %s', (_, given) => {
  expect(() => Team.fromJson(given)).toThrow(FormatException)
})

test('a row can have a stand-in for records that can’t be read', () => {
  class Club extends record({ players: list('players', () => Player).unreadable([]) }) {}
  expect(Club.fromJson({ players: [{ level: 1 }] }).players).toEqual([])
})

test('writes keys in the order of the table and reads back an equal record', () => {
  // The keys are given out of table order on purpose, to show that writing doesn't follow the
  // input.
  const team = Team.fromJson({
    extra: { 2: 'b', a: [1] },
    parent: { name: 'Up', players: [{ id: '9007199254740993' }] },
    mode: 1,
    active: true,
    name: 'A',
  })
  const written = JSON.stringify(team.toJson())
  expect(written).toBe(
    '{"name":"A","active":1,"ranked":null,' +
      '"parent":{"name":"Up","ranked":null,"players":[{"id":"9007199254740993"}]},' +
      '"mode":1,"extra":{"2":"b","a":[1]}}',
  )
  // Plain `JSON.parse` is enough here, because the long id was already written as a text and loses
  // no digits.
  const again = Team.fromJson(JSON.parse(written))
  expect(again.equals(team)).toBe(true)
})

test('writes an absent value as the row says', () => {
  class Paint extends record({
    ink: text('ink').writeEmpty(),
    ground: text('ground').writeNull(),
    line: text('line'),
  }) {}
  // `line` has no rule for absence, so its key is left out altogether.
  expect(new Paint().toJson()).toEqual({ ink: '', ground: null })
})

test('compares by value, deep, and only with its own class', () => {
  // Builds new objects at each call, so that equality can't come from identity.
  const make = () => new Team({ name: 'A', players: [new Player({ id: '1' })], extra: { a: 1 } })
  expect(make().equals(make())).toBe(true)
  expect(make().equals(make().copyWith({ players: [new Player({ id: '2' })] }))).toBe(false)
  class Other extends record({ id: text('id'), level: int('level') }) {}
  // Both have the same fields and values; the differing constructor alone decides.
  expect(new Player({ id: '1' }).equals(new Other({ id: '1' }))).toBe(false)
})

test('copies tell "not named" from "set to nothing", and keep the class', () => {
  const team = new Team({ name: 'A', size: 3 })
  expect(team.copyWith({ name: 'B' })).toMatchObject({ name: 'B', size: 3 })
  // A name present in the changes counts even when its value is undefined, so the old 3 isn't
  // carried over.
  expect(team.copyWith({ size: undefined }).size).toBeUndefined()
  expect(team.copyWith({ players: [] }).label).toBe('A (0)')
})

test('a value that must be there is also asked of whoever makes or copies a record', () => {
  // @ts-expect-error: the id is missing
  expect(() => new Player({ level: 1 })).toThrow(FormatException)
  // A copy goes through the constructor, which checks the needed rows again.
  expect(() => new Player({ id: '1' }).copyWith({ id: undefined })).toThrow(FormatException)
  // @ts-expect-error: a number isn't an id
  new Player({ id: '1' }).copyWith({ id: 1 })
  // @ts-expect-error: there is no such field
  new Player({ id: '1' }).copyWith({ lv: 1 })
})

test('has a text form with every field', () => {
  expect(String(new Player({ id: '1' }))).toBe('Player(id: 1, level: null)')
  const team = new Team({ tags: ['a', 'b'], players: [new Player({ id: '1' })], extra: { a: [1] } })
  expect(String(team)).toContain(
    'tags: [a, b], captain: null, players: [Player(id: 1, level: null)]',
  )
  // A plain map is shown as JSON; ordinary text conversion would give "[object Object]".
  expect(String(team)).toContain('extra: {"a":[1]}')
})

class Folder extends record({
  folders: list('folders', () => Folder).or([]),
  colors: list('colors', choiceKind({ red: 0, blue: 1 })),
  raw: list('raw', json),
  order: choice('order', { up: 1, down: 2 }).or('up'),
}) {}

test('lists hold records of their own kind, members and raw values, and can start empty', () => {
  // Wire values are matched by their text form, so 1 and '0' both find a colour. Null may stand in
  // `raw` because the `json` kind accepts it.
  const given = { folders: [{}], colors: [1, '0'], raw: [null, 1, 'a'] }
  const folder = Folder.fromJson(given)
  expect(folder.folders[0]?.folders.length).toBe(0)
  expect(folder.colors).toEqual(['blue', 'red'])
  expect(folder.toJson()).toMatchObject({ colors: [1, 0], raw: given.raw })
  // Within a list an unknown member has no fallback to take its place, so the reading fails
  // instead of leaving a gap.
  expect(() => Folder.fromJson({ colors: [2] })).toThrow(FormatException)
})

test('an unknown member stays absent where only a missing one has a default', () => {
  const folder = Folder.fromJson({ order: 3 })
  // The unknown 3 is stored as an own undefined, which hides the 'up' on the prototype. The
  // constructor skips undefined values, so `copyWith` has to put it back, or the copy would show
  // 'up'.
  const { order } = folder.copyWith({ raw: [] })
  // @ts-expect-error: so the type says that it can be absent
  order satisfies string
  expect([order, Folder.fromJson({}).order]).toEqual([undefined, 'up'])
})

test('a value can have reading and writing of its own', () => {
  // Without a `fallback` an unreadable time fails the reading, as 'now' does below. Spreading it
  // with `fallback: undefined` makes 'soon' merely absent.
  const time: Kind<Date> = {
    read: (value) => (typeof value === 'number' ? new Date(value) : undefined),
    write: (date) => date.getTime(),
  }
  class Session extends record({
    start: custom('start', time).or(new Date(0)),
    end: custom('end', { ...time, fallback: undefined }).writeNull(),
  }) {}
  const session = Session.fromJson({ end: 'soon' })
  expect(session.start.getTime()).toBe(0)
  // The default start is written like a value that was read, since writing looks the field up
  // through the prototype.
  expect(session.toJson()).toEqual({ start: 0, end: null })
  expect(session.equals(Session.fromJson({ start: 1 }))).toBe(false)
  expect(() => Session.fromJson({ start: 'now' })).toThrow(FormatException)
})

class Shape extends record({ id: text('id'), visible: flag('visible').or(true) }) {
  get isSeen(): boolean {
    return this.visible
  }
  typed() {
    // The name comes from the class of the object at hand, so a `Picture` gives 'Picture' although
    // the method stands in `Shape`.
    return { ...this.toJson(), type: this.constructor.name }
  }
}
class Picture extends record({ url: text('url').must() }, Shape) {
  override get isSeen(): boolean {
    return super.isSeen && this.url !== ''
  }
}
/**
 * `shapes` is declared further down; the arrow function puts off its use until a group is read.
 */
class Group extends record({ shapes: list('shapes', () => shapes).or([]) }, Shape) {}

/** Picks the member of the family. */
const shapes = {
  // The presence of the key decides, even if its value is null. Anything else goes to `Picture`,
  // which throws when the value isn't an object or has no `url`.
  fromJson: (json: unknown): Shape =>
    isJsonMap(json) && 'shapes' in json ? Group.fromJson(json) : Picture.fromJson(json),
}

test('a record can be a kind of another: its rows come first, its methods are inherited', () => {
  const picture = Picture.fromJson({ url: 'u', id: 5 })
  expect(picture).toBeInstanceOf(Shape)
  expect([picture.isSeen, picture.copyWith({ visible: false }).isSeen]).toEqual([true, false])
  expect(JSON.stringify(picture.typed())).toBe(
    '{"id":"5","visible":true,"url":"u","type":"Picture"}',
  )
  expect(picture.equals(new Shape({ id: '5' }))).toBe(false)
})

test('a family is read by whatever picks its members', () => {
  // An empty `url` still satisfies `must()`, as an empty text is present.
  const group = Group.fromJson({ shapes: [{ url: 'a' }, { shapes: [{ url: '' }] }] })
  const [first, second] = group.shapes
  expect([first, second].map((shape) => shape?.constructor)).toEqual([Picture, Group])
  // No type is written, so the way back relies on the `shapes` key. Even an empty group writes it,
  // because its default is a list and not an absent value.
  expect(Group.fromJson(group.toJson()).equals(group)).toBe(true)
})

// In the last case both objects have one key and both lookups give undefined, so only the check
// for an own key tells them apart.
test.each<[string, unknown, unknown, boolean]>([
  ['dates by their time', new Date(1), new Date(1), true],
  ['sets', new Set([1]), new Set([2]), false],
  ['objects of a class', new Lamp(true), new Lamp(false), false],
  ['an absent and an undefined entry', { a: undefined }, { b: undefined }, false],
])('compares %s', (_, a, b, same) => {
  expect(sameValue(a, b)).toBe(same)
})
