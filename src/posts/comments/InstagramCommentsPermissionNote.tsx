import { defineTexts } from '#core/config/locale.ts'
import { Notice } from '#core/ui/status/Notice.tsx'
import { useTexts } from '#locale/use-locale.ts'

const NOTE = defineTexts({
  tr: 'Yorum okuma ve yanıtlama instagram_business_manage_comments izni ister. Meta uygulama Live (Canlı) değilse Graph yorumları reddedebilir. Live / App Review geçişi Meta panelinden yapılır; Pelora buradan gönderim yapmaz.',
  en: 'Reading and replying to comments needs the instagram_business_manage_comments permission. If the Meta app is not Live, Graph may reject comment requests. The Live / App Review switch is made in the Meta dashboard; Pelora does not submit anything from here.',
})

export function InstagramCommentsPermissionNote() {
  return (
    <Notice data-testid="ig-comments-live-warning">
      <p className="text-smallest wrap-anywhere">{useTexts(NOTE)}</p>
    </Notice>
  )
}
