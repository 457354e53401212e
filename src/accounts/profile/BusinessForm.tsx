/*
 * Shows the business details, as fields for the owner and as plain values for a member, who can
 * edit only the hashtag topics. The edits belong to the caller and arrive as `form`, so the page's
 * header can show a name while it is being typed. Submitting sends the edits alone; the mutation
 * reads the stored profile for the rest, and the edits that were sent are forgotten once the save
 * is done.
 */
import type { FormEvent } from 'react'
import { AccountSection } from '#accounts/account/AccountSection.tsx'
import { BIO_MAX, HASHTAG_TOPICS_MAX, ON_PHOTOS } from '#business/business-profile.ts'
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { FailureLine } from '#core/errors/FailureLine.tsx'
import { MAX_NAME_LENGTH } from '#core/session/account.ts'
import { editedField } from '#core/typed/edited-field.tsx'
import type { Edits } from '#core/typed/use-edits.ts'
import { TextareaField } from '#core/ui/form/TextareaField.tsx'
import { TextField } from '#core/ui/form/TextField.tsx'
import { lazyPart } from '#core/ui/lazy-part.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { ValueList, ValueRow } from '#core/ui/page/ValueList.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import type { BusinessDetails } from './business-details.ts'
import { businessDetailsMutation } from './queries.ts'

/**
 * Loaded on first render, which happens once the owner has edited one of the ON_PHOTOS fields. The
 * test is `name in form.edits`, so it looks at whether there is an edit and not at its value:
 * emptying a field counts as well.
 */
const OldPicturesNote = lazyPart<object>(
  async () => (await import('#posts/queue/OldPicturesNote.tsx')).OldPicturesNote,
)

/**
 * The labels are looked up by field name, so the entries for businessName, bio, location, phone,
 * address and hashtagTopics must be named exactly like the fields of BusinessDetails.
 */
const TEXTS = defineTexts({
  tr: {
    title: 'İşletme Bilgileri',
    description: "Pelora'da görünen işletme adı, tanıtımı, iletişim ve etiket ayarları.",
    businessName: 'İşletme adı',
    bio: 'Tanıtım',
    bioExample: 'Ne sattığını bir cümleyle yaz.',
    location: 'Şehir / semt',
    locationExample: 'Örn. İstanbul',
    phone: 'Telefon',
    publicHint: 'Müşterilerin görür: bio sayfanda ve fotoğraflarının şeridinde.',
    address: 'Adres',
    hashtagTopics: 'Etiket konuları',
    topicsExample: 'fırın, kahvaltı, yerel lezzet',
    ownerOnly: 'Bu bilgileri işletme sahibi değiştirir.',
    save: 'Kaydet',
  },
  en: {
    title: 'Business details',
    description: 'The business name, intro, contact details and hashtag settings shown on your page.',
    businessName: 'Business name',
    bio: 'Intro',
    bioExample: 'Say what you sell in one sentence.',
    location: 'City / district',
    locationExample: 'e.g. İstanbul',
    phone: 'Telefon',
    publicHint: 'Customers see it: on your bio page and on the strip of your photos.',
    address: 'Adres',
    hashtagTopics: 'Hashtag topics',
    topicsExample: 'bakery, breakfast, local food',
    ownerOnly: 'The owner of the business changes these details.',
    save: 'Save',
  },
})

/**
 * What a member reads, in the order of the rows. An empty value is shown as a dash. hashtagTopics
 * is left out because it has an editable field for everyone.
 */
const OWNER_FIELDS = ['businessName', 'bio', 'location', 'phone', 'address'] as const

/** A member reads who the shop is, and may change its topics only. */
export function BusinessForm({ form, isOwner }: { form: Edits<BusinessDetails>; isOwner: boolean }) {
  const texts = useTexts(TEXTS)
  // `inForm` goes with the FailureLine under the button, which renders `error` next to the fields
  // it concerns.
  const { send, isPending, error } = useChange(businessDetailsMutation(), {
    inForm: 'Profil kaydedilemedi',
    // Forgets what was sent and not the current edits, because the fields stay editable while the
    // request runs and may hold something newer by now.
    onDone(_answer, sent) {
      form.forget(sent)
      toast.success('Profil kaydedildi')
    },
  })

  // Builds the props shared by the text fields from one name: the edit state, the field and its
  // label. It is spread last, so its props win over those written before it.
  const field = (name: keyof BusinessDetails) => editedField(form, name, texts[name])

  // Enter in a field also submits, so the check is repeated here and does not rest on the disabled
  // button alone. form.edits holds only changed fields: a member who changes the topics sends
  // hashtagTopics and nothing else.
  function save(event: FormEvent) {
    event.preventDefault()
    if (form.isChanged) void send(form.edits)
  }

  return (
    <AccountSection title={texts.title} description={texts.description}>
      <form className="grid grid-cols-1 gap-4" onSubmit={save}>
        {isOwner ? (
          <>
            <TextField id="business-name" maxLength={MAX_NAME_LENGTH} {...field('businessName')} />
            <TextareaField
              id="bio"
              rows={3}
              maxLength={BIO_MAX}
              placeholder={texts.bioExample}
              {...field('bio')}
            />
            <TextField id="loc" placeholder={texts.locationExample} {...field('location')} />
            <div className="grid grid-cols-1 gap-4 sm:grid-cols-2">
              <TextField id="phone" type="tel" hint={texts.publicHint} {...field('phone')} />
              <TextField id="address" hint={texts.publicHint} {...field('address')} />
            </div>
            {ON_PHOTOS.some((name) => name in form.edits) && <OldPicturesNote />}
          </>
        ) : (
          <div>
            <ValueList ruled className="wrap-anywhere">
              {OWNER_FIELDS.map((name) => (
                <ValueRow key={name} label={texts[name]} translate="no">
                  {form.values[name] || '—'}
                </ValueRow>
              ))}
            </ValueList>
            <p className="mt-1 text-small text-soft">{texts.ownerOnly}</p>
          </div>
        )}
        <TextareaField
          id="topics"
          rows={3}
          maxLength={HASHTAG_TOPICS_MAX}
          placeholder={texts.topicsExample}
          {...field('hashtagTopics')}
        />
        <WorkingButton
          type="submit"
          variant={form.isChanged || isPending ? 'default' : 'outline'}
          disabled={!form.isChanged}
          working={isPending}
        >
          {texts.save}
        </WorkingButton>
        <FailureLine error={error} fallback="Kaydedilemedi." />
      </form>
    </AccountSection>
  )
}
