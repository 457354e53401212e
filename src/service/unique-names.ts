import { StartError } from './start-error.ts'

/** Two features that chose the same name would silently share what is stored under it. */
export function requireUniqueNames(what: string, names: string[]): void {
  const repeated = names.find((name, place) => names.indexOf(name) !== place)
  if (repeated !== undefined) throw new StartError(`The name "${repeated}" is used by more than one ${what}.`)
}
