import { canOpenInApp, openInApp } from '#core/browser/native-bridge.ts'
import { apiUrl } from '#core/config/build-env.ts'
import { resendIfLost } from '#core/data/lost-answer.ts'
import { leavePage } from '#core/errors/not-loaded.ts'
import { callLocale } from '#locale/call-locale.ts'
import { type ConnectablePlatform, isConnectablePlatform, rememberConnectReturn } from './connect.ts'
import { createConnectTicket } from './operations.ts'

/** Without a ticket the browser that the app opens asks who is there. */
const TICKET_WAIT_MS = 5000

function askTicket(): Promise<string> {
  const signal = AbortSignal.timeout(TICKET_WAIT_MS)
  return resendIfLost(() => createConnectTicket({ signal })).then(
    ({ ticket }) => `&ticket=${encodeURIComponent(ticket)}`,
    () => '',
  )
}

interface Opened {
  leavesPage: boolean
}

async function open(platform: ConnectablePlatform, extraQuery: string): Promise<Opened> {
  const addressFor = (surface: 'app' | 'web') =>
    `${apiUrl(`/api/connect/${platform}/start`)}?surface=${surface}${extraQuery}&lang=${callLocale()}`
  if (canOpenInApp() && openInApp(addressFor('app') + (await askTicket()))) return { leavesPage: false }
  return { leavesPage: await leavePage(() => location.assign(addressFor('web'))) }
}

let opening: Promise<Opened> | undefined

/**
 * Sends the person to the server, which leads on to the platform's permission screen and back to `/connect`. The phone
 * app opens that outside its web view, in a browser with a session of its own; then this page stays.
 */
export function openConnectStart(platform: ConnectablePlatform, extraQuery = ''): Promise<Opened> {
  opening ??= open(platform, extraQuery).finally(() => (opening = undefined))
  return opening
}

/** The composer's start: `/connect` sends the person back to the composer once the platform is connected. */
export function startPlatformConnect(platform: string, remember = true): boolean {
  if (!isConnectablePlatform(platform)) return false
  if (remember) rememberConnectReturn(platform)
  void openConnectStart(platform)
  return true
}
