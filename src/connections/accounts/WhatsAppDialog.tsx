import { OwnChannelsCard } from '#connections/channels/OwnChannelsCard.tsx'
import { Dialog } from '#core/ui/overlay/Dialog.tsx'
import { platformName } from '#platforms/names.ts'

const HOW_IT_DIFFERS =
  "WhatsApp Cloud API ile gönderin, kendi WhatsApp Business hesabından onaylı şablon mesajı olarak senin listene gider. WhatsApp'ta akışa gönderi paylaşma yoktur; mesaj ücretini Meta senin hesabına yansıtır."

/** WhatsApp has no permission screen. The dialog says how it differs, and sets the shop's own number up. */
export function WhatsAppDialog({ onClose }: { onClose: () => void }) {
  return (
    <Dialog
      title={platformName('whatsapp')}
      description={<span lang="tr">{HOW_IT_DIFFERS}</span>}
      onClose={onClose}
    >
      <OwnChannelsCard whatsAppFirst />
    </Dialog>
  )
}
