import { AvatarPicker } from '#accounts/account/AvatarPicker.tsx'
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import type { AccountHome } from '#core/session/account.ts'
import { saveProfileMutation } from '#core/session/queries.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { useDictionary } from '#locale/use-dictionary.ts'
import { useTexts } from '#locale/use-locale.ts'

const TEXTS = defineTexts({
  tr: { business: 'İşletme', saved: 'Fotoğraf kaydedildi', failed: 'Fotoğraf kaydedilemedi' },
  en: { business: 'Business', saved: 'Photo saved', failed: 'The photo could not be saved' },
})

interface ProfileHeaderProps {
  home?: AccountHome
  businessName: string
  location: string
}

export function ProfileHeader({ home, businessName, location }: ProfileHeaderProps) {
  const texts = useTexts(TEXTS)
  const t = useDictionary()
  const { send, isPending, request } = useChange(saveProfileMutation(), {
    fallback: texts.failed,
    onDone: () => toast.success(texts.saved),
  })
  const name = businessName.trim() || home?.nickname || texts.business

  return (
    <header className="flex flex-wrap items-center gap-4">
      <AvatarPicker
        id="profile-avatar-file"
        name={name}
        photo={isPending ? request?.avatarData : home?.photo || home?.avatarData}
        size={64}
        disabled={!home}
        onPick={(avatarData) => send({ avatarData })}
      />
      <div className="min-w-0 flex-[1_1_12rem] wrap-anywhere">
        <p className="text-smallest font-semibold text-soft">{t('nav.profile')}</p>
        <h1 translate="no" className="text-decision md:text-title">
          {name}
        </h1>
        {location && <p className="text-soft">{location}</p>}
      </div>
    </header>
  )
}
