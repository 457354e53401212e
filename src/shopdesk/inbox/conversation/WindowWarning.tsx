/*
 * Shows a notice once the customer's last message has left the messaging window, and nothing
 * before. It measures against the time the inbox was last read, which it takes from the query
 * cache.
 */
import { useQuery } from '@tanstack/react-query'
import { defineTexts } from '#core/config/locale.ts'
import { Notice } from '#core/ui/status/Notice.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { isWithinMessagingWindow } from '#shopdesk/inbox/inbox.ts'
import { inboxQuery } from '#shopdesk/inbox/queries.ts'

const WARNING = defineTexts({
  tr: '24 saatlik mesajlaşma penceresi kapandı: müşterinin son mesajı 24 saatten eski, Instagram yeni mesajı kabul etmeyebilir. Yanıtı Instagram uygulamasından gönder ya da müşterinin yeniden yazmasını bekle.',
  en: "The 24-hour messaging window has closed: the customer's last message is older than 24 hours, so Instagram may refuse a new message. Reply from the Instagram app, or wait for the customer to write again.",
})

/** The time of the last reading stands for now, so the warning also comes while the conversation is open. */
export function WindowWarning({ lastInboundAt }: { lastInboundAt: string }) {
  const warning = useTexts(WARNING)
  // Disabled, so this observer starts no fetch itself but still renders again when the cached
  // inbox is updated.
  const { dataUpdatedAt } = useQuery({ ...inboxQuery(), enabled: false })
  // Before any reading `dataUpdatedAt` is 0, which counts as inside the window, so no warning
  // shows. At exactly 24 hours it does.
  if (isWithinMessagingWindow(lastInboundAt, dataUpdatedAt)) return null
  return (
    <Notice tone="warning" role="status" className="text-smallest">
      {warning}
    </Notice>
  )
}
