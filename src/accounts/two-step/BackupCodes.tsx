/*
 * Shows backup codes as a selectable list with a button that copies them all. The caller chooses
 * the label and hears of success through onCopied, while a failed copy is reported here, below the
 * list.
 */
import { Copy } from 'lucide-react'
import { useCopy } from '#core/browser/use-copy.ts'
import { defineTexts } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { FieldError } from '#core/ui/form/FieldError.tsx'
import { useTexts } from '#locale/use-locale.ts'

const NOT_COPIED = defineTexts({
  tr: 'Kopyalanamadı. Kodları bir yere yaz ya da seçip kendin kopyala.',
  en: "Couldn't copy. Write the codes down, or select and copy them yourself.",
})

interface BackupCodesProps {
  /**
   * Must be distinct, as each code is also the key of its list item.
   */
  codes: string[]
  copyLabel: string
  /** Only when the clipboard has taken them: whoever is told so writes nothing down. */
  onCopied: () => void
}

export function BackupCodes({ codes, copyLabel, onCopied }: BackupCodesProps) {
  const notCopied = useTexts(NOT_COPIED)
  const { copy, outcome } = useCopy()
  // Joined with line breaks, so they paste one per line. A falsy result from copy stops before
  // onCopied.
  const copyCodes = async () => (await copy(codes.join('\n'))) && onCopied()
  return (
    <>
      <ul
        translate="no"
        className="grid grid-cols-2 gap-x-4 gap-y-1 rounded bg-idle-ground px-4 py-3 text-center font-mono select-all"
      >
        {codes.map((code) => (
          <li key={code}>{code}</li>
        ))}
      </ul>
      <FieldError>{outcome === 'failed' && notCopied}</FieldError>
      <Button variant="outline" onClick={copyCodes}>
        <Copy />
        {copyLabel}
      </Button>
    </>
  )
}
