import { hearCustomer } from '#service/channels/broadcast/answers.ts'
import { hearChat, type Messenger } from '#service/channels/chat-links.ts'
import { transaction } from '#service/store/store.ts'
import { addLine, chatsOn } from './chats.ts'

export const MAX_CHAT_TEXT_LENGTH = 1000

/** To the product's own bot or line, which answers at once. */
export function writeToProduct(messenger: Messenger, phone: string, text: string): void {
  transaction(() => {
    const { answer, owner } = hearChat(messenger, phone, text)
    addLine({ phone }, { isOwn: true, text }, owner)
    addLine({ phone }, { isOwn: false, text: answer }, owner)
  })
}

/** A phone knows only the shops that have written to it. */
export function writeToShop(shopId: string, phone: string, text: string): void {
  const shop = chatsOn(phone).find((chat) => chat.shop === shopId)?.shop
  if (!shop) return
  transaction(() => {
    addLine({ phone, shop }, { isOwn: true, text })
    hearCustomer(shop, phone, text)
  })
}
