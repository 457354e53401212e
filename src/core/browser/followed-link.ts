type Click = Pick<MouseEvent, 'defaultPrevented' | 'button' | 'metaKey' | 'ctrlKey' | 'shiftKey' | 'altKey'>

/** A click that nobody has taken, and that asks for no new tab, window or download. */
export function isPlainClick(click: Click): boolean {
  const hasKey = click.metaKey || click.ctrlKey || click.shiftKey || click.altKey
  return !click.defaultPrevented && click.button === 0 && !hasKey
}

/** The web address that this click is about to open in this tab, if any. */
export function followedLink(click: MouseEvent): URL | undefined {
  const link = click.target instanceof Element ? click.target.closest('a[href]') : null
  if (!(link instanceof HTMLAnchorElement) || !isPlainClick(click)) return undefined
  const opensHere = !link.hasAttribute('download') && (!link.target || link.target === '_self')
  return opensHere && /^https?:$/.test(link.protocol) ? new URL(link.href) : undefined
}
