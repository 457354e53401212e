import { useState } from 'react'

/** For a dialog that stays mounted: lets it change its own state before each opening is drawn. */
export function useOpening(open: boolean, prepare: () => void): void {
  const [wasOpen, setWasOpen] = useState(false)
  if (open === wasOpen) return
  setWasOpen(open)
  if (open) prepare()
}
