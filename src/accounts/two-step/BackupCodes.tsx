import { Copy } from 'lucide-react'
import { copyText } from '#core/browser/clipboard.ts'
import { Button } from '#core/ui/Button.tsx'

interface BackupCodesProps {
  codes: string[]
  copyLabel: string
  /** Only when the clipboard has taken them: whoever is told so writes nothing down. */
  onCopied: () => void
}

export function BackupCodes({ codes, copyLabel, onCopied }: BackupCodesProps) {
  const copy = async () => (await copyText(codes.join('\n'))) && onCopied()
  return (
    <>
      <ul
        translate="no"
        className="grid grid-cols-2 gap-x-4 gap-y-1 rounded bg-idle-ground px-4 py-3 text-center font-mono"
      >
        {codes.map((code) => (
          <li key={code}>{code}</li>
        ))}
      </ul>
      <Button variant="outline" onClick={copy}>
        <Copy />
        {copyLabel}
      </Button>
    </>
  )
}
