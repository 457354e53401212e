import { useEffect, useEffectEvent, useRef } from 'react'
import { startNativeGoogleSignIn } from '#core/browser/native-bridge.ts'
import { otherAppView } from '#core/browser/other-app.ts'
import { failureText } from '#core/errors/failure-text.ts'
import { nativeGoogleErrorInfo, signInWithNativeIdToken } from '#core/session/native-session.ts'
import { GOOGLE_PROVIDER_ID } from '#core/session/provider-hosts.ts'
import { signInWithProvider } from '#core/session/provider-sign-in.ts'
import { useCurrentUser } from '#core/session/session.ts'
import { refuse } from './login-form.ts'
import type { LoginSearch } from './login-search.ts'
import { signInPath, signUpPath } from './next-url.ts'
import { fieldId, type Login } from './use-login.ts'

/** The app may never answer. After this the buttons work again, and a later answer is still taken. */
const APP_ANSWER_MS = 5000

/** Gives what a provider's button does. It also hears the phone app, and starts the provider that the address names. */
export function useProviderSignIn(login: Login, named: LoginSearch['provider']) {
  const { user, isPending } = useCurrentUser()
  const hasStartedNamed = useRef(false)
  const appWait = useRef<ReturnType<typeof setTimeout>>(undefined)

  function start(id: string) {
    const wayBack = login.view === 'signup' ? signUpPath : signInPath
    return signInWithProvider(id, { callbackURL: login.target, errorCallbackURL: wayBack(login.target) })
  }

  /** Nobody has pressed anything, so nobody is told of a failure. */
  const startQuietly = (id: string) => void start(id).catch(() => {})

  /** In any other app's view Google shows a refusal, from which "back" leads here without a word. */
  function isRefusedHere(id: string): boolean {
    const isRefused = id === GOOGLE_PROVIDER_ID && otherAppView() !== undefined
    if (isRefused) login.show(refuse(login.texts.googleElsewhere))
    return isRefused
  }

  function offerEmailInstead(text: string) {
    login.show(refuse(text))
    const field = document.getElementById(fieldId('email'))
    field?.scrollIntoView({ block: 'center' })
    field?.focus()
  }

  const onAppAnswer = useEffectEvent((idToken?: string | null, error?: unknown) => {
    clearTimeout(appWait.current)
    if (idToken && !error) {
      login.begin('provider')
      signInWithNativeIdToken(idToken, login.target).then(
        () => location.replace(login.target),
        (failure: unknown) => offerEmailInstead(failureText(failure)),
      )
      return
    }
    const { message, fallback } = nativeGoogleErrorInfo(error)
    offerEmailInstead(message)
    if (fallback) startQuietly(GOOGLE_PROVIDER_ID)
  })

  useEffect(() => {
    window.__peloraGoogle = (idToken, error) => onAppAnswer(idToken, error)
    return () => {
      delete window.__peloraGoogle
      clearTimeout(appWait.current)
    }
  }, [])

  const startNamed = useEffectEvent((name: string) => {
    const id = name === 'google' ? GOOGLE_PROVIDER_ID : name
    if (!isRefusedHere(id)) startQuietly(id)
  })

  useEffect(() => {
    if (!named || isPending || user || hasStartedNamed.current) return
    hasStartedNamed.current = true
    startNamed(named)
  }, [named, isPending, user])

  return function pick(id: string) {
    if (isRefusedHere(id)) return
    login.begin('provider')
    // Before the app is asked, which may answer at once.
    appWait.current = setTimeout(() => login.show({}), APP_ANSWER_MS)
    if (id === GOOGLE_PROVIDER_ID && startNativeGoogleSignIn()) return
    clearTimeout(appWait.current)
    start(id).then(
      () => login.show({}),
      (failure: unknown) => login.show(refuse(failureText(failure, { fallback: login.texts.startFail }))),
    )
  }
}
