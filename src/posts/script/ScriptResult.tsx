/*
 * Lays out a finished script: its three steps in order, then the music suggestion and the caption
 * to post. The steps share one markup and differ only in the key by which they are read from the
 * script. The caption needs no object of its own, because a `ReelScript` is itself a
 * `TaggedCaption` and is handed on whole.
 */
import { Music } from 'lucide-react'
import { Badge } from '#core/ui/status/Badge.tsx'
import type { ReelScript } from './reel-script.ts'
import { SuggestedCaption } from './SuggestedCaption.tsx'

/**
 * Each first entry is a key of `ReelScript`, and the order here is the order on the page. The
 * numbers are part of the headings, so moving a row means renumbering them.
 */
const STEPS = [
  ['hook', '1. ADIM: KANCA (HOOK)'],
  ['showcase', '2. ADIM: VİTRİN (SHOWCASE)'],
  ['cta', '3. ADIM: ÇAĞRI (CTA)'],
] as const

export function ScriptResult({ script }: { script: ReelScript }) {
  return (
    <>
      {STEPS.map(([step, heading]) => (
        <section key={step} className="grid grid-cols-1 gap-2 border-t pt-3 text-small wrap-anywhere">
          <h3 className="flex flex-wrap items-center justify-between gap-x-3 font-bold">
            {heading} <Badge>{script[step].duration}</Badge>
          </h3>
          <p>
            <span className="text-soft">Kamera/Görsel:</span> {script[step].visual}
          </p>
          <p>
            <span className="text-soft">Seslendirme:</span> <i>“{script[step].voiceover}”</i>
          </p>
          <p>
            <span className="text-soft">Ekrana Yazılacak:</span> <b>{script[step].onScreenText}</b>
          </p>
        </section>
      ))}
      <p className="flex gap-2 border-t pt-3 text-small">
        <Music />
        <span>
          <span className="text-soft">Müzik Önerisi:</span> {script.audioSuggestion}
        </span>
      </p>
      <SuggestedCaption title="Önerilen Gönderi Metni" text={script} locale="tr" />
    </>
  )
}
