import { createIsomorphicFn } from '@tanstack/react-start'
import { memo } from 'react'
import { BOOT_SCRIPTS, type BootScriptName } from './boot-scripts.ts'

/** Every page carries it, so it goes out without its indents. */
const scriptText = createIsomorphicFn()
  .server((name: BootScriptName) => BOOT_SCRIPTS[name]().replace(/\n\s+/g, '\n'))
  .client(() => '')

/** Runs before any module. Only the server has its text: the page keeps the element as it came. */
export const BootScript = memo(function BootScript({ name, id }: { name: BootScriptName; id?: string }) {
  return <script id={id} dangerouslySetInnerHTML={{ __html: scriptText(name) }} suppressHydrationWarning />
})
