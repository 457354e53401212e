/*
 * Takes in a new keyword rule and adds it, asking first when an earlier answer exists for a
 * keyword. Submitting checks the rule here, then sends it; the reply is either an outcome or an
 * earlier answer, which opens the dialog. The dialog's choice sends the rule a second time with
 * the decision attached. The typed rule is dropped only after a successful add.
 */
import { type FormEvent, useState } from 'react'
import { useChange } from '#core/data/use-change.ts'
import { FailureLine } from '#core/errors/FailureLine.tsx'
import { SAVE_FAILED } from '#core/errors/save-failed.ts'
import { tellOutcome } from '#core/errors/tell-outcome.ts'
import { useRight } from '#core/session/use-right.ts'
import { useTyped } from '#core/typed/typed-store.ts'
import { cx } from '#core/ui/cx.ts'
import { Checkbox } from '#core/ui/form/Checkbox.tsx'
import { TextareaField } from '#core/ui/form/TextareaField.tsx'
import { TextField } from '#core/ui/form/TextField.tsx'
import { lazyDialog } from '#core/ui/lazy-part.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { addRuleMutation } from './add-rule.ts'
import { AutoReplyLimits } from './AutoReplyLimits.tsx'
import type { EarlierAnswer } from './earlier-answer.ts'
import { type KeywordRuleInput, MAX_KEYWORDS_LENGTH, ruleFaultOf } from './keyword-rule.ts'

/**
 * Loaded on demand, since most of the form works without the question ever coming up.
 */
const EarlierAnswerDialog = lazyDialog(
  async () => (await import('./EarlierAnswerDialog.tsx')).EarlierAnswerDialog,
)

/**
 * A new rule starts as a suggestion only; sending by itself has to be ticked.
 */
const BLANK: KeywordRuleInput = { keywords: '', reply: '', autoSend: false }

export function NewRuleForm({ className }: { className?: string }) {
  const isLocked = useRight('autoReply') === 'no'
  const [rule, setRule, forget] = useTyped('rule', BLANK)
  // Faults stay hidden until the first attempt to add, so an untouched form does not open with
  // errors. After a successful add it starts over.
  const [wasTried, setWasTried] = useState(false)
  const [question, setQuestion] = useState<EarlierAnswer>()
  const saving = useChange(addRuleMutation(), {
    inForm: SAVE_FAILED.tr,
    // An answer with "earlier" is a question, not an outcome, so it must be caught before
    // tellOutcome and the check of ok. A refusal leaves the typed rule in place. On success the
    // rule that was sent is the one forgotten.
    onDone(answer, added) {
      if ('earlier' in answer) return setQuestion(answer)
      tellOutcome(answer)
      if (!answer.ok) return
      forget(added.rule)
      setWasTried(false)
    },
  })
  // Worked out anew on each render, so once shown an error changes as the shop types. There is one
  // fault at a time, placed at its own field.
  const fault = ruleFaultOf(rule)
  const faultIn = (field: keyof KeywordRuleInput) => wasTried && fault?.field === field && fault.text.tr
  // Builds on the value before it rather than on this render's rule, so two changes in quick
  // succession do not undo each other.
  const edit = (changes: Partial<KeywordRuleInput>) => setRule((before) => ({ ...before, ...changes }))

  // Marks the attempt even when the rule is faulty, which is what brings the error into view; only
  // a rule without a fault is sent.
  function add(event: FormEvent) {
    event.preventDefault()
    setWasTried(true)
    if (!fault) void saving.send({ rule })
  }

  // Closing the dialog does not empty question within this call, which still sees the value of its
  // render. The earlier rule goes back along with the choice, so the second request says which
  // answer the shop was asked about.
  function choose(isReplaced: boolean) {
    setQuestion(undefined)
    if (question) void saving.send({ rule, asked: { earlier: question.earlier, isReplaced } })
  }

  return (
    <form className={cx('grid grid-cols-1 gap-4', className)} onSubmit={add}>
      <h2 className="text-section">Yeni kural</h2>
      <TextField
        label="Anahtar kelimeler (virgülle)"
        placeholder="fiyat, kaç para, ne kadar"
        maxLength={MAX_KEYWORDS_LENGTH}
        value={rule.keywords}
        error={faultIn('keywords')}
        onValue={(keywords) => edit({ keywords })}
      />
      <TextareaField
        label="Yanıt"
        rows={4}
        placeholder="Merhaba! Fiyat listemizi DM'den hemen iletiyoruz."
        value={rule.reply}
        error={faultIn('reply')}
        onValue={(reply) => edit({ reply })}
      />
      {isLocked ? (
        <p className="text-small text-soft">
          Otomatik göndermeyi açma yetkin yok; kuralın hazır yanıt olarak önerilir.
        </p>
      ) : (
        <div>
          <Checkbox checked={rule.autoSend} onChange={(autoSend) => edit({ autoSend })}>
            Otomatik gönder (şikâyet içeren mesajlar hep sana kalır)
          </Checkbox>
          <AutoReplyLimits />
        </div>
      )}
      <FailureLine error={saving.error} fallback={SAVE_FAILED.tr} />
      <WorkingButton type="submit" working={saving.isPending}>
        Kuralı ekle
      </WorkingButton>
      {question && (
        <EarlierAnswerDialog {...question} onChoose={choose} onClose={() => setQuestion(undefined)} />
      )}
    </form>
  )
}
