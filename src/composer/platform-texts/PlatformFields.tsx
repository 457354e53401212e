/*
 * Edits the title, caption and hashtags of one platform, holding no text itself: values come in as
 * entry and defaults, and each change leaves as a whole new entry. The only local state is which
 * field is being typed in, which decides whether an empty field shows its default. A platform with
 * a source gets a note in place of the caption and hashtag fields, though its title stays
 * editable.
 */
import { useState } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { Button } from '#core/ui/Button.tsx'
import { CharacterCounter } from '#core/ui/form/CharacterCounter.tsx'
import { TextareaField } from '#core/ui/form/TextareaField.tsx'
import { TextField } from '#core/ui/form/TextField.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { BORROWED_TEXT } from '#platforms/caption/borrowed-text.ts'
import type { PlatformCustomText } from '#platforms/caption/combined-caption.ts'
import { platformName } from '#platforms/names.ts'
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
  /** The platform whose text this one gets, where it can have none of its own. */
  source?: PlatformId
  /**
   * Counted by the platform's check, not from the hashtag field here.
   */
  hashtagCount: number
  /**
   * True while there is no text to send, which brings up the hint under the caption.
   */
  writerWrites: boolean
  /**
   * Receives the complete entry, not just the changed field.
   */
  onChange: (entry: PlatformCustomText) => void
}

export function PlatformFields(props: PlatformFieldsProps) {
  const { rules, entry, defaults, source, hashtagCount, writerWrites, onChange } = props
  // The limit of 100 applies only where the rules name no title length.
  const { name, maxCaptionLength, maxTitleLength = 100, maxHashtags, suggestedHashtags } = rules
  const texts = useTexts(TEXTS)
  const borrows = useTexts(BORROWED_TEXT)
  // A field that is emptied for a fresh start stays empty until it is left.
  const [typingIn, setTypingIn] = useState<keyof typeof defaults>()

  // The default is a real value, not a placeholder, so the first edit stores the default with that
  // edit as the user's own text. Say the default is "Tea": adding "s" stores "Teas". Deleting
  // everything stores an empty string and the field stays empty; on leaving it, "Tea" is back.
  function field(key: keyof typeof defaults) {
    return {
      value: entry[key] || (typingIn === key ? '' : defaults[key]),
      // Marks the field before passing the text on. Without the mark, clearing it would bring the
      // default back at once, under the cursor.
      onValue(text: string) {
        setTypingIn(key)
        onChange({ ...entry, [key]: text })
      },
      onBlur: () => setTypingIn(undefined),
    }
  }

  function addTag(tag: string) {
    const typed = entry.hashtags.trim()
    // A tag already found in the typed text is not added again. The outer trim matters when the
    // field is empty: " #yeni" becomes "#yeni".
    if (!typed.includes(tag)) onChange({ ...entry, hashtags: `${typed} ${tag}`.trim() })
  }

  const title = field('title')
  const caption = field('caption')

  // The counter measures the value shown, so a default title counts towards the limit too.
  const titleField = rules.hasTitle && (
    <TextField
      {...title}
      label={texts.title}
      aside={<CharacterCounter count={title.value.length} max={maxTitleLength} />}
      placeholder={texts.titlePlaceholder(name)}
    />
  )
  // Returns after the hooks and both field helpers, so switching between borrowed and own text
  // keeps the hook order.
  if (source)
    return (
      <>
        {titleField}
        <p className="text-small">{borrows(name, platformName(source))}</p>
      </>
    )
  // An inherited caption that is too long is marked invalid as well, since the shown value is
  // measured. A hashtag limit of 0 disables the field and hands the counter no maximum; any other
  // limit is passed on as it is.
  return (
    <>
      {titleField}
      <TextareaField
        {...caption}
        label={texts.caption}
        aside={<CharacterCounter count={caption.value.length} max={maxCaptionLength} />}
        rows={4}
        aria-invalid={caption.value.length > maxCaptionLength}
        placeholder={texts.captionPlaceholder(name)}
        hint={writerWrites && texts.writerWrites}
      />
      <TextField
        label={texts.hashtags}
        aside={<CharacterCounter count={hashtagCount} max={maxHashtags || undefined} />}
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
