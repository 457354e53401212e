/*
 * Serves the session reset page at `/oturum-sifirla`.
 */
import { createFileRoute } from '@tanstack/react-router'
import { SessionResetPage } from './SessionResetPage.tsx'

export const Route = createFileRoute('/oturum-sifirla')({ component: SessionResetPage })
