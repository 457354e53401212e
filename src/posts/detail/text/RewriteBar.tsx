/*
 * Lets a person choose a tone and a length, then rewrites the caption with them. Both choices are
 * optional and start undefined, which is handed on to rewrite as it is. StyleList turns that
 * undefined into the empty option of a select and back.
 */
import { defineTexts } from '#core/config/locale.ts'
import { useTyped } from '#core/typed/typed-store.ts'
import { Select } from '#core/ui/form/Select.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { usePostDetail } from '#posts/detail/post-detail.ts'
import { type CaptionLength, type CaptionTone, LENGTH_OPTIONS, TONE_OPTIONS } from '#posts/rewrite-options.ts'

const TEXTS = defineTexts({
  tr: {
    tone: 'Ton',
    length: 'Uzunluk',
    standard: 'varsayılan',
    rewrite: 'Yeniden yaz',
  },
  en: { tone: 'Tone', length: 'Length', standard: 'default', rewrite: 'Rewrite' },
})

export function RewriteBar({ title }: { title: string }) {
  const { post, textActions, busy } = usePostDetail()
  const texts = useTexts(TEXTS)
  // The post's id is part of the key, so a choice made for one post does not turn up on another.
  const [tone, setTone] = useTyped<CaptionTone | undefined>(`tone-${post.id}`, undefined)
  const [length, setLength] = useTyped<CaptionLength | undefined>(`length-${post.id}`, undefined)

  return (
    <div role="group" aria-label={title} className="flex flex-wrap gap-2 pt-1 pb-3">
      <StyleList label={texts.tone} options={TONE_OPTIONS} value={tone} onChange={setTone} />
      <StyleList label={texts.length} options={LENGTH_OPTIONS} value={length} onChange={setLength} />
      <WorkingButton
        variant="outline"
        working={textActions.rewriting}
        disabled={busy}
        onClick={() => textActions.rewrite(tone, length)}
      >
        {texts.rewrite}
      </WorkingButton>
    </div>
  )
}

interface StyleListProps<Key> {
  label: string
  options: readonly { key: Key; tr: string; en: string }[]
  /**
   * Undefined stands for the default style.
   */
  value: Key | undefined
  onChange: (value: Key | undefined) => void
}

/**
 * Generic over the key, so tone and length share one list without losing their own types.
 */
function StyleList<Key extends string>({ label, options, value, onChange }: StyleListProps<Key>) {
  const { locale } = useLocale()
  // A select holds only strings, so undefined is shown as the empty option, labelled for example
  // "Tone: default". Picking that option matches no key, find returns undefined, and onChange gets
  // undefined again. Looking the key up also gives it back its type without a cast.
  return (
    <Select
      aria-label={label}
      className="flex-[1_1_12.5rem]"
      value={value ?? ''}
      onValue={(chosen) => onChange(options.find(({ key }) => key === chosen)?.key)}
    >
      <option value="">{`${label}: ${TEXTS[locale].standard}`}</option>
      {options.map((option) => (
        <option key={option.key} value={option.key}>
          {option[locale]}
        </option>
      ))}
    </Select>
  )
}
