import { useEffect, useState } from 'react'
import { deviceStorage } from '#core/browser/storage.ts'
import { isRecord } from '#core/config/is-record.ts'
import { normalizeRefCode, readAttributionParams, REF_CODE_LIFE_MS } from './attribution.ts'
import { recordBioAttribution } from './operations.ts'

export const bioAttributionKey = (slug: string) => `pelora.attr.${slug}`

function storedCode(slug: string): string | null {
  const entry = deviceStorage.readJson(bioAttributionKey(slug))
  if (!isRecord(entry) || typeof entry.t !== 'number') return null
  return Math.abs(Date.now() - entry.t) <= REF_CODE_LIFE_MS ? normalizeRefCode(entry.ref) : null
}

/** Null for a visit that is not tagged, and for one that could not be told. */
async function reportVisit(slug: string, search: string): Promise<string | null> {
  if (!readAttributionParams(search)) return null
  const answer = await recordBioAttribution({ data: { slug, search } }).catch(() => undefined)
  return answer?.ref ?? null
}

/** The code of this visitor's latest tagged visit to the page. It is known only after the page is shown. */
export function useBioAttribution(slug: string): string | null {
  const [known, setKnown] = useState<{ slug: string; code: string | null }>()

  useEffect(() => {
    if (!slug) return
    let isCurrent = true
    void reportVisit(slug, location.search).then((ref) => {
      if (!isCurrent) return
      if (ref) deviceStorage.write(bioAttributionKey(slug), JSON.stringify({ ref, t: Date.now() }))
      setKnown({ slug, code: ref ?? storedCode(slug) })
    })
    return () => {
      isCurrent = false
    }
  }, [slug])

  return known?.slug === slug ? known.code : null
}
