/*
 * Shows the repost queues as a list with one form below it, which edits a stored queue or fills in
 * a new one. The planner query feeds both, and the id of the edited queue lives in the typed
 * store, where an empty id stands for a new queue. Flipping a row sends one of two mutations:
 * stopping saves at once, while starting may come back with a changed queue that has to be
 * confirmed first. Saves from the rows and from the form end in `tellSaved`.
 */
import { useQuery } from '@tanstack/react-query'
import { useRef } from 'react'
import { Loaded } from '#core/data/Loaded.tsx'
import { useChange } from '#core/data/use-change.ts'
import { NOT_COMPLETED } from '#core/errors/not-completed.ts'
import { useRight } from '#core/session/use-right.ts'
import { useTyped } from '#core/typed/typed-store.ts'
import { ask } from '#core/ui/overlay/ask.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { repostPlannerQuery, saveQueueMutation, startQueueMutation } from './queries.ts'
import { QueueEditor } from './QueueEditor.tsx'
import { QueueRow, timesOf } from './QueueRow.tsx'
import { NEW_QUEUE, type OfferedPost, type RepostPlannerData, type RepostQueue } from './repost-queue.ts'

/** Tomorrow is no feast. */
const isPassedOver = (post?: OfferedPost) => Boolean(post?.passedOver) && post?.passedOver !== 'feast'

function Planner({ queues, posts }: RepostPlannerData) {
  const mayChange = useRight('sendDirectly') !== 'no'
  const [editedId, edit] = useTyped('repost-queue-edited', '')
  const form = useRef<HTMLDivElement>(null)
  // An id that matches no queue in the list falls back to `NEW_QUEUE`. No row is then marked as
  // edited, since rows are compared with `edited` by identity.
  const edited = queues.find(({ id }) => id === editedId) ?? NEW_QUEUE
  const stopping = useChange(saveQueueMutation(), {
    ...NOT_COMPLETED,
    onDone: (_answer, { id }) => tellSaved(id),
  })
  // An answer with `changed` means that nothing was saved, so the question comes before any word
  // of success.
  const starting = useChange(startQueueMutation(), {
    ...NOT_COMPLETED,
    onDone: (answer, { id }) => ('changed' in answer ? askToStart(answer.changed) : tellSaved(id)),
  })

  /** On a phone the form lies beyond the edge. */
  function openForm(id: string): void {
    edit(id)
    form.current?.scrollIntoView({ block: 'nearest' })
  }

  function tellSaved(savedId: string): void {
    // Closes the form if it still holds the saved queue. When "a" is saved while "b" has been
    // opened meanwhile, the id stays "b".
    edit((id) => (id === savedId ? '' : id))
    toast.success('Kuyruk kaydedildi')
  }

  async function askToStart(queue: RepostQueue): Promise<void> {
    const names = queue.postIds.map((id) => posts.find((post) => post.id === id)?.name || 'Paylaşım')
    const isWanted = await ask({
      lang: 'tr',
      title: 'Bu plan bu arada değişti. Son hâliyle başlasın mı?',
      description: `${names.join(', ')} · ${timesOf(queue)}`,
      confirmLabel: 'Başlat',
      cancelLabel: 'Vazgeç',
    })
    // Sends the newer plan that was just agreed to. If it changes once more during the question,
    // the answer has `changed` again and the question is repeated.
    if (isWanted) await starting.send(queue)
  }

  // A queue is idle when all its posts are passed over for a reason other than a feast. One post
  // that is missing from `posts` is enough to make it not idle.
  return (
    <>
      <p>Seçtiğin paylaşımlar sırayla, belirlediğin aralıkla yeniden yayınlanır.</p>
      {queues.length === 0 ? (
        <p className="border-y py-3 text-small text-soft">Henüz veri yok</p>
      ) : (
        <ul className="divide-y border-y">
          {queues.map((queue) => (
            <QueueRow
              key={queue.id}
              queue={queue}
              isIdle={queue.postIds.every((id) => isPassedOver(posts.find((post) => post.id === id)))}
              isEdited={queue === edited}
              mayChange={mayChange}
              isSaving={stopping.isPending || starting.isPending}
              onEdit={() => (queue === edited ? edit('') : openForm(queue.id))}
              onFlip={() =>
                void (queue.active ? stopping.send({ id: queue.id, active: false }) : starting.send(queue))
              }
            />
          ))}
        </ul>
      )}
      {mayChange ? (
        <div ref={form} className="scroll-mt-3 grid grid-cols-1 gap-4">
          <QueueEditor key={edited.id} queue={edited} posts={posts} onSaved={tellSaved} />
        </div>
      ) : (
        <p className="text-small text-soft">
          Ekip onayı açıkken kuyrukları yalnızca işletme sahibi değiştirebilir.
        </p>
      )}
    </>
  )
}

export function RepostQueuePanel() {
  return (
    <div lang="tr" className="grid grid-cols-1 gap-4">
      <Loaded query={useQuery(repostPlannerQuery())} failed="Okunamadı.">
        {(planner) => <Planner {...planner} />}
      </Loaded>
    </div>
  )
}
