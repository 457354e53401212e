import type { ComponentType } from 'react'
import { createPageStore, usePageStore } from '#core/browser/page-store.ts'
import { tellFailure } from '#core/errors/tell-failure.ts'
import type { Tool, ToolSheetProps } from './tool.ts'

type Sheet = ComponentType<ToolSheetProps>

interface ToolsInUse {
  /** Every sheet that was opened for this post, in the order of their first opening. */
  sheets: Sheet[]
  openSheet: Sheet | null
  running: Tool[]
}

const store = createPageStore<ToolsInUse>({ sheets: [], openSheet: null, running: [] })
const change = (changes: Partial<ToolsInUse>) => store.set({ ...store.get(), ...changes })

export const useToolsInUse = () => usePageStore(store)

/** What a press on the tool does. Code may call it too: for a link that asks for the tool, or a button elsewhere. */
export function openTool(tool: Tool): void {
  const { sheets, running } = store.get()
  if ('Sheet' in tool) change({ sheets: [...new Set([...sheets, tool.Sheet])], openSheet: tool.Sheet })
  if ('run' in tool && !running.includes(tool)) {
    change({ running: [...running, tool] })
    void tool
      .run()
      .catch((error: unknown) => tellFailure(error))
      .finally(() => change({ running: store.get().running.filter((other) => other !== tool) }))
  }
}

/** A sheet whose work ends late does not close the one that was opened meanwhile. */
export function closeSheet(sheet: Sheet): void {
  if (store.get().openSheet === sheet) change({ openSheet: null })
}

export const forgetSheets = () => change({ sheets: [], openSheet: null })
