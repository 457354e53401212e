/*
 * Tells the user that texts are made from their own entries when no AI writes them.
 */
import { useQuery } from '@tanstack/react-query'
import { defineTexts } from '#core/config/locale.ts'
import { useLocale } from '#locale/use-locale.ts'
import { uploadConfigQuery } from '#media/upload/queries.ts'

const NOTE = defineTexts({
  tr: 'Yapay zekâ anahtarı yok; metin yazdıklarından hazırlanır.',
  en: 'No AI key is set; the text is made from what you enter.',
})

export function OwnWriterNote() {
  const { locale } = useLocale()
  // Compared with `false`, so that nothing shows while the config is loading or unavailable.
  if (useQuery(uploadConfigQuery()).data?.writes !== false) return null
  return (
    <p lang={locale} className="text-smallest text-soft">
      {NOTE[locale]}
    </p>
  )
}
