/*
 * Runs raw tokens through `completeSiteTexts` first, so values of the wrong kind are covered too.
 */
import { expect, test } from 'vitest'
import { completeSiteTexts } from './site-texts.ts'
import { siteTokensCss } from './site-tokens.ts'

// A card radius is one and a half times the radius, rounded: 5 gives 7.5, hence 8px. Zero counts
// as set.
test.each([
  [
    { accent: 'teal', radius: 12, spacing: 'airy' },
    ':root{--color-primary:teal;--primary:teal;--radius:12px;--radius-card:18px;--space-scale:1.15}',
  ],
  [{ radius: 5, spacing: 'compact' }, ':root{--radius:5px;--radius-card:8px;--space-scale:0.85}'],
  [{ radius: 0, spacing: 'wide' }, ':root{--radius:0px;--radius-card:0px;--space-scale:1}'],
  [{ accent: 7, radius: '12', spacing: ['airy'] }, ''],
  [null, ''],
])('the tokens %j give "%s"', (tokens, css) => {
  expect(siteTokensCss(completeSiteTexts({ tokens }).tokens)).toBe(css)
})
