import { useQuery, useQueryClient } from '@tanstack/react-query'
import { useState } from 'react'
import { canOpenInApp } from '#core/browser/native-bridge.ts'
import { clearConnectParams, isPagePickWaiting } from './connect-return.ts'
import { pagePicksQuery } from './queries.ts'

/**
 * Whether Facebook Pages wait to be chosen from. In a browser the address says so; the phone app's page has seen nothing
 * of the trip, and asks whenever the person returns.
 */
export function usePagePick() {
  const client = useQueryClient()
  const [isInAddress, setInAddress] = useState(isPagePickWaiting)
  const { data } = useQuery({ ...pagePicksQuery(), enabled: canOpenInApp(), refetchOnWindowFocus: 'always' })

  function end() {
    clearConnectParams()
    setInAddress(false)
    client.setQueryData(pagePicksQuery().queryKey, { pages: [] })
  }

  return { isPicking: isInAddress || !!data?.pages.length, end }
}
