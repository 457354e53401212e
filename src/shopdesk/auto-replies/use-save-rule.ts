import { useChange } from '#core/data/use-change.ts'
import { tellOutcome } from '#shopdesk/inbox/tell-outcome.ts'
import { saveRuleMutation } from './queries.ts'

/** For the form, the switches and the undo of a deletion. Their saves go in turn. */
export const useSaveRule = () =>
  useChange(saveRuleMutation(), { onDone: tellOutcome, title: 'Kaydedilemedi. Yeniden dene.' })
