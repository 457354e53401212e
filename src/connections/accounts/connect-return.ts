import { connectErrorMessage } from '#connections/connect-errors.ts'
import { isConnectablePlatform, readConnectReturn } from '#connections/connect.ts'
import { tellConnected } from '#connections/tell-connected.ts'
import { dropSearchParams } from '#core/browser/address.ts'
import { tabStorage } from '#core/browser/storage.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { callLocale } from '#locale/call-locale.ts'

const TOLD_KEY = 'pelora-connect-told'

/** A reload and "back" come to the same entry of the history again, which has nothing new to tell. */
function isNews(): boolean {
  const entry: string = window.history.state?.__TSR_key ?? ''
  const wasTold = entry !== '' && tabStorage.read(TOLD_KEY) === entry
  tabStorage.write(TOLD_KEY, entry)
  return !wasTold
}

const returnQuery = () => new URLSearchParams(location.search)

/** Tells how the trip to a platform ended, and leads back to the composer or the post when it began there. */
export function handleConnectReturn(leadBack: () => boolean): void {
  const connected = returnQuery().get('connected')
  const error = returnQuery().get('error')
  if ((!connected && !error) || !isNews()) return
  if (isConnectablePlatform(connected)) {
    void tellConnected(connected)
    if (!leadBack() && readConnectReturn() === connected) location.replace('/create')
  } else if (error) {
    toast.error(connectErrorMessage(error, callLocale()), { id: 'connect-return', stays: true })
  }
}

/** Whether the server has sent the person here, as opposed to a link. */
export const isConnectReturn = () =>
  ['connected', 'error', 'fbpick'].some((param) => returnQuery().has(param))

export function isPagePickWaiting(): boolean {
  return returnQuery().get('fbpick') === 'facebook' || returnQuery().get('error') === 'fbpick'
}

/** After a Page pick, so that a reload does not ask again. */
export function clearConnectParams(): void {
  dropSearchParams('fbpick', 'error', 'oauth')
}
