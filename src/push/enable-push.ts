import { askNativeBridge, getNativeBridge } from '#core/browser/native-bridge.ts'
import { holdFor } from '#core/browser/people.ts'
import { deviceStorage } from '#core/browser/storage.ts'
import { defineTexts } from '#core/config/locale.ts'
import { failureText } from '#core/errors/failure-text.ts'
import { sessionStore } from '#core/session/session.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { type DictionaryKey, UI_DICTIONARY } from '#locale/dictionary/dictionary.ts'
import { pageLocale } from '#locale/page-locale.ts'
import { LOCALE_STORAGE_KEY } from '#locale/pick-locale.ts'
import { getPushPublicKey, registerPushTarget, setPushEnabled } from './operations.ts'
import { PUSH_PERSON_STORAGE_KEY, PUSH_WORKER, type PushTarget } from './push-message.ts'

export const NATIVE_PUSH_OFF_MESSAGE = 'APK bildirimi kapalı.'

const NATIVE_TOKEN_WAIT_MS = 8000

const NOT_ALLOWED = defineTexts({
  tr: 'Bildirim izni verilmedi. Tarayıcının site ayarlarından açabilirsin.',
  en: "Notifications were not allowed. You can allow them in your browser's site settings.",
})

export function notifyText(key: DictionaryKey): string {
  return UI_DICTIONARY[deviceStorage.read(LOCALE_STORAGE_KEY) === 'en' ? 'en' : 'tr'][key]
}

/** Empty when the phone app gives none in time. One that comes later, once, goes to `takeLate`. */
export function waitForNativePushToken(takeLate: (token: string) => void): Promise<string> {
  return new Promise((resolve) => {
    let isLate = false
    const timer = setTimeout(() => {
      isLate = true
      resolve('')
    }, NATIVE_TOKEN_WAIT_MS)
    window.__peloraPushToken = (token) => {
      clearTimeout(timer)
      resolve(token ?? '')
      if (isLate && token) takeLate(token)
      isLate = false
    }
    askNativeBridge((app) => app.enableNotifications?.())
  })
}

const appTarget = (token: string): PushTarget => ({
  kind: 'fcm',
  token,
  notify: true,
  permissionGranted: true,
})

/** Whoever reads the phone's question first has allowed it all the same. */
async function openLate(token: string, onOpened: () => void): Promise<void> {
  try {
    await registerPushTarget({ data: appTarget(token) })
    await setPushEnabled({ data: { enabled: true } })
    toast.success(notifyText('notify.opened'))
    onOpened()
  } catch (error) {
    toast.error(failureText(error))
  }
}

async function phoneAppTarget(onOpenedLate: () => void): Promise<PushTarget> {
  const token = await waitForNativePushToken((late) => void openLate(late, onOpenedLate))
  if (!token) throw new Error(NATIVE_PUSH_OFF_MESSAGE)
  return appTarget(token)
}

/** `serviceWorker.ready` would never come, because the worker's scope holds no page. */
async function activeRegistration(): Promise<ServiceWorkerRegistration> {
  const registration = await navigator.serviceWorker.register(PUSH_WORKER.script, {
    scope: PUSH_WORKER.scope,
  })
  const worker = registration.installing ?? registration.waiting
  if (registration.active || !worker) return registration
  return new Promise((resolve, reject) => {
    worker.addEventListener('statechange', () => {
      if (registration.active) resolve(registration)
      else if (worker.state === 'redundant') reject(new Error('The worker could not be installed.'))
    })
  })
}

async function subscribe(publicKey: string): Promise<PushSubscription> {
  const bytes = atob(publicKey.replaceAll('-', '+').replaceAll('_', '/'))
  const options = {
    userVisibleOnly: true,
    applicationServerKey: Uint8Array.from(bytes, (byte) => byte.charCodeAt(0)),
  }
  const { pushManager } = await activeRegistration()
  return pushManager.subscribe(options).catch(async (error: unknown) => {
    // A subscription under an earlier key of the server stands in the way of the new one.
    const isInTheWay = error instanceof DOMException && error.name === 'InvalidStateError'
    if (!isInTheWay || !(await (await pushManager.getSubscription())?.unsubscribe())) throw error
    return pushManager.subscribe(options)
  })
}

const targetOf = (subscription: PushSubscription): PushTarget => ({
  kind: 'web',
  token: JSON.stringify(subscription),
  notify: true,
})

const hasPush = () => 'serviceWorker' in navigator && 'PushManager' in window && 'Notification' in window

async function browserTarget(permission?: NotificationPermission): Promise<PushTarget> {
  if (!permission) throw new Error(notifyText('notify.noBrowser'))
  if (permission !== 'granted') throw new Error(NOT_ALLOWED[pageLocale()])
  const { ok, publicKey } = await getPushPublicKey()
  // A browser's own words for a failed subscription are of no use to anybody.
  const subscription = ok && (await subscribe(publicKey).catch(() => undefined))
  if (!subscription) throw new Error(notifyText('notify.unavailable'))
  return targetOf(subscription)
}

/**
 * A failure's message is the sentence to show. It leaves the person's switch on, without this device. The phone app may
 * still open it after that, and then `onOpenedLate` is called.
 */
export async function enablePush(onOpenedLate = () => {}): Promise<string> {
  const isForApp = Boolean(getNativeBridge()?.enableNotifications)
  // At the press itself: after an answer of the server, Safari asks the person no more.
  const permission = !isForApp && hasPush() ? Notification.requestPermission() : undefined
  await setPushEnabled({ data: { enabled: true } })
  const target = await (isForApp ? phoneAppTarget(onOpenedLate) : browserTarget(await permission))
  await registerPushTarget({ data: target })
  const { user } = sessionStore.get()
  if (user && target.kind === 'web') holdFor(PUSH_PERSON_STORAGE_KEY, user.id)
  return notifyText('notify.opened')
}

/** Registers the subscription that this browser still holds. It asks nothing and touches no switch. */
export async function renewPush(): Promise<void> {
  const registration = await navigator.serviceWorker.getRegistration(PUSH_WORKER.scope)
  const subscription = await registration?.pushManager.getSubscription()
  if (subscription) await registerPushTarget({ data: targetOf(subscription) })
}

/** The browser keeps its subscription; the server stops sending. */
export async function disablePush(): Promise<void> {
  await setPushEnabled({ data: { enabled: false } })
}
