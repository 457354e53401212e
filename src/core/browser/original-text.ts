/** What an element says in our own words, also while a translator shows others in their place. */
export const originalText = (element: Element): string =>
  window.__originalText?.(element) ?? element.textContent
