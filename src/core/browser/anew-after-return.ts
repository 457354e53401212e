const ASK_MS = 250
const MOST_ASKED = 60

/** As soon as another page is asked for, Safari ends all that loads and begins nothing, not even this. */
const loadsNothing = () =>
  fetch('data:,').then(
    () => false,
    () => true,
  )

/** Waits until the page can load again, and says whether it could not. */
async function wasStopped(): Promise<boolean> {
  for (let asked = 0; asked < MOST_ASKED; asked++) {
    if (!(await loadsNothing())) return asked > 0
    await new Promise((resolve) => setTimeout(resolve, ASK_MS))
  }
  return false
}

/**
 * Whoever leaves a page ends all that it loads, and "back" may bring the page again as it was. What was under way then
 * fails, or lacks a part, and is done anew. So it must be work that changes nothing elsewhere.
 */
export async function anewAfterReturn<Result>(work: () => Promise<Result>): Promise<Result> {
  let isBack: Promise<unknown> | undefined
  const onLeaving = () => {
    isBack = new Promise((resolve) => window.addEventListener('pageshow', resolve, { once: true }))
  }
  window.addEventListener('pagehide', onLeaving)
  const done = work()
  await done.catch(() => {})
  const isCutOff = await wasStopped()
  window.removeEventListener('pagehide', onLeaving)
  if (!isBack && !isCutOff) return done
  await isBack
  return anewAfterReturn(work)
}
