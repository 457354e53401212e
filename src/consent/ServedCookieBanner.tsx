import { createIsomorphicFn } from '@tanstack/react-start'
import { type ComponentProps, memo } from 'react'
import { CookieBanner } from './CookieBanner.tsx'

const content = createIsomorphicFn()
  .server((): ComponentProps<'div'> => ({ children: <CookieBanner /> }))
  .client((): ComponentProps<'div'> => ({ dangerouslySetInnerHTML: { __html: '' } }))

/** Only the server has the banner's code at first: the page keeps this element as it came. */
export const ServedCookieBanner = memo(function ServedCookieBanner() {
  return <div data-served-banner="" suppressHydrationWarning {...content()} />
})
