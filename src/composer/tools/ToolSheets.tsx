/*
 * Renders the sheets opened so far, and forgets them when it unmounts with the composer no longer
 * open.
 */
import { useEffect } from 'react'
import { isComposerOpen } from '#composer/draft/address.ts'
import { closeSheet, forgetSheets, useToolsInUse } from './tool-store.ts'

export function ToolSheets() {
  const { sheets, openSheet } = useToolsInUse()

  useEffect(
    () => () => {
      if (!isComposerOpen()) forgetSheets()
    },
    [],
  )

  // The index is a stable key, as sheets are only appended or all dropped together.
  return sheets.map((Sheet, index) => (
    <Sheet key={index} open={Sheet === openSheet} onClose={() => closeSheet(Sheet)} />
  ))
}
