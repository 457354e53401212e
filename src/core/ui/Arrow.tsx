import { ArrowRight } from 'lucide-react'

/** The sign "→" inside a line of text. The fonts lack it. */
export function Arrow() {
  return <ArrowRight role="img" aria-label="→" className="inline size-4 align-[-0.15em]" />
}
