import { createIsomorphicFn } from '@tanstack/react-start'
import { memo } from 'react'
import { CHUNK_RELOAD_SCRIPT } from '#core/errors/chunk-reload-script.ts'
import { THEME_BOOT_SCRIPT } from '#core/theme/theme-boot.ts'
import { buildLangBootScript } from '#locale/lang-boot.ts'
import { PRODUCT_PATH_PAIRS, SHOP_DESK_PATH_PAIRS } from '#site/meta/paths.ts'

type BootScriptName = 'language' | 'theme' | 'chunkReload'

const scriptText = createIsomorphicFn()
  .server((name: BootScriptName) => {
    if (name === 'language') return buildLangBootScript(PRODUCT_PATH_PAIRS, SHOP_DESK_PATH_PAIRS)
    return name === 'theme' ? THEME_BOOT_SCRIPT : CHUNK_RELOAD_SCRIPT
  })
  .client(() => '')

/** Runs before any module. Only the server has its text: the page keeps the element as it came. */
export const BootScript = memo(function BootScript({ name, id }: { name: BootScriptName; id?: string }) {
  return <script id={id} dangerouslySetInnerHTML={{ __html: scriptText(name) }} suppressHydrationWarning />
})
