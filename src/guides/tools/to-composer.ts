import { toast } from '#core/ui/overlay/toast.ts'
import { saveHandoff, type ToolHandoff } from './handoff.ts'

/** The sign-in leads straight on for somebody who has a session. */
const WAY_TO_COMPOSER = '/login?next=%2Fcreate'

/** Where the browser will not keep the result, the visitor stays with it and reads `refused`. */
export function takeToComposer(result: ToolHandoff, refused: string): void {
  if (saveHandoff(result)) window.location.assign(WAY_TO_COMPOSER)
  else toast.error(refused)
}
