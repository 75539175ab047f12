import { expect, test } from 'vitest'
import {
  choice,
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
import { FormatException } from '#app/arch/records/readJson.ts'
import { record } from '#app/arch/records/record.ts'

const status = { open: 'is_open', closed: 'is_closed' }

class Player extends record({ id: text('id').must(), level: int(['level', 'lv']) }) {}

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
  const read = Object.keys(expected).map((name) => [name, team[name as keyof Team]])
  expect(Object.fromEntries(read)).toEqual(expected)
})

test('reads the first key that is present', () => {
  expect(Player.fromJson({ id: 1, lv: 3 }).level).toBe(3)
  expect(Player.fromJson({ id: 1, level: 0, lv: 3 }).level).toBe(0)
})

test('reads one key into several fields', () => {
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

test('writes keys in the order of the table and reads back an equal record', () => {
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
  const again = Team.fromJson(JSON.parse(written))
  expect(again.equals(team)).toBe(true)
})

test('writes an absent value as the row says', () => {
  class Paint extends record({
    ink: text('ink').writeEmpty(),
    ground: text('ground').writeNull(),
    line: text('line'),
  }) {}
  expect(new Paint().toJson()).toEqual({ ink: '', ground: null })
})

test('compares by value, deep, and only with its own class', () => {
  const make = () => new Team({ name: 'A', players: [new Player({ id: '1' })], extra: { a: 1 } })
  expect(make().equals(make())).toBe(true)
  expect(make().equals(make().copyWith({ players: [new Player({ id: '2' })] }))).toBe(false)
  class Other extends record({ id: text('id'), level: int('level') }) {}
  expect(new Player({ id: '1' }).equals(new Other({ id: '1' }))).toBe(false)
})

test('copies tell "not named" from "set to nothing", and keep the class', () => {
  const team = new Team({ name: 'A', size: 3 })
  expect(team.copyWith({ name: 'B' })).toMatchObject({ name: 'B', size: 3 })
  expect(team.copyWith({ size: undefined }).size).toBeUndefined()
  expect(team.copyWith({ players: [] }).label).toBe('A (0)')
})

test('has a text form with every field', () => {
  expect(String(new Player({ id: '1' }))).toBe('Player(id: 1, level: null)')
})
