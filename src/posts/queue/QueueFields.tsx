import { Checkbox } from '#core/ui/form/Checkbox.tsx'
import { TextField } from '#core/ui/form/TextField.tsx'
import {
  isInRange,
  MAX_QUEUE_NAME_LENGTH,
  OUT_OF_RANGE,
  QUEUE_RANGES,
  type QueueDraft,
  type QueueNumber,
  type RepostPlannerData,
} from './repost-queue.ts'

interface QueueFieldsProps {
  draft: QueueDraft
  posts: RepostPlannerData['posts']
  onChange: (changes: Partial<QueueDraft>) => void
}

export function QueueFields({ draft, posts, onChange }: QueueFieldsProps) {
  const numberField = (field: QueueNumber) => ({
    ...QUEUE_RANGES[field],
    type: 'number',
    inputMode: 'numeric' as const,
    value: draft[field],
    error: !isInRange(field, Number(draft[field])) && OUT_OF_RANGE[field].tr,
    onValue: (text: string) => onChange({ [field]: text }),
  })
  const tick = (id: string, isTicked: boolean) =>
    onChange({ postIds: isTicked ? [...draft.postIds, id] : draft.postIds.filter((other) => other !== id) })

  return (
    <>
      <TextField
        label="Kuyruk adı"
        maxLength={MAX_QUEUE_NAME_LENGTH}
        value={draft.name}
        onValue={(name) => onChange({ name })}
      />
      <div className="grid grid-cols-2 gap-3">
        <TextField label="Kaç günde bir" {...numberField('everyDays')} />
        <TextField label="Saat" {...numberField('hour')} />
      </div>
      <fieldset className="min-w-0">
        <legend className="mb-1 text-small font-semibold">Paylaşımlar</legend>
        {posts.length === 0 && <p className="text-small text-soft">Henüz yayınlanmış paylaşım yok.</p>}
        <div className="-mx-1 max-h-72 divide-y overflow-y-auto px-1">
          {posts.map(({ id, name }) => (
            <Checkbox
              key={id}
              checked={draft.postIds.includes(id)}
              onChange={(isTicked) => tick(id, isTicked)}
            >
              {name || 'Paylaşım'}
              {draft.postIds.includes(id) && (
                <span aria-hidden className="text-small whitespace-nowrap text-soft">
                  {` · ${draft.postIds.indexOf(id) + 1}. sırada`}
                </span>
              )}
            </Checkbox>
          ))}
        </div>
      </fieldset>
    </>
  )
}
