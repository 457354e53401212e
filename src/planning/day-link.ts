/** The composer with its day, brief and occasion. `stock` also opens the search for that occasion's photos. */
export function createLinkForDay(date: string, brief: string, occasion: string, stock?: string): string {
  return `/create?${new URLSearchParams({ date, ...(brief && { brief }), occasion, ...(stock && { stock }) })}`
}
