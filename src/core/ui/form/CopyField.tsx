/*
 * A read-only field with a button that copies its value. The outcome of `useCopy` steers the rest:
 * a success changes the icon and fills the status text, a failure becomes the field's error.
 */
import { Check, Copy } from 'lucide-react'
import { useRef } from 'react'
import { useCopy } from '#core/browser/use-copy.ts'
import { defineTexts } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { Labelled, type LabelledProps } from './Labelled.tsx'

const TEXTS = defineTexts({
  tr: { copy: 'Kopyala', copied: 'Kopyalandı', failed: 'Kopyalanamadı. Seçili metni kendin kopyala.' },
  en: { copy: 'Copy', copied: 'Copied', failed: "Couldn't copy. Copy the selected text yourself." },
})

/**
 * `error` is left out because the field fills that place itself when a copy fails.
 */
interface CopyFieldProps extends Omit<LabelledProps, 'error'> {
  value: string
  copyLabel?: string
  onCopied?: () => void
}

/** A link, a code or a key to take elsewhere. Where the clipboard refuses, the text is selected instead. */
export function CopyField({ value, copyLabel, onCopied, ...labelled }: CopyFieldProps) {
  const texts = useTexts(TEXTS)
  const field = useRef<HTMLInputElement>(null)
  const { copy, outcome } = useCopy()

  async function copyOrSelect() {
    // `select` takes in the whole value, even the part that `truncate` hides, so the person can
    // copy it by keyboard. `onCopied` is called only after a success.
    if (await copy(value)) onCopied?.()
    else field.current?.select()
  }

  // The status element is there from the start and only its text changes, since screen readers
  // announce changes inside a live region they already know.
  return (
    <Labelled {...labelled} error={outcome === 'failed' && texts.failed}>
      {(control) => (
        <div className="flex flex-wrap gap-2">
          <input
            {...control}
            ref={field}
            readOnly
            translate="no"
            className="ui-input flex-[1_1_10rem] truncate bg-idle-ground [--edge:transparent]"
            value={value}
            onFocus={(event) => event.currentTarget.select()}
          />
          <Button variant="outline" onClick={copyOrSelect}>
            {outcome === 'copied' ? <Check /> : <Copy />}
            {copyLabel ?? texts.copy}
          </Button>
          <span role="status" className="sr-only">
            {outcome === 'copied' && texts.copied}
          </span>
        </div>
      )}
    </Labelled>
  )
}
