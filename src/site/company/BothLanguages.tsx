import type { Bilingual } from '#core/config/locale.ts'
import { useLocale } from '#locale/use-locale.ts'

/** The platforms' reviewers read the Turkish company pages too, so these add the English. */
export function BothLanguages({ tr, en }: Bilingual) {
  if (useLocale().locale === 'en') return en
  return (
    <>
      {tr}&nbsp;/ <span lang="en">{en}</span>
    </>
  )
}
