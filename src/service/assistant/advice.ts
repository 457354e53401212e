/*
 * Gathers what the assistant has to know about a workspace: whether it has a key of its own, which
 * hours suit its posts and what it said about itself when it started. The functions are
 * independent of each other and keep nothing between calls.
 */
import type { Locale } from '#core/config/locale.ts'
import {
  type AssistantGate,
  HOURS_NOTES,
  type OnboardingAnswers,
  type PostingAdvice,
} from '#planning/chat/chat.ts'
import { bestTimeLabel } from '#posts/best-hours/best-hours.ts'
import { readOnboarding } from '#service/business/onboarding.ts'
import { bestTimesOf } from '#service/posts/best-hours.ts'
import { shopFacts } from '#service/posts/write-post.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { readOwnKeys } from '#service/writer/own-keys.ts'

/** Nobody is locked out here: without any key the assistant still knows the shop's own records. */
export function gateOf(workspaceId: WorkspaceId): AssistantGate {
  // Only the presence of the gemini entry counts here; its value is not looked at.
  return { direct: true, hasKey: 'gemini' in readOwnKeys(workspaceId) }
}

export function postingAdviceOf(workspaceId: WorkspaceId, locale: Locale): PostingAdvice {
  const { times, personal } = bestTimesOf(workspaceId)
  // personal decides only the note. The hours are listed in the order in which bestTimesOf gives
  // them.
  return {
    hoursLabel: times.map((time) => bestTimeLabel(time, locale)).join(', '),
    note: HOURS_NOTES[personal ? 'liked' : 'suggested'].tr,
  }
}

export function onboardingAnswersOf(workspaceId: WorkspaceId): OnboardingAnswers {
  const { sector, name } = shopFacts(workspaceId)
  const { tone, storeType, xmlFeedUrl } = readOnboarding(workspaceId)
  return { answers: { sector, brand: name, tone, storeType, xmlFeedUrl } }
}
