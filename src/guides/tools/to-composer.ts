import { leavePage } from '#core/errors/not-loaded.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { pageLocale } from '#locale/page-locale.ts'
import { saveHandoff, type ToolHandoff } from './handoff.ts'

/** The form for a new account, which leads straight on for somebody who has a session. */
const WAY_TO_COMPOSER = { tr: '/register?next=%2Fcreate', en: '/register?next=%2Fcreate&lang=en' }

/** Where the browser will not keep the result, the visitor stays with it and reads `refused`. */
export function takeToComposer(result: ToolHandoff, refused: string): void {
  if (saveHandoff(result)) void leavePage(() => window.location.assign(WAY_TO_COMPOSER[pageLocale()]))
  else toast.error(refused)
}
