import { deviceStorage } from '#core/browser/storage.ts'

const keyOf = (postId: string) => `pelora-card-saved-${postId}`

/** Whether the post's product was kept as a card on this device. Its page then offers no other, whatever the card is called. */
export const isCardSaved = (postId: string) => Boolean(deviceStorage.read(keyOf(postId)))
export const markCardSaved = (postId: string) => deviceStorage.write(keyOf(postId), '1')
export const forgetCardSaved = (postId: string) => deviceStorage.remove(keyOf(postId))
