import { useLocation } from '@tanstack/react-router'
import { useState } from 'react'

export function usePath(): string {
  return useLocation({ select: (location) => location.pathname })
}

/** Whether something is open that a move to another screen closes. */
export function useOpenOnThisPath(): [isOpen: boolean, setOpen: (open: boolean) => void] {
  const path = usePath()
  const [openedOn, setOpenedOn] = useState<string>()
  if (openedOn !== undefined && openedOn !== path) setOpenedOn(undefined)
  return [openedOn === path, (open) => setOpenedOn(open ? path : undefined)]
}
