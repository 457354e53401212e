/*
 * Offers the Instagram settings: turning comments off after publishing, the first comment, and a
 * notice about like counts. The comment box edits the shared settings form, while the connections
 * query supplies the permission that decides the hint beside it.
 */
import { useQuery } from '@tanstack/react-query'
import { useSettingsForm } from '#accounts/settings/use-settings-form.ts'
import { FirstCommentToggle } from '#business/hashtag-sets/FirstCommentToggle.tsx'
import { connectionsQuery } from '#connections/queries.ts'
import { COMMENTS_SCOPE, hasGrantedScope, RECONNECT_FOR_COMMENT_CONTROL_TEXT } from '#connections/scopes.ts'
import { defineTexts } from '#core/config/locale.ts'
import { UnsavedMark } from '#core/typed/UnsavedMark.tsx'
import { Checkbox } from '#core/ui/form/Checkbox.tsx'
import { RowText } from '#core/ui/page/RowText.tsx'
import { Notice } from '#core/ui/status/Notice.tsx'
import { useTexts } from '#locale/use-locale.ts'

/**
 * The Turkish text for reconnecting comes from the connection scopes, the English one is written
 * here, so a change of wording has to be made in both places.
 */
const TEXTS = defineTexts({
  tr: {
    likes: 'Beğeni sayısı buradan gizlenmez',
    likesBody: 'Instagram’da beğeni sayısını gizlemek için uygulamadaki ayarı kullan.',
    close: 'Yorumları kapat',
    closeHint: 'Yayın bitince Instagram gönderisinde yorumlar kapanır.',
    reconnect: RECONNECT_FOR_COMMENT_CONTROL_TEXT,
  },
  en: {
    likes: "Like counts aren't hidden from here",
    likesBody: 'To hide like counts on Instagram, use the setting in the Instagram app.',
    close: 'Turn off comments',
    closeHint: 'Comments are turned off on the Instagram post once it is published.',
    reconnect: 'Reconnect to turn off comments',
  },
})

export function InstagramOptions() {
  const texts = useTexts(TEXTS)
  // Ticking the box just changes `closeComments` in this form. `UnsavedMark` watches the same
  // field, so the two names must stay equal.
  const { form } = useSettingsForm()
  // Undefined while the connections load and when Instagram isn't connected. An entry without
  // `oauth` is an old note and carries no permission, so it is passed over.
  const instagram = useQuery(connectionsQuery()).data?.find(
    ({ platform, oauth }) => platform === 'instagram' && oauth,
  )
  // Changes the hint and nothing else. The box can be ticked without the permission, and the text
  // then asks for a reconnect.
  const isGranted = hasGrantedScope(instagram?.publishScopes, COMMENTS_SCOPE)

  return (
    <div>
      <Checkbox
        checked={form.values.closeComments}
        onChange={(isClosed) => form.set('closeComments', isClosed)}
      >
        <RowText label={texts.close} hint={isGranted ? texts.closeHint : texts.reconnect} />
      </Checkbox>
      <UnsavedMark form={form} name="closeComments" label={texts.close} />
      <FirstCommentToggle />
      <Notice title={texts.likes} className="mt-2">
        {texts.likesBody}
      </Notice>
    </div>
  )
}
