/*
 * A button that copies a text and tells the outcome in a toast, and after a success also in its
 * own icon and label. A `locale` from the caller wins over the page's, for the label and the
 * failure toast alike.
 */
import { Check, Copy } from 'lucide-react'
import { useCopy } from '#core/browser/use-copy.ts'
import { defineTexts, type Locale } from '#core/config/locale.ts'
import { useLocale } from '#locale/use-locale.ts'
import { Button } from './Button.tsx'
import { NOT_COPIED } from './copy-and-tell.ts'
import { toast } from './overlay/toast.ts'

const TEXTS = defineTexts({
  tr: {
    copy: 'Kopyala',
    copied: 'Kopyalandı',
  },
  en: {
    copy: 'Copy',
    copied: 'Copied',
  },
})

interface CopyButtonProps {
  text: string
  /**
   * Replaces the resting word only; after a copy the button's own text shows.
   */
  label?: string
  /** The toast once the clipboard has taken the text. */
  told: string
  /** For a screen that has one language only. */
  locale?: Locale
}

export function CopyButton({ text, label, told, locale }: CopyButtonProps) {
  // Called even when `locale` is given, since hooks must run in each render.
  const page = useLocale()
  const texts = TEXTS[locale ?? page.locale]
  const { copy, outcome } = useCopy()
  const isCopied = outcome === 'copied'

  async function press() {
    if (await copy(text)) toast.success(told)
    else toast.error(NOT_COPIED[locale ?? page.locale])
  }

  return (
    <Button variant="ghost" size="sm" onClick={() => void press()}>
      {isCopied ? <Check className="text-ok" /> : <Copy />} {isCopied ? texts.copied : (label ?? texts.copy)}
    </Button>
  )
}
