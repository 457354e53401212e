/*
 * Picks the sign-in screen by the desk that the route's loader found: one desk hands over to a
 * shared sign-in, others get the form.
 */
import { useLoaderData, useSearch } from '@tanstack/react-router'
import { readLoginSearch } from './login-search.ts'
import { LoginForm } from './LoginForm.tsx'
import { SharedSignInHandoff } from './SharedSignInHandoff.tsx'

/** The shop desk has no sign-in of its own. */
export function LoginPage() {
  const { desk } = useLoaderData({ from: '/login' })
  const search = readLoginSearch(useSearch({ from: '/login' }))
  if (desk === 'tarvik') return <SharedSignInHandoff search={search} />
  return <LoginForm search={search} />
}
