/*
 * Offers ready-made questions that are sent with one tap, under a line about good posting hours.
 * The desk decides where the cards come from: 'tarvik' takes its prompts from a list per language,
 * the other desk builds three cards from dictionary keys. Nothing of this is drawn before the
 * posting advice has settled.
 */
import { useQuery } from '@tanstack/react-query'
import { ArrowRight, Clock, Lightbulb, type LucideIcon, Package, ScanEye, Truck, Zap } from 'lucide-react'
import type { Desk } from '#core/config/desk.ts'
import { RowText } from '#core/ui/page/RowText.tsx'
import { RowsSkeleton } from '#core/ui/status/RowsSkeleton.tsx'
import { useDictionary } from '#locale/use-dictionary.ts'
import { useLocale } from '#locale/use-locale.ts'
import { type AssistantMode, SHOP_ASSISTANT_PROMPTS, translateHoursNote } from './chat.ts'
import { postingAdviceQuery } from './queries.ts'

/** As high as they will be: the folded rows under them stay where they are. */
export const WAITING_SUGGESTIONS = <RowsSkeleton rows={6} />

/**
 * Paired by position with the prompts of SHOP_ASSISTANT_PROMPTS, in each language. A new prompt
 * needs an icon at the same place, because the lookup is asserted to succeed and the compiler will
 * not report a gap.
 */
const SHOP_ICONS = [Package, Truck, Zap]

/**
 * The mode is also part of the dictionary keys: 'idea' leads to assist.ideaTitle and
 * assist.ideaBody. Renaming a mode therefore means renaming its texts, and the const assertion
 * lets those keys be typed exactly.
 */
const PRODUCT_CARDS = [
  { mode: 'idea', Icon: Lightbulb, prompt: 'assist.promptIdea' },
  { mode: 'hours', Icon: Clock, prompt: 'assist.promptHours' },
  { mode: 'vision', Icon: ScanEye, prompt: 'assist.promptVision' },
] as const

interface ChatSuggestionsProps {
  desk: Desk
  /**
   * Product cards send their own mode along; shop prompts name none.
   */
  onSend: (message: string, modes?: AssistantMode[]) => void
}

/** What stands in the place of a conversation that has not begun. */
export function ChatSuggestions({ desk, onSend }: ChatSuggestionsProps) {
  const { locale } = useLocale()
  const t = useDictionary()
  // Pending ends with a failure too, so without advice the cards still appear and only the line
  // about hours is missing.
  const { data: advice, isPending } = useQuery(postingAdviceQuery(locale))
  // Its lines stand above the suggestions, and would push them down under the finger.
  if (isPending) return WAITING_SUGGESTIONS

  return (
    <section>
      <h2 className="text-section">{t('empty.chatTitle')}</h2>
      <p className="mt-1 text-small text-soft">{t('empty.chatBody')}</p>
      {advice?.hoursLabel && (
        <p className="mt-2 flex gap-2 text-small text-soft">
          <Clock className="mt-0.5 size-4 text-ink" />
          <span>
            <b className="text-ink tabular-nums">{advice.hoursLabel}</b>
            {advice.note && `\u00a0· ${translateHoursNote(advice.note, locale)}`}
          </span>
        </p>
      )}
      <div className="mt-3 divide-y border-t">
        {desk === 'tarvik'
          ? SHOP_ASSISTANT_PROMPTS[locale].map(({ title, body, q }, index) => (
              <AssistantSuggestionCard
                key={q}
                Icon={SHOP_ICONS[index]!}
                title={title}
                body={body}
                onClick={() => onSend(q)}
              />
            ))
          : PRODUCT_CARDS.map(({ mode, Icon, prompt }) => (
              <AssistantSuggestionCard
                key={mode}
                Icon={Icon}
                title={t(`assist.${mode}Title`)}
                body={t(`assist.${mode}Body`)}
                onClick={() => onSend(t(prompt), [mode])}
              />
            ))}
      </div>
    </section>
  )
}

interface CardProps {
  Icon: LucideIcon
  title: string
  body: string
  onClick: () => void
}

/**
 * The whole row is one button, so a tap anywhere on it sends the prompt.
 */
function AssistantSuggestionCard({ Icon, title, body, onClick }: CardProps) {
  return (
    <button type="button" className="ui-row" onClick={onClick}>
      <RowText icon={<Icon />} label={title} hint={body} />
      <ArrowRight />
    </button>
  )
}
