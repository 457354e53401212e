/*
 * Form that turns a customer's review into a draft post with a card picture. The fields are kept
 * in the typed store under their own keys and are sent as typed; the mutation cleans them and
 * draws the pictures before anything goes to the server.
 */
import { useChange } from '#core/data/use-change.ts'
import { NOT_COMPLETED } from '#core/errors/not-completed.ts'
import { useTyped } from '#core/typed/typed-store.ts'
import { CharacterCounter } from '#core/ui/form/CharacterCounter.tsx'
import { TextareaField } from '#core/ui/form/TextareaField.tsx'
import { TextField } from '#core/ui/form/TextField.tsx'
import { DialogFoot } from '#core/ui/overlay/Dialog.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { createReviewCardMutation } from './queries.ts'
import { AUTHOR_MAX, MAX_STARS, REVIEW_MAX, REVIEW_MIN } from './review-card.ts'

export function ReviewCardPanel() {
  const [text, setText, forgetText] = useTyped('review', '')
  const [author, setAuthor, forgetAuthor] = useTyped('review-author', '')
  // Held as text, as the field gives it. `normalizeReview` makes it a number and takes 5 for
  // whatever does not round to 1 to 5.
  const [stars, setStars] = useTyped('review-stars', String(MAX_STARS))
  // The mutation can still refuse a text that the button lets through, because it also drops angle
  // brackets and joins spaces: `<<abc>>` has 7 characters here but 3 there.
  const create = useChange(createReviewCardMutation(), {
    ...NOT_COMPLETED,
    onDone(_answer, sent) {
      // The sent values are handed over, not the fields' present ones, which may have changed
      // while the card was being made.
      forgetText(sent.text)
      forgetAuthor(sent.author)
      toast.success("Yorum kartı taslak olarak Paylaşımlar'a eklendi")
    },
  })

  return (
    <div lang="tr" className="grid grid-cols-1 gap-4">
      <p className="text-soft">
        Müşterinin yorumunu yapıştır; kart görseli ve metni taslak olarak hazırlanır, onaylayınca paylaşırsın.
      </p>
      <TextareaField
        label="Yorum"
        aside={<CharacterCounter count={text.length} max={REVIEW_MAX} />}
        maxLength={REVIEW_MAX}
        value={text}
        onValue={setText}
      />
      <TextField
        label="Müşteri adı (yalnız ilk ad görünür)"
        autoComplete="off"
        maxLength={AUTHOR_MAX}
        value={author}
        onValue={setAuthor}
      />
      <TextField
        label="Yıldız"
        type="number"
        inputMode="numeric"
        min={1}
        max={MAX_STARS}
        className="w-24"
        value={stars}
        onValue={setStars}
      />
      <DialogFoot>
        <WorkingButton
          lang="tr"
          working={create.isPending}
          disabled={text.trim().length < REVIEW_MIN}
          onClick={() => create.send({ text, author, stars })}
        >
          Kartı oluştur
        </WorkingButton>
      </DialogFoot>
    </div>
  )
}
