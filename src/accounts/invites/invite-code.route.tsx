/*
 * Binds the invite address to its page, which reads the code parameter itself.
 */
import { createFileRoute } from '@tanstack/react-router'
import { InviteCodePage } from './InviteCodePage.tsx'

export const Route = createFileRoute('/davet/$code')({ component: InviteCodePage })
