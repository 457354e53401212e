import { useRouterState } from '@tanstack/react-router'
import { isConsentGranted } from '#consent/consent.ts'
import { useAdConsent } from '#consent/read-consent.ts'
import { shownMatch } from '#core/browser/shown-match.ts'

export function isGuideArticlePath(path: string): boolean {
  return /^\/(rehber|en\/guides)\/[a-z\d-]+\/*$/i.test(path)
}

/** The path, where the page may carry display ads at all: a guide article, after a yes, outside the phone app. */
export function useAdPage(): string | undefined {
  const path = useRouterState({ select: ({ matches }) => shownMatch(matches)?.pathname ?? '' })
  const { choice } = useAdConsent()
  return isConsentGranted(choice) && isGuideArticlePath(path) && !window.PeloraNative ? path : undefined
}
