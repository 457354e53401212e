import { CircleAlert, TriangleAlert } from 'lucide-react'
import { Toaster } from 'sonner'
import { defineTexts } from '#core/config/locale.ts'
import { Spinner } from '#core/ui/status/Spinner.tsx'
import { SuccessCheck } from '#core/ui/status/SuccessCheck.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { AboveDialogs } from './AboveDialogs.tsx'

const TEXTS = defineTexts({ tr: { region: 'Bildirimler' }, en: { region: 'Notifications' } })

const ICONS = {
  success: <SuccessCheck className="block size-5" />,
  error: <CircleAlert />,
  warning: <TriangleAlert />,
  loading: <Spinner />,
  info: null,
}

const LOOK = {
  unstyled: true,
  classNames: {
    toast: 'ui-toast',
    icon: 'relative size-5 shrink-0 empty:hidden',
    description: 'font-normal',
  },
}

/** Shows what `toast` is told. */
export function ToastStack() {
  const texts = useTexts(TEXTS)
  return (
    <AboveDialogs>
      <Toaster
        position="top-center"
        expand
        gap={8}
        icons={ICONS}
        toastOptions={LOOK}
        customAriaLabel={texts.region}
      />
    </AboveDialogs>
  )
}
