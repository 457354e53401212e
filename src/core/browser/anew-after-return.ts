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
  window.removeEventListener('pagehide', onLeaving)
  if (!isBack) return done
  await isBack
  return anewAfterReturn(work)
}
