import { useState } from 'react'
import { readEmailAddress } from '#core/config/email-address.ts'
import { failureText } from '#core/errors/failure-text.ts'
import { useTyped } from '#core/typed/typed-store.ts'
import { useLocale } from '#locale/use-locale.ts'
import type * as EmailAuth from './email-auth.ts'
import {
  type LoginField,
  type LoginOutcome,
  NO_DETAILS,
  NO_PASSWORDS,
  outcomeOnArrival,
  refuse,
} from './login-form.ts'
import type { LoginSearch } from './login-search.ts'
import { LOGIN_TEXTS } from './login-texts.ts'
import { safeNextUrl } from './next-url.ts'

/** With the authentication client, and so not part of the first view. */
export const loadEmailAuth = () => import('./email-auth.ts')

export const fieldId = (field: LoginField) => `login-${field}`

/** The state that all parts of the sign-in screen share, for one visit. */
export function useLogin(search: LoginSearch) {
  const { locale, setLocale } = useLocale()
  const texts = LOGIN_TEXTS[locale]
  const target = safeNextUrl(search.next) ?? '/'
  const [details, setDetails] = useTyped('login', NO_DETAILS)
  const [passwords, setPasswords] = useState(NO_PASSWORDS)
  const typed = { ...details, ...passwords }
  const fields = { ...typed, email: readEmailAddress(details.email) }
  // What the address says is worded anew at each render, for the device's language comes after the first.
  const onArrival = outcomeOnArrival(search, texts)
  const [shown = onArrival, setShown] = useState<typeof onArrival>()
  const [running, setRunning] = useState<'form' | 'provider'>()

  /** Each outcome takes the place of the last one. */
  function show(outcome: LoginOutcome) {
    setShown(({ view } = onArrival) => ({ view, ...outcome }))
    setRunning(undefined)
  }

  function begin(what: 'form' | 'provider') {
    // Whoever opens an account reads on in the language of its form, also on the family's other sites.
    if (shown.view === 'signup') setLocale(locale)
    show({})
    setRunning(what)
  }

  async function submit(
    step: (auth: typeof EmailAuth, visit: EmailAuth.Visit) => Promise<LoginOutcome>,
    fallback: string,
  ) {
    begin('form')
    const outcome = await loadEmailAuth()
      .then((auth) => step(auth, { locale, target }))
      .catch((failure: unknown) => refuse(failureText(failure, { fallback })))
    // A password is not carried into a form that it was not typed for.
    if (outcome.view) setPasswords(NO_PASSWORDS)
    show(outcome)
  }

  /** Everything that ties a text field to this state. */
  function field(name: LoginField) {
    const error = shown.problem?.field === name ? shown.problem.text : undefined
    function onValue(value: string) {
      if (name in passwords) setPasswords((typed) => ({ ...typed, [name]: value }))
      else setDetails((typed) => ({ ...typed, [name]: value }))
      if (error) setShown((last = onArrival) => ({ ...last, problem: undefined }))
    }
    return { id: fieldId(name), name, value: typed[name], error, onValue }
  }

  const forget = () => setDetails(NO_DETAILS)

  return { ...shown, locale, texts, target, fields, running, show, begin, submit, field, forget }
}

export type Login = ReturnType<typeof useLogin>
