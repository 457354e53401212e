import { useChange } from '#core/data/use-change.ts'
import { SAVE_FAILED } from '#core/errors/save-failed.ts'
import { tellOutcome } from '#core/errors/tell-outcome.ts'
import { saveRuleMutation } from './queries.ts'

/** For the form, the switches and the undo of a deletion. Their saves go in turn. */
export const useSaveRule = () => useChange(saveRuleMutation(), { onDone: tellOutcome, title: SAVE_FAILED.tr })
