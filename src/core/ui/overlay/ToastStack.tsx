import { CircleAlert, TriangleAlert } from 'lucide-react'
import { usePageStore } from '#core/browser/page-store.ts'
import { defineTexts } from '#core/config/locale.ts'
import { Spinner } from '#core/ui/status/Spinner.tsx'
import { SuccessCheck } from '#core/ui/status/SuccessCheck.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { AboveDialogs } from './AboveDialogs.tsx'
import { coveredDialogs, Toaster } from './toast-library.tsx'

const TEXTS = defineTexts({ tr: { region: 'Bildirimler' }, en: { region: 'Notifications' } })

const ICONS = {
  success: <SuccessCheck className="block size-5" />,
  error: <CircleAlert />,
  warning: <TriangleAlert />,
  loading: <Spinner />,
  info: null,
}

/** Outside the shell it is the public header that must stay free. */
const UNDER_HEADER = { top: 'calc(var(--top-inset, 64px) + 8px)' }
/** On a phone the title of what was just made stands there. The shell's header can do without those seconds. */
const ON_PHONE = { top: `var(--toast-top, ${UNDER_HEADER.top})` }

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
    <AboveDialogs covered={usePageStore(coveredDialogs)}>
      {/* Once it has seen the focus come, the library sends every Tab out of it back to where it came from. */}
      <div className="contents" onFocusCapture={(event) => event.stopPropagation()}>
        <Toaster
          position="top-center"
          visibleToasts={1}
          offset={UNDER_HEADER}
          mobileOffset={ON_PHONE}
          icons={ICONS}
          toastOptions={LOOK}
          customAriaLabel={texts.region}
        />
      </div>
    </AboveDialogs>
  )
}
