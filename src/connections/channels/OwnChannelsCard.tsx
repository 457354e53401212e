/*
 * Shows the business's own Telegram, WhatsApp and Google channels once their states have loaded.
 * `OwnChannelsCard` runs the query and hands the answer to `Channels`, which weighs each state
 * against the person's `manage` right: the forms need the right, while a channel that is already
 * connected shows without it.
 */
import { useQuery } from '@tanstack/react-query'
import { CONTACT_EMAIL } from '#core/config/hosts.ts'
import { Loaded } from '#core/data/Loaded.tsx'
import { useRight } from '#core/session/use-right.ts'
import { PopupSection } from '#core/ui/page/PopupSection.tsx'
import { WhatsAppBroadcastPanel } from './broadcast/WhatsAppBroadcastPanel.tsx'
import { type OwnChannels, WHATSAPP_TEMPLATE_FEE_NOTE } from './channels.ts'
import { ownChannelsQuery } from './queries.ts'
import { TelegramChannelForm } from './TelegramChannelForm.tsx'
import { WhatsAppNumberForm } from './WhatsAppNumberForm.tsx'

/**
 * Takes the place of the whole WhatsApp section in the 'hidden' state, whatever right the person
 * has.
 */
const WHATSAPP_OFF = `WhatsApp yayını şu an kapalı: yönetici "WhatsApp bağlantısı" ayarını açmadı. Sorun sürerse ${CONTACT_EMAIL} adresine yaz.`

const telegramLine = ({ connected, handle }: OwnChannels['telegram']) =>
  connected
    ? `Bağlı: ${handle}. Paylaş ekranında Telegram'ı seçince bu kanala gider.`
    : "BotFather'dan aldığın bot anahtarını ve botu yönetici yaptığın kanalı yaz. Anahtar şifreli saklanır."

/**
 * Each state other than 'ready' reads as closed; 'hidden' does not get here, because the caller
 * leaves the line out.
 */
const googleLine = (state: string) =>
  state === 'ready'
    ? 'Google İşletme profili bağlı.'
    : 'Google İşletme: Bu bağlantı şu an kapalı. Kullanmak için destekten iste.'

interface CardProps {
  /** For somebody who came to connect WhatsApp. */
  whatsAppFirst?: boolean
}

/**
 * The Telegram section is built once and placed above WhatsApp, or below it with `whatsAppFirst`.
 * Somebody without the right, with Telegram unconnected and WhatsApp ready, sees the note about
 * the owner and the broadcast panel, but no form and no Telegram section.
 */
function Channels({ telegram, whatsapp, gbp, whatsAppFirst }: OwnChannels & CardProps) {
  // Compared with 'yes' and 'no' by name: a value that is neither brings up neither the forms nor
  // the note about the owner.
  const manages = useRight('manage')
  // The broadcast panel needs a ready number; until then the section holds the number form alone.
  const isReady = whatsapp.state === 'ready'
  // Whoever cannot connect a channel sees only those that are there.
  const telegramSection = (manages === 'yes' || telegram.connected) && (
    <PopupSection title="Telegram kanalın (kendi botun)" description={telegramLine(telegram)}>
      {manages === 'yes' && <TelegramChannelForm isConnected={telegram.connected} />}
    </PopupSection>
  )

  return (
    <>
      {manages === 'no' && (
        <p className="text-small text-soft">Kanalları yalnızca işletme sahibi bağlayabilir.</p>
      )}
      {!whatsAppFirst && telegramSection}
      {whatsapp.state === 'hidden' ? (
        <p className="text-small text-soft">{WHATSAPP_OFF}</p>
      ) : (
        (manages === 'yes' || isReady) && (
          <PopupSection
            title="WhatsApp yayın listesi"
            description={`${WHATSAPP_TEMPLATE_FEE_NOTE} Listeye yalnız izin vermiş müşterilerini ekle.`}
          >
            {manages === 'yes' && <WhatsAppNumberForm isReady={isReady} />}
            {isReady && <WhatsAppBroadcastPanel />}
          </PopupSection>
        )
      )}
      {whatsAppFirst && telegramSection}
      {gbp.state !== 'hidden' && <p className="text-small text-soft">{googleLine(gbp.state)}</p>}
    </>
  )
}

export function OwnChannelsCard({ whatsAppFirst }: CardProps) {
  return (
    <div lang="tr" data-testid="p27-channels" className="grid grid-cols-1 gap-4">
      <Loaded query={useQuery(ownChannelsQuery())} failed="Kanallar okunamadı.">
        {(channels) => <Channels {...channels} whatsAppFirst={whatsAppFirst} />}
      </Loaded>
    </div>
  )
}
