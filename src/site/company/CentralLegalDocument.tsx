/*
 * Loads one legal text in the reader's language and shows it with a link to its full page.
 * `Loaded` chooses between the waiting line, the failure message and the text, all from the state
 * of one query.
 */
import { useQuery } from '@tanstack/react-query'
import { Loaded } from '#core/data/Loaded.tsx'
import { type LegalDocId, legalFullPageUrl } from '#locale/legal-urls.ts'
import { LEGAL_MODAL_TEXTS } from '#locale/legal/legal-texts.ts'
import { LegalText } from '#locale/legal/LegalText.tsx'
import { readLegalDocument } from '#locale/legal/read-legal-site.ts'
import { useLocale } from '#locale/use-locale.ts'
import { SellerDetailsReveal } from './seller/SellerDetailsReveal.tsx'

export function CentralLegalDocument({ id }: { id: LegalDocId }) {
  const { locale: lang } = useLocale()
  const texts = LEGAL_MODAL_TEXTS[lang]
  // The key holds both the id and the language, so each pair is cached apart and a change of
  // language asks for its own text.
  const query = useQuery({
    queryKey: ['central-legal', id, lang],
    async queryFn() {
      const record = await readLegalDocument({ id, lang })
      // The reader reports a failure as a value. Throwing makes it an error of the query;
      // otherwise `failed` would count as a loaded text and stay fresh for the 600,000 ms, or ten
      // minutes, set below.
      if (record === 'failed') throw new Error(`The legal text ${id} did not come.`)
      return record
    },
    staleTime: 600_000,
  })

  // The link stands outside `Loaded`, so it is there while the text loads and after a failure.
  return (
    <div className="text-small">
      <Loaded query={query} failed={texts.failed} waiting={<p className="text-soft">{texts.loading}</p>}>
        {(record) => <LegalText record={record} lang={lang} sellerReveal={<SellerDetailsReveal />} />}
      </Loaded>
      <p className="mt-4">
        <a
          href={legalFullPageUrl(id, lang, location.href)}
          data-legal-full=""
          className="ui-link inline-flex min-h-11 items-center"
        >
          {texts.full}
        </a>
      </p>
    </div>
  )
}
