import { useQueryClient } from '@tanstack/react-query'
import { useState } from 'react'
import { refreshTopics } from '#core/data/topics.ts'
import { Modal } from '#core/ui/overlay/Modal.tsx'
import { promptFlag } from './prompt-flag.ts'
import { PROMPT_TEXTS } from './prompt-texts.ts'
import { Finished, Invitation, PROMPT_TITLE_ID, Scanning } from './PromptViews.tsx'
import { backupCodesIn, refusalIn, setupIn, ssoApiPost } from './sso.ts'
import type { TwoStepSetup } from './two-step.ts'

interface TwoStepSetupPromptProps {
  en: boolean
  email: string
  needsEmailVerify: boolean
  /** Finished, put off or skipped. */
  onDone: () => void
}

/** Only its own buttons close it: a stray press must not take the backup codes away. */
export function TwoStepSetupPrompt({ en, email, needsEmailVerify, onDone }: TwoStepSetupPromptProps) {
  const texts = PROMPT_TEXTS[en ? 'en' : 'tr']
  const client = useQueryClient()
  const [setup, setSetup] = useState<TwoStepSetup>()
  const [codes, setCodes] = useState<string[]>()
  const [isBusy, setBusy] = useState(false)
  const [message, setMessage] = useState('')

  function post(path: string, body: object) {
    setBusy(true)
    setMessage('')
    return ssoApiPost(path, body).finally(() => setBusy(false))
  }

  async function startTwoStepSetup() {
    promptFlag.set()
    const answer = await post('/sso/2fa/setup', {})
    const started = setupIn(answer)
    if (started) setSetup(started)
    else if (needsEmailVerify || answer.status === 401) setMessage(texts.reminder)
    else setMessage(refusalIn(answer, texts.setupFailed))
  }

  async function submitTwoStepCode(code: string) {
    const answer = await post('/sso/2fa/enable', { code })
    if (!answer.ok || answer.data.ok !== true) return setMessage(refusalIn(answer, texts.wrongCode))
    promptFlag.remove()
    setCodes(backupCodesIn(answer))
    await refreshTopics(client, ['twoStep'])
  }

  function onLeave() {
    promptFlag.remove()
    onDone()
  }

  const asking = { texts, isBusy, message, onLeave }
  return (
    <Modal aria-labelledby={PROMPT_TITLE_ID}>
      <div className="ui-dialog" data-placement="sheet">
        <div className="overflow-y-auto p-6">
          {codes ? (
            <Finished texts={texts} codes={codes} onLeave={onLeave} />
          ) : setup ? (
            <Scanning {...asking} setup={setup} onCode={submitTwoStepCode} />
          ) : (
            <Invitation
              {...asking}
              unverifiedEmail={needsEmailVerify ? email : ''}
              onStart={startTwoStepSetup}
            />
          )}
        </div>
      </div>
    </Modal>
  )
}
