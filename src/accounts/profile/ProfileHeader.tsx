/*
 * Heads the profile page with a photo, the shop's name and its location. The owner gets a picker
 * that saves a photo at once; a member gets the shop's photo as a plain picture. A picked photo is
 * held as an unsaved edit until the server has taken it, so a failed save can be repeated without
 * picking again.
 */
import { AvatarPicker } from '#accounts/account/AvatarPicker.tsx'
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import type { AccountHome } from '#core/session/account.ts'
import { saveProfileMutation } from '#core/session/queries.ts'
import { UnsavedMark } from '#core/typed/UnsavedMark.tsx'
import { useEdits } from '#core/typed/use-edits.ts'
import { Avatar } from '#core/ui/Avatar.tsx'
import { Button } from '#core/ui/Button.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { useDictionary } from '#locale/use-dictionary.ts'
import { useTexts } from '#locale/use-locale.ts'

const TEXTS = defineTexts({
  tr: {
    publicPhoto: 'Fotoğrafını müşterilerin de görür.',
    business: 'İşletme',
    photo: 'Profil fotoğrafı',
    save: 'Fotoğrafı kaydet',
    saved: 'Fotoğraf kaydedildi',
    failed: 'Fotoğraf kaydedilemedi',
  },
  en: {
    publicPhoto: 'Customers see your photo too.',
    business: 'Business',
    photo: 'Profile photo',
    save: 'Save photo',
    saved: 'Photo saved',
    failed: 'The photo could not be saved',
  },
})

interface ProfileHeaderProps {
  /**
   * Undefined until the account has loaded; the header is drawn without it, with the picker
   * disabled.
   */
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
  // Uses `||` so that empty strings fall through as well: a name of blanks with the nickname 'Ada'
  // gives 'Ada', and without a nickname the general word for a business is shown. The first step
  // matters while the owner clears the name field, since the name comes from the edits.
  const name = businessName.trim() || home?.nickname || texts.business

  return (
    <header className="flex flex-wrap items-center gap-4">
      {isOwner ? <PhotoPicker home={home} name={name} /> : <Avatar name={name} photo={shopPhoto} size={64} />}
      <div className="min-w-0 flex-[1_1_12rem] wrap-anywhere">
        <p className="text-smallest font-semibold text-soft">{t('nav.profile')}</p>
        <h1 translate="no" className="text-decision md:text-title">
          {name}
        </h1>
        {location && (
          <p translate="no" className="text-soft">
            {location}
          </p>
        )}
        {isOwner && <p className="text-smallest text-soft">{texts.publicPhoto}</p>}
      </div>
    </header>
  )
}

/** A photo is saved as soon as it is picked. One that could not be stays here until it is. */
function PhotoPicker({ home, name }: { home?: AccountHome; name: string }) {
  const texts = useTexts(TEXTS)
  // The last argument tells useEdits whether the stored value is known. Until `home` is there, the
  // '' is only a placeholder and not an account without a photo.
  const form = useEdits('profile-photo', { avatarData: home?.avatarData ?? '' }, Boolean(home))
  const { send, isPending } = useChange(saveProfileMutation(), {
    fallback: texts.failed,
    // Passes on the photo that was sent, so that the edit is dropped only now, after the server
    // has answered. Until then it keeps the preview in place.
    onDone(_answer, sent) {
      form.forget(sent)
      toast.success(texts.saved)
    },
  })
  // Read from the edits and not from the merged values, so it is undefined unless a photo waits to
  // be saved. It comes first in the preview, ahead of home.photo and home.avatarData. While it is
  // set and no request runs, the button to save again and the unsaved mark are shown.
  const { avatarData: picked } = form.edits

  // The edit is stored before the request starts; in the other order a failed request could leave
  // nothing to send again. The promise is returned so that AvatarPicker can follow the save.
  function pick(avatarData: string) {
    form.set('avatarData', avatarData)
    return send({ avatarData })
  }

  return (
    <>
      <AvatarPicker
        id="profile-avatar-file"
        name={name}
        photo={picked || home?.photo || home?.avatarData}
        size={64}
        disabled={!home}
        onPick={pick}
      />
      {picked && !isPending && (
        <div className="tools order-last w-full">
          <Button variant="outline" size="sm" onClick={() => send({ avatarData: picked })}>
            {texts.save}
          </Button>
          <UnsavedMark form={form} name="avatarData" label={texts.photo} />
        </div>
      )}
    </>
  )
}
