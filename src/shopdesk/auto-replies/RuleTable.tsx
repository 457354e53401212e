/*
 * Lists the keyword rules with a switch for sending by itself and a button to delete. Each action
 * sends the whole rule through a mutation, and a deletion can be taken back from the toast, which
 * stores the rule again. Under a rule whose price differs from the product card, a note says that
 * it does not go out.
 */
import { useChange } from '#core/data/use-change.ts'
import { SAVE_FAILED } from '#core/errors/save-failed.ts'
import { tellOutcome } from '#core/errors/tell-outcome.ts'
import { useRight } from '#core/session/use-right.ts'
import { Button } from '#core/ui/Button.tsx'
import { Switch } from '#core/ui/form/Switch.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { EmptyNote } from '#core/ui/status/EmptyNote.tsx'
import { formatMoney } from '#locale/numbers.ts'
import type { KeywordRule, OtherPrice } from './keyword-rule.ts'
import { deleteRuleMutation, saveRuleMutation } from './queries.ts'

/** A price changes, and its rule falls silent while the switch still says that it sends. */
function SilentNote({ price }: { price: OtherPrice | undefined }) {
  // Most rules have no conflicting price, and the caller passes on whatever its search found, so
  // undefined is the usual case.
  if (!price) return null
  return (
    <p className="text-small font-normal text-bad">
      Kendiliğinden gitmiyor: ürün kartında “{price.name}” {formatMoney(price.priceTl, 'tr')}.
    </p>
  )
}

/**
 * otherPrices is matched to the rules by ruleId, and only the first match for a rule is shown.
 */
interface Props {
  rules: KeywordRule[]
  otherPrices: OtherPrice[]
}

export function RuleTable({ rules, otherPrices }: Props) {
  // Without the right the switch is locked on all rules, but delete only on those that send by
  // themselves: a rule that is merely suggested may still be removed.
  const isLocked = useRight('autoReply') === 'no'
  const words = { onDone: tellOutcome, title: SAVE_FAILED.tr }
  const saving = useChange(saveRuleMutation(), words)
  // Uses the same mutation as saving but is kept apart, so it can be marked as an undo without
  // marking ordinary saves.
  const restoring = useChange(saveRuleMutation(), { ...words, undoes: true })
  const deleting = useChange(deleteRuleMutation(), {
    quiet: true,
    // The undo is offered only if the deletion hands back the rule. Its id is cleared after the
    // spread, so the rule is stored as a new one instead of being looked up under an id that is
    // gone.
    onDone: (rule) =>
      toast('Kural silindi.', { undo: rule && (() => restoring.send({ ...rule, id: undefined })) }),
  })

  // Has to come after the hooks above, which React needs to run in the same order whether or not
  // there are rules.
  if (rules.length === 0) {
    return (
      <EmptyNote>
        {'Henüz kural yok. Formdan ilk kuralını ekle; örneğin "fiyat, kaç para" için fiyat listesi yanıtı.'}
      </EmptyNote>
    )
  }

  return (
    <table className="ui-table table-fixed">
      <thead>
        <tr>
          <th scope="col">Kural</th>
          <th scope="col" className="w-[80px]">
            {/* With large text it reaches over into the wide column instead of breaking. */}
            <span className="flex justify-end whitespace-nowrap">Otomatik</span>
          </th>
          <th scope="col" className="w-[52px] text-end">
            Sil
          </th>
        </tr>
      </thead>
      <tbody>
        {rules.map((rule) => (
          <tr key={rule.id}>
            <th scope="row" translate="no" className="py-2">
              <p className="wrap-anywhere">{rule.keywords}</p>
              <p className="line-clamp-3 font-normal wrap-anywhere text-soft">{rule.reply}</p>
              <SilentNote price={otherPrices.find(({ ruleId }) => ruleId === rule.id)} />
            </th>
            <td>
              <Switch
                on={rule.autoSend}
                label={`${rule.keywords} otomatik gönder`}
                disabled={isLocked}
                onChange={(autoSend) => saving.send({ ...rule, autoSend })}
              />
            </td>
            <td className="text-end">
              <Button
                variant="ghost"
                className="min-w-11 justify-end"
                aria-label={`${rule.keywords} kuralını sil`}
                disabled={isLocked && rule.autoSend}
                onClick={() => void deleting.send(rule)}
              >
                Sil
              </Button>
            </td>
          </tr>
        ))}
      </tbody>
    </table>
  )
}
