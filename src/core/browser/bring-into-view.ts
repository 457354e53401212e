/** The `ref` of a result that may appear under the fold. It scrolls only as far as the result is hidden. */
export function bringIntoView(element: HTMLElement | null): void {
  element?.scrollIntoView({ block: 'nearest' })
}
