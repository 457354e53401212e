/*
 * Warns that finished photos keep the old details, but only to an account that has repeating plans
 * or scheduled posts to which this matters.
 */
import { useQuery } from '@tanstack/react-query'
import { defineTexts } from '#core/config/locale.ts'
import { accountHomeQuery } from '#core/session/queries.ts'
import { Notice } from '#core/ui/status/Notice.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { repostPlannerQuery } from './queries.ts'

const TEXTS = defineTexts({
  tr: 'Önceden hazırlanan fotoğraflar değişmez: planlı gönderilerin ve tekrarlayan planların eski bilgilerle yayınlanır.',
  en: 'Photos that are ready stay as they are: your planned posts and repeating plans go out with the old details.',
})

/** For a form in which something is changed that photos bear. */
export function OldPicturesNote() {
  const text = useTexts(TEXTS)
  const repeats = useQuery(repostPlannerQuery()).data?.queues.length
  const planned = useQuery(accountHomeQuery()).data?.stats.scheduled
  // Counts that are zero, still loading or failed to load all show nothing. Stopped plans count
  // too.
  if (!repeats && !planned) return null
  return (
    <Notice tone="warning" role="status">
      {text}
    </Notice>
  )
}
