import { createServerFn } from '@tanstack/react-start'
import { signInOptions } from '#service/accounts/providers/stand-in.ts'

export const getSignInOptions = createServerFn({ method: 'GET' }).handler(() => signInOptions())
