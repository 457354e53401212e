/*
 * Explains why Instagram direct messages cannot be read yet and links to the page where the
 * account is connected.
 */
import { Link } from '@tanstack/react-router'
import { defineTexts } from '#core/config/locale.ts'
import { Notice } from '#core/ui/status/Notice.tsx'
import { useTexts } from '#locale/use-locale.ts'

/**
 * One sentence in three pieces, since the link stands inside it. Each language splits it where its
 * own word order needs, so the pieces must be changed together. The spaces around the link come
 * from the markup, because JSX drops a line break between elements; the texts carry none at their
 * ends.
 */
const TEXTS = defineTexts({
  tr: {
    title: 'Instagram direkt mesajları şu an okunamıyor.',
    before:
      "Ya bu bağlantıda mesaj izni yok ya da Meta uygulamaya mesajlaşma onayını henüz vermedi. Instagram'ı",
    link: 'yeniden bağla',
    after:
      've mesaj iznini onayla; not kalırsa uygulama Meta incelemesini bekliyor demektir. Yorumlar şimdiden burada.',
  },
  en: {
    title: 'Instagram direct messages cannot be read right now.',
    before:
      'Either this connection has no messages permission, or Meta has not approved the app for messaging yet.',
    link: 'Reconnect Instagram',
    after:
      'and approve the messages permission; if this note stays, the app is still waiting for Meta review. Comments are already here.',
  },
})

export function MetaPendingNote() {
  const texts = useTexts(TEXTS)
  return (
    <Notice tone="warning" title={texts.title}>
      {texts.before}{' '}
      <Link to="/connect" className="ui-link">
        {texts.link}
      </Link>{' '}
      {texts.after}
    </Notice>
  )
}
