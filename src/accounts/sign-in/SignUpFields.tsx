/*
 * Draws the sign-up fields other than address, password and consent, each tied to the shared form
 * by `field` with its own name. The phone may stay blank: checkSignUp judges it only when
 * something is typed.
 */
import { MAX_NAME_LENGTH } from '#core/session/account.ts'
import { TextField } from '#core/ui/form/TextField.tsx'
import type { Login } from './use-login.ts'

/**
 * Spread before a field's own props, so the full name's later `minLength` of 5 wins over this 2
 * and the maximum stays.
 */
const NAME = { minLength: 2, maxLength: MAX_NAME_LENGTH }

export function SignUpFields({ login: { field, texts } }: { login: Login }) {
  return (
    <>
      <TextField
        {...field('nickname')}
        {...NAME}
        label={texts.nickname}
        autoComplete="nickname"
        autoCapitalize="none"
      />
      <TextField
        {...field('fullName')}
        {...NAME}
        minLength={5}
        label={texts.fullName}
        autoComplete="name"
        autoCapitalize="words"
      />
      <TextField
        {...field('businessName')}
        {...NAME}
        label={texts.business}
        autoComplete="organization"
        autoCapitalize="words"
      />
      <TextField
        {...field('phone')}
        label={texts.phone}
        hint={texts.phoneNote}
        type="tel"
        autoComplete="tel"
        maxLength={40}
        placeholder="05XX XXX XX XX"
      />
    </>
  )
}
