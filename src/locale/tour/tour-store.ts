/*
 * Keeps the current tour step in a page store and mirrors it in tab storage, with a separate
 * replay mark in device storage. A null step means that no tour is running.
 */
import { createPageStore, usePageStore } from '#core/browser/page-store.ts'
import { deviceStorage, tabStorage } from '#core/browser/storage.ts'

export const TOUR_STEPS = ['connect', 'share', 'discover', 'assistant', 'settings'] as const

export type TourStep = (typeof TOUR_STEPS)[number]

const STEP_STORAGE_KEY = 'pelora-tour-step'
const REPLAY_STORAGE_KEY = 'pelora-replay-tour'

/** Empty at every page load, and at present no screen sets a first step. */
export const tourStore = createPageStore<TourStep | null>(null)

export function useTourStep(): TourStep | null {
  return usePageStore(tourStore)
}

export function setTourStep(step: TourStep | null): void {
  // Ending a tour that is not running must stay silent: useTourMarks does so in an effect, and its
  // subscriber reports every null to the server.
  if (step === tourStore.get()) return
  if (step) tabStorage.write(STEP_STORAGE_KEY, step)
  else tabStorage.remove(STEP_STORAGE_KEY)
  tourStore.set(step)
}

export function setTourReplay(isAsked: boolean): void {
  if (isAsked) deviceStorage.write(REPLAY_STORAGE_KEY, '1')
  else deviceStorage.remove(REPLAY_STORAGE_KEY)
}

export function finishProductTour(): void {
  setTourReplay(false)
  setTourStep(null)
}
