import { useQuery } from '@tanstack/react-query'
import { Loaded } from '#core/data/Loaded.tsx'
import { useChange } from '#core/data/use-change.ts'
import { NOT_COMPLETED } from '#core/errors/not-completed.ts'
import { useRight } from '#core/session/use-right.ts'
import { useTyped } from '#core/typed/typed-store.ts'
import { DialogFoot } from '#core/ui/overlay/Dialog.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { repostPlannerQuery, saveQueueMutation } from './queries.ts'
import { QueueFields } from './QueueFields.tsx'
import { QueueRow } from './QueueRow.tsx'
import { draftOf, NEW_QUEUE, queueFormOf, type RepostPlannerData } from './repost-queue.ts'

const NEW_DRAFT = draftOf(NEW_QUEUE)

function Planner({ queues, posts }: RepostPlannerData) {
  const mayChange = useRight('sendDirectly') !== 'no'
  const [typed, setTyped] = useTyped('repost-queue', NEW_DRAFT)
  const saving = useChange(saveQueueMutation(), {
    ...NOT_COMPLETED,
    onDone(_answer, { id }) {
      setTyped((now) => (now.id === id ? NEW_DRAFT : now))
      toast.success('Kuyruk kaydedildi')
    },
  })
  // A ticked post that has gone from the list meanwhile is not sent unseen.
  const draft = { ...typed, postIds: typed.postIds.filter((id) => posts.some((post) => post.id === id)) }
  const form = queueFormOf(draft)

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
              isEdited={queue.id === draft.id}
              mayChange={mayChange}
              isSaving={saving.isPending}
              onEdit={() => setTyped(queue.id === draft.id ? NEW_DRAFT : draftOf(queue))}
              onFlip={() => void saving.send({ ...queue, active: !queue.active })}
            />
          ))}
        </ul>
      )}
      {mayChange ? (
        <>
          <QueueFields
            draft={draft}
            posts={posts}
            onChange={(changes) => setTyped({ ...draft, ...changes })}
          />
          <DialogFoot>
            <WorkingButton
              lang="tr"
              disabled={!form}
              working={saving.isPending}
              onClick={() => form && saving.send(form)}
            >
              {draft.id ? 'Güncelle' : 'Kuyruk oluştur'}
            </WorkingButton>
          </DialogFoot>
        </>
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
