import { canOpenInApp, openInApp } from '#core/browser/native-bridge.ts'
import { otherAppView } from '#core/browser/other-app.ts'
import { apiUrl } from '#core/config/build-env.ts'
import { defineTexts } from '#core/config/locale.ts'
import { resendIfLost } from '#core/data/lost-answer.ts'
import { leavePage } from '#core/errors/not-loaded.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { callLocale } from '#locale/call-locale.ts'
import {
  type ConnectablePlatform,
  isConnectablePlatform,
  platformConnectLabel,
  rememberConnectReturn,
} from './connect.ts'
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

const GOOGLE_ELSEWHERE = defineTexts({
  tr: (label: string) =>
    `${label} Google’ın izniyle bağlanır; Google bu izni uygulamaların içinde açmaz. Bu sayfayı telefonunun tarayıcısında açıp oradan bağla.`,
  en: (label) =>
    `${label} needs Google's permission, which doesn't open inside apps. Open this page in your phone's browser and connect it there.`,
})

const asksGoogle = (platform: ConnectablePlatform) => platform === 'youtube' || platform === 'google_business'

async function open(platform: ConnectablePlatform, extraQuery: string): Promise<Opened> {
  if (asksGoogle(platform) && otherAppView()) {
    toast.info(GOOGLE_ELSEWHERE[callLocale()](platformConnectLabel(platform)), { stays: true })
    return { leavesPage: false }
  }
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
