import * as arms from '#sandbox/art/arms.ts'
import * as creatures from '#sandbox/art/creatures.ts'
import * as machines from '#sandbox/art/machines.ts'
import * as places from '#sandbox/art/places.ts'
import * as sea from '#sandbox/art/sea.ts'
import * as toys from '#sandbox/art/toys.ts'

/** The art of all games, by what it shows. */
export const drawings = { ...arms, ...creatures, ...machines, ...places, ...sea, ...toys }
