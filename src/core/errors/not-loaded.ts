import { onThisPage } from '#core/browser/address.ts'
import { defineTexts } from '#core/config/locale.ts'
import { lostAnswer } from '#core/operations/fetch-json.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { pageLocale } from '#locale/page-locale.ts'
import { NO_CONNECTION, serverAnswers } from './connection.ts'
import { isChunkLoadError } from './error-kinds.ts'

/** Long enough to reach the button. */
const TOAST_MS = 12_000

export const NOT_LOADED = defineTexts({
  tr: { message: 'Bu bölüm yüklenemedi.', reload: 'Sayfayı yenile' },
  en: { message: "This part couldn't be loaded.", reload: 'Reload the page' },
})

let lastWay: (() => void) | undefined

/**
 * Leaves the page only where something will come in its place, and says whether it does. Whoever has pressed on while the
 * server was asked goes where they pressed last.
 */
export async function leavePage(go: () => void): Promise<boolean> {
  lastWay = go
  const isHere = onThisPage()
  const isReachable = await serverAnswers()
  if (lastWay !== go || !isHere()) return false
  if (isReachable) go()
  else toast.error(NO_CONNECTION[pageLocale()])
  return isReachable
}

/** For every button that loads the page anew. */
export const reloadPage = () => leavePage(() => location.reload())

/** After a release the file of a part is gone for good, and only a reload brings the new one. */
export const reloadOffer = () => ({
  action: { label: NOT_LOADED[pageLocale()].reload, onClick: reloadPage },
  duration: TOAST_MS,
})

/** Code that did not come is the line's failure, unless the server answers: then nothing but a reload brings it. */
export async function withoutLine(error: unknown): Promise<unknown> {
  return isChunkLoadError(error) && !(await serverAnswers()) ? lostAnswer() : error
}

/** For a press whose code did not come. */
export async function tellNotLoaded(): Promise<void> {
  const id = 'not-loaded'
  if (await serverAnswers()) toast.error(NOT_LOADED[pageLocale()].message, { id, ...reloadOffer() })
  else toast.error(NO_CONNECTION[pageLocale()], { id })
}
