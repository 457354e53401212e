import { isUnanswered } from '#core/errors/failure-text.ts'
import { typedStore } from '#core/typed/typed-store.ts'

/** Of replies that got no answer yet. By them the service knows the next press for a repetition. */
const openKeys = typedStore<Partial<Record<string, string>>>('inbox-open-keys', {})

/** Whatever the service says, also a refusal, closes the key: the same words may go twice a day. */
export async function withReplyKey<Answer>(
  { itemId, text }: { itemId: string; text: string },
  send: (key: string) => Promise<Answer>,
): Promise<Answer> {
  const reply = `${itemId}: ${text}`
  const key = openKeys.get()[reply] ?? crypto.randomUUID()
  const close = () => openKeys.set(({ [reply]: _closed, ...others }) => others)
  openKeys.set((others) => ({ ...others, [reply]: key }))
  try {
    const answer = await send(key)
    close()
    return answer
  } catch (error) {
    if (!isUnanswered(error)) close()
    throw error
  }
}
