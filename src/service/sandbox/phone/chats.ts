import { type Owner, SERVICE, type WorkspaceId } from '#service/store/owner.ts'
import { collection, transaction } from '#service/store/store.ts'

interface ChatLine {
  /** True for what was typed on this phone. */
  isOwn: boolean
  text: string
  at: string
}

export interface Chat {
  /** Whose phone it is on: a number, or the id of a Telegram chat. */
  phone: string
  /** The shop that it is with; without one it is with the product's own bot or line. */
  shop?: WorkspaceId
  lines: ChatLine[]
}

type ChatPlace = Omit<Chat, 'lines'>

const KEPT_LINES = 50

const keyOf = ({ phone, shop }: ChatPlace) => `${phone}/${shop ?? ''}`

/** Secret, because codes are typed into them. */
const chats = collection<Chat, Owner>('sandbox-chat', {
  secret: true,
  keyBy: keyOf,
  sortBy: (chat) => chat.phone,
})

export const findChat = (place: ChatPlace): Chat | undefined => chats.findByKey(keyOf(place))?.value

export function chatsOn(phone: string): Chat[] {
  return chats.everyone({ from: phone, upTo: phone }).map(({ value }) => value)
}

/** A chat is filed with its shop, or with the person whom it was last linked to, and goes with that account. */
export function addLine(place: ChatPlace, line: Omit<ChatLine, 'at'>, person?: Owner): void {
  const key = keyOf(place)
  const before = chats.findByKey(key)
  const lines = [...(before?.value.lines ?? []), { ...line, at: new Date().toISOString() }].slice(-KEPT_LINES)
  transaction(() => {
    if (before) chats.remove(before.owner, key)
    chats.put(place.shop ?? person ?? before?.owner ?? SERVICE, key, { ...place, lines })
  })
}
