/*
 * Renders the dialog with a seeded answer about the account, clicks its boxes by their Turkish
 * labels, and checks the messages shown, the state of the post button and the options handed to
 * `onPost`. The cases cover a full walk through the choices, the limit on the video's length, and
 * an account that cannot be reached.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { act } from 'react'
import { expect, test, vi } from 'vitest'
import { button, press, render } from '#core/testing/render.tsx'
import type { TikTokCreator, TikTokCreatorInfo } from './tiktok-options.ts'
import { TIKTOK_PRIVACY_LEVELS } from './tiktok-options.ts'
import { TikTokPostDialog } from './TikTokPostDialog.tsx'

// The infinite stale time keeps the query from fetching over the data that `show` puts under the
// same key.
vi.mock('./queries.ts', () => ({
  tiktokCreatorQuery: () => ({ queryKey: ['creator'], queryFn: vi.fn(), staleTime: Infinity }),
}))

const POST = 'TikTok’a yayınla'
/**
 * Lists every level but opens `SELF_ONLY` alone, and forbids duets, so that disabled controls can
 * be tested too.
 */
const CREATOR: TikTokCreator = {
  nickname: 'Taş Fırın',
  username: 'tasfirin',
  avatarUrl: '',
  privacyOptions: ['SELF_ONLY'],
  allPrivacyOptions: TIKTOK_PRIVACY_LEVELS,
  commentDisabled: false,
  duetDisabled: true,
  stitchDisabled: false,
  maxVideoPostDurationSec: 60,
}

async function show(
  seconds: number | null,
  info: TikTokCreatorInfo = { ok: true, message: '', creator: CREATOR },
) {
  const client = new QueryClient()
  client.setQueryData(['creator'], info)
  const onPost = vi.fn()
  await render(
    <QueryClientProvider client={client}>
      <TikTokPostDialog open busy={false} videoDurationSec={seconds} onPost={onPost} onClose={() => {}} />
    </QueryClientProvider>,
  )
  return onPost
}

/**
 * Matches the beginning of a label and takes the input inside it; words that match no label make
 * the test throw.
 */
const box = (words: string) =>
  [...document.querySelectorAll('label')]
    .find((label) => label.textContent.startsWith(words))!
    .querySelector('input')!

/**
 * Clicks one box at a time and lets React render in between, since a later box may exist only
 * after an earlier click: the commercial kinds appear once the commercial box is ticked.
 */
async function tick(...labels: string[]): Promise<void> {
  for (const words of labels) await act(async () => box(words).click())
}

test('posts only what the account allows and the person chose', async () => {
  const onPost = await show(60.4)
  expect(['Herkes', 'Yalnız ben', 'Düet'].map((words) => box(words).disabled)).toEqual([true, false, true])
  expect(document.body.textContent).toContain('incelemeden')

  await tick('Yalnız ben', 'Yorum', 'Bu ticari', 'Ücretli')
  expect(document.body.textContent).toContain('müzik onayı işaretlenmeden')
  await tick('Yayınlayarak')
  expect(document.body.textContent).toContain('Markalı içerik yalnızca sana görünür paylaşılamaz.')
  expect(button(POST).disabled).toBe(true)
  // Off and on again clears the branded kind chosen above, so the complaint is now about the
  // missing kind.
  await tick('Bu ticari', 'Bu ticari')
  expect(document.body.textContent).toContain('Ticari içerik türü seçilmedi.')

  await tick('Bu ticari')
  await press(POST)
  expect(onPost).toHaveBeenCalledExactlyOnceWith({
    privacy: 'SELF_ONLY',
    allowComment: true,
    allowDuet: false,
    allowStitch: false,
    commercial: false,
    commercialType: '',
    musicConsent: true,
    durationSec: 60.4,
  })
})

// Against a limit of 60, 60.6 seconds is refused as 61, while the 60.4 of the test above passes.
// An unknown length does not block posting.
test.for([
  [60.6, true],
  [null, false],
] as const)('a video of %s seconds is too long: %s', async ([seconds, isTooLong]) => {
  await show(seconds)
  await tick('Yalnız ben', 'Yayınlayarak')
  expect(document.body.textContent.includes('Video 61 sn; bu TikTok hesabı en fazla 60 sn')).toBe(isTooLong)
  expect(button(POST).disabled).toBe(isTooLong)
})

test('an account that cannot be reached says why, and nothing can be posted', async () => {
  await show(5, { ok: false, message: 'TikTok bağlantısının süresi doldu.' })
  expect(document.body.textContent).toContain('süresi doldu')
  expect(button(POST).disabled).toBe(true)
})
