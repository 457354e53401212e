import { useState, type ReactNode } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { cx } from '#core/ui/cx.ts'
import { TextareaField } from '#core/ui/form/TextareaField.tsx'
import { TextField } from '#core/ui/form/TextField.tsx'
import { useTexts } from '#locale/use-locale.ts'
import type { PlatformCustomText } from '#platforms/caption/combined-caption.ts'
import type { PlatformRules } from '#platforms/rules/platform-rules.ts'

const TEXTS = defineTexts({
  tr: {
    title: 'Gönderi Başlığı',
    titlePlaceholder: (name: string) => `${name} için başlık…`,
    caption: 'Platform Açıklaması',
    captionPlaceholder: (name: string) => `${name} için açıklama yaz…`,
    writerWrites: 'Dokunmazsan açıklamayı biz yazarız. Buraya yazarsan yazdığın olduğu gibi gider.',
    hashtags: 'Etiketler',
    noHashtags: 'Bu platformda etiket kullanılmaz',
    suggestions: 'Öneriler:',
  },
  en: {
    title: 'Title / Headline',
    titlePlaceholder: (name) => `Title for ${name}…`,
    caption: 'Platform Caption',
    captionPlaceholder: (name) => `Write caption for ${name}…`,
    writerWrites: 'Leave it and we write the caption. Type here and your words go out as they are.',
    hashtags: 'Hashtags',
    noHashtags: 'Hashtags not used on this platform',
    suggestions: 'Suggestions:',
  },
})

interface PlatformFieldsProps {
  rules: PlatformRules
  /** Only what was typed. */
  entry: PlatformCustomText
  /** What a field shows while nothing is typed into it. */
  defaults: Pick<PlatformCustomText, 'caption' | 'title'>
  hashtagCount: number
  writerWrites: boolean
  onChange: (entry: PlatformCustomText) => void
}

export function PlatformFields(props: PlatformFieldsProps) {
  const { rules, entry, defaults, hashtagCount, writerWrites, onChange } = props
  const { name, maxCaptionLength, maxTitleLength = 100, maxHashtags, suggestedHashtags } = rules
  const texts = useTexts(TEXTS)
  // A field that is emptied for a fresh start stays empty until it is left.
  const [typingIn, setTypingIn] = useState<keyof typeof defaults>()

  function field(key: keyof typeof defaults) {
    return {
      value: entry[key] || (typingIn === key ? '' : defaults[key]),
      onValue(text: string) {
        setTypingIn(key)
        onChange({ ...entry, [key]: text })
      },
      onBlur: () => setTypingIn(undefined),
    }
  }

  function addTag(tag: string) {
    const typed = entry.hashtags.trim()
    if (!typed.includes(tag)) onChange({ ...entry, hashtags: `${typed} ${tag}`.trim() })
  }

  const title = field('title')
  const caption = field('caption')
  const room = maxCaptionLength - caption.value.length

  return (
    <>
      {rules.hasTitle && (
        <TextField
          {...title}
          label={
            <Counted label={texts.title} over={title.value.length > maxTitleLength}>
              {title.value.length} / {maxTitleLength}
            </Counted>
          }
          placeholder={texts.titlePlaceholder(name)}
        />
      )}
      <TextareaField
        {...caption}
        label={
          <Counted label={texts.caption} over={room < 0}>
            {caption.value.length} / {maxCaptionLength}
            {room < 0 && ` (${room})`}
          </Counted>
        }
        rows={4}
        aria-invalid={room < 0}
        placeholder={texts.captionPlaceholder(name)}
        hint={writerWrites && texts.writerWrites}
      />
      <TextField
        label={
          <Counted label={texts.hashtags}>
            {hashtagCount} / {maxHashtags || '—'}
          </Counted>
        }
        value={entry.hashtags}
        onValue={(hashtags) => onChange({ ...entry, hashtags })}
        disabled={maxHashtags === 0}
        placeholder={maxHashtags === 0 ? texts.noHashtags : '#trend #yeni'}
        autoCapitalize="none"
      />
      {suggestedHashtags.length > 0 && (
        <div className="-mt-3 flex flex-wrap items-center gap-x-4 text-smallest">
          <span className="text-soft">{texts.suggestions}</span>
          {suggestedHashtags.map((tag) => (
            <Button key={tag} variant="ghost" size="sm" className="text-smallest" onClick={() => addTag(tag)}>
              +{tag}
            </Button>
          ))}
        </div>
      )}
    </>
  )
}

function Counted({ label, over, children }: { label: string; over?: boolean; children: ReactNode }) {
  return (
    <span className="flex flex-wrap items-baseline justify-between gap-x-3">
      {label}{' '}
      <span
        className={cx('text-smallest tabular-nums', over ? 'font-bold text-bad' : 'font-normal text-soft')}
      >
        {children}
      </span>
    </span>
  )
}
