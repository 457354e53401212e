/*
 * Edits one repost queue, stored or new, and saves it. Typed values live in `form` as changes over
 * the stored queue, and those changes are what the button sends, along with the queue's id. The
 * same changes are laid over the queue to decide whether it can be saved and whether a video would
 * be hidden.
 */
import { useChange } from '#core/data/use-change.ts'
import { NOT_COMPLETED } from '#core/errors/not-completed.ts'
import { useEdits } from '#core/typed/use-edits.ts'
import { DialogFoot } from '#core/ui/overlay/Dialog.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { noteOfHiding } from '#posts/publish/hidden-video.ts'
import { saveQueueMutation } from './queries.ts'
import { QueueFields } from './QueueFields.tsx'
import {
  canSave,
  fieldsOf,
  postIdsWith,
  type QueueForm,
  type RepostPlannerData,
  withChange,
} from './repost-queue.ts'

interface QueueEditorProps {
  /** A stored one, or `NEW_QUEUE`. */
  queue: QueueForm
  posts: RepostPlannerData['posts']
  onSaved: (id: string) => void
}

export function QueueEditor({ queue, posts, onSaved }: QueueEditorProps) {
  const form = useEdits(`repost-queue-${queue.id}`, fieldsOf(queue))
  const { send, isPending } = useChange(saveQueueMutation(), {
    ...NOT_COMPLETED,
    onDone(_answer, { id, ...sent }) {
      // `id` is taken out first, as it is not one of the typed fields.
      form.forget(sent)
      onSaved(id)
    },
  })
  const change = { ...form.edits, id: queue.id }
  // A ticked post that has gone from the list meanwhile is not sent unseen.
  if (change.ticks) change.ticks = change.ticks.filter(([id]) => posts.some((post) => post.id === id))
  const ticked = postIdsWith(queue.postIds, change.ticks)
  // Two ticked posts that both hide on YouTube name it twice; the `Set` below leaves one.
  const hiding = posts.flatMap(({ id, hidesOn }) => (ticked.includes(id) ? hidesOn : []))
  const hidden = noteOfHiding([...new Set(hiding)], 'tr')

  return (
    <>
      <QueueFields queue={queue} form={form} posts={posts} />
      {hidden && <p className="text-small font-semibold">{hidden}</p>}
      <DialogFoot>
        <WorkingButton
          lang="tr"
          disabled={!canSave(withChange(queue, change))}
          working={isPending}
          onClick={() => send(change)}
        >
          {queue.id ? 'Güncelle' : 'Kuyruk oluştur'}
        </WorkingButton>
      </DialogFoot>
    </>
  )
}
