/*
 * Draws the setup guide: a header, a progress bar and one numbered row per step. SetupGuide takes
 * the full list of steps, reduces it to a member's own where the 'manage' right is refused, and
 * derives the count, the numbering and the next step from what is left. Step then draws a single
 * row, with a start link or a done mark.
 */
import { Link } from '@tanstack/react-router'
import { Check } from 'lucide-react'
import { DESK_NAMES } from '#core/config/desk.ts'
import { defineTexts } from '#core/config/locale.ts'
import { useDesk } from '#core/desk/use-desk.ts'
import { useRight } from '#core/session/use-right.ts'
import { Button } from '#core/ui/Button.tsx'
import { cx } from '#core/ui/cx.ts'
import { ShellPageHeader } from '#core/ui/page/ShellPageHeader.tsx'
import { Progress } from '#core/ui/status/Progress.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { isMembersStep, type SetupStep, STEP_TEXTS } from './setup.ts'

export const SETUP_GUIDE = defineTexts({ tr: 'Kurulum rehberi', en: 'Setup guide' })

const TEXTS = defineTexts({
  tr: {
    sub: (site: string) => `${site}'yı birkaç adımda hazırla.`,
    welcome: 'Hoş geldin. Bugün ekranın ilk hesabını bağlayıp ilk gönderini hazırlayınca açılır.',
    membersWelcome: 'Hoş geldin. Gönderileri sen hazırlayabilirsin; hesapları işletme sahibi bağlar.',
    heading: (site: string) => `${site}'nı hazırla`,
    membersHeading: 'Senin adımların',
    done: 'Tamam',
    start: 'Başla',
  },
  en: {
    sub: (site) => `Get ${site} ready in a few steps.`,
    welcome:
      'Welcome. Your Today screen opens once you connect your first account and prepare your first post.',
    membersWelcome: 'Welcome. You can prepare posts; the owner of the business connects the accounts.',
    heading: (site) => `Set up your ${site}`,
    membersHeading: 'Your steps',
    done: 'Done',
    start: 'Start',
  },
})

interface SetupGuideProps {
  /**
   * Expected in the order of work, since the first open one is offered as the next.
   */
  steps: SetupStep[]
  /** On a page of its own, and not in the place of a newcomer's Today board. */
  standalone?: boolean
}

/**
 * The standalone flag changes only the line under the title, and only for someone who is not a
 * member; members get their own welcome either way.
 */
export function SetupGuide({ steps: all, standalone = false }: SetupGuideProps) {
  const site = DESK_NAMES[useDesk()]
  const texts = useTexts(TEXTS)
  const isMember = useRight('manage') === 'no'
  // Everything below counts on this list and not on the full one. Of the five steps a member keeps
  // two, so the guide begins at 0 / 2 and the first post is number 1.
  const steps = isMember ? all.filter(isMembersStep) : all
  const heading = isMember ? texts.membersHeading : texts.heading(site)
  const welcome = isMember ? texts.membersWelcome : texts.welcome
  const done = steps.filter((step) => step.done).length
  // Undefined once all steps are done, and then no row is marked. Rows are compared with it by
  // reference, which works because both come from the same array.
  const next = steps.find((step) => !step.done)
  return (
    <div className="max-w-2xl">
      <ShellPageHeader
        title={useTexts(SETUP_GUIDE)}
        sub={standalone && !isMember ? texts.sub(site) : welcome}
      />
      <div className="flex flex-wrap items-baseline justify-between gap-x-4">
        <h2 className="text-section">{heading}</h2>
        <p className="font-bold tabular-nums">
          {done} / {steps.length}
        </p>
      </div>
      <Progress label={heading} value={done} max={steps.length} className="mt-2" />
      <ol className="mt-2 divide-y">
        {steps.map((step, index) => (
          <Step key={step.key} step={step} position={index + 1} isNext={step === next} />
        ))}
      </ol>
    </div>
  )
}

/**
 * Being next only gives the button its stronger look; later open steps have a working link too, so
 * the order is advice and not a lock.
 */
function Step({ step, position, isNext }: { step: SetupStep; position: number; isNext: boolean }) {
  const texts = useTexts(TEXTS)
  // The step brings its own Turkish texts, which serve only as the fallback for a key that has no
  // entry in STEP_TEXTS.
  const { title, text } = useTexts(STEP_TEXTS)[step.key] ?? step
  // Link takes path and hash apart: '/settings#bio' becomes '/settings' and 'bio', while '/create'
  // leaves the hash undefined.
  const [path, hash] = step.href.split('#')
  return (
    <li className="flex flex-wrap items-center gap-3 py-3">
      <span
        aria-hidden
        className={cx(
          'grid size-[24px] flex-none place-items-center self-start rounded-full',
          step.done ? 'bg-ok text-floor' : 'border-2 border-bound',
        )}
      >
        {step.done && <Check strokeWidth={3} className="size-[15px]" />}
      </span>
      <div className="min-w-0 flex-[1_1_8rem]">
        <p className="font-semibold">
          {position}. {title}
        </p>
        <p className="text-small text-soft">{text}</p>
      </div>
      {step.done ? (
        <span className="text-small text-soft">{texts.done}</span>
      ) : (
        <Button asChild size="sm" variant={isNext ? 'default' : 'outline'}>
          <Link to={path} hash={hash}>
            {texts.start}
            <span className="sr-only">: {title}</span>
          </Link>
        </Button>
      )}
    </li>
  )
}
