import { useQuery } from '@tanstack/react-query'
import { defineTexts } from '#core/config/locale.ts'
import { Loaded } from '#core/data/Loaded.tsx'
import { PageHeader } from '#core/ui/page/PageHeader.tsx'
import { Skeleton } from '#core/ui/status/Skeleton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { BioPageSettings } from '#site/bio/BioPageSettings.tsx'
import { bioSettingsQuery } from '#site/bio/queries.ts'

const TEXTS = defineTexts({
  tr: {
    title: 'Bio sayfası',
    sub: 'Profilindeki tek bağlantı: ürünler, WhatsApp ve iletişim.',
    failed: 'Bio sayfası yüklenemedi.',
  },
  en: {
    title: 'Bio page',
    sub: 'One link for your profile: products, WhatsApp and contact.',
    failed: 'The bio page could not be loaded.',
  },
})

export function BioScreen() {
  const texts = useTexts(TEXTS)
  const settings = useQuery(bioSettingsQuery())
  return (
    <div className="page pt-3 pb-12">
      <PageHeader title={texts.title} sub={texts.sub} />
      <div className="max-w-5xl">
        <Loaded query={settings} failed={texts.failed} waiting={<Skeleton className="h-72 max-w-md" />}>
          {() => <BioPageSettings />}
        </Loaded>
      </div>
    </div>
  )
}
