/**
 * Tells the height of all that matches, taken together, whenever it may have changed: bars come and go with the
 * screens, and grow by a sentence. Returns the function that stops following them.
 */
export function followHeight(selector: string, tell: (height: number) => void): () => void {
  let followed: Element[] = []
  function measure() {
    tell(Math.ceil(followed.reduce((sum, each) => sum + each.getBoundingClientRect().height, 0)))
  }
  const sizes = new ResizeObserver(measure)
  function follow() {
    sizes.disconnect()
    followed = [...document.querySelectorAll(selector)]
    // The body is always reported, so the answer also comes when nothing that matches is drawn.
    for (const each of [document.body, ...followed]) sizes.observe(each)
  }

  const changes = new MutationObserver(follow)
  changes.observe(document.body, { childList: true, subtree: true })
  follow()
  return () => {
    changes.disconnect()
    sizes.disconnect()
  }
}
