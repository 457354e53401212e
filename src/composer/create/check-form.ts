/*
 * Decides whether a draft may be made into a post, going from cheap checks of the form to the
 * platforms' rules. The first hard fault is thrown as a `FormFault`, whose message reaches the
 * person unchanged. Softer faults are put to the person one platform at a time, so the promise can
 * stay open as long as a question does.
 */
import { draftTargets } from '#composer/channels/selection.ts'
import { missingFrom, wishedTime, type Draft } from '#composer/draft/draft.ts'
import { instagramFormatOf, isStoryOnly } from '#composer/draft/frame.ts'
import { defineTexts, type Locale } from '#core/config/locale.ts'
import { ask } from '#core/ui/overlay/ask.tsx'
import { checkTargets } from '#platforms/rules/check-targets.ts'
import { reportPlatformRuleFailure } from '#platforms/rules/operations.ts'
import { PLATFORM_RULES_VERSION } from '#platforms/rules/platform-rules.ts'
import { loadXCounter } from '#platforms/rules/x-counter.ts'
import { firstFault } from '#shopdesk/products/card-form.ts'
import { FormFault, MISSING } from './creation-failure.ts'

const TEXTS = defineTexts({
  tr: {
    noAccount: 'Yayınlamak için bir hesap bağla.',
    outsideRules: 'Bu ayar platform kurallarının dışında kalabilir, onaylıyor musun?',
  },
  en: {
    noAccount: 'Connect an account to publish.',
    outsideRules: 'This setting may fall outside platform rules. Do you confirm?',
  },
})

/** Fails with what the person has to change. What a platform only advises against is asked about. */
export async function checkForm(draft: Draft, noText: boolean, locale: Locale): Promise<void> {
  const missing = missingFrom(draft)
  if (missing) throw new FormFault(MISSING[locale][missing])
  // The product card's fields matter only if the card is to be saved and there is a photo for it.
  const cardFault = draft.saveCard && draft.photo && firstFault(draft.cardForm)
  if (cardFault) throw new FormFault(cardFault[locale])

  const { ruleTargets: targets } = draftTargets(draft)
  // A draft without a wished time passes with no account; one with a time needs somewhere to go.
  if (wishedTime(draft) && targets.length === 0) throw new FormFault(TEXTS[locale].noAccount)

  // A draft that is only a Story is checked as if it had no text, since its caption is not sent.
  const checks = checkTargets(
    {
      ...draft,
      targets,
      noText: noText || isStoryOnly(draft),
      isStory: instagramFormatOf(draft) === 'story',
      locale,
    },
    await loadXCounter(targets),
  )
  const broken = checks.filter(({ valid }) => !valid)
  // Hard faults are looked for before any question, so nobody confirms a setting only to be
  // refused over another platform.
  const refused = broken.find(({ softOnly }) => !softOnly)
  if (refused) throw new FormFault(refused.errors[0])

  for (const { platform, errors } of broken) {
    // A no ends the whole check, also for platforms that were not asked about yet.
    if (!(await ask({ title: TEXTS[locale].outsideRules, description: errors.join(' ') })))
      throw new FormFault(errors[0])
    const data = { platform, rule: errors.join(' | '), version: PLATFORM_RULES_VERSION }
    // Not awaited, and its failure is dropped: the report must not hold up the post.
    reportPlatformRuleFailure({ data }).catch(() => undefined)
  }
}
