/*
 * Builds the document head's basic tags; the icon's empty data address spares a request for a
 * favicon.
 */
import { STYLESHEET_URL } from '#core/ui/assets.ts'

export function buildRootHead() {
  return {
    meta: [
      { charSet: 'utf-8' },
      { name: 'viewport', content: 'width=device-width, initial-scale=1' },
      { title: 'Pelora' },
    ],
    links: [
      { rel: 'stylesheet', href: STYLESHEET_URL },
      { rel: 'icon', href: 'data:,' },
    ],
  }
}
