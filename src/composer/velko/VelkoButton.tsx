/*
 * Opens the tool on a click, and by itself when the page's address carries a `velko` plan id.
 */
import { useEffect } from 'react'
import { openTool } from '#composer/tools/tool-store.ts'
import { Button } from '#core/ui/Button.tsx'
import { useLocale } from '#locale/use-locale.ts'
import { linkedPlan } from './linked-plan.ts'
import { tool } from './velko.tool.ts'

function openLinkedPlan(): void {
  const id = new URLSearchParams(window.location.search).get('velko')
  if (!id) return
  // Must come before the opening, because the dialog takes the id when `open` changes.
  linkedPlan.set(id)
  openTool(tool)
}

export function VelkoButton() {
  const { locale } = useLocale()
  useEffect(openLinkedPlan, [])
  return (
    <Button variant="ghost" size="sm" className="-my-2" onClick={() => openTool(tool)}>
      <tool.icon />
      {tool.label[locale]}
    </Button>
  )
}
