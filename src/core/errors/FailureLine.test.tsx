/*
 * Renders `FailureLine` in English to static markup and reads back its text and first link, to
 * check which failures offer the sign-in.
 */
import { renderToStaticMarkup } from 'react-dom/server'
import { expect, test } from 'vitest'
import { loadEnglishMessages } from '#locale/server-messages.ts'
import { LocaleContext, localeContextValue } from '#locale/use-locale.ts'
import { FailureLine } from './FailureLine.tsx'

function show(error: unknown) {
  document.body.innerHTML = renderToStaticMarkup(
    <LocaleContext value={localeContextValue('en')}>
      <FailureLine error={error} />
    </LocaleContext>,
  )
  return { text: document.body.textContent.trim(), link: document.querySelector('a')?.href }
}

// The render is synchronous and cannot wait for messages, so they are loaded before the test
// starts.
await loadEnglishMessages()

test('only an ended session offers the sign-in, which leads back to this very place', () => {
  // The `&` and the `#` test the encoding: unescaped, `b=c` and `#top` would belong to the sign-in
  // link and be missing from `next`.
  history.replaceState(null, '', '/posts?q=a&b=c#top')
  expect(show(null)).toEqual({ text: '' })
  expect(show(new Error('Paylaşım bulunamadı.'))).toEqual({ text: 'Post not found.' })

  const { text, link = '' } = show(new Error('Unauthorized'))
  expect(text).toBe('Your session has ended. Sign in again')
  expect(new URL(link).searchParams.get('next')).toBe(location.href)
})
