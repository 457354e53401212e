/** The `ref` of what appears at a press, and often in the place of the button that had the focus. */
export function takeFocus(element: HTMLElement | null): void {
  element?.focus()
}
