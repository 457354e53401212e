/*
 * Draws the mark of a sign-in provider in one shared frame of 24 by 24 units. Marks without a
 * colour of their own, such as Apple's, take the colour of the text around them through
 * `currentColor`; Microsoft's and Facebook's bring their own fills.
 */
import type { ReactNode } from 'react'
import type { BrandedProvider } from '#core/session/provider-hosts.ts'
import { X_GLYPH_PATH } from '#platforms/logos/glyphs.ts'

/**
 * The Record type makes a provider without a mark a type error. Paths must fit the frame's 24
 * units: Microsoft's squares run from 1 to 11.5 and from 12.5 to 23, which leaves a gap of 1.
 */
const MARKS: Record<BrandedProvider, ReactNode> = {
  apple: (
    <path d="M12.15 6.9c-.95 0-2.41-1.08-3.96-1.04-2.04.02-3.91 1.18-4.96 3.01-2.12 3.68-.55 9.1 1.52 12.09 1.01 1.45 2.21 3.09 3.79 3.04 1.52-.07 2.09-.99 3.94-.99 1.83 0 2.35.99 3.96.95 1.63-.03 2.67-1.48 3.67-2.95 1.16-1.69 1.64-3.32 1.66-3.41-.03-.02-3.18-1.22-3.22-4.86-.02-3.04 2.48-4.5 2.6-4.56-1.43-2.09-3.62-2.32-4.39-2.38-2-.15-3.68 1.1-4.61 1.1zm3.38-3.07c.84-1.01 1.4-2.43 1.25-3.83-1.21.05-2.67.8-3.54 1.82-.78.9-1.45 2.34-1.27 3.71 1.34.1 2.72-.69 3.56-1.7" />
  ),
  microsoft: (
    <>
      <path fill="#f25022" d="M1 1h10.5v10.5H1z" />
      <path fill="#7fba00" d="M12.5 1H23v10.5H12.5z" />
      <path fill="#00a4ef" d="M1 12.5h10.5V23H1z" />
      <path fill="#ffb900" d="M12.5 12.5H23V23H12.5z" />
    </>
  ),
  facebook: (
    <>
      <circle cx={12} cy={12} r={12} fill="#1877f2" />
      <path
        fill="#fff"
        d="M16.67 15.47 17.2 12h-3.32V9.75c0-.95.46-1.88 1.95-1.88h1.51V4.92s-1.37-.23-2.68-.23c-2.74 0-4.53 1.66-4.53 4.67V12H7.08v3.47h3.05v8.38a12 12 0 0 0 3.75 0v-8.38z"
      />
    </>
  ),
  twitter: <path d={X_GLYPH_PATH} />,
}

/**
 * The mark is hidden from screen readers, so the provider's name has to stand beside it as text.
 */
export function SocialProviderIcon({ id }: { id: BrandedProvider }) {
  return (
    <svg viewBox="0 0 24 24" fill="currentColor" aria-hidden className="size-4.5 shrink-0">
      {MARKS[id]}
    </svg>
  )
}
