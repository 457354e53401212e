/*
 * Offers filling the draft from a product card as a composer tool, and gives the page two ways
 * into the filling code. Both import that code only when there is work for it: a `card` parameter
 * in the address, or a draft that came from a card.
 */
import type { QueryClient } from '@tanstack/react-query'
import { Package } from 'lucide-react'
import { currentDraft } from '#composer/draft/draft-store.ts'
import { type Tool, whileMediaBusy } from '#composer/tools/tool.ts'
import { tellFailure } from '#core/errors/tell-failure.ts'
import { lazyDialog } from '#core/ui/lazy-part.tsx'

export const tool: Tool = {
  icon: Package,
  label: { tr: 'Karttan getir', en: 'From a product card' },
  menu: { group: 'photo', rank: 60 },
  beside: { emptyPlace: 40 },
  shows: ({ hasCards }) => hasCards,
  disabled: whileMediaBusy,
  Sheet: lazyDialog(async () => (await import('./CardSheet.tsx')).CardSheet),
}

/** `card` fills the form as if this card had been picked here. */
export function followCardLink(params: URLSearchParams, client: QueryClient): void {
  const id = params.get('card')
  if (id)
    import('./fill-from-card.ts').then(({ fillFromLink }) => fillFromLink(id, client)).catch(tellFailure)
}

/** Without a line all stays as it is. */
export async function renewFromCard(client: QueryClient): Promise<void> {
  if (!currentDraft().fromCard) return
  // If the code cannot be loaded, the renewal is skipped and the caller goes on with the draft as
  // it stands.
  const code = await import('./fill-from-card.ts').catch(() => undefined)
  await code?.renewFromCard(client)
}
