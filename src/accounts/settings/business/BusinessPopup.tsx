/*
 * Puts together the popup for the business details: names, place, hashtags, the bio page and, for
 * some, a notification address and a shared profile. The fields of the main form share their
 * values through `useSettingsForm`, and `SaveSettings` at the end sends them all at once. A link
 * can point at the hashtag or bio section by its fragment, and that section is scrolled into view
 * when the sections that load are ready. What only an owner may change is left out or marked by
 * `isOwner`.
 */
import { useQuery } from '@tanstack/react-query'
import { useLocation } from '@tanstack/react-router'
import { SaveSettings } from '#accounts/settings/SaveSettings.tsx'
import { useSettingsForm } from '#accounts/settings/use-settings-form.ts'
import { ON_PHOTOS } from '#business/business-profile.ts'
import { HashtagSetsManager } from '#business/hashtag-sets/HashtagSetsManager.tsx'
import { hashtagSetsQuery } from '#business/hashtag-sets/queries.ts'
import { BusinessPlaceEditor } from '#business/place/BusinessPlaceEditor.tsx'
import { businessPlaceQuery } from '#business/place/queries.ts'
import { defineTexts } from '#core/config/locale.ts'
import { verdictIn } from '#core/session/rights.ts'
import { editedField } from '#core/typed/edited-field.tsx'
import { TextField } from '#core/ui/form/TextField.tsx'
import { lazyPart } from '#core/ui/lazy-part.tsx'
import { Disclosure } from '#core/ui/page/Disclosure.tsx'
import { Skeleton } from '#core/ui/status/Skeleton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { HashtagFields } from './HashtagFields.tsx'
import { NameFields } from './NameFields.tsx'
import { SharedBusinessProfileCard } from './SharedBusinessProfileCard.tsx'

/**
 * The bio page settings and the note on old pictures come by dynamic imports, apart from this
 * popup's own code.
 */
const BioPageSettings = lazyPart<object>(
  async () => (await import('#site/bio/BioPageSettings.tsx')).BioPageSettings,
)

const OldPicturesNote = lazyPart<object>(
  async () => (await import('#posts/queue/OldPicturesNote.tsx')).OldPicturesNote,
)

const TEXTS = defineTexts({
  tr: {
    description: 'Metin ve etiketler bu bilgilere göre yazılır.',
    bio: 'Bio link sayfası',
    webhook: 'Otomatik bildirim adresi (isteğe bağlı)',
  },
  en: {
    description: 'Captions and hashtags are written from these details.',
    bio: 'Bio link page',
    webhook: 'Automatic notification address (optional)',
  },
})

/**
 * It stands outside the component to remain the same function on every render. React calls a ref
 * again when its function changes, so one written inline would scroll the popup back at each
 * letter typed.
 */
const reveal = (section: HTMLElement | null) => section?.scrollIntoView({ block: 'start' })

export function BusinessPopup() {
  const texts = useTexts(TEXTS)
  const { form, read, shared } = useSettingsForm()
  const hash = useLocation({ select: (location) => location.hash })
  // The section that a link asks for is shown once what stands around it has its height.
  const isGrowing = [useQuery(businessPlaceQuery()), useQuery(hashtagSetsQuery())].some(
    ({ isPending }) => isPending,
  )
  // With the fragment `bio`, the ref is undefined while either query is pending. When both have
  // settled it becomes `reveal`, and React calls it with the section, which scrolls once. A query
  // that failed is no longer pending, so it does not hold this up.
  const revealIf = (section: string) => (hash === section && !isGrowing ? reveal : undefined)
  // Here only a clear 'yes' counts, so an undecided verdict hides the owner's parts.
  const isOwner = verdictIn(read.entitlement, 'manage') === 'yes'
  // The shared profile may bring another number without a letter typed here.
  const changesPhotos = ON_PHOTOS.some(
    (name) => form.values[name].trim() !== (read.profile[name] ?? '').trim(),
  )

  // The note on old pictures goes by trimmed values, with a missing one read as empty: a space
  // added at the end does not bring it up, but another number does. The bio section starts open
  // when the link asks for it, or the scroll would end at a closed heading.
  return (
    <>
      <p className="text-soft">{texts.description}</p>
      <NameFields isOwner={isOwner} />
      {isOwner && changesPhotos && <OldPicturesNote />}
      <BusinessPlaceEditor />
      <div ref={revealIf('etiket')} className="grid grid-cols-1 gap-4 border-t pt-4">
        <HashtagFields />
        <HashtagSetsManager />
      </div>
      <div ref={revealIf('bio')} className="border-y">
        <Disclosure title={texts.bio} startsOpen={hash === 'bio'}>
          <BioPageSettings fallback={<Skeleton className="h-80" />} />
        </Disclosure>
      </div>
      {read.entitlement.isStaff && isOwner && (
        <TextField
          id="n8n"
          {...editedField(form, 'n8nWebhookUrl', texts.webhook)}
          hint={
            <span lang="tr">Yayın veya planlama bu adrese haber verir. Boşsa hiçbir şey gönderilmez.</span>
          }
          inputMode="url"
          autoComplete="off"
          spellCheck={false}
          placeholder="https://…"
        />
      )}
      {isOwner && shared && <SharedBusinessProfileCard shared={shared} />}
      <SaveSettings />
    </>
  )
}
