import { useMutation } from '@tanstack/react-query'
import { Lock } from 'lucide-react'
import { profileSettingsMutation } from '#business/queries.ts'
import { useShop } from '#composer/draft/use-shop.ts'
import { defineTexts } from '#core/config/locale.ts'
import { hasStaffRole } from '#core/session/account.ts'
import { Chip } from '#core/ui/form/Chip.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { useTexts } from '#locale/use-locale.ts'
import { describeError } from '#posts/describe-error.ts'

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
  const shop = useShop()
  const saveSettings = useMutation(profileSettingsMutation())
  const locked = Boolean(shop?.profile.templateLocked)
  const [now, next] = locked ? [texts.locked, texts.open] : [texts.open, texts.locked]

  function toggleTemplateLock() {
    saveSettings.mutate(
      { templateLocked: !locked, selectedTemplateLayout: layoutId },
      {
        onSuccess: () => toast.success(next.told),
        onError: (error) => toast.error(describeError(error, hasStaffRole(shop?.entitlement))),
      },
    )
  }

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
