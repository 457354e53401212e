import type { VirtualRouteNode } from '@tanstack/virtual-file-routes'
import { routes } from '#app/routes.ts'

function pathsOf(nodes: VirtualRouteNode[] = [], parent = ''): string[] {
  return nodes.flatMap((node) => {
    if (node.type === 'index') return [parent || '/']
    if (node.type !== 'route') return []
    return [...(node.file ? [parent + node.path] : []), ...pathsOf(node.children, parent + node.path)]
  })
}

/** The path of every screen, as the route table has it. */
export const PATHS = pathsOf(routes.children)
