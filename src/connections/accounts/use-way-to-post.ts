import { useLocation, useNavigate } from '@tanstack/react-router'
import { useEffect, useEffectEvent } from 'react'
import { rememberConnectFrom, takeConnectFrom } from '#connections/connect-from.ts'
import { handleConnectReturn, isConnectReturn } from './connect-return.ts'

/** Leads back to the post that the person came from, and answers whether there is one. A trip to a platform ends here. */
export function useWayToPost(): () => boolean {
  const navigate = useNavigate()
  const cameFrom = useLocation({ select: ({ state }) => state.connectFrom })

  function leadBack(): boolean {
    const path = takeConnectFrom()
    if (path) void navigate({ href: path, replace: true })
    return path !== undefined
  }

  const arrive = useEffectEvent(() => {
    if (!isConnectReturn()) rememberConnectFrom(cameFrom)
    handleConnectReturn(leadBack)
  })
  useEffect(() => arrive(), [])
  return leadBack
}
