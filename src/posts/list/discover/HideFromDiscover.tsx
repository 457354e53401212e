/*
 * A button that takes one of the person's own items out of the discover feed. Pressing it sends
 * the item's id through the mutation; a toast then confirms it and says that the post itself
 * stays, or reports the failure.
 */
import { useIsMutating } from '@tanstack/react-query'
import { EyeOff } from 'lucide-react'
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { useTexts } from '#locale/use-locale.ts'
import { usePostWords } from '#locale/use-post-words.ts'
import { hideFromDiscoverMutation } from '#posts/list/queries.ts'

const TEXTS = defineTexts({
  tr: {
    hidden: 'Gönderi Keşfet akışından kaldırıldı',
    stays: 'Bu gönderi Pelora hesabınızda ve bağlı platformlarda kalmaya devam eder.',
    failed: 'Keşfetten kaldırılamadı',
  },
  en: {
    hidden: 'Post removed from the Explore feed',
    stays: 'The post stays in your Pelora account and on your connected platforms.',
    failed: 'Could not remove it from Explore',
  },
})

export function HideFromDiscover({ itemId }: { itemId: string }) {
  const t = usePostWords()
  const texts = useTexts(TEXTS)
  const options = hideFromDiscoverMutation()
  const { send } = useChange(options, {
    onDone: () => toast.success(texts.hidden, { description: texts.stays }),
    fallback: texts.failed,
  })
  // Counts running mutations by key across the whole page, not just this button's. The key is made
  // without the item's id, so hiding one item dims the button on every card. aria-disabled is used
  // for this, as `disabled` would make the button unfocusable in the middle of the action.
  const isHiding = useIsMutating({ mutationKey: options.mutationKey }) > 0

  return (
    <button
      type="button"
      className="ui-tool min-h-9 gap-1.5 text-smallest font-medium text-soft aria-disabled:opacity-50"
      title={t('feed.hideDiscoverHint')}
      aria-disabled={isHiding}
      onClick={() => send(itemId)}
    >
      <EyeOff className="size-4" /> {t('feed.hideDiscover')}
    </button>
  )
}
