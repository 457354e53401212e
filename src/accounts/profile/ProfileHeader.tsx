import { AvatarPicker } from '#accounts/account/AvatarPicker.tsx'
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import type { AccountHome } from '#core/session/account.ts'
import { saveProfileMutation } from '#core/session/queries.ts'
import { Avatar } from '#core/ui/Avatar.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { useDictionary } from '#locale/use-dictionary.ts'
import { useTexts } from '#locale/use-locale.ts'

const TEXTS = defineTexts({
  tr: {
    publicPhoto: 'Fotoğrafını müşterilerin de görür.',
    business: 'İşletme',
    saved: 'Fotoğraf kaydedildi',
    failed: 'Fotoğraf kaydedilemedi',
  },
  en: {
    publicPhoto: 'Customers see your photo too.',
    business: 'Business',
    saved: 'Photo saved',
    failed: 'The photo could not be saved',
  },
})

interface ProfileHeaderProps {
  home?: AccountHome
  businessName: string
  location: string
  /** A member sees the shop's photo. Their own is on the account's page. */
  isOwner: boolean
  shopPhoto: string
}

export function ProfileHeader({ home, businessName, location, isOwner, shopPhoto }: ProfileHeaderProps) {
  const texts = useTexts(TEXTS)
  const t = useDictionary()
  const name = businessName.trim() || home?.nickname || texts.business

  return (
    <header className="flex flex-wrap items-center gap-4">
      {isOwner ? <PhotoPicker home={home} name={name} /> : <Avatar name={name} photo={shopPhoto} size={64} />}
      <div className="min-w-0 flex-[1_1_12rem] wrap-anywhere">
        <p className="text-smallest font-semibold text-soft">{t('nav.profile')}</p>
        <h1 translate="no" className="text-decision md:text-title">
          {name}
        </h1>
        {location && <p className="text-soft">{location}</p>}
        {isOwner && <p className="text-smallest text-soft">{texts.publicPhoto}</p>}
      </div>
    </header>
  )
}

function PhotoPicker({ home, name }: { home?: AccountHome; name: string }) {
  const texts = useTexts(TEXTS)
  const { send, isPending, request } = useChange(saveProfileMutation(), {
    fallback: texts.failed,
    onDone: () => toast.success(texts.saved),
  })
  return (
    <AvatarPicker
      id="profile-avatar-file"
      name={name}
      photo={isPending ? request?.avatarData : home?.photo || home?.avatarData}
      size={64}
      disabled={!home}
      onPick={(avatarData) => send({ avatarData })}
    />
  )
}
