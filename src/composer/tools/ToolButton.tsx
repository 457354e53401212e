/*
 * Draws one tool as a link or a button, depending on its kind of action. A press on the button
 * goes through `openTool`, and the spinner follows from the store's `running` list, so the same
 * tool shows as busy wherever it stands.
 */
import { Link } from '@tanstack/react-router'
import type { ReactNode } from 'react'
import { Spinner } from '#core/ui/status/Spinner.tsx'
import { useLocale } from '#locale/use-locale.ts'
import { openTool, useToolsInUse } from './tool-store.ts'
import type { Tool } from './tool.ts'
import { useToolFacts } from './use-tool-facts.ts'

interface ToolButtonProps {
  tool: Tool
  /** Told of the press, for a menu that then closes. */
  onChosen?: () => void
  /** Stands after its name. */
  children?: ReactNode
}

export function ToolButton({ tool, onChosen, children }: ToolButtonProps) {
  const { locale, text } = useLocale()
  const label = tool.siteText ? text(tool.siteText, tool.label[locale]) : tool.label[locale]
  const facts = useToolFacts()
  // Compared by identity, so a tool must be one lasting object and not be rebuilt per render.
  const isRunning = useToolsInUse().running.includes(tool)

  function choose() {
    // The menu is told first, then the tool starts.
    onChosen?.()
    openTool(tool)
  }

  const line = (
    <>
      {isRunning ? <Spinner className="size-5" /> : <tool.icon />}
      {label} {children}
    </>
  )

  return 'to' in tool ? (
    <Link to={tool.to} className="ui-tool">
      {line}
    </Link>
  ) : (
    <button type="button" className="ui-tool" disabled={isRunning || tool.disabled?.(facts)} onClick={choose}>
      {line}
    </button>
  )
}
