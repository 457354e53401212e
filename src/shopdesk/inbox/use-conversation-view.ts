import { useLocation, useRouter } from '@tanstack/react-router'
import { useCallback, useEffect, useRef } from 'react'
import { useMediaQuery } from '#core/browser/use-media-query.ts'

declare module '@tanstack/react-router' {
  interface HistoryState {
    showsConversation?: boolean
    /** A link from another screen led there, past the list. */
    isDirect?: boolean
  }
}

const NO_ROOM_FOR_BOTH = '(width < 64rem)'

const returnToRow = () => document.querySelector<HTMLElement>('.inbox-row[aria-current]')?.focus()

/** Beside the list, where the conversation is no screen of its own. */
const goToName = () =>
  document.querySelector<HTMLElement>('.inbox-conversation h2')?.focus({ preventScroll: true })

/** On a narrow screen the conversation is a view of its own, which the phone's back button leaves. */
export function useConversationView(isPicked: boolean) {
  const router = useRouter()
  const isNarrow = useMediaQuery(NO_ROOM_FOR_BOTH)
  const isEntered = useLocation({ select: ({ state }) => state.showsConversation === true })

  // For the router, whoever turns back at once has never been in the conversation.
  const hasEntered = useRef(false)
  useEffect(() => void (hasEntered.current ||= isEntered), [isEntered])

  // The router scrolls after each move, and the focus would scroll before it.
  useEffect(
    () =>
      router.subscribe('onRendered', ({ toLocation }) => {
        if (toLocation.state.showsConversation || !hasEntered.current) return
        hasEntered.current = false
        requestAnimationFrame(returnToRow)
      }),
    [router],
  )

  const enter = useCallback(() => {
    if (!isNarrow) return void requestAnimationFrame(goToName)
    void router.navigate({ to: '.', search: true, state: { showsConversation: true }, replace: isEntered })
  }, [router, isNarrow, isEntered])

  function leave() {
    if (!router.state.location.state.isDirect) return router.history.back()
    return void router.navigate({ to: '.', search: true, state: {}, replace: true })
  }

  return { isNarrow, isAlone: isNarrow && isEntered && isPicked, enter, leave }
}
