import { openConnectStart } from '#connections/start-connecting.ts'
import { FacebookPagePicker } from './FacebookPagePicker.tsx'
import { usePagePick } from './use-page-pick.ts'

/** The last step of a Facebook connection, on a screen that the phone app has come back to. */
export function WaitingPages() {
  const { isPicking, end } = usePagePick()
  return isPicking && <FacebookPagePicker onReconnect={() => void openConnectStart('facebook')} onEnd={end} />
}
