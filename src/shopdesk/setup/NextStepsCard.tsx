/*
 * Shows a checklist of first steps until all are done or the user hides it. Progress from the
 * server is merged with a flag from the shop's device storage, put in the order that suits the
 * onboarding goal, and cut down for members. All hooks run before the first early return, because
 * React needs the same hooks on every render.
 */
import { useQuery } from '@tanstack/react-query'
import { CalendarClock, CalendarPlus, ImagePlus, Lightbulb, Plug } from 'lucide-react'
import { useState } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { entitlementQuery } from '#core/session/queries.ts'
import { verdictIn } from '#core/session/rights.ts'
import { shopStorage } from '#core/session/shop-storage.ts'
import { Button } from '#core/ui/Button.tsx'
import { Progress } from '#core/ui/status/Progress.tsx'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { BoardPanel } from '#shopdesk/today/BoardPanel.tsx'
import { ASSISTANT_TRIED_KEY, checklistOrderForGoal } from './next-steps.ts'
import { nextStepsQuery } from './queries.ts'
import { NEXT_STEPS_TITLE, StepRow } from './StepRow.tsx'

const HIDDEN_KEY = 'pelora-next-steps-hidden'
const HIDE = defineTexts({ tr: 'Gizle', en: 'Hide' })

const NEXT_STEP_ITEMS = {
  connected: { to: '/connect', Icon: Plug, tr: 'Hesabını bağla', en: 'Connect your account' },
  shared: { to: '/create', Icon: ImagePlus, tr: 'İlk gönderini hazırla', en: 'Make your first post' },
  scheduled: { to: '/create', Icon: CalendarClock, tr: 'Bir gönderi planla', en: 'Schedule a post' },
  ideas: { to: '/chat', Icon: Lightbulb, tr: 'Asistandan fikir al', en: 'Get ideas from the assistant' },
  plan: { to: '/calendar', Icon: CalendarPlus, tr: 'Takvimine plan ekle', en: 'Add a plan to your calendar' },
}

export function NextStepsCard({ isLater }: { isLater: boolean }) {
  const { locale } = useLocale()
  const title = useTexts(NEXT_STEPS_TITLE)
  const [isHidden, setHidden] = useState(false)
  const { data: account } = useQuery(entitlementQuery())
  const { data } = useQuery(nextStepsQuery())
  if (!data || !account || isHidden) return null

  // The storage is opened for an account, so neither flag can be read before the entitlement has
  // loaded.
  const device = shopStorage(account)
  if (device.read(HIDDEN_KEY) === '1') return null

  // Only a plain 'no' makes a member; any other verdict keeps the connect step.
  const isMember = verdictIn(account, 'manage') === 'no'
  const hasTriedAssistant = device.read(ASSISTANT_TRIED_KEY) === '1'
  // The flag can only turn ideas on; without it the server's own value stands.
  const progress = { ...data.progress, ...(hasTriedAssistant && { ideas: true }) }
  // For the goal 'sales' the order is shared, connected, scheduled, ideas, plan. A member gets the
  // same list without connected, so the count runs to 4 and not to 5.
  const keys = checklistOrderForGoal(data.challenge).filter((key) => !isMember || key !== 'connected')
  const done = keys.filter((key) => progress[key]).length
  if (done === keys.length) return null

  // The write keeps the card hidden on later visits. The state hides it now, since writing to
  // storage does not render again.
  function hide() {
    device.write(HIDDEN_KEY, '1')
    setHidden(true)
  }

  return (
    <BoardPanel
      isLater={isLater}
      title={title}
      action={
        <Button variant="ghost" size="sm" onClick={hide}>
          {HIDE[locale]}
        </Button>
      }
    >
      <div className="flex items-center gap-3 text-small font-bold tabular-nums">
        <Progress label={title} value={done} max={keys.length} className="flex-1 *:min-w-[4%]" />
        {done}/{keys.length}
      </div>
      <ol className="divide-y">
        {keys.map((key) => {
          // The computed key picks the title in the user's language, so an item needs one field
          // per locale.
          const { to, Icon, [locale]: words } = NEXT_STEP_ITEMS[key]
          return <StepRow key={key} to={to} title={words} done={Boolean(progress[key])} icon={<Icon />} />
        })}
      </ol>
    </BoardPanel>
  )
}
