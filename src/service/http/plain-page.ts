import type { Locale } from '#core/config/locale.ts'
import styles from './plain-page.css?raw'

/** Markup that is known to be safe, because `html` made it. */
export class Html {
  readonly text: string
  constructor(text: string) {
    this.text = text
  }
}

type Piece = Html | string | number | false | null | undefined | Piece[]

function markup(piece: Piece): string {
  if (piece instanceof Html) return piece.text
  if (Array.isArray(piece)) return piece.map(markup).join('')
  if (piece === false || piece == null) return ''
  return String(piece).replace(/[&<>"']/g, (sign) => `&#${sign.charCodeAt(0)};`)
}

/** A template whose values are escaped, unless they are `html` themselves. */
export function html(parts: TemplateStringsArray, ...pieces: Piece[]): Html {
  return new Html(parts.map((part, index) => part + markup(pieces[index])).join(''))
}

interface PlainPage {
  locale: Locale
  title: string
  body: Html
  /** A line above the title that says whose page this is. */
  kicker?: string
  status?: number
}

/** A page that the service writes by itself, in the place of somebody else's site. */
export function plainPage({ locale, title, body, kicker, status = 200 }: PlainPage): Response {
  const page = html`<!doctype html>
    <html lang="${locale}">
      <head>
        <meta charset="utf-8" />
        <meta name="viewport" content="width=device-width, initial-scale=1" />
        <meta name="robots" content="noindex" />
        <link rel="icon" href="data:," />
        <title>${title}</title>
        ${new Html(`<style>${styles}</style>`)}
      </head>
      <body>
        <main>
          ${kicker && html`<p class="kicker">${kicker}</p>`}
          <h1>${title}</h1>
          ${body}
        </main>
      </body>
    </html>`
  return new Response(page.text, {
    status,
    headers: { 'content-type': 'text/html; charset=utf-8', 'cache-control': 'no-store' },
  })
}
