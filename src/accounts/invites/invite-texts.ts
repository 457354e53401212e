/*
 * Holds the Turkish and English wording of the invite card, including the toasts that
 * copyInviteLink shows, so the nudge uses these copy messages too.
 */
import { defineTexts } from '#core/config/locale.ts'

export const INVITE_CARD_TEXTS = defineTexts({
  tr: {
    title: 'Arkadaşını davet et',
    body: 'Rehberindeki bir işletme sahibini davet et.',
    code: 'Davet kodun',
    // The card calls this only for counts above zero, so no wording for nobody is needed.
    invited: (count: number) => `${count} kişi kodunla katıldı`,
    contacts: 'Rehberden seç',
    share: 'Paylaş',
    copy: 'Kopyala',
    copied: 'Davet bağlantısı kopyalandı',
    notCopied: 'Kopyalanamadı. Bağlantıyı seçip kendin kopyala:',
    // A picked contact needs a phone but not a name, and a missing name arrives as an empty
    // string. That is why the fallback uses || and not ??.
    sendTo: (name: string) => `${name || 'Kişi'} için gönder`,
    noPicker: 'Bu cihazda rehber açılamıyor. Bağlantıyı paylaş düğmesini kullan.',
    error: 'Davet bilgisi yüklenemedi.',
  },
  en: {
    title: 'Invite a friend',
    body: 'Invite a business owner from your contacts.',
    code: 'Your invite code',
    invited: (count) => `${count} joined with your code`,
    contacts: 'Pick from contacts',
    share: 'Share',
    copy: 'Copy',
    copied: 'Invite link copied',
    notCopied: "Couldn't copy. Select the link and copy it yourself:",
    sendTo: (name) => `Send to ${name || 'contact'}`,
    noPicker: "Contacts can't be opened on this device. Use Share link instead.",
    error: 'Invite details could not load.',
  },
})
