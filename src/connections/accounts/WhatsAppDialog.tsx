import { noPublicApiMessage } from '#connections/connect-errors.ts'
import { Dialog } from '#core/ui/overlay/Dialog.tsx'
import { useLocale } from '#locale/use-locale.ts'
import { platformName } from '#platforms/names.ts'

const HOW_IT_DIFFERS =
  "WhatsApp Cloud API ile gönderin, kendi WhatsApp Business hesabından onaylı şablon mesajı olarak senin listene gider. WhatsApp'ta akışa gönderi paylaşma yoktur; mesaj ücretini Meta senin hesabına yansıtır."

/** WhatsApp has no permission screen. The dialog says how it differs, and how to share there by hand. */
export function WhatsAppDialog({ onClose }: { onClose: () => void }) {
  const { locale } = useLocale()
  return (
    <Dialog
      title={platformName('whatsapp')}
      description={<span lang="tr">{HOW_IT_DIFFERS}</span>}
      onClose={onClose}
    >
      <p className="font-medium">{noPublicApiMessage(platformName('whatsapp'), locale)}</p>
    </Dialog>
  )
}
