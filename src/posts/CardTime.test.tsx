/*
 * Renders `CardTime` for posts in different states and compares the card's whole text. `format`
 * cuts a time down to its year, so the year shown tells which of the post's dates was chosen.
 */
import { expect, test } from 'vitest'
import { render } from '#core/testing/render.tsx'
import { CardTime } from './CardTime.tsx'

/**
 * `CardTime` reads the real clock, so this has to lie far enough ahead to stay in the future.
 */
const AHEAD = '2099-05-01T07:00:00.000Z'
const PASSED = '2021-05-01T07:00:00.000Z'

// A wish that has passed falls back to the creation year, 2020, while a failed plan keeps its own,
// 2021.
test.each([
  ['a plan', { status: 'scheduled', scheduledAt: AHEAD }, '2099'],
  ['a wished time', { status: 'review', scheduledAt: AHEAD }, 'Henüz planlanmadı 2099'],
  ['a wish that has passed', { status: 'approved', scheduledAt: PASSED }, '2020'],
  ['a plan that failed', { status: 'failed', scheduledAt: PASSED }, '2021'],
  ['a post shared by hand', { status: 'published', publishedAt: PASSED }, '2021'],
] as const)('a card tells the time of %s', async (_, post, shown) => {
  const card = await render(
    <CardTime
      post={{ ...post, createdAt: '2020-05-01T07:00:00.000Z' }}
      format={(time) => time.slice(0, 4)}
    />,
  )
  expect(card.textContent).toBe(shown)
})
