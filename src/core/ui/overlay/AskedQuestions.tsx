import type { ReactElement } from 'react'
import { createPageStore, usePageStore } from '#core/browser/page-store.ts'

/** What `ask` is waiting for. They arrive drawn, so a page that never asks loads no dialog. */
export const askedQuestions = createPageStore<ReactElement[]>([])

/** Shows them one after the other. */
export function AskedQuestions() {
  return usePageStore(askedQuestions)[0]
}
