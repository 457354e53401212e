import { type AnyRouteMatch, Scripts, useRouterState } from '@tanstack/react-router'
import { createIsomorphicFn } from '@tanstack/react-start'
import { type ReactNode, useEffect } from 'react'
import { shownMatch } from '#core/browser/shown-match.ts'
import { useDesk } from '#core/desk/use-desk.ts'
import { installErrorListeners } from '#core/errors/error-listeners.ts'
import { EARLY_SCRIPT } from '#core/operations/early-answers.ts'
import { followTheme } from '#core/theme/preference.ts'
import { LocaleProvider } from '#locale/LocaleProvider.tsx'
import { useLocale } from '#locale/use-locale.ts'
import { BootScript } from './BootScript.tsx'
import { frameOfRoute } from './frames.ts'
import { HeadTags } from './head/HeadTags.tsx'

/** Stands outside the root's error boundary, so that even the last error screen has a head and a stylesheet. */
export function RootDocument({ children }: { children: ReactNode }) {
  const cookieLocale = useRouterState({ select: ({ matches }) => matches[0]?.context?.cookieLocale })
  useEffect(() => followTheme(), [])
  useEffect(() => installErrorListeners(), [])

  return (
    <LocaleProvider cookieLocale={cookieLocale}>
      <Html>{children}</Html>
    </LocaleProvider>
  )
}

/**
 * Of a signed-in page, empty where its route names none. Only the server knows it, and the page keeps the attribute as
 * it came.
 */
const firstReadOf = createIsomorphicFn().server((matches: AnyRouteMatch[]) => {
  const match = shownMatch(matches)
  if (!match || frameOfRoute(match.fullPath) !== 'signed-in') return undefined
  return match.staticData.firstRead?.({ params: match.params, desk: match.context.desk }) ?? ''
})

function Html({ children }: { children: ReactNode }) {
  const { locale } = useLocale()
  const desk = useDesk()
  // A shop's bio page is Pelora's on both sites.
  const isBioPage = useRouterState({
    select: ({ matches }) => matches[matches.length - 1]?.routeId === '/@{$slug}',
  })
  const firstRead = useRouterState({ select: ({ matches }) => firstReadOf(matches) })

  return (
    // The boot scripts change this element before the page is hydrated.
    <html
      lang={locale}
      className="antialiased"
      data-desk={isBioPage ? 'pelora' : desk}
      data-first-read={firstRead}
      suppressHydrationWarning
    >
      <head>
        <BootScript name="language" id="dovrel-lang-boot" />
        <BootScript name="theme" />
        {isBioPage && <BootScript name="layerlessStyles" />}
        <BootScript name="consentDefaults" id="google-consent-default" />
        <BootScript name="consent" id="dovrelworks-consent-boot" />
        <BootScript name="tagManager" id="pelora-gtm" />
        <BootScript name="webVitals" />
        <BootScript name="ads" />
        <BootScript name="translatedTexts" />
        {/* Before all else that such a page loads, or the answers would queue behind its scripts. */}
        {firstRead !== undefined && <script async fetchPriority="high" src={EARLY_SCRIPT} />}
        <HeadTags />
      </head>
      <body>
        <BootScript name="chunkReload" />
        <BootScript name="brokenPhotos" />
        {children}
        <Scripts />
      </body>
    </html>
  )
}
