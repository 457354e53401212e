import { queryOptions } from '@tanstack/react-query'
import type { PostTemplate } from '#business/business-profile.ts'
import { runMediaJob } from '#media/worker/client.ts'

/** By template: the shape of a frame that the shop has uploaded, and null for a logo. */
export type TemplateShapes = Record<string, number | null>

export function templateShapesQuery(templates: PostTemplate[] = []) {
  const uploaded = templates.filter(({ customLook }) => !customLook)
  const readShape = async ({ id, imageData }: PostTemplate) =>
    [id, await runMediaJob('readFrameShape', imageData).catch(() => null)] as const
  return queryOptions({
    queryKey: ['template-shapes', ...uploaded.map(({ id }) => id)],
    queryFn: async (): Promise<TemplateShapes> =>
      Object.fromEntries(await Promise.all(uploaded.map(readShape))),
    staleTime: Infinity,
  })
}
