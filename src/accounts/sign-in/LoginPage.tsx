import { useMutation } from '@tanstack/react-query'
import { useSearch } from '@tanstack/react-router'
import { safeNextUrl } from './next-url.ts'

export function LoginPage() {
  const { next } = useSearch({ from: '/login' })
  const signIn = useMutation({
    async mutationFn(form: FormData) {
      const { authClient } = await import('#core/session/auth-client.ts')
      const { error } = await authClient.signIn.email({
        email: form.get('email') as string,
        password: form.get('password') as string,
      })
      if (error) throw new Error('E-posta ya da şifre yanlış.')
      window.location.replace(safeNextUrl(next) ?? '/bugun')
    },
  })
  return (
    <form action={(form) => signIn.mutate(form)}>
      <label>
        E-posta <input name="email" type="email" />
      </label>
      <label>
        Şifre <input name="password" type="password" />
      </label>
      <button>Giriş yap</button>
      <p role="alert">{signIn.error?.message}</p>
    </form>
  )
}
