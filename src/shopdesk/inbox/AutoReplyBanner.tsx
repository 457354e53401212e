/*
 * Tells the shopkeeper whether replies go out by themselves or wait for a press. Two queries, the
 * settings and the keyword rules, are boiled down to on, off or unknown, and each banner draws
 * itself for just one of these. While the answer is unknown neither shows, so a shop is never told
 * something that the next answer takes back.
 */
import { useQuery } from '@tanstack/react-query'
import { Link } from '@tanstack/react-router'
import { defineTexts } from '#core/config/locale.ts'
import { readAhead } from '#core/data/client.ts'
import { Notice } from '#core/ui/status/Notice.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { repliesByInstruction } from '#shopdesk/auto-replies/auto-rules.ts'
import { autoRulesQuery, keywordRulesQuery } from '#shopdesk/auto-replies/queries.ts'

const TEXTS = defineTexts({
  tr: {
    onLead: 'Otomatik yanıt açık:',
    on: 'Instagram’da kurallarına uyan basit sorulara yanıt kendiliğinden gider. Her biri Otomatik yanıtlar sayfasında listelenir.',
    silent: 'Eski fiyat söyleyen kuralın gitmiyor.',
    link: 'Otomatik yanıtlar',
    offLead: 'Yanıtlar sende bekler:',
    off: "Yapay zekâ yalnız taslak önerir. Sen Gönder'e basmadan müşteriye hiçbir yanıt gitmez.",
  },
  en: {
    onLead: 'Auto-reply is on:',
    on: 'Simple questions on Instagram that match your rules get a reply on their own. Every one is listed on the Auto-replies page.',
    silent: 'A rule of yours tells an old price, so it sends nothing.',
    link: 'Auto-replies',
    offLead: 'Replies wait for you:',
    off: 'AI only suggests a draft. Nothing reaches a customer until you tap Send.',
  },
})

// Its banner stands above the messages, which would else move down under the finger.
readAhead(keywordRulesQuery())
// Both reads are started as the module loads, because "off" can't be told from one of them alone.
readAhead(autoRulesQuery())

/** On as soon as either kind is; off only when both are known to be. */
function useAutoReplies(): 'on' | 'off' | 'unknown' {
  // Undefined until the first answer is there, and it stays so if the read fails with nothing
  // cached.
  const settings = useQuery(autoRulesQuery()).data?.rules
  const rules = useQuery(keywordRulesQuery()).data?.rules
  // One proof is enough: a keyword rule with autoSend gives "on" even while the settings are still
  // loading.
  if ((settings && repliesByInstruction(settings)) || rules?.some((rule) => rule.autoSend)) return 'on'
  // If the rules are there and none sends by itself, but the settings are not, the result is
  // "unknown" and not "off".
  return settings && rules ? 'off' : 'unknown'
}

function RulesLink() {
  return (
    <Link to="/otoyanit" className="ui-link">
      {useTexts(TEXTS).link}
    </Link>
  )
}

export function AutoReplyOnBanner() {
  const texts = useTexts(TEXTS)
  // This is a count, or undefined before the answer. The ternary below turns both undefined and 0
  // into null; with && React would print the 0 in the banner.
  const isSilent = useQuery(keywordRulesQuery()).data?.otherPrices.length
  // The hook runs on each render, as nothing returns before it. An early return must not be put
  // above it.
  if (useAutoReplies() !== 'on') return null
  return (
    <Notice tone="warning">
      <strong>{texts.onLead}</strong> {texts.on} {isSilent ? <strong>{texts.silent} </strong> : null}
      <RulesLink />
    </Notice>
  )
}

/** Its link is the only way to a shop's first rule where no menu has one. */
export function RepliesWaitBanner() {
  const texts = useTexts(TEXTS)
  // "Unknown" is left out on purpose: promising that nothing is sent without a press would be
  // wrong if a rule turned up a moment later.
  if (useAutoReplies() !== 'off') return null
  return (
    <p className="text-small">
      <strong>{texts.offLead}</strong> {texts.off} <RulesLink />
    </p>
  )
}
