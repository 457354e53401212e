/*
 * Lists the settings that shape what customers see, each folded into its own Disclosure. Everyone
 * gets the hashtag sets, while the post location and the bio page are for the owner. The editors
 * are loaded through dynamic imports, which keeps their code out of the page's own bundle, and a
 * skeleton takes their place meanwhile.
 */
import { Globe, Hash, MapPin } from 'lucide-react'
import { defineTexts } from '#core/config/locale.ts'
import { lazyPart } from '#core/ui/lazy-part.tsx'
import { Disclosure } from '#core/ui/page/Disclosure.tsx'
import { Skeleton } from '#core/ui/status/Skeleton.tsx'
import { useTexts } from '#locale/use-locale.ts'

const BusinessPlaceEditor = lazyPart(
  async () => (await import('#business/place/BusinessPlaceEditor.tsx')).BusinessPlaceEditor,
)
const HashtagSetsManager = lazyPart(
  async () => (await import('#business/hashtag-sets/HashtagSetsManager.tsx')).HashtagSetsManager,
)
const BioPageSettings = lazyPart(async () => (await import('#site/bio/BioPageSettings.tsx')).BioPageSettings)

const TEXTS = defineTexts({
  tr: { place: 'Gönderi konumu', sets: 'Etiketler', bio: 'Bio sayfası' },
  en: { place: 'Post location', sets: 'Hashtags', bio: 'Bio page' },
})

/** Each of these saves by itself, so they stand apart from the form and its button. */
export function PublicFace({ isOwner }: { isOwner: boolean }) {
  const texts = useTexts(TEXTS)
  // One element serves all three places. That works because a React element is only a description,
  // and each place mounts its own copy.
  const fallback = <Skeleton className="h-32" />
  return (
    <div className="divide-y border-y">
      {isOwner && (
        <Disclosure icon={<MapPin />} title={texts.place}>
          <BusinessPlaceEditor fallback={fallback} />
        </Disclosure>
      )}
      <Disclosure icon={<Hash />} title={texts.sets}>
        <HashtagSetsManager fallback={fallback} />
      </Disclosure>
      {isOwner && (
        <Disclosure icon={<Globe />} title={texts.bio}>
          <BioPageSettings fallback={fallback} />
        </Disclosure>
      )}
    </div>
  )
}
