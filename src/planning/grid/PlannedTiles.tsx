/*
 * Renders the planned posts as tiles that can be reordered by dragging one onto another or by its
 * arrow buttons. Both ways end in the same move function, which works out the full list of ids and
 * sends it. While that request runs, the list is drawn in the requested order; afterwards it is
 * drawn from the data passed in.
 */
import { ChevronLeft, ChevronRight } from 'lucide-react'
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { cx } from '#core/ui/cx.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { formatDay, formatTime } from '#locale/dates.ts'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { InTheHand } from '#planning/drag/InTheHand.tsx'
import { useDrag } from '#planning/drag/use-drag.ts'
import { PlanState } from '#posts/PlanState.tsx'
import { SENT_FOR_APPROVAL } from '#posts/review/approval.ts'
import { inOrder, movedTo, type PlannedGridPost } from './grid.ts'
import { reorderMutation } from './queries.ts'
import { TileButton, TilePicture } from './TileParts.tsx'

const TEXTS = defineTexts({
  tr: {
    new: 'Yeni',
    earlier: 'Öne al',
    later: 'Geri al',
    saved: 'Yeni sıra kaydedildi. Saatler yer değiştirdi.',
    failed: 'Sıra kaydedilemedi.',
  },
  en: {
    new: 'New',
    earlier: 'Move earlier in grid',
    later: 'Move later in grid',
    saved: 'New order saved. Times were swapped.',
    failed: 'Order could not be saved.',
  },
})

/** The new order shows at once; after the answer, the server's does. */
export function PlannedTiles({ planned }: { planned: PlannedGridPost[] }) {
  const texts = useTexts(TEXTS)
  const { locale } = useLocale()
  // An answer can arrive and still be a refusal, so success is judged by its ok flag. An order
  // that waits for approval gets a message of its own, since the swap has not been saved as final.
  const { send, isPending, request } = useChange(reorderMutation(), {
    onDone: ({ ok, awaitsApproval }) =>
      ok
        ? toast.success(awaitsApproval ? SENT_FOR_APPROVAL[locale] : texts.saved)
        : toast.error(texts.failed),
    title: texts.failed,
  })
  // With a at 18:00, b at 12:00 and c at 09:00, a request of b, c, a shows b at 18:00, c at 12:00
  // and a at 09:00. The ids below come from this shown order, so places count as the user sees
  // them.
  const shown = isPending && request ? inOrder(planned, request) : planned
  const ids = shown.map(({ id }) => id)

  // Out-of-range places are harmless: the first tile's earlier arrow asks for -1 and the last
  // one's later arrow for the length, and movedTo answers undefined for both. That matters because
  // aria-disabled does not stop a click.
  function move({ id }: PlannedGridPost, place: number) {
    const order = movedTo(ids, id, place)
    if (order) void send(order)
  }

  // The target is the data-drop of the tile under the pointer, which is a post id. An id no longer
  // in the list gives -1, and a post dropped on itself gives its own place; neither sends
  // anything.
  const { held, over, grab, area } = useDrag((post: PlannedGridPost, target) =>
    move(post, ids.indexOf(target)),
  )

  // The data-drop value must stay equal to the post id, as the drop handler looks it up among the
  // ids. The tile being dragged stays in the list, faded, while a copy of its picture follows the
  // pointer; that copy has an empty alt because the tile already names the post.
  return (
    <>
      {shown.map((post, place) => (
        <li
          key={post.id}
          ref={area}
          data-testid="grid-planned"
          data-post-id={post.id}
          data-drop={post.id}
          className={cx(
            'cursor-grab select-none [-webkit-touch-callout:none]',
            post.id === held?.id && 'opacity-40',
          )}
          onPointerDown={(event) => grab(event, post)}
        >
          <TilePicture src={post.image} alt={post.title} />
          <p
            className={cx(
              'absolute inset-0 flex flex-col items-start gap-0.5 overflow-hidden p-0.5 text-[13px] leading-[18px] font-semibold *:rounded-thumb *:px-0.75',
              post.id === over ? 'border-4 border-ink' : 'border-3 border-primary',
            )}
          >
            <span className="bg-primary text-on-primary">{texts.new}</span>
            <span className="bg-sheet">
              {formatDay(post.when, locale)} {formatTime(post.when)}
            </span>
            <PlanState
              platforms={['instagram']}
              at={post.when}
              held={{ heldBy: post.heldBy }}
              className="bg-sheet"
            />
          </p>
          <TileButton
            aria-label={`${texts.earlier}: ${post.title}`}
            aria-disabled={isPending || place === 0}
            className="bottom-0 left-0"
            onClick={() => move(post, place - 1)}
          >
            <ChevronLeft />
          </TileButton>
          <TileButton
            aria-label={`${texts.later}: ${post.title}`}
            aria-disabled={isPending || place === shown.length - 1}
            className="right-0 bottom-0"
            onClick={() => move(post, place + 1)}
          >
            <ChevronRight />
          </TileButton>
        </li>
      ))}
      {held && (
        <InTheHand className="aspect-[3/4] w-20">
          <TilePicture src={held.image} alt="" />
        </InTheHand>
      )}
    </>
  )
}
