import { ExternalLink } from 'lucide-react'
import { useEffect, useRef } from 'react'
import { openExternalLink } from '#core/browser/native-bridge.ts'
import { takeFocus } from '#core/browser/take-focus.ts'
import { defineTexts } from '#core/config/locale.ts'
import { safeHref } from '#core/config/safe-href.ts'
import { Button } from '#core/ui/Button.tsx'
import { useTexts } from '#locale/use-locale.ts'
import type { LeftCopy } from './deletion.ts'

const TEXTS = defineTexts({
  tr: { deleteThere: "Instagram'dan da sil", open: 'Gönderiyi aç' },
  en: { deleteThere: 'Delete on Instagram too', open: 'Open post' },
})

/** The copies that the last deletion has left on their platforms, or may have. */
export function DeleteNotes({ notes }: { notes: LeftCopy[] }) {
  const texts = useTexts(TEXTS)
  const list = useRef<HTMLUListElement>(null)

  // They hold the last link to these copies, and the deleted post may have stood far down the page.
  useEffect(() => {
    takeFocus(list.current?.querySelector('p') ?? null)
  }, [notes])

  if (notes.length === 0) return null
  return (
    <ul ref={list} className="mb-4 grid gap-2 rounded bg-idle-ground px-4 py-3">
      {notes.map(({ platform, detail, url }) => {
        const href = safeHref(url)
        return (
          <li key={platform} className="flex flex-wrap items-center justify-between gap-x-4 gap-y-2">
            <p tabIndex={-1}>{detail}</p>
            {href && (
              <Button variant="outline" size="sm" onClick={() => openExternalLink(href)}>
                <ExternalLink /> {platform === 'instagram' ? texts.deleteThere : texts.open}
              </Button>
            )}
          </li>
        )
      })}
    </ul>
  )
}
