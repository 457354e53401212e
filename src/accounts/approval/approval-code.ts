/** The code in an approval's address; empty when there is none. The router reads digits alone as a number. */
export function approvalCode(value: unknown): string {
  return typeof value === 'string' || typeof value === 'number' ? String(value) : ''
}
