/*
 * Turns a question into a promise by queueing a drawn `ConfirmDialog` in `askedQuestions` until it
 * is answered.
 */
import { askedQuestions } from './AskedQuestions.tsx'
import { ConfirmDialog, type Question } from './ConfirmDialog.tsx'

let asked = 0

/** A question in the middle of a procedure: true for yes. */
export function ask(question: Question): Promise<boolean> {
  return new Promise((resolve) => {
    const dialog = (
      <ConfirmDialog key={++asked} {...question} onConfirm={() => resolve(true)} onClose={close} />
    )

    function close() {
      askedQuestions.set(askedQuestions.get().filter((other) => other !== dialog))
      // After a yes this changes nothing, as a promise settles only once.
      resolve(false)
    }

    askedQuestions.set([...askedQuestions.get(), dialog])
  })
}
