import { createIsomorphicFn } from '@tanstack/react-start'
import { memo } from 'react'
import { BOOT_SCRIPTS, type BootScriptName } from './boot-scripts.ts'

const scriptText = createIsomorphicFn()
  .server((name: BootScriptName) => BOOT_SCRIPTS[name]())
  .client(() => '')

/** Runs before any module. Only the server has its text: the page keeps the element as it came. */
export const BootScript = memo(function BootScript({ name, id }: { name: BootScriptName; id?: string }) {
  return <script id={id} dangerouslySetInnerHTML={{ __html: scriptText(name) }} suppressHydrationWarning />
})
