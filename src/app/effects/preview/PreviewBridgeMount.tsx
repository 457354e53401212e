import { type AnyRoute, useRouter } from '@tanstack/react-router'
import { useEffect } from 'react'
import { pickPreviewParentOrigin } from '#core/config/builder.ts'
import { installPreviewHostBridge } from './preview-bridge.ts'

function collectRoutePaths(route: AnyRoute): string[] {
  const children: AnyRoute[] = Object.values(route.children ?? {})
  return [route.fullPath || '/', ...children.flatMap(collectRoutePaths)]
}

/** Mounted in a frame only. It stays silent unless the frame is the builder's. */
export function PreviewBridgeMount() {
  const router = useRouter()

  useEffect(() => {
    // Not every browser lists the ancestors.
    const parentOrigin = pickPreviewParentOrigin(
      [document.referrer, location.ancestorOrigins?.[0]],
      location.host,
    )
    if (!parentOrigin) return
    return installPreviewHostBridge(parentOrigin, {
      navigate: (path) => router.history.push(path),
      routePaths: [...new Set(collectRoutePaths(router.routeTree))],
    })
  }, [router])

  return null
}
