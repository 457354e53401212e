import { Navigate } from '@tanstack/react-router'
import type { Desk } from '#core/config/desk.ts'
import { useUser } from '#core/session/session.ts'
import type { SignedOutState } from '#core/session/signed-out-state.ts'
import { Landing } from './Landing.tsx'

interface HomeViewProps {
  signedOut: SignedOutState
  desk?: Desk
}

/** While it is open who has come, the landing is on screen: never a blank page. */
export function HomeView({ signedOut, desk = 'pelora' }: HomeViewProps) {
  return desk === 'tarvik' && signedOut ? <Landing desk={desk} /> : <HomeSessionGate desk={desk} />
}

function HomeSessionGate({ desk }: { desk: Desk }) {
  return useUser() ? <Navigate to="/bugun" replace /> : <Landing desk={desk} />
}
