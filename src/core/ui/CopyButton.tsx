import { Check, Copy } from 'lucide-react'
import { useEffect, useState } from 'react'
import { copyText } from '#core/browser/clipboard.ts'
import { defineTexts, type Locale } from '#core/config/locale.ts'
import { useLocale } from '#locale/use-locale.ts'
import { Button } from './Button.tsx'
import { toast } from './overlay/toast.ts'

const COPIED_MS = 2000

const TEXTS = defineTexts({
  tr: {
    copy: 'Kopyala',
    copied: 'Kopyalandı',
    failed: 'Kopyalanamadı. Yeniden dene.',
  },
  en: {
    copy: 'Copy',
    copied: 'Copied',
    failed: 'Could not copy. Try again.',
  },
})

interface CopyButtonProps {
  text: string
  /** The toast once the clipboard has taken the text. */
  told: string
  /** For a screen that has one language only. */
  locale?: Locale
}

export function CopyButton({ text, told, locale }: CopyButtonProps) {
  const page = useLocale()
  const texts = TEXTS[locale ?? page.locale]
  const [isCopied, setCopied] = useState(false)

  useEffect(() => {
    if (!isCopied) return
    const timer = setTimeout(() => setCopied(false), COPIED_MS)
    return () => clearTimeout(timer)
  }, [isCopied])

  async function copy() {
    const worked = await copyText(text)
    setCopied(worked)
    if (worked) toast.success(told)
    else toast.error(texts.failed)
  }

  return (
    <Button variant="ghost" size="sm" onClick={() => void copy()}>
      {isCopied ? <Check className="text-ok" /> : <Copy />} {isCopied ? texts.copied : texts.copy}
    </Button>
  )
}
