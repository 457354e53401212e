/** As much of a query's result as it takes to show it. */
export interface Reading<Data> {
  data: Data | undefined
  error: unknown
  refetch: () => unknown
}

type DataOf<Readings extends Reading<unknown>[]> = {
  [Place in keyof Readings]: Exclude<Readings[Place]['data'], undefined>
}

/** Several queries as one: there when all are, and failed as soon as a missing one has. */
export function together<Readings extends Reading<unknown>[]>(
  ...readings: Readings
): Reading<DataOf<Readings>> {
  const missing = readings.filter(({ data }) => data === undefined)
  return {
    data: missing.length ? undefined : (readings.map(({ data }) => data) as DataOf<Readings>),
    error: missing.find(({ error }) => error)?.error,
    refetch: () => Promise.all(missing.map(({ refetch }) => refetch())),
  }
}
