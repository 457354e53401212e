/*
 * Draws the fields of a queue's form: its name, its two numbers and the list of posts to tick. The
 * stored `queue` is only the base; what the user does goes through `form.set`, and ticks are kept
 * as changes to the stored list of ids. The order of the ticked ids is the order of turns, which
 * each ticked post shows as its number.
 */
import { useState } from 'react'
import { UnsavedMark } from '#core/typed/UnsavedMark.tsx'
import type { Edits } from '#core/typed/use-edits.ts'
import { Checkbox } from '#core/ui/form/Checkbox.tsx'
import { SearchField } from '#core/ui/form/SearchField.tsx'
import { TextField } from '#core/ui/form/TextField.tsx'
import { State } from '#core/ui/status/State.tsx'
import { formatDateTime } from '#locale/dates.ts'
import { searchFor } from '#locale/search.ts'
import {
  isInRange,
  MAX_QUEUE_NAME_LENGTH,
  type OfferedPost,
  OUT_OF_RANGE,
  type PassedOver,
  QUEUE_RANGES,
  postIdsWith,
  type QueueFields as Fields,
  type QueueForm,
  type QueueNumber,
  type RepostPlannerData,
  type Tick,
} from './repost-queue.ts'

/**
 * Typed as a `Record`, so a new reason in `PassedOver` does not compile until it has its words
 * here.
 */
const PASSED_OVER: Record<PassedOver, string> = {
  oldPrice: 'eski fiyatı yazıyor',
  ended: 'yazdığı tarih geçti',
  soldOut: 'tükendi',
  offSeason: 'özel günü yakın değil',
  feast: 'bugün tatil, saatler farklı olabilir',
}

/** No search is needed among these. */
const FEW_POSTS = 6

interface QueueFieldsProps {
  /** As it is stored. */
  queue: QueueForm
  form: Edits<Fields>
  posts: RepostPlannerData['posts']
}

export function QueueFields({ queue, form, posts }: QueueFieldsProps) {
  const { values, set } = form
  const ticked = postIdsWith(queue.postIds, values.ticks)
  // Only those that are ticked from the start come first: any other would move away from under the finger.
  const [places] = useState(() => new Map(ticked.map((id, place) => [id, place])))
  const [search, setSearch] = useState('')
  const isFound = searchFor(search)
  // With Simit and Açma ticked at the start they get 0 and 1, and each other post gets 2. The sort
  // is stable, so those others keep the order in which they came.
  const placeOf = ({ id }: OfferedPost) => places.get(id) ?? places.size
  const listed = posts
    .toSorted((one, other) => placeOf(one) - placeOf(other))
    .map(({ name, publishedAt, ...post }) => {
      const day = publishedAt && formatDateTime(publishedAt)
      // A post without a name gets a general word, and a missing date leaves no stray separator.
      return { ...post, label: [name || 'Paylaşım', day].filter(Boolean).join(' · ') }
    })
    .filter(({ label, text }) => isFound(`${label} ${text}`))
  // A new queue has no id and no stored values to differ from, so its fields bear no mark.
  const aside = (name: keyof Fields, label: string) =>
    queue.id && <UnsavedMark form={form} name={name} label={label} />
  // What is typed is stored as text and converted only for the range check, so a number that is
  // half typed or out of range stays in the field beside its error.
  const numberField = (field: QueueNumber, label: string) => ({
    ...QUEUE_RANGES[field],
    label,
    aside: aside(field, label),
    type: 'number',
    inputMode: 'numeric' as const,
    value: String(values[field]),
    error: !isInRange(field, Number(values[field])) && OUT_OF_RANGE[field].tr,
    onValue: (text: string) => set(field, text),
  })

  function tick(id: string, isTicked: boolean): void {
    // The earlier tick of the same post is dropped and the new one goes last, so a post has at
    // most one entry.
    const ticks: Tick[] = [...values.ticks.filter(([other]) => other !== id), [id, isTicked]]
    // Joined as text, the lists are equal only with the same ids in the same order. Ticking Lokma
    // and then unticking it leaves `[['Lokma', false]]`, which changes nothing in a list without
    // Lokma; storing an empty list instead keeps the form from counting that as an edit.
    const isTakenBack = String(postIdsWith(queue.postIds, ticks)) === String(queue.postIds)
    set('ticks', isTakenBack ? [] : ticks)
  }

  return (
    <>
      <TextField
        label="Kuyruk adı"
        maxLength={MAX_QUEUE_NAME_LENGTH}
        aside={aside('name', 'Kuyruk adı')}
        value={values.name}
        onValue={(name) => set('name', name)}
      />
      {/* Side by side, also where the mark of one needs a second line. */}
      <div className="grid grid-cols-2 gap-x-3 *:row-span-3 *:grid *:grid-rows-subgrid">
        <TextField {...numberField('everyDays', 'Kaç günde bir')} />
        <TextField {...numberField('hour', 'Saat')} />
      </div>
      <fieldset className="min-w-0">
        <legend className="mb-1 text-small font-semibold">Paylaşımlar</legend>
        {aside('ticks', 'Paylaşımlar')}
        {posts.length === 0 && <p className="text-small text-soft">Henüz yayınlanmış paylaşım yok.</p>}
        {posts.length > FEW_POSTS && (
          <SearchField label="Paylaşımlarda ara" value={search} onValue={setSearch} className="my-1 w-full" />
        )}
        {posts.length > 0 && listed.length === 0 && <p className="text-small text-soft">Sonuç yok</p>}
        <div tabIndex={-1} className="-mx-1 max-h-72 divide-y overflow-y-auto px-1">
          {listed.map(({ id, label, text, nearDay, passedOver }) => (
            <Checkbox key={id} checked={ticked.includes(id)} onChange={(isTicked) => tick(id, isTicked)}>
              {label}
              {ticked.includes(id) && (
                <span aria-hidden className="text-small whitespace-nowrap text-soft">
                  {` · ${ticked.indexOf(id) + 1}. sırada`}
                </span>
              )}
              <span translate="no" className="line-clamp-2 text-small wrap-anywhere text-soft">
                {text}
              </span>
              {passedOver ? (
                <State tone="failed">Atlanıyor: {PASSED_OVER[passedOver]}</State>
              ) : (
                nearDay && <State tone="warning">Her seferinde “{nearDay}” yazar</State>
              )}
            </Checkbox>
          ))}
        </div>
      </fieldset>
    </>
  )
}
