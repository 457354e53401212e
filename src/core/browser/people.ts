import { deviceStorage } from './storage.ts'

/** For what holds on this device for some of the people who use it: their ids, with a blank between them. */
const peopleUnder = (key: string) => deviceStorage.read(key)?.split(' ') ?? []

export const holdsFor = (key: string, userId: string) => peopleUnder(key).includes(userId)

export const holdFor = (key: string, userId: string) =>
  deviceStorage.write(key, [...new Set([...peopleUnder(key), userId])].join(' '))
