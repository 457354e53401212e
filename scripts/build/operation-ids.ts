/*
 * Turns an operation's name into its id, and remembers which file took each id so that a second
 * file cannot take it too.
 */
import { createHash } from 'node:crypto'
import { OPERATION_IDS, RESERVED_OPERATION_IDS } from '#core/operations/ids.ts'

export function operationId(name: string): string {
  // The digest covers the name alone, so moving an operation to another file keeps its id, while
  // renaming it changes it.
  return OPERATION_IDS[name] ?? createHash('sha256').update(name).digest('hex')
}

/** Gives each operation its id, and stops the build when two would answer under one. */
export function operationIds() {
  // Reserved ids start out as taken: their owner equals no file name, so any operation that
  // arrives at one throws.
  const declaredIn = new Map(RESERVED_OPERATION_IDS.map((id) => [id, 'the hosted server']))
  return ({ filename, functionName }: { filename: string; functionName: string }): string => {
    const name = functionName.replace(/_createServerFn_handler$/, '')
    const id = operationId(name)
    const other = declaredIn.get(id) ?? filename
    if (other !== filename)
      throw new Error(`The operation ${name} is declared twice: in ${other} and in ${filename}.`)
    declaredIn.set(id, filename)
    return id
  }
}
