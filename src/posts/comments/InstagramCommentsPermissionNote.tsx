/*
 * Shows a folded note on the permission that reading and answering comments needs. The text is
 * fixed: it does not look at the connection or the comments, and the comments card shows it in
 * every state.
 */
import { defineTexts } from '#core/config/locale.ts'
import { Disclosure } from '#core/ui/page/Disclosure.tsx'
import { useTexts } from '#locale/use-locale.ts'

const TITLE = defineTexts({ tr: 'Yorum izni hakkında', en: 'About the comments permission' })

const NOTE = defineTexts({
  tr: 'Yorum okuma ve yanıtlama instagram_business_manage_comments izni ister. Meta uygulama Live (Canlı) değilse Graph yorumları reddedebilir. Live / App Review geçişi Meta panelinden yapılır; Pelora buradan gönderim yapmaz.',
  en: 'Reading and replying to comments needs the instagram_business_manage_comments permission. If the Meta app is not Live, Graph may reject comment requests. The Live / App Review switch is made in the Meta dashboard; Pelora does not submit anything from here.',
})

/**
 * The permission's name is one long word, so wrap-anywhere lets it break on a narrow screen.
 */
export function InstagramCommentsPermissionNote() {
  return (
    <div data-testid="ig-comments-live-warning">
      <Disclosure title={useTexts(TITLE)}>
        <p className="text-small wrap-anywhere text-soft">{useTexts(NOTE)}</p>
      </Disclosure>
    </div>
  )
}
