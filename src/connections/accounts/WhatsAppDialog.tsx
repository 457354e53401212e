import { noPublicApiMessage } from '#connections/connect-errors.ts'
import {
  Dialog,
  DialogContent,
  DialogDescription,
  DialogHeader,
  DialogTitle,
} from '#core/ui/overlay/Dialog.tsx'
import { useLocale } from '#locale/use-locale.ts'
import { platformName } from '#platforms/names.ts'

/** WhatsApp has no permission screen. The dialog says how it differs, and how to share there by hand. */
export function WhatsAppDialog({ open, onClose }: { open: boolean; onClose: () => void }) {
  const { locale } = useLocale()
  return (
    <Dialog open={open} onOpenChange={onClose}>
      <DialogContent>
        <DialogHeader>
          <DialogTitle>{platformName('whatsapp')}</DialogTitle>
          <DialogDescription lang="tr">
            WhatsApp Cloud API ile gönderin, kendi WhatsApp Business hesabından onaylı şablon mesajı olarak
            senin listene gider. WhatsApp'ta akışa gönderi paylaşma yoktur; mesaj ücretini Meta senin hesabına
            yansıtır.
          </DialogDescription>
        </DialogHeader>
        <p className="font-medium">{noPublicApiMessage(platformName('whatsapp'), locale)}</p>
      </DialogContent>
    </Dialog>
  )
}
