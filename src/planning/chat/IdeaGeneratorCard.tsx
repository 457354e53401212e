/*
 * Builds a request for post ideas from two choices, a note and what the business told at
 * onboarding, and sends it as an ordinary chat message. Mode, type and note are kept through
 * useTyped under their own keys, whereas the photo belongs to the caller, who only tells whether
 * there is one. The mode steers the rest: which input is required, whether the photo button is
 * shown and which assistant modes go along.
 */
import { useQuery } from '@tanstack/react-query'
import { ImagePlus, Sparkles } from 'lucide-react'
import { SECTOR_OPTIONS } from '#business/sectors.ts'
import { type Bilingual, defineTexts } from '#core/config/locale.ts'
import { useTyped } from '#core/typed/typed-store.ts'
import { Button } from '#core/ui/Button.tsx'
import { FileButton } from '#core/ui/form/FileButton.tsx'
import { moveInRadioGroup } from '#core/ui/form/radio-keys.ts'
import { TextareaField } from '#core/ui/form/TextareaField.tsx'
import { Disclosure } from '#core/ui/page/Disclosure.tsx'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { IMAGE_ACCEPT } from '#media/formats.ts'
import type { AssistantMode } from './chat.ts'
import {
  buildIdeaPrompt,
  IDEA_MODES,
  IDEA_TYPES,
  type IdeaMode,
  type IdeaType,
  MAX_IDEA_NOTE_LENGTH,
} from './idea-prompt.ts'
import { onboardingAnswersQuery } from './queries.ts'

const TEXTS = defineTexts({
  tr: {
    title: 'Fikir üretici',
    mode: 'Mod',
    type: 'Tür',
    choosePhoto: 'Fotoğraf seç',
    changePhoto: 'Fotoğrafı değiştir',
    note: 'Not',
    ownIdea: 'Fikrin, örn. atkılar için kış kampanyası',
    optional: 'İsteğe bağlı not (ürün, kitle…)',
    generate: '5 fikir üret',
  },
  en: {
    title: 'Idea generator',
    mode: 'Mode',
    type: 'Type',
    choosePhoto: 'Choose a photo',
    changePhoto: 'Change photo',
    note: 'Note',
    ownIdea: 'Your idea, e.g. a winter campaign for scarves',
    optional: 'Optional note (product, audience…)',
    generate: 'Generate 5 ideas',
  },
})

interface IdeaGeneratorCardProps {
  /**
   * The card never sees the picture itself; this flag enables the image mode and switches the
   * button's label between choosing and changing.
   */
  hasPhoto: boolean
  onPickPhoto: (file: File) => void
  onSend: (message: string, modes: AssistantMode[]) => void
  busy: boolean
}

export function IdeaGeneratorCard({ hasPhoto, onPickPhoto, onSend, busy }: IdeaGeneratorCardProps) {
  const { locale } = useLocale()
  const texts = useTexts(TEXTS)
  // Undefined until the answers are read. The card does not wait for them: a message generated
  // before that goes without brand and sector.
  const answers = useQuery(onboardingAnswersQuery()).data?.answers
  const [mode, setMode] = useTyped<IdeaMode>('idea-mode', 'scratch')
  const [type, setType] = useTyped<IdeaType>('idea-type', 'trend')
  const [note, setNote] = useTyped('idea-note', '')
  // Only two modes require something: 'free' a note that is more than spaces, 'image' a photo.
  // With 'scratch' and an empty note the button is enabled, since the note is optional there.
  const lacksSomething = (mode === 'free' && !note.trim()) || (mode === 'image' && !hasPhoto)

  function generate() {
    // Turns the stored sector id into its name in the reader's language. Missing answers and an id
    // that is not among the options both give an empty text.
    const sector = SECTOR_OPTIONS.find(({ id }) => id === answers?.sector)?.[locale] ?? ''
    const business = answers?.brand ?? ''
    // The note is passed in every mode, so words typed under one mode still count after a switch
    // to another.
    const message = buildIdeaPrompt({ mode, type, text: note, business, sector, en: locale === 'en' })
    // The picture matters only in image mode, so 'vision' is added there: 'image' sends ['idea',
    // 'vision'], and the others just ['idea'].
    onSend(message, mode === 'image' ? ['idea', 'vision'] : ['idea'])
  }

  return (
    <div data-testid="idea-generator">
      <Disclosure icon={<Sparkles />} title={texts.title}>
        <Choices kind="mode" options={IDEA_MODES} value={mode} onChange={setMode} />
        <Choices kind="type" options={IDEA_TYPES} value={type} onChange={setType} />
        {mode === 'image' && (
          <FileButton variant="outline" accept={IMAGE_ACCEPT} onFile={onPickPhoto}>
            <ImagePlus /> {hasPhoto ? texts.changePhoto : texts.choosePhoto}
          </FileButton>
        )}
        <TextareaField
          label={texts.note}
          rows={2}
          maxLength={MAX_IDEA_NOTE_LENGTH}
          placeholder={mode === 'free' ? texts.ownIdea : texts.optional}
          value={note}
          onValue={setNote}
        />
        <Button variant="outline" data-testid="idea-go" disabled={busy || lacksSomething} onClick={generate}>
          {texts.generate}
        </Button>
      </Disclosure>
    </div>
  )
}

interface ChoicesProps<Id> {
  /**
   * Serves twice: it picks the group's label from TEXTS and names the data attribute on its
   * buttons, so 'mode' gives data-mode="image" on the image option.
   */
  kind: 'mode' | 'type'
  /**
   * Each option carries its name in both languages, and the current locale is used as the property
   * to read.
   */
  options: readonly ({ id: Id } & Bilingual)[]
  value: Id
  onChange: (id: Id) => void
}

/**
 * A radio group made of buttons. Only the chosen one can be reached with Tab, and moveInRadioGroup
 * handles the keys within the group, so value must be among the options or Tab would reach none of
 * them.
 */
function Choices<Id extends string>({ kind, options, value, onChange }: ChoicesProps<Id>) {
  const { locale } = useLocale()
  const label = useTexts(TEXTS)[kind]
  return (
    <div role="radiogroup" aria-label={label} className="flex flex-wrap gap-2">
      <span aria-hidden className="w-full text-small font-semibold">
        {label}
      </span>
      {options.map(({ id, [locale]: name }) => (
        <Button
          key={id}
          role="radio"
          variant="outline"
          size="sm"
          className="chat-chip"
          aria-checked={id === value}
          tabIndex={id === value ? 0 : -1}
          {...{ [`data-${kind}`]: id }}
          onClick={() => onChange(id)}
          onKeyDown={moveInRadioGroup}
        >
          {name}
        </Button>
      ))}
    </div>
  )
}
