import { Link } from '@tanstack/react-router'
import { MapPin } from 'lucide-react'
import { defineTexts } from '#core/config/locale.ts'
import { Avatar } from '#core/ui/Avatar.tsx'
import { Button } from '#core/ui/Button.tsx'
import { cx } from '#core/ui/cx.ts'
import { useTexts } from '#locale/use-locale.ts'
import { type BioPageData, shopLang } from './bio-page.ts'
import { BioButtons } from './BioButtons.tsx'
import { BioProducts } from './BioProducts.tsx'
import { useBioAttribution } from './use-bio-attribution.ts'

const NO_PAGE = defineTexts({ tr: 'Bu sayfa bulunamadı.', en: 'This page is not available.' })

export function PublicBioPage({ page }: { page: BioPageData | null }) {
  return page ? <ShopPage page={page} /> : <NoPage />
}

function ShopPage({ page }: { page: BioPageData }) {
  const { slug, name, avatar, bio, place, cards } = page
  const refCode = useBioAttribution(slug)
  const langOf = shopLang(page)

  return (
    <main className="min-h-dvh pb-12">
      <div className="page max-w-lg">
        <div className={cx('field pt-7 pb-6 text-center wrap-anywhere', !cards.length && 'counter-wide')}>
          {avatar && <Avatar name={name} photo={avatar} size={72} className="mx-auto mb-2" />}
          <h1
            translate="no"
            lang={langOf(name)}
            className={name.length > 24 ? 'text-decision' : 'text-title'}
          >
            {name}
          </h1>
          {bio && (
            <p translate="no" lang={langOf(bio)} className="mt-2 whitespace-pre-line">
              {bio}
            </p>
          )}
          {place && (
            <p translate="no" lang={langOf(place)} className="mt-1.5 text-small">
              <MapPin className="me-1 inline size-4 align-[-2px]" />
              {place}
            </p>
          )}
          <BioButtons page={page} refCode={refCode} />
        </div>
        {cards.length > 0 && <BioProducts page={page} refCode={refCode} />}
      </div>
    </main>
  )
}

function NoPage() {
  return (
    <main className="page grid min-h-dvh place-content-center justify-items-center gap-2 text-center">
      <h1 className="text-decision">{useTexts(NO_PAGE)}</h1>
      <Button asChild variant="ghost">
        <Link to="/">Pelora</Link>
      </Button>
    </main>
  )
}
