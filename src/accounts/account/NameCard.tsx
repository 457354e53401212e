/*
 * Edits the names and the photo of the account. What is typed or picked goes into the parent's
 * form first, where header and details can read it, and reaches the server only on save. Before
 * that the nickname and the business name are checked against reserved names, and a hit blocks
 * saving and marks the field. After a successful save the form is told what was sent, so it can
 * let go of those edits.
 */
import type { FormEvent } from 'react'
import type { SignupIdentity } from '#accounts/identity/identity.ts'
import { RESERVED_NAME_MESSAGE, reservedIdentityFields } from '#accounts/identity/reserved-names.ts'
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { FailureLine } from '#core/errors/FailureLine.tsx'
import { MAX_NAME_LENGTH } from '#core/session/account.ts'
import { saveProfileMutation } from '#core/session/queries.ts'
import { editedField } from '#core/typed/edited-field.tsx'
import { UnsavedMark } from '#core/typed/UnsavedMark.tsx'
import type { Edits } from '#core/typed/use-edits.ts'
import { Button } from '#core/ui/Button.tsx'
import { TextField } from '#core/ui/form/TextField.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useLocale } from '#locale/use-locale.ts'
import { AccountSection } from './AccountSection.tsx'
import { AvatarPicker } from './AvatarPicker.tsx'

const TEXTS = defineTexts({
  tr: {
    title: 'Ad',
    description: 'Menüde görünen ad. Tanıtım Profil sayfasında.',
    publicPhoto: 'Müşterilerin görür: bio sayfanda ve fotoğraflarının şeridinde.',
    photo: 'Profil fotoğrafı',
    addPhoto: 'Fotoğraf ekle',
    removePhoto: 'Fotoğrafı kaldır',
    nickname: 'Kullanıcı adı',
    fullName: 'Ad soyad',
    businessName: 'İşletme adı',
    save: 'Kaydet',
    saved: 'Profil kaydedildi',
    failed: 'Kaydedilemedi',
  },
  en: {
    title: 'Name',
    description: 'The name shown in the menu. Your intro is on the Profile page.',
    publicPhoto: 'Customers see it: on your bio page and on the strip of your photos.',
    photo: 'Profile photo',
    addPhoto: 'Add a photo',
    removePhoto: 'Remove photo',
    nickname: 'Nickname',
    fullName: 'Full name',
    businessName: 'Business name',
    save: 'Save',
    saved: 'Profile saved',
    failed: 'Could not save',
  },
})

/**
 * `as const` keeps each name a literal, so it can look up both a form value and a text. Adding a
 * field also needs a text of the same name in both languages.
 */
const FIELDS = [
  { name: 'nickname', id: 'nickname', autoComplete: 'nickname' },
  { name: 'fullName', id: 'full-name', autoComplete: 'name' },
  { name: 'businessName', id: 'business-name', autoComplete: 'organization' },
] as const

interface NameCardProps {
  /**
   * Owned by the parent; this card reads and changes it but keeps no copy.
   */
  form: Edits<SignupIdentity & { avatarData: string }>
  name: string
  photo?: string | null
  /** A member's own photo is not the shop's. */
  isMember: boolean
}

export function NameCard({ form, name, photo, isMember }: NameCardProps) {
  const { locale } = useLocale()
  const texts = TEXTS[locale]
  const saving = useChange(saveProfileMutation(), {
    inForm: texts.failed,
    // `sent` is what this request carried. The present edits may already differ, because the
    // fields stay open while it runs.
    onDone(_answer, sent) {
      form.forget(sent)
      toast.success(texts.saved)
    },
  })
  const { values } = form
  // Checked on each render, so the message appears while typing. The full name is not part of the
  // check.
  const reserved = reservedIdentityFields({ nickname: values.nickname, businessName: values.businessName })
  // Both must hold: a changed form with a reserved nickname cannot be saved, nor can an unchanged
  // one.
  const canSave = form.isChanged && reserved.length === 0

  // Without `preventDefault` the browser would submit the form itself and reload the page.
  // `canSave` is tested here as well as on the button, so a submit that comes another way sends
  // nothing. Only the edits are sent, not all the values.
  function save(event: FormEvent) {
    event.preventDefault()
    if (canSave) void saving.send(form.edits)
  }

  // Picking a photo or removing it only sets `avatarData`, with '' standing for removed, so both
  // wait for the save button like the names do. That button keeps its filled look while a save is
  // pending, even if `canSave` turns false meanwhile.
  return (
    <AccountSection title={texts.title} description={texts.description}>
      <form className="grid grid-cols-1 gap-4" onSubmit={save}>
        <div className="flex flex-wrap items-center gap-4">
          <AvatarPicker
            id="avatar-file"
            name={name}
            photo={photo}
            size={72}
            onPick={(avatarData) => form.set('avatarData', avatarData)}
          />
          {values.avatarData ? (
            <Button variant="ghost" size="sm" onClick={() => form.set('avatarData', '')}>
              {texts.removePhoto}
            </Button>
          ) : (
            <span className="text-small text-soft">{texts.addPhoto}</span>
          )}
          <UnsavedMark form={form} name="avatarData" label={texts.photo} />
          {!isMember && <p className="w-full text-small text-soft">{texts.publicPhoto}</p>}
        </div>
        {FIELDS.map((field) => (
          <TextField
            key={field.id}
            {...field}
            {...editedField(form, field.name, texts[field.name])}
            maxLength={MAX_NAME_LENGTH}
            error={reserved.includes(field.name) && RESERVED_NAME_MESSAGE[locale]}
          />
        ))}
        <WorkingButton
          type="submit"
          variant={canSave || saving.isPending ? 'default' : 'outline'}
          disabled={!canSave}
          working={saving.isPending}
        >
          {texts.save}
        </WorkingButton>
        <FailureLine error={saving.error} fallback={texts.failed} />
      </form>
    </AccountSection>
  )
}
