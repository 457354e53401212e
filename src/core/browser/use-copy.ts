import { useEffect, useState } from 'react'
import { copyText } from './clipboard.ts'

const COPIED_MS = 2000

/** `outcome` says "copied" for a moment, and "failed" until the next try. */
export function useCopy() {
  const [outcome, setOutcome] = useState<'copied' | 'failed'>()

  useEffect(() => {
    if (outcome !== 'copied') return
    const timer = setTimeout(() => setOutcome(undefined), COPIED_MS)
    return () => clearTimeout(timer)
  }, [outcome])

  async function copy(text: string): Promise<boolean> {
    const isCopied = await copyText(text)
    setOutcome(isCopied ? 'copied' : 'failed')
    return isCopied
  }

  return { copy, outcome }
}
