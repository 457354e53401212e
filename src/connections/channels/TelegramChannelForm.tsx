/*
 * Connects the business's Telegram channel, or replaces it, from a bot key and a channel.
 * `ChangeForm` holds back sending while either is blank, both go out as typed, and an answer
 * clears them.
 */
import { useState } from 'react'
import { useChange } from '#core/data/use-change.ts'
import { NOT_COMPLETED } from '#core/errors/not-completed.ts'
import { useTyped } from '#core/typed/typed-store.ts'
import { TextField } from '#core/ui/form/TextField.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { ChangeForm } from './ChangeForm.tsx'
import { ID_FIELD, KEY_FIELD } from './channels.ts'
import { telegramChannelMutation } from './queries.ts'

export function TelegramChannelForm({ isConnected }: { isConnected: boolean }) {
  // The key lives in this component alone and is gone when the form unmounts, while the channel is
  // kept in the typed store.
  const [token, setToken] = useState('')
  const [chat, setChat, forget] = useTyped('telegram-channel', '')
  const connecting = useChange(telegramChannelMutation(), {
    ...NOT_COMPLETED,
    onDone({ handle }, sent) {
      setToken('')
      // `sent` is what this call carried, which can differ from the field if the person has typed
      // on meanwhile.
      forget(sent.chat)
      toast.success(`Telegram bağlandı: ${handle}`)
    },
  })

  return (
    <ChangeForm
      button={isConnected ? 'Değiştir' : 'Bağla'}
      canSend={Boolean(token.trim() && chat.trim())}
      working={connecting.isPending}
      onSend={() => connecting.send({ token, chat })}
    >
      <TextField
        {...KEY_FIELD}
        label="Bot anahtarı"
        placeholder="123456789:AAH…"
        value={token}
        onValue={setToken}
      />
      <TextField {...ID_FIELD} label="Kanal" placeholder="@kanaladi" value={chat} onValue={setChat} />
    </ChangeForm>
  )
}
