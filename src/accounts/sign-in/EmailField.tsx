import { TextField } from '#core/ui/form/TextField.tsx'
import type { Login } from './use-login.ts'

export function EmailField({ login }: { login: Login }) {
  return (
    <TextField
      {...login.field('email')}
      label={login.texts.email}
      type="email"
      autoComplete="email"
      autoCapitalize="none"
      spellCheck={false}
    />
  )
}
