/*
 * Lets the person choose one Page from a radio group and sends the choice to be connected. Only
 * the id is kept in state; the Page itself is looked up again on each render. The answer comes
 * back through takeAnswer, which either announces the connection and calls onPicked or shows a
 * toast and leaves the form open.
 */
import { type FormEvent, useState } from 'react'
import { tellConnected } from '#connections/tell-connected.ts'
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { Button } from '#core/ui/Button.tsx'
import { Radio } from '#core/ui/form/Radio.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import type { FacebookPagePick, FacebookPagePickResult } from './page-pick.ts'
import { pickPageMutation } from './queries.ts'

const TEXTS = defineTexts({
  tr: {
    pages: 'Facebook Sayfaları',
    submit: 'Bu Sayfayı bağla',
    cancel: 'Vazgeç',
    connected: (name: string) => `${name} bağlandı.`,
    expired: "Seçim süresi doldu. Facebook'u yeniden bağla.",
    failed: 'Sayfa bağlanamadı. Yeniden dene.',
  },
  en: {
    pages: 'Facebook Pages',
    submit: 'Connect this Page',
    cancel: 'Cancel',
    connected: (name) => `${name} is connected.`,
    expired: 'The pick timed out. Connect Facebook again.',
    failed: 'The Page could not be connected. Try again.',
  },
})

interface PageChoiceProps {
  pages: FacebookPagePick[]
  onPicked: () => void
  onCancel: () => void
}

export function PageChoice({ pages, onPicked, onCancel }: PageChoiceProps) {
  const texts = useTexts(TEXTS)
  const [chosenId, setChosenId] = useState('')
  // takeAnswer is a function declaration and therefore hoisted, so it can be named here before it
  // appears.
  const picking = useChange(pickPageMutation(), { onDone: takeAnswer, title: texts.failed })
  // Falls back to the first Page when none has the chosen id, for instance after the list was
  // loaded again without it. It is undefined only when the list is empty, which submit checks for.
  const chosen = pages.find(({ id }) => id === chosenId) ?? pages[0]

  function takeAnswer(answer: FacebookPagePickResult) {
    if (answer.ok) {
      void tellConnected('facebook', texts.connected(answer.handle))
      onPicked()
    } else {
      // An expired pick gets its own text because trying again would not help; every other refusal
      // asks for another try.
      toast.error(answer.code === 'expired' ? texts.expired : texts.failed)
    }
  }

  function submit(event: FormEvent) {
    // Keeps the browser from sending the form itself, which would load the page anew.
    event.preventDefault()
    if (chosen) void picking.send(chosen)
  }

  // Comparing Page objects directly works because the chosen one comes from this same array.
  // Cancel is disabled while a pick is under way, so the two requests cannot cross from this form.
  return (
    <form onSubmit={submit}>
      <div role="radiogroup" aria-label={texts.pages}>
        {pages.map((page) => (
          <Radio key={page.id} name="page" checked={page === chosen} onChange={() => setChosenId(page.id)}>
            <span className="block font-medium wrap-anywhere">{page.name}</span>
          </Radio>
        ))}
      </div>
      <div className="mt-4 flex flex-wrap gap-3">
        <WorkingButton type="submit" working={picking.isPending}>
          {texts.submit}
        </WorkingButton>
        <Button variant="outline" disabled={picking.isPending} onClick={onCancel}>
          {texts.cancel}
        </Button>
      </div>
    </form>
  )
}
