/*
 * Searches stock photos and hands the hits to the parent, which keeps and shows them. The form
 * itself holds the words and tells the user when the last answer was empty.
 */
import { type FormEvent, useState } from 'react'
import { useChange } from '#core/data/use-change.ts'
import { NOT_COMPLETED } from '#core/errors/not-completed.ts'
import { TextField } from '#core/ui/form/TextField.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import type { VideoStockHit } from './ai-video.ts'
import { searchStockMutation } from './queries.ts'

interface VideoStockSearchProps {
  /** What is looked for while the field is empty. */
  subject: string
  /**
   * Called for an empty answer too, so that the parent's earlier hits are replaced.
   */
  onFound: (hits: VideoStockHit[]) => void
}

export function VideoStockSearch({ subject, onFound }: VideoStockSearchProps) {
  const [words, setWords] = useState('')
  const search = useChange(searchStockMutation(), {
    ...NOT_COMPLETED,
    // The credit is optional in the answer and is shown only when it is there.
    onDone({ items, credit }) {
      onFound(items)
      if (credit) toast(credit)
    },
  })

  function submit(event: FormEvent) {
    // Otherwise the browser would submit the form itself and load the page anew.
    event.preventDefault()
    // Blanks count as nothing typed: two spaces trim to an empty string, so `subject` is searched
    // for instead.
    void search.send(words.trim() || subject)
  }

  return (
    <form className="flex flex-wrap items-end gap-x-2 gap-y-1" onSubmit={submit}>
      <TextField
        label="Pexels stok"
        placeholder="örn. seramik kupa"
        className="min-w-0 flex-1"
        value={words}
        onValue={setWords}
      />
      <WorkingButton type="submit" variant="outline" working={search.isPending}>
        Ara
      </WorkingButton>
      {search.answer?.items.length === 0 && (
        <p role="status" className="w-full text-small">
          Sonuç çıkmadı. Başka bir sözcük dene.
        </p>
      )}
      <p className="w-full text-smallest text-soft">Fotoğraf/Video: Pexels</p>
    </form>
  )
}
