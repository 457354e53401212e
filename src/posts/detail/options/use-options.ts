import { useQuery } from '@tanstack/react-query'
import { useRef } from 'react'
import { normalizePlace, type PlaceChoice } from '#business/place/place-choice.ts'
import { useChange } from '#core/data/use-change.ts'
import { SAVE_FAILED } from '#core/errors/save-failed.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { useTexts } from '#locale/use-locale.ts'
import type { Post } from '#posts/post.ts'
import {
  alsoStoryMutation,
  alsoStoryQuery,
  postLocationOffMutation,
  postLocationOffQuery,
  postPlaceMutation,
} from '#posts/queries.ts'
import { SENT_FOR_APPROVAL, type Submitted } from '#posts/review/approval.ts'

/** What is stored as soon as it is changed. It is shown changed at once, and goes back when it could not be saved. */
export function useOptions(post: Post) {
  const sentForApproval = useTexts(SENT_FOR_APPROVAL)
  const outcomes = {
    title: useTexts(SAVE_FAILED),
    onDone: ({ awaitsApproval }: Submitted) => awaitsApproval && toast.success(sentForApproval),
  }
  const placing = useChange(postPlaceMutation(post.id), outcomes)
  const switchingPlace = useChange(postLocationOffMutation(post.id), outcomes)
  const switchingStory = useChange(alsoStoryMutation(post.id), outcomes)
  const storedOff = useQuery(postLocationOffQuery(post)).data?.off
  const storedStory = useQuery(alsoStoryQuery(post)).data?.on
  const onTheirWay = useRef(new Set<Promise<boolean>>())

  function follow(sending: Promise<boolean>): void {
    const open = onTheirWay.current
    open.add(sending)
    void sending.finally(() => open.delete(sending))
  }

  const ownPlace = normalizePlace({ id: post.locationPageId, name: post.location })
  return {
    ownPlace: placing.isPending ? (placing.request ?? null) : ownPlace,
    setPlace: (place: PlaceChoice | null) => follow(placing.send(place)),
    setLocationOff: (off: boolean) => follow(switchingPlace.send(off)),
    setAlsoStory: (on: boolean) => follow(switchingStory.send(on)),
    /** The post as the page shows it. What the server has not told yet is missing. */
    shown: {
      ...post,
      place: placing.isPending ? (placing.request ?? undefined) : post.place,
      locationOff: switchingPlace.isPending ? switchingPlace.request : (post.locationOff ?? storedOff),
      alsoStory: switchingStory.isPending ? switchingStory.request : (post.alsoStory ?? storedStory),
    },
    /** Whether all is stored that was changed right before a press. A failure has been told by then. */
    areStored: async () => (await Promise.all(onTheirWay.current)).every(Boolean),
  }
}
