import { type FormEvent, useState } from 'react'
import type { SignupIdentity } from '#accounts/identity/identity.ts'
import { RESERVED_NAME_MESSAGE, reservedIdentityFields } from '#accounts/identity/reserved-names.ts'
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { FailureLine } from '#core/errors/FailureLine.tsx'
import { type AccountIdentity, MAX_NAME_LENGTH } from '#core/session/account.ts'
import { saveProfileMutation } from '#core/session/queries.ts'
import { TextField } from '#core/ui/form/TextField.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useLocale } from '#locale/use-locale.ts'
import { AccountSection } from './AccountSection.tsx'

const TEXTS = defineTexts({
  tr: {
    title: 'Ad',
    description: 'Menüde görünen ad. İşletme fotoğrafı ve tanıtım Profil sayfasında.',
    nickname: 'Nickname',
    fullName: 'Ad soyad',
    businessName: 'İşletme adı',
    save: 'Kaydet',
    saved: 'Profil kaydedildi',
    failed: 'Kaydedilemedi',
  },
  en: {
    title: 'Name',
    description: 'The name shown in the menu. Your business photo and intro are on the Profile page.',
    nickname: 'Nickname',
    fullName: 'Full name',
    businessName: 'Business name',
    save: 'Save',
    saved: 'Profile saved',
    failed: 'Could not save',
  },
})

const FIELDS = [
  { name: 'nickname', id: 'nickname', autoComplete: 'nickname' },
  { name: 'fullName', id: 'full-name', autoComplete: 'name' },
  { name: 'businessName', id: 'business-name', autoComplete: 'organization' },
] as const

export function NameCard({ stored }: { stored: AccountIdentity }) {
  const { locale } = useLocale()
  const texts = TEXTS[locale]
  const saving = useChange(saveProfileMutation(), { quiet: true, onDone: () => toast.success(texts.saved) })
  // Only what was typed is held, so a fresh record fills the other fields and takes nothing away.
  const [edits, setEdits] = useState<Partial<SignupIdentity>>({})

  const { nickname, fullName, businessName, avatarData } = stored
  const names = { nickname, fullName, businessName, ...edits }
  const reserved = reservedIdentityFields({ nickname: names.nickname, businessName: names.businessName })
  const canSave = !reserved.length && FIELDS.some(({ name }) => names[name].trim() !== stored[name].trim())

  function save(event: FormEvent) {
    event.preventDefault()
    // Whatever was typed while the call was on its way has not been saved.
    const forgetSaved = () => setEdits((now) => (now === edits ? {} : now))
    if (canSave) void saving.send({ ...names, avatarData }, forgetSaved)
  }

  return (
    <AccountSection title={texts.title} description={texts.description}>
      <form className="grid grid-cols-1 gap-4" onSubmit={save}>
        {FIELDS.map((field) => (
          <TextField
            key={field.id}
            {...field}
            label={texts[field.name]}
            maxLength={MAX_NAME_LENGTH}
            value={names[field.name]}
            error={reserved.includes(field.name) && RESERVED_NAME_MESSAGE[locale]}
            onValue={(text) => setEdits((before) => ({ ...before, [field.name]: text }))}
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
