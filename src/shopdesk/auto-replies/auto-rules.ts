import type { AutoReplyCount } from './keyword-rule.ts'

/** For the replies that the AI writes by itself. */
export interface AutoRules {
  autoOn: boolean
  /** The shop's instruction. While it is empty, nothing is sent. */
  rule: string
  /** A message with one of these gets no automatic reply of either kind. */
  banned: string[]
}

export interface InboxAutoRules extends AutoReplyCount {
  rules: AutoRules
}

/** `banned` is the field as it was typed, with commas between the words. */
export type AutoRulesInput = Omit<AutoRules, 'banned'> & { banned: string }

export const autoRulesInputOf = ({ banned, ...rules }: AutoRules): AutoRulesInput => ({
  ...rules,
  banned: banned.join(', '),
})

export const MAX_INSTRUCTION_LENGTH = 2000
export const MAX_BANNED_LENGTH = 1000

export const repliesByInstruction = ({ autoOn, rule }: AutoRules) => autoOn && rule.trim() !== ''
