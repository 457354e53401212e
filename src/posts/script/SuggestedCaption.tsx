import { Check, Copy } from 'lucide-react'
import { useEffect, useState } from 'react'
import { copyText } from '#core/browser/clipboard.ts'
import { defineTexts, type Locale } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { handOverText, type TaggedCaption } from '#platforms/caption/hand-over.ts'
import { CaptionText } from './CaptionText.tsx'

const TEXTS = defineTexts({
  tr: { copy: 'Metni Kopyala', copied: 'Kopyalandı' },
  en: { copy: 'Copy text', copied: 'Copied' },
})

const COPIED_MS = 2000

export function SuggestedCaption({
  title,
  text,
  locale,
}: {
  title: string
  text: TaggedCaption
  locale: Locale
}) {
  const texts = TEXTS[locale]
  const [isCopied, setCopied] = useState(false)

  useEffect(() => {
    if (!isCopied) return
    const timer = setTimeout(() => setCopied(false), COPIED_MS)
    return () => clearTimeout(timer)
  }, [isCopied])

  async function copy() {
    if (!(await copyText(handOverText(text)))) return
    setCopied(true)
    toast.success(`${texts.copied}!`)
  }

  return (
    <section className="grid grid-cols-1 gap-2 border-t pt-3">
      <div className="flex flex-wrap items-center justify-between gap-x-3">
        <h3 className="font-bold">{title}</h3>
        <Button variant="ghost" size="sm" onClick={copy}>
          {isCopied ? <Check /> : <Copy />}
          {isCopied ? texts.copied : texts.copy}
        </Button>
      </div>
      <CaptionText {...text} />
    </section>
  )
}
