/*
 * Shows whether Instagram comments are open for the posting shop and saves a press to its profile
 * settings. No state is kept here: the box is drawn from the shop, and the draft is not touched.
 */
import { useQuery } from '@tanstack/react-query'
import { usePostingShop } from '#business/posting-shop.ts'
import { profileSettingsMutation } from '#business/queries.ts'
import { connectionsQuery } from '#connections/queries.ts'
import { COMMENTS_SCOPE, hasGrantedScope, RECONNECT_FOR_COMMENT_CONTROL_TEXT } from '#connections/scopes.ts'
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { Checkbox } from '#core/ui/form/Checkbox.tsx'
import { useTexts } from '#locale/use-locale.ts'

const TEXTS = defineTexts({
  tr: {
    label: 'Instagram yorumları',
    note: 'Açık: comment_enabled=true. Kapalı: yayın bitince yorumlar kapanır.',
  },
  en: { label: 'Instagram comments', note: 'On: comment_enabled=true. Off: comments close after publish.' },
})

/** A setting of the account, not of this post: the box follows the profile, not the press. */
export function CommentsSwitch() {
  const texts = useTexts(TEXTS)
  const shop = usePostingShop()
  const saveSettings = useChange(profileSettingsMutation())
  // One Instagram connection made by OAuth with the comments scope is enough. Until the
  // connections have loaded this is undefined, so the reconnect text stands in the meantime. It
  // changes only the text and does not lock the box.
  const scopeGranted = useQuery(connectionsQuery()).data?.some(
    ({ platform, oauth, publishScopes }) =>
      platform === 'instagram' && oauth && hasGrantedScope(publishScopes, COMMENTS_SCOPE),
  )

  // The profile stores the opposite of what the box says, so the value is turned round both when
  // read and when saved: ticking sends closeComments false. Without a shop the box looks ticked
  // but is disabled.
  return (
    <Checkbox
      checked={!shop?.profile.closeComments}
      disabled={!shop || saveSettings.isPending}
      onChange={(open) => saveSettings.send({ closeComments: !open })}
    >
      <span className="block text-small font-semibold">{texts.label}</span>
      <span className="block text-smallest text-soft">
        {scopeGranted ? texts.note : RECONNECT_FOR_COMMENT_CONTROL_TEXT}
      </span>
    </Checkbox>
  )
}
