/*
 * Asks for a few words and a shop category, and turns them into a suggestion on submit. The fields
 * live in the typed store under their own keys, the result only in this component. The live region
 * is in the page before there is a result, so that screen readers can announce the one that
 * arrives.
 */
import { type SubmitEvent, useState } from 'react'
import type { Locale } from '#core/config/locale.ts'
import { useTyped } from '#core/typed/typed-store.ts'
import { Button } from '#core/ui/Button.tsx'
import { SelectField } from '#core/ui/form/SelectField.tsx'
import { TextField } from '#core/ui/form/TextField.tsx'
import { DEFAULT_CATEGORY, HASHTAG_CATEGORIES } from './categories.ts'
import { HashtagResult } from './HashtagResult.tsx'
import { type HashtagSuggestion, suggestHashtags } from './suggest.ts'
import { HASHTAG_TOOL_TEXTS } from './texts.ts'

/**
 * Limits only what can be typed; `suggestHashtags` has no limit on its input.
 */
const MAX_WORDS_LENGTH = 80

export function HashtagTool({ lang }: { lang: Locale }) {
  const texts = HASHTAG_TOOL_TEXTS[lang]
  const [words, setWords] = useTyped('hashtag-words', '')
  const [category, setCategory] = useTyped('hashtag-category', DEFAULT_CATEGORY)
  // Changes on submit alone: editing a field leaves the last result standing until the next run.
  const [suggestion, setSuggestion] = useState<HashtagSuggestion | null>(null)

  function run(event: SubmitEvent) {
    // Without this the browser would submit the form itself and reload the page.
    event.preventDefault()
    // The locale must be passed, as `suggestHashtags` falls back to Turkish.
    setSuggestion(suggestHashtags({ words, category, locale: lang }))
  }

  return (
    <div data-testid="hashtag-tool" className="contents">
      <form className="flex min-h-65 flex-col gap-4 pb-8 @3xl:pb-12" onSubmit={run}>
        <TextField
          label={texts.words}
          placeholder={texts.placeholder}
          maxLength={MAX_WORDS_LENGTH}
          autoCapitalize="none"
          enterKeyHint="go"
          value={words}
          onValue={setWords}
        />
        <SelectField label={texts.category} value={category} onValue={setCategory}>
          {Object.entries(HASHTAG_CATEGORIES).map(([key, labels]) => (
            <option key={key} value={key}>
              {labels[lang]}
            </option>
          ))}
        </SelectField>
        <Button type="submit" size="lg" className="mt-1" disabled={!words.trim()} data-testid="hashtag-run">
          {texts.run}
        </Button>
      </form>
      <div aria-live="polite" className="col-span-full">
        {suggestion && <HashtagResult suggestion={suggestion} lang={lang} />}
      </div>
    </div>
  )
}
