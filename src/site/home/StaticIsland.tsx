import { type ReactNode, useId, useState } from 'react'
import type { Locale } from '#core/config/locale.ts'

interface StaticIslandProps {
  lang: Locale
  children: ReactNode
}

function servedHtml(key: string): { __html: string } | undefined {
  if (typeof document === 'undefined') return undefined
  const island = document.querySelector(`[data-static-island="${CSS.escape(key)}"]`)
  return island ? { __html: island.innerHTML } : undefined
}

/**
 * Keeps the server's HTML in place of taking it over: nothing inside runs, and its links load documents. Where the
 * server drew none, after a move inside the page or in another language, the children are live.
 */
export function StaticIsland({ lang, children }: StaticIslandProps) {
  const key = `${useId()}-${lang}`
  const [kept] = useState(() => servedHtml(key))
  const island = { className: 'contents', 'data-static-island': key }
  return kept ? (
    <div {...island} dangerouslySetInnerHTML={kept} suppressHydrationWarning />
  ) : (
    <div {...island}>{children}</div>
  )
}
