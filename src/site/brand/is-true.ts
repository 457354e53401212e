/** Consent is given by the boolean alone, never by something that only counts as true. */
export function isTrue(value: unknown): value is true {
  return value === true
}
