/*
 * Shows a checkbox for writing hashtags into the first comment and sends each change at once,
 * without a save button.
 */
import { useQuery } from '@tanstack/react-query'
import { growthAccessQuery } from '#business/queries.ts'
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { Checkbox } from '#core/ui/form/Checkbox.tsx'
import { RowText } from '#core/ui/page/RowText.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { firstCommentMutation } from './queries.ts'

const TEXTS = defineTexts({
  tr: {
    label: 'Etiketleri ilk yoruma yaz',
    hint: 'Instagram açıklaması temiz kalır; etiketler paylaşımdan hemen sonra ilk yorum olarak yazılır.',
  },
  en: {
    label: 'Hashtags in the first comment',
    hint: 'Instagram caption stays clean; hashtags are posted as the first comment right after sharing.',
  },
})

export function FirstCommentToggle() {
  const texts = useTexts(TEXTS)
  const stored = useQuery(growthAccessQuery()).data
  const { send, request, isPending } = useChange(firstCommentMutation())
  // Until there is a stored value nothing is drawn, so the box never shows a guess.
  if (!stored) return null

  // While a change is under way the box shows the value just sent, so it answers the press without
  // delay. Afterwards the stored value counts again.
  return (
    <Checkbox checked={isPending ? Boolean(request) : stored.firstCommentOn} onChange={(on) => void send(on)}>
      <RowText {...texts} />
    </Checkbox>
  )
}
