/*
 * Shows how a data deletion request stands, for the code that `readDeletionCode` finds. The code
 * feeds a query, the query's state picks one of four notices, and a link to the instructions
 * stands below in each case.
 */
import { useQuery } from '@tanstack/react-query'
import { useHydrated } from '#core/browser/use-hydrated.ts'
import { LegalSection } from '#core/ui/page/LegalSection.tsx'
import { Notice } from '#core/ui/status/Notice.tsx'
import { legalPageUrl } from '#locale/legal-urls.ts'
import { useLocale } from '#locale/use-locale.ts'
import { BothLanguages } from './BothLanguages.tsx'
import { readDeletionCode } from './deletion-code.ts'
import { LegalPageLayout } from './LegalPageLayout.tsx'
import { deletionStatusQuery } from './queries.ts'

const NOTICES = {
  checking: { tone: 'plain', tr: 'Kontrol ediliyor…', en: 'Checking…' },
  completed: { tone: 'done', tr: 'Silme isteğin tamamlandı.', en: 'This deletion request is done.' },
  unknown: {
    tone: 'plain',
    tr: 'Bu bağlantı bir silme kaydı açmadı.',
    en: 'This link did not open a deletion record.',
  },
  failed: {
    tone: 'failed',
    tr: 'Silme kaydı şu an yüklenemedi.',
    en: 'The deletion record could not be loaded right now.',
  },
} as const

export function DataDeletionStatusPage() {
  const { locale } = useLocale()
  // The code is empty until hydration is done, so the browser's first render matches the server's
  // HTML.
  const code = useHydrated() ? readDeletionCode() : ''
  const { data, isPending, isError } = useQuery(deletionStatusQuery(code))
  // A status other than `completed` counts as `unknown`, and so does an answer that is missing.
  const answered = data?.status === 'completed' ? 'completed' : 'unknown'
  // Waiting is tested first, then failure, and failure counts only without data: if `completed`
  // was loaded and a later refetch fails, the notice still says completed. `tone` is split off
  // because the remaining `tr` and `en` are spread into `BothLanguages`.
  const { tone, ...notice } = NOTICES[isPending ? 'checking' : isError && !data ? 'failed' : answered]

  // The live region is in the page before its notice, so screen readers can announce the change,
  // and its minimum height holds the place. Without a code it stays empty, whatever the query
  // says.
  return (
    <LegalPageLayout title={<BothLanguages tr="Veri silme" en="Data deletion" />}>
      <div aria-live="polite" className="min-h-17 sm:min-h-12">
        {code && (
          <Notice tone={tone}>
            <BothLanguages {...notice} />
          </Notice>
        )}
      </div>
      <LegalSection heading={<BothLanguages tr="Talimat" en="Instructions" />}>
        <a href={legalPageUrl('veri-silme', locale)} className="ui-link inline-block py-2 text-ink">
          <BothLanguages tr="Veri Silme Talimatı" en="Data Deletion Instructions" />
        </a>
      </LegalSection>
    </LegalPageLayout>
  )
}
