import { Check, Copy } from 'lucide-react'
import { useEffect, useState } from 'react'
import { copyText } from '#core/browser/clipboard.ts'
import { defineTexts } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { useTexts } from '#locale/use-locale.ts'

const COPIED_MS = 2000

const TEXTS = defineTexts({
  tr: {
    copy: 'Kopyala',
    copied: 'Kopyalandı',
    told: 'Yanıt panoya kopyalandı!',
    failed: 'Kopyalanamadı. Yeniden dene.',
  },
  en: {
    copy: 'Copy',
    copied: 'Copied',
    told: 'Reply copied to the clipboard.',
    failed: 'Could not copy. Try again.',
  },
})

export function CopyReply({ text }: { text: string }) {
  const texts = useTexts(TEXTS)
  const [isCopied, setCopied] = useState(false)

  useEffect(() => {
    if (!isCopied) return
    const timer = setTimeout(() => setCopied(false), COPIED_MS)
    return () => clearTimeout(timer)
  }, [isCopied])

  async function copy() {
    const worked = await copyText(text)
    setCopied(worked)
    if (worked) toast.success(texts.told)
    else toast.error(texts.failed)
  }

  return (
    <Button variant="ghost" size="sm" onClick={() => void copy()}>
      {isCopied ? <Check className="text-ok" /> : <Copy />} {isCopied ? texts.copied : texts.copy}
    </Button>
  )
}
