/*
 * Lets the user have a tweet researched, written or shortened, and then publish it with images.
 * Two mutations share the one text: a successful writing answer replaces it, and a successful
 * publishing clears it and passes the address to the page. Both are reset before either is sent,
 * so one message area can serve them. Text and wish live in the typed store under their own keys,
 * while the images come from their own hook.
 */
import { Scissors, Sparkles } from 'lucide-react'
import type { FormEvent } from 'react'
import { mayHaveHappened } from '#core/data/lost-answer.ts'
import { useChange } from '#core/data/use-change.ts'
import { FailureLine } from '#core/errors/FailureLine.tsx'
import { UnsentCall } from '#core/operations/fetch-json.ts'
import { isUnauthorized } from '#core/operations/refusal.ts'
import { useRight } from '#core/session/use-right.ts'
import { useTyped } from '#core/typed/typed-store.ts'
import { cx } from '#core/ui/cx.ts'
import { FieldError } from '#core/ui/form/FieldError.tsx'
import { TextareaField } from '#core/ui/form/TextareaField.tsx'
import { TextField } from '#core/ui/form/TextField.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useXCounter } from '#platforms/rules/x-counter.ts'
import { X_MAX_LENGTH } from '#platforms/rules/x-limit.ts'
import { publishXPostMutation, writeXPostMutation } from './queries.ts'
import { useXImages } from './use-x-images.ts'
import { canResearch, TOO_LONG, X_TYPED_MAX, X_WISH_MAX, type XWish, type XWriteRequest } from './x-post.ts'
import { XImages } from './XImages.tsx'

const NOT_WRITTEN = 'Metin yazılamadı. Biraz sonra yeniden dene.'
const NOT_ACCEPTED = 'X gönderiyi kabul etmedi.'
const ANSWER_LOST =
  'Bağlantı koptu. Yazdıkların duruyor. Tweet çıkmış olabilir; yeniden denemeden önce Gönderiler’e bak.'

const NO_WISH: XWish = { topic: '', style: '' }

interface XFormProps {
  isConnected: boolean
  onPublished: (url: string) => void
}

export function XForm({ isConnected, onPublished }: XFormProps) {
  const [wish, setWish] = useTyped('tweet-wish', NO_WISH)
  const [typed, setTyped] = useTyped('tweet', '')
  const images = useXImages()
  // Tested against an explicit "no", so any other verdict leaves the publish button to the
  // remaining conditions.
  const isOwnersAlone = useRight('sendDirectly') === 'no'
  const writing = useChange(writeXPostMutation(), {
    // Serves both modes: the answer replaces what was typed, whether it was researched or
    // shortened. A refusal leaves the text as it is.
    onDone: (answer) => answer.ok && setTyped(answer.text),
    quiet: true,
  })
  const publishing = useChange(publishXPostMutation(), {
    onDone(answer, sent) {
      if (!answer.ok) return
      // Clears the field only if it still holds what was sent. The comparison trims because the
      // sent text was trimmed: " Merhaba " in the field matches a sent "Merhaba".
      setTyped((now) => (now.trim() === sent.text ? '' : now))
      images.forget(sent.images)
      onPublished(answer.url)
    },
    inForm: 'Tweet çıkmamış olabilir.',
  })

  // Counting and publishing use the trimmed text, so blanks at the ends neither use up the limit
  // nor count as a tweet.
  const text = typed.trim()
  const length = useXCounter(['x'])(text)
  // A text of exactly the limit may still go out. The field itself accepts more, so that a long
  // text can be typed and then shortened.
  const isTooLong = length > X_MAX_LENGTH
  const isBusy = writing.isPending || publishing.isPending
  // Publishing waits for images in preparation, since an image joins the list only when it is
  // ready and would otherwise be left out. Images alone are not enough: there must be text.
  const canPublish =
    text !== '' && !isTooLong && isConnected && !isOwnersAlone && !isBusy && !images.isPreparing
  // Names the mode in progress, so that only the pressed button shows as working while both are
  // disabled. It is false when nothing is being written.
  const workingMode = writing.isPending && writing.request?.mode

  // Resets both mutations, because the answer and error below prefer the writing one: an old
  // writing result would hide what publishing has to say.
  function clearMessage() {
    writing.reset()
    publishing.reset()
  }

  // Typing also removes the last message and notice, which spoke of the earlier text.
  function type(value: string) {
    clearMessage()
    setTyped(value)
  }

  function write(request: Omit<XWriteRequest, 'text'>) {
    clearMessage()
    void writing.send({ ...request, text: typed })
  }

  // Research needs a connected account and at least two characters in both wishes after trimming.
  // "a" as the topic is too short. Shortening asks for neither, only for some text.
  const canWrite = !isBusy && isConnected && canResearch(wish)

  function research(event: FormEvent) {
    event.preventDefault()
    // Checked again here because the form's submit event is what starts the research, not a click
    // handler on the button.
    if (canWrite) write({ mode: 'write', topic: wish.topic.trim(), style: wish.style.trim() })
  }

  function publish(event: FormEvent) {
    event.preventDefault()
    // The same guard as the button's disabled state, applied to the submit itself, so nothing goes
    // out while a condition is unmet.
    if (!canPublish) return
    clearMessage()
    void publishing.send({ text, images: images.list })
  }

  const answer = writing.answer ?? publishing.answer
  const error = writing.error ?? publishing.error
  // After a lost answer the tweet may already be out, so the user is told to look before trying
  // again. Other errors are told as not accepted.
  const notPublished = mayHaveHappened(error) ? ANSWER_LOST : NOT_ACCEPTED

  return (
    <div className="grid grid-cols-1 gap-5">
      {/* Apart from the tweet: a phone's "Go" key after the topic must publish nothing. */}
      <form className="grid grid-cols-1 gap-2" onSubmit={research}>
        <div className="grid grid-cols-2 gap-3">
          <TextField
            label="Konu"
            placeholder="yapay zeka"
            maxLength={X_WISH_MAX}
            value={wish.topic}
            onValue={(topic) => setWish({ ...wish, topic })}
          />
          <TextField
            label="Yazım dili"
            placeholder="komik"
            maxLength={X_WISH_MAX}
            value={wish.style}
            onValue={(style) => setWish({ ...wish, style })}
          />
        </div>
        <p className="text-smallest text-soft">
          Konu X’te aranır. Yazı, aramada görülen bir etiketle ve seçtiğin yazım dilinde kurulur.
        </p>
        <div className="tools">
          <WorkingButton
            variant="outline"
            size="sm"
            working={workingMode === 'write'}
            disabled={!canWrite}
            type="submit"
          >
            <Sparkles /> Araştır ve yaz
          </WorkingButton>
          <WorkingButton
            variant="outline"
            size="sm"
            working={workingMode === 'shorten'}
            disabled={isBusy || !text}
            onClick={() => write({ mode: 'shorten', topic: '', style: '' })}
          >
            <Scissors /> Kısalt
          </WorkingButton>
        </div>
      </form>
      <form className="grid grid-cols-1 gap-5" onSubmit={publish}>
        <div>
          <TextareaField
            label="Tweet"
            placeholder="Bugün vitrinde ne var?"
            rows={6}
            maxLength={X_TYPED_MAX}
            readOnly={isBusy}
            aria-invalid={isTooLong}
            aside={
              <span
                className={cx('text-smallest tabular-nums', isTooLong ? 'font-bold text-bad' : 'text-soft')}
              >
                {length}/{X_MAX_LENGTH}
                <span role="status">{isTooLong && ` · ${TOO_LONG}`}</span>
              </span>
            }
            value={typed}
            onValue={type}
          />
          <p role="status" className="mt-1 text-small text-soft">
            {writing.answer?.ok && writing.answer.notice}
          </p>
        </div>
        <XImages images={images} disabled={publishing.isPending} />
        <div className="ui-bottom-bar grid grid-cols-1 gap-2 max-md:field md:static md:before:hidden">
          {isOwnersAlone && (
            <p className="text-small">Ekip onayı açıkken buradan yalnızca işletme sahibi yayınlar.</p>
          )}
          <FieldError>{answer?.ok === false && answer.message}</FieldError>
          {isUnauthorized(error) || error instanceof UnsentCall ? (
            <FailureLine error={error} />
          ) : (
            <FieldError>{error && (writing.error ? NOT_WRITTEN : notPublished)}</FieldError>
          )}
          <WorkingButton
            type="submit"
            className="md:justify-self-start"
            working={publishing.isPending}
            disabled={!canPublish}
          >
            Şimdi yayınla
          </WorkingButton>
        </div>
      </form>
    </div>
  )
}
