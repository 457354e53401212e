/*
 * Shows one hashtag suggestion: the set in a block that can be copied, a button that takes it to
 * the composer, and the backups if there are any. Copying and handing over both use the set alone;
 * the backups are only there to read.
 */
import { Copy, Send } from 'lucide-react'
import type { Locale } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { copyAndTell } from '#core/ui/copy-and-tell.ts'
import { takeToComposer } from '#guides/tools/to-composer.ts'
import { useBroughtIntoView } from '#guides/tools/use-brought-into-view.ts'
import type { HashtagSuggestion } from './suggest.ts'
import { HASHTAG_TOOL_TEXTS } from './texts.ts'

export function HashtagResult({ suggestion, lang }: { suggestion: HashtagSuggestion; lang: Locale }) {
  const texts = HASHTAG_TOOL_TEXTS[lang]
  // Entries already carry their `#`, so a space between them is all that the copied text needs.
  const { set, backups } = suggestion
  // `suggestHashtags` builds a new object on each run, so even a repeated search with the same
  // tags passes a different value here.
  const result = useBroughtIntoView(suggestion)

  return (
    <div
      ref={result}
      data-testid="hashtag-result"
      className="grid grid-cols-1 gap-x-12 gap-y-4 pb-8 @3xl:grid-cols-2 @3xl:pb-12"
    >
      <div className="rounded bg-sheet px-4 pt-1 pb-4">
        <div className="flex flex-wrap items-center justify-between gap-x-4">
          <h2 className="text-small font-semibold">{texts.set}</h2>
          <Button
            variant="ghost"
            className="text-small"
            onClick={() => void copyAndTell(set.join(' '), texts.copied, lang)}
          >
            <Copy />
            {texts.copy}
          </Button>
        </div>
        <p className="text-lead font-bold wrap-anywhere select-all">{set.join(' ')}</p>
      </div>
      <div className="grid content-start gap-3">
        <Button
          variant="outline"
          size="lg"
          data-testid="hashtag-to-pelora"
          onClick={() => takeToComposer({ hashtags: set }, texts.notHandedOver)}
        >
          <Send />
          {texts.handOver}
        </Button>
        {backups.length > 0 && (
          <p className="text-small wrap-anywhere">
            <span className="font-semibold">{texts.backups}:</span> {backups.join(' ')}
          </p>
        )}
        <p className="text-smallest text-soft">{texts.check}</p>
      </div>
    </div>
  )
}
