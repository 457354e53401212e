/** For a notification, which holds an address. Pages link with `composerLink`. */
export function createLinkForDay(date: string, brief: string, occasion: string): string {
  return `/create?${new URLSearchParams({ date, ...(brief && { brief }), occasion })}`
}
