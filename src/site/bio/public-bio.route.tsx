import { createFileRoute } from '@tanstack/react-router'
import { PublicBioPage } from './PublicBioPage.tsx'

const DESCRIPTION_LENGTH = 150

export const Route = createFileRoute('/@{$slug}')({
  async loader({ params }) {
    const { getPublicBioPage } = await import('./operations.ts')
    return (await getPublicBioPage({ data: params })) ?? null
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
