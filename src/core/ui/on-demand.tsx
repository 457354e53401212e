import { useEffect, type ComponentType, type ReactNode } from 'react'
import { createPageStore, usePageStore } from '#core/browser/page-store.ts'
import { defineTexts } from '#core/config/locale.ts'
import { useTexts } from '#locale/use-locale.ts'
import { LoadError } from './LoadError.tsx'

const NOT_LOADED = defineTexts({ tr: 'Bu bölüm yüklenemedi.', en: "This part couldn't be loaded." })

/**
 * A part whose script is fetched when it is first shown, or earlier by `preload`. Unlike `lazy`, a load that
 * fails does not take the screen, and what was typed into it, away: the part offers another try in its place.
 */
export function onDemand<Props extends object>(load: () => Promise<ComponentType<Props>>) {
  const state = createPageStore<{ Part?: ComponentType<Props>; failed?: boolean }>({})

  function preload(): void {
    if (state.get().Part) return
    load().then(
      (Part) => state.set({ Part }),
      () => state.set({ failed: true }),
    )
  }

  function OnDemand(props: Props & { fallback?: ReactNode }) {
    const { Part, failed } = usePageStore(state)
    const message = useTexts(NOT_LOADED)
    useEffect(() => preload(), [])
    if (Part) return <Part {...props} />
    return failed ? <LoadError message={message} onRetry={preload} /> : props.fallback
  }

  return Object.assign(OnDemand, { preload })
}
