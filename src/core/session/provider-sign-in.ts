/*
 * Starts a sign-in with an outside provider in one of three ways: through a popup on a live
 * preview host, through the phone app's start address, or by leaving the page for an address that
 * the server names and this code checks. The popup way ends in this page, with a bearer token
 * written and the session read again. Whatever the way, the pending provider is stored and the
 * earlier session is signed out first.
 */
import { isPhoneApp } from '#core/browser/native-bridge.ts'
import { deviceStorage } from '#core/browser/storage.ts'
import { HOSTS } from '#core/config/hosts.ts'
import { defineTexts } from '#core/config/locale.ts'
import { safeHref } from '#core/config/safe-href.ts'
import { pageLocale } from '#locale/page-locale.ts'
import { AUTH_PENDING_STORAGE_KEY } from './auth-pending.ts'
import { writeBearerToken } from './bearer-token.ts'
import { isLivePreviewHost } from './live-preview.ts'
import { nativeAppStartUrl } from './native-session.ts'
import {
  GOOGLE_PROVIDER_ID,
  isAllowedProviderUrl,
  isBrandedProvider,
  returnsToAnotherMachine,
} from './provider-hosts.ts'
import { refreshSession } from './session.ts'
import { openSignInPopup, waitForPopupToken } from './sign-in-popup.ts'
import { signOutBeforeSignIn } from './sign-out.ts'

const FAILURES = defineTexts({
  tr: {
    popupBlocked: 'Pencere açılamadı. Tarayıcıda pencerelere izin ver, sonra yeniden dene.',
    unfinished: 'Giriş tamamlanmadı. Yeniden dene.',
    googleNotStarted: 'Google girişi başlatılamadı. Yeniden dene.',
    googleNotHere: 'Google girişi bu adreste hazır değil. Yeniden dene.',
    notStarted: 'Giriş başlatılamadı. Yeniden dene.',
    unknownAddress: 'Giriş adresi doğrulanamadı.',
  },
  en: {
    popupBlocked: 'The window could not open. Allow pop-ups in your browser, then try again.',
    unfinished: 'Sign-in was not completed. Try again.',
    googleNotStarted: 'Google sign-in could not start. Try again.',
    googleNotHere: 'Google sign-in is not set up at this address. Try again.',
    notStarted: 'Sign-in could not start. Try again.',
    unknownAddress: 'The sign-in address could not be verified.',
  },
})

/**
 * The language is looked up when the failure happens, not when the module loads.
 */
const failure = (key: keyof typeof FAILURES.tr) => new Error(FAILURES[pageLocale()][key])

/**
 * A path gets this page's origin; an address that is already whole keeps its own.
 */
const wholeAddress = (address: string) => new URL(address, location.origin)

/** A real provider's address stays as it is; the sandbox's page is told the language. */
function inPageLanguage(address: string): string {
  const url = wholeAddress(address)
  if (url.hostname !== HOSTS.sandbox) return address
  url.searchParams.set('lang', pageLocale())
  return url.href
}

interface WaysBack {
  callbackURL?: string
  errorCallbackURL?: string
}

/** Normally leaves the page; fails with a sentence for the person. Call it straight from the press. */
export async function signInWithProvider(
  providerId: string,
  { callbackURL = '/', errorCallbackURL = '/' }: WaysBack = {},
): Promise<void> {
  // Before anything is awaited, or the browser no longer takes it for the person's wish.
  const popup = isLivePreviewHost() ? openSignInPopup(providerId) : undefined
  // Listening starts at once, so a token that arrives while the sign-out below is awaited is not
  // missed.
  const popupToken = popup && waitForPopupToken(popup)

  // Written before the page can be left. Only letters, digits and hyphens are kept, 30 at most.
  deviceStorage.write(AUTH_PENDING_STORAGE_KEY, providerId.replace(/[^a-z\d-]/gi, '').slice(0, 30))
  // Finished before a new token is written or an address asked for, so that the old session's end
  // does not overlap the new one's start.
  await signOutBeforeSignIn()

  // Null means that the browser refused the popup; undefined, that none was wanted here, and the
  // other two ways follow.
  if (popup === null) throw failure('popupBlocked')
  if (popupToken) return finishPopupSignIn(await popupToken, wholeAddress(callbackURL))
  if (isPhoneApp()) return location.assign(nativeAppStartUrl(providerId, wholeAddress(callbackURL).href))
  location.assign(await askSignInAddress(providerId, { callbackURL, errorCallbackURL }))
}

async function finishPopupSignIn(token: string | null, target: URL): Promise<void> {
  if (!token) throw failure('unfinished')
  // Has to come before the refresh, which sends the token that it finds stored.
  writeBearerToken(token)
  await refreshSession()
  // The part after # is left out: going from /a to /a#b needs no new page, since the session has
  // just been refreshed in this one.
  const page = ({ origin, pathname, search }: URL | Location) => origin + pathname + search
  if (page(target) !== page(location)) location.assign(target)
}

async function askSignInAddress(providerId: string, waysBack: Required<WaysBack>): Promise<string> {
  const isGoogle = providerId === GOOGLE_PROVIDER_ID
  // Loaded on the press, so this module does not bring the client along with the page.
  const { authClient } = await import('./auth-client.ts')
  const { data } = await authClient.signIn.social({
    provider: isGoogle ? 'google' : providerId,
    // Whole addresses: the server that sends the person back may be on another origin.
    callbackURL: wholeAddress(waysBack.callbackURL).href,
    errorCallbackURL: wholeAddress(waysBack.errorCallbackURL).href,
    // Or the client would follow the address before it was checked.
    disableRedirect: true,
  })
  // A refusal's own message is English and meant for developers.
  const address = data?.url
  if (!address) throw failure(isGoogle ? 'googleNotStarted' : 'notStarted')

  // Google's address may itself be in order while the way back inside it is not, so this has its
  // own check and its own sentence.
  if (isGoogle && returnsToAnotherMachine(address, location.host)) throw failure('googleNotHere')
  // A branded provider must match its list of hosts; any other id, Google's among them, goes
  // through `safeHref`.
  const isAllowed = isBrandedProvider(providerId)
    ? isAllowedProviderUrl(providerId, address)
    : safeHref(address)
  if (!isAllowed) throw failure('unknownAddress')
  return inPageLanguage(address)
}
