/*
 * Shows whether the shop's layout is locked and switches that with one chip. The state is read
 * from the shop's profile and not kept here, so the note and the chip change when the profile
 * does. The chip is disabled while a change is being sent, which keeps a second click from sending
 * the same switch again.
 */
import { Lock } from 'lucide-react'
import { usePostingShop } from '#business/posting-shop.ts'
import { profileSettingsMutation } from '#business/queries.ts'
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { Chip } from '#core/ui/form/Chip.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { useTexts } from '#locale/use-locale.ts'

const TEXTS = defineTexts({
  tr: {
    locked: {
      note: 'Seçili düzen hesaba kilitlendi.',
      button: 'Bu düzen kilitli',
      told: 'Bu düzen kilitlendi.',
    },
    open: {
      note: 'Kilit yok; son seçtiğin düzen hatırlanır.',
      button: 'Bu düzeni kilitle',
      told: 'Kilit kaldırıldı. Son seçtiğin düzen kullanılacak.',
    },
  },
  en: {
    locked: {
      note: 'The chosen layout is locked to your account.',
      button: 'Layout locked',
      told: 'This layout is locked.',
    },
    open: {
      note: 'Not locked; your last chosen layout is remembered.',
      button: 'Lock this layout',
      told: 'Unlocked. Your last chosen layout will be used.',
    },
  },
})

export function LayoutLock({ layoutId }: { layoutId: number }) {
  const texts = useTexts(TEXTS)
  const shop = usePostingShop()
  // A shop that is not there yet counts as unlocked.
  const locked = Boolean(shop?.profile.templateLocked)
  const now = locked ? texts.locked : texts.open
  // The toast goes by the value that was sent and not by `locked`, which may or may not have
  // changed by the time the answer comes.
  const saveSettings = useChange(profileSettingsMutation(), {
    onDone: (_answer, { templateLocked }) => toast.success(texts[templateLocked ? 'locked' : 'open'].told),
  })
  // The layout goes along in both directions. With layout 4 on screen and no lock, this sends
  // `templateLocked: true` and `selectedTemplateLayout: 4`.
  const toggleTemplateLock = () =>
    saveSettings.send({ templateLocked: !locked, selectedTemplateLayout: layoutId })

  return (
    <div className="flex flex-wrap items-center justify-between gap-x-4 gap-y-2">
      <p className="text-smallest text-soft">{now.note}</p>
      <Chip chosen={locked} disabled={saveSettings.isPending} onClick={toggleTemplateLock}>
        <Lock />
        {now.button}
      </Chip>
    </div>
  )
}
