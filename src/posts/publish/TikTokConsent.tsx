/*
 * Puts the consent sentence together from translated pieces with policy links between them; the
 * branded link and its joining word appear together or not at all.
 */
import { useDictionary } from '#locale/use-dictionary.ts'
import { TIKTOK_BRANDED_CONTENT_POLICY_PAGE, TIKTOK_MUSIC_CONFIRMATION_PAGE } from './tiktok-options.ts'

/** The sentence that the person agrees to. A paid partnership brings a second policy. */
export function TikTokConsent({ branded }: { branded: boolean }) {
  const t = useDictionary()
  // Opens a new tab, because leaving the page would lose the choices held in the form's state.
  const link = (href: string, label: string) => (
    <a href={href} target="_blank" rel="noreferrer" className="ui-link">
      {label}
    </a>
  )
  return (
    <>
      {t('share.tiktokConsentPre')}
      {branded && link(TIKTOK_BRANDED_CONTENT_POLICY_PAGE, t('share.tiktokBcLink'))}
      {branded && t('share.tiktokAnd')}
      {link(TIKTOK_MUSIC_CONFIRMATION_PAGE, t('share.tiktokMusicLink'))}
      {t('share.tiktokConsentPost')}
    </>
  )
}
