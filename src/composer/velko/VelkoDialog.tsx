/*
 * Turns a typed or spoken order into a plan through the server and shows it as a card to be
 * approved step by step. The shown plan is local state with two sources: `planning` makes a new
 * one, `opening` fetches a stored one whose id came by link. An order that is just the name of one
 * of our own buttons skips the server and opens that button's page.
 */
import { useNavigate } from '@tanstack/react-router'
import { useEffect, useEffectEvent, useState } from 'react'
import { usePostingShop } from '#business/posting-shop.ts'
import type { ToolSheetProps } from '#composer/tools/tool.ts'
import { useToolForm } from '#composer/tools/use-tool-form.ts'
import { SpeechDialog } from '#composer/voice/SpeechDialog.tsx'
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { useOpening } from '#core/ui/overlay/use-opening.ts'
import { useTexts } from '#locale/use-locale.ts'
import { OwnWriterNote } from '#posts/script/OwnWriterNote.tsx'
import { linkedPlan } from './linked-plan.ts'
import { createPlanMutation, openPlanMutation } from './queries.ts'
import type { VelkoPlanView, VelkoStep } from './velko-plan.ts'
import { VelkoPlanCard } from './VelkoPlanCard.tsx'

const TEXTS = defineTexts({
  tr: {
    title: "Velko'ya söyle",
    description:
      'Ne yapmak istediğini söyle. Velko taslak plan çıkarır; sen onaylamadan paylaşım, fiyat ya da reklam olmaz.',
    submit: 'Planı çıkar',
    notPrepared: 'Plan hazırlanamadı.',
    notOpened: 'Plan açılamadı.',
  },
  en: {
    title: 'Tell Velko',
    description:
      'Say what you want to do. Velko drafts a plan; nothing is posted, priced or advertised until you approve.',
    submit: 'Draft the plan',
    notPrepared: "Couldn't prepare the plan.",
    notOpened: "Couldn't open the plan.",
  },
})

/** The names of our own buttons are no order: they open what the buttons open. */
const OWN_WORDS: [words: RegExp, page: string][] = [
  [/^(?:haftamı planla|plan my week)\P{L}*$/iu, '/calendar?planla=1'],
  [/^(?:yeni ürün ekle|add (?:a )?new product)\P{L}*$/iu, '/urunler'],
]

export function VelkoDialog({ open, onClose }: ToolSheetProps) {
  const texts = useTexts(TEXTS)
  const navigate = useNavigate()
  const businessName = usePostingShop()?.profile.businessName
  const [text, setText, markAsSent] = useToolForm('velko', '')
  const [view, setView] = useState<VelkoPlanView>()
  // The text is marked as sent when the plan has come, not when the order goes out.
  const planning = useChange(createPlanMutation(), {
    onDone(made) {
      setView(made)
      markAsSent()
    },
    fallback: texts.notPrepared,
  })
  const opening = useChange(openPlanMutation(), {
    onDone: (stored) => setView(stored),
    fallback: texts.notOpened,
  })
  useOpening(open, () => setView(undefined))

  // Reads the id and clears it at once, so a linked plan is opened a single time and the next
  // opening of the dialog starts without it. As an effect event it sees the current `opening`
  // without becoming a dependency of the effect.
  const takeLinkedPlan = useEffectEvent(() => {
    const id = linkedPlan.get()
    linkedPlan.set(null)
    if (id) void opening.send(id)
  })
  // The run at mount also catches an id that was set before this component existed.
  useEffect(() => takeLinkedPlan(), [open])
  if (!open) return null

  function submit(order: string) {
    // The pattern must cover the order from its first letter to its end: "Haftamı planla!" opens
    // the calendar, but "haftamı planla ve paylaş" has letters left over and goes to the planner.
    const [, page] = OWN_WORDS.find(([words]) => words.test(order)) ?? []
    if (!page) return planning.send({ text: order, businessName })
    markAsSent()
    onClose()
    return navigate({ href: page })
  }

  // Another plan may be on show by the time an approval is answered, hence the comparison of ids.
  // Working from the current state, not from `view`, lets two approvals that overlap both be
  // recorded.
  function markDone(planId: string, step: VelkoStep) {
    setView((shown) => (shown?.id === planId ? { ...shown, done: [...shown.done, step] } : shown))
  }

  return (
    <SpeechDialog
      title={texts.title}
      description={texts.description}
      submitLabel={texts.submit}
      text={text}
      onText={setText}
      busy={planning.isPending || opening.isPending}
      onSubmit={submit}
      onRecording={({ data, mime }) => planning.send({ audioBase64: data, audioMime: mime, businessName })}
      onClose={onClose}
    >
      <OwnWriterNote />
      {view && <VelkoPlanCard key={view.id} view={view} onApproved={markDone} />}
    </SpeechDialog>
  )
}
