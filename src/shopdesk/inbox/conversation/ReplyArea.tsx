/*
 * The form for answering an entry, by hand, with a drafted suggestion or with the help of ready
 * texts. It keeps no text of its own: typing goes to `replying.write`, and the new text comes back
 * through `text`. Sending, suggesting and failures also go through `replying`, each with the entry
 * they concern.
 */
import { PenLine, Send } from 'lucide-react'
import { type FormEvent, useId } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { FailureLine } from '#core/errors/FailureLine.tsx'
import { useWriteOver } from '#core/typed/use-write-over.ts'
import { cx } from '#core/ui/cx.ts'
import { CharacterCounter } from '#core/ui/form/CharacterCounter.tsx'
import { Label } from '#core/ui/form/Label.tsx'
import { Textarea } from '#core/ui/form/Textarea.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { SEND_FOR_APPROVAL } from '#posts/review/approval.ts'
import type { Entry } from '#shopdesk/inbox/entries.ts'
import {
  isDmChannel,
  isReplyableChannel,
  MAX_REPLY_LENGTH,
  REPLY_ON_FACEBOOK,
} from '#shopdesk/inbox/inbox.ts'
import { CopyReply } from './CopyReply.tsx'
import { ReplyBoxHelpers } from './ReplyBoxHelpers.tsx'
import type { Replying } from './use-replying.ts'

const TEXTS = defineTexts({
  tr: {
    label: 'Yanıt Gönder',
    dm: 'Müşteriye direkt mesaj yanıtınızı yazın...',
    comment: 'Kullanıcının yorumuna verilecek yanıtı yazın...',
    suggest: 'Yapay Zekâ Taslağı Üret',
    suggesting: 'Hazırlanıyor…',
    send: 'Doğrudan Yanıtla ve Gönder',
  },
  en: {
    label: 'Send a reply',
    dm: 'Write your DM reply to the customer...',
    comment: 'Write your reply to this comment...',
    suggest: 'Draft with AI',
    suggesting: 'Preparing…',
    send: 'Reply and send',
  },
})

/**
 * `text` is what has been typed for this very entry; the two have to change together, or a reply
 * would show under the wrong customer.
 */
interface ReplyAreaProps {
  entry: Entry
  text: string
  replying: Replying
}

export function ReplyArea({ entry, text, replying }: ReplyAreaProps) {
  const texts = useTexts(TEXTS)
  const onFacebook = useTexts(REPLY_ON_FACEBOOK)
  const sendForApproval = useTexts(SEND_FOR_APPROVAL)
  const writeOver = useWriteOver()
  const fieldId = useId()
  const { item } = entry
  const isDm = isDmChannel(item.channel)
  // Binds the entry, so that the field and the helpers can pass on just the text.
  const write = (typed: string) => replying.write(entry, typed)

  // Without `preventDefault` the browser would submit the form itself and reload the page.
  function send(event: FormEvent) {
    event.preventDefault()
    replying.send(entry)
  }

  // Some channels can be read but not answered from here, and these get a note in place of the
  // form. The check comes after the hooks, so their order holds when the entry changes.
  if (!isReplyableChannel(item.channel)) return <p className="inbox-reply py-4 text-soft">{onFacebook}</p>
  // The counter appears only once the text is longer than allowed: at exactly `MAX_REPLY_LENGTH`
  // it is absent, one character more brings it up. A reply of nothing but spaces counts as empty
  // and leaves the send button disabled. Ready texts go through `writeOver` together with the
  // current text, as they would replace what has been typed. The send label changes when the reply
  // goes to approval first.
  return (
    <form className={cx('inbox-reply', entry.unreplied && 'field-ground')} onSubmit={send}>
      <div className="inbox-spare flex min-h-9 items-center gap-3">
        <Label htmlFor={fieldId} className="grow">
          {texts.label}
        </Label>
        {text.length > MAX_REPLY_LENGTH && <CharacterCounter count={text.length} max={MAX_REPLY_LENGTH} />}
        {text && <CopyReply text={text} />}
      </div>
      <Textarea
        id={fieldId}
        rows={3}
        placeholder={isDm ? texts.dm : texts.comment}
        value={text}
        onValue={write}
      />
      <FailureLine {...replying.failureOf(entry)} />
      <ReplyBoxHelpers item={item} onUse={(ready) => writeOver(text, ready, write)} />
      <div className="mt-2 flex flex-wrap gap-2 *:flex-auto">
        <WorkingButton
          variant="outline"
          className="inbox-spare"
          working={replying.isSuggesting}
          workingLabel={texts.suggesting}
          onClick={() => replying.suggest(entry)}
        >
          <PenLine /> {texts.suggest}
        </WorkingButton>
        <WorkingButton type="submit" disabled={!text.trim()} working={replying.isSending}>
          <Send /> {replying.forApproval ? sendForApproval : texts.send}
        </WorkingButton>
      </div>
    </form>
  )
}
