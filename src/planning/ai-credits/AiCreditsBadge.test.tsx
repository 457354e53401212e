/*
 * Renders the badge and compares its whole text, per language.
 */
import { expect, test } from 'vitest'
import type { Locale } from '#core/config/locale.ts'
import { render } from '#core/testing/render.tsx'
import type { AiCredits } from './ai-credits.ts'
import { AiCreditsBadge } from './AiCreditsBadge.tsx'

// An undefined text means no badge at all. The third row shows that extra video credits bring out
// the video part though `videoVisible` is false; the last has a video figure that stays hidden.
test.each<[Partial<AiCredits>, Locale, string | undefined]>([
  [{ imageLeft: 0, videoLeft: 5 }, 'tr', 'Kalan: 0 görsel'],
  [{ imageLeft: 1, videoLeft: 2, videoVisible: true }, 'en', 'Left: 1 image · 2 videos'],
  [{ imageLeft: null, videoLeft: null, videoCredits: 2 }, 'en', 'Left: unlimited images · unlimited video'],
  [{ videoLeft: 5 }, 'tr', undefined],
])('%o in %s', async (credits, locale, text) => {
  const page = await render(
    <AiCreditsBadge credits={{ videoVisible: false, videoCredits: 0, ...credits }} />,
    locale,
  )
  expect(page.querySelector('[role=status]')?.textContent).toBe(text)
})
