/*
 * Serves the public bio page by its slug. The loader fetches the page on the server or in the
 * browser, and both the head and the screen read what it returned, with null standing for a page
 * that isn't there.
 */
import { createFileRoute } from '@tanstack/react-router'
import { createIsomorphicFn } from '@tanstack/react-start'
import { setResponseStatus } from '@tanstack/react-start/server'
import { BIO_PRODUCT_PARAM } from './bio-page.ts'
import { PublicBioPage } from './PublicBioPage.tsx'

/**
 * Counted in code points through Array.from, so the cut can't split an emoji's surrogate pair. A
 * bio that yields no text gives way to the page's name.
 */
const DESCRIPTION_LENGTH = 150

/**
 * There is a response to mark only on the server; in the browser this call does nothing.
 */
const answerNotFound = createIsomorphicFn().server(() => setResponseStatus(404))

export const Route = createFileRoute('/@{$slug}')({
  async loader({ params, location }) {
    const { getPublicBioPage } = await import('./operations.ts')
    const product = new URLSearchParams(location.searchStr).get(BIO_PRODUCT_PARAM) ?? undefined
    const page = (await getPublicBioPage({ data: { ...params, product } })) ?? null
    if (!page) answerNotFound()
    return page
  },
  head: ({ loaderData: page }) => ({
    meta: page
      ? [
          { title: `${page.name} | Pelora` },
          {
            name: 'description',
            content: Array.from(page.bio).slice(0, DESCRIPTION_LENGTH).join('') || page.name,
          },
        ]
      : [{ title: 'Pelora' }],
  }),
  component: PublicBioScreen,
})

function PublicBioScreen() {
  return <PublicBioPage page={Route.useLoaderData()} />
}
