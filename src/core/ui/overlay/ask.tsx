import { askedQuestions } from './AskedQuestions.tsx'
import { ConfirmDialog, type Question } from './ConfirmDialog.tsx'

let asked = 0

/** A question in the middle of a procedure: true for yes. Going back in the browser is a no. */
export function ask(question: Question): Promise<boolean> {
  return new Promise((resolve) => {
    const dialog = (
      <ConfirmDialog key={++asked} {...question} onConfirm={() => resolve(true)} onClose={close} />
    )

    function close() {
      window.removeEventListener('popstate', close)
      askedQuestions.set(askedQuestions.get().filter((other) => other !== dialog))
      resolve(false)
    }

    window.addEventListener('popstate', close)
    askedQuestions.set([...askedQuestions.get(), dialog])
  })
}
