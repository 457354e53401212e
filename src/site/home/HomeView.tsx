import { Navigate } from '@tanstack/react-router'
import type { ReactNode } from 'react'
import type { Desk } from '#core/config/desk.ts'
import { useUser } from '#core/session/session.ts'
import type { SignedOutState } from '#core/session/signed-out-state.ts'
import { LANDINGS } from './landing-modules.ts'

interface HomeViewProps {
  signedOut: SignedOutState
  desk: Desk
}

/** While it is open who has come, the landing is on screen: never a blank page. */
export function HomeView({ signedOut, desk }: HomeViewProps) {
  const Landing = LANDINGS[desk]
  const landing = <Landing fallback={null} />
  return desk === 'tarvik' && signedOut ? landing : <HomeSessionGate>{landing}</HomeSessionGate>
}

function HomeSessionGate({ children }: { children: ReactNode }) {
  return useUser() ? <Navigate to="/bugun" replace /> : children
}
