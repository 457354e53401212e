/** Joins class names. Nothing needs merging: utilities win over the classes of components by their layer. */
export function cx(...names: (string | false | null | undefined)[]): string {
  return names.filter(Boolean).join(' ')
}
