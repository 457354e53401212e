/*
 * Tells the shop which replies go by themselves and which messages stay with it. The first
 * sentence ends differently depending on whether the stored AI rules reply by instruction, read
 * from the same query as the inbox card. The second paragraph is fixed for each language.
 */
import { useQuery } from '@tanstack/react-query'
import { defineTexts } from '#core/config/locale.ts'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { repliesByInstruction } from './auto-rules.ts'
import { LONGEST_ANSWERED } from './keyword-rule.ts'
import { autoRulesQuery } from './queries.ts'

/**
 * The limits are promises about what the service does, so a change to its sending rules has to be
 * carried into both languages. The longest message answered comes from the shared constant and
 * follows by itself.
 */
const TEXTS = defineTexts({
  tr: {
    // The rest is one of toShop and toAi, written without a capital or a full stop because it
    // closes this sentence.
    goes: (rest: string) =>
      `Müşterinin sorduğu şey kuralında ya da ürün kartında yazıyorsa kendiliğinden gider; ${rest}.`,
    toShop: 'gerisi sana kalır',
    toAi: 'gerisini yapay zekâ yanıtlar ya da sana bırakır',
    limits: `Yalnız Instagram'da, her kuraldan bir müşteriye günde bir kez. Sipariş, iptal, iade, ${LONGEST_ANSWERED} karakteri aşan mesajlar ve son 24 saatte yazdığın müşteriler hep sana kalır. Bayram ve yılbaşı saatlerini yalnız o günü anan bir kural söyler. “Bugün” diye verdiğin fiyat yalnız kaydettiğin gün gider.`,
  },
  en: {
    goes: (rest) =>
      `If what the customer asks is in your rule or on a product card, the reply goes by itself; ${rest}.`,
    toShop: 'the rest is left to you',
    toAi: 'AI answers the rest or leaves it to you',
    limits: `On Instagram only, and once a day from each rule to a customer. Orders, cancellations, refunds, messages over ${LONGEST_ANSWERED} characters and customers you wrote to in the last 24 hours are always left to you. Only a rule that names the day tells the hours at New Year and on feast days. A price that you give for “today” goes only on the day you save it.`,
  },
})

/** What goes by itself, beside each switch that lets it. */
export function AutoReplyLimits() {
  const texts = useTexts(TEXTS)
  const { locale } = useLocale()
  // Undefined while the query loads or if it fails; the text then says that the rest is left to
  // the shop, so AI replies are not announced before they are known to be on.
  const rules = useQuery(autoRulesQuery()).data?.rules
  const isAiOn = rules !== undefined && repliesByInstruction(rules)
  return (
    <div lang={locale} className="grid gap-1 text-small">
      <p>{texts.goes(isAiOn ? texts.toAi : texts.toShop)}</p>
      <p className="text-soft">{texts.limits}</p>
    </div>
  )
}
