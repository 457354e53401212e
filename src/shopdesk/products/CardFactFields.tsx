/*
 * Draws one row for each entry of FACTS: a switch and, while it is on, chips for `brandVoice` or a
 * text input for any other fact. It keeps no form state of its own. A row reads its entry and its
 * fault from the form it is given and hands a whole new form to `onChange`, so a change shows only
 * once the parent passes that form back in.
 */
import { type ReactNode, useId } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { Chip } from '#core/ui/form/Chip.tsx'
import { FieldError } from '#core/ui/form/FieldError.tsx'
import { Input } from '#core/ui/form/Input.tsx'
import { Switch } from '#core/ui/form/Switch.tsx'
import { useLocale } from '#locale/use-locale.ts'
import { type CardForm, entryOf, factFaultOf } from './card-form.ts'
import { type BrandVoice, CARD_TEXT_MAX, type Fact, FACTS } from './product-card.ts'
import { isNumberFact } from './typed-facts.ts'

/** The placeholders name them too, and go with the first digit. */
const UNITS = defineTexts<Partial<Record<Fact, string>>>({
  tr: { priceTl: 'TL', discountPercent: '%', stockCount: 'adet' },
  en: { priceTl: 'TL', discountPercent: '%', stockCount: 'units' },
})

/** The composer and a post's page ask for the same facts in words of their own. */
export interface FactWords {
  facts: Record<Fact, readonly [label: string, placeholder?: string]>
  /** In the order in which they are offered. */
  voices: Record<BrandVoice, string>
}

interface CardFactFieldsProps {
  form: CardForm
  words: FactWords
  onChange: (form: CardForm) => void
  /** Stands beside a fact's name. */
  aside?: (fact: Fact, label: string) => ReactNode
}

export function CardFactFields(props: CardFactFieldsProps) {
  return (
    <div className="divide-y">
      {FACTS.map((fact) => (
        <FactRow key={fact} fact={fact} {...props} />
      ))}
    </div>
  )
}

function FactRow({ fact, form, words, onChange, aside }: CardFactFieldsProps & { fact: Fact }) {
  const { locale } = useLocale()
  // Ties the input to its own FieldError, even when several rows or forms stand on one page.
  const faultId = useId()
  const [label, placeholder] = words.facts[fact]
  // Undefined for a fact without a unit, such as `brandVoice`; the row then shows the label alone.
  const unit = UNITS[locale][fact]
  const entry = entryOf(form, fact)
  const fault = factFaultOf(form, fact)?.[locale]
  // Copies the form and replaces this fact's entry, so the other entries remain the same objects.
  // EditCardDialog depends on that, since it finds the changed fact by comparing references.
  // Switching a fact off sets `on` and leaves the entry's text, which is there again when it is
  // switched back on.
  const change = (changes: Partial<typeof entry>) => onChange({ ...form, [fact]: { ...entry, ...changes } })

  return (
    <div>
      <label className="ui-row cursor-pointer justify-between font-medium">
        <span className="min-w-0">
          {label}
          {entry.on && unit && <span className="font-normal text-soft"> · {unit}</span>}
        </span>
        <Switch on={entry.on} label={label} onChange={(on) => change({ on })} />
      </label>
      {aside?.(fact, label)}
      {entry.on && fact === 'brandVoice' && (
        <div className="flex flex-wrap gap-2 pb-3">
          {Object.entries(words.voices).map(([voice, name]) => (
            <Chip key={voice} chosen={voice === entry.text} onClick={() => change({ text: voice })}>
              {name}
            </Chip>
          ))}
        </div>
      )}
      {entry.on && fact !== 'brandVoice' && (
        <div className="grid grid-cols-1 gap-1.5 pb-3">
          <Input
            aria-label={label}
            aria-invalid={fault ? true : undefined}
            aria-describedby={fault && faultId}
            inputMode={isNumberFact(fact) ? 'decimal' : undefined}
            autoComplete="off"
            placeholder={placeholder}
            maxLength={CARD_TEXT_MAX}
            value={entry.text}
            onValue={(text) => change({ text })}
          />
          <FieldError id={faultId}>{fault}</FieldError>
        </div>
      )}
    </div>
  )
}
