import { createPageStore } from '#core/browser/page-store.ts'
import type { RunRow } from './run-rows.ts'

export interface RunState {
  rows: RunRow[]
  progress: string
  busy: boolean
}

export const NO_RUN: RunState = { rows: [], progress: '', busy: false }

/** By post: a run goes on when its screen is left. */
export const createRuns = () => createPageStore<Record<string, RunState>>({})

/** The publish runs of this page. */
export const runs = createRuns()

/** Its page shows by state, links and rows how a call ended, so that nothing else needs to say it. */
export const isPostOpen = (id: string) => location.pathname.startsWith(`/posts/${id}`)

/** For a call that is no run, and has told of each platform. */
export function showResults(postId: string, rows: RunRow[]): void {
  runs.set({ ...runs.get(), [postId]: { ...NO_RUN, rows } })
}

/** Rows go with their screen; a run that is under way keeps them. */
export function forgetRun(postId: string): void {
  const { [postId]: state, ...others } = runs.get()
  if (state && !state.busy) runs.set(others)
}
