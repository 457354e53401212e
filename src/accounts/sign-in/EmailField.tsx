/*
 * The email input that takes its value and handlers from the login state under "email".
 */
import { EMAIL_FIELD } from '#core/ui/form/email-field.ts'
import { TextField } from '#core/ui/form/TextField.tsx'
import type { Login } from './use-login.ts'

export function EmailField({ login }: { login: Login }) {
  return (
    <TextField {...login.field('email')} label={login.texts.email} {...EMAIL_FIELD} autoComplete="email" />
  )
}
