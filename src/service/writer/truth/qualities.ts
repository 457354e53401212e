import { plainLetters } from '#locale/letters.ts'
import { type Claim, claimPatterns, claimsIn, END } from './claim.ts'

const THINGS = String.raw`(?<things>(?:\p{L}+(?:,| ve| veya| ya da| or| and) )*\p{L}+)`
const ADDITIVE = String.raw`(?: madde\p{L}*| ilave\p{L}*)?`

/** Before "-siz" these name nothing that a product could hold. Any other word there says what it is free of. */
const NO_INGREDIENTS = new Set(
  plainLetters(
    `eş benzer kusur son sınır sayı şüphe kuşku kesinti zahmet dert tasa telaş ses sen ben on bun hata pürüz
    tartışma emsal sorun haber nefes karar sabır istisna karşılık koşul şart durmak çare an mut keyif uyku kayıt
    heyecan ölüm ücret indirim sebep neden plan tereddüt sıkıntı yorum cevap yanıt amaç zaman yer kimse ev iş tarif
    eksik gerek rakip abartı iddia gösteriş ara aralık kural bahane mazeret uç bucak ad isim tat hak feel risk hassle
    stress worry care guilt randevu rezervasyon sıra`,
  ).split(/\s+/),
)

const QUALITIES = claimPatterns({
  without: [
    // "Glutensiz", but not "oversize", and not "börek çaysız olmaz".
    String.raw`(?<things>\p{L}+?)s[iu]z(?!e[ds]?(?!\p{L}))${END}(?!(?: \p{L}+){0,2} (?:olma|mi olur|çıkma|düşünüleme|geçme|başlama|eksik|yarım))`,
    String.raw`${THINGS}${ADDITIVE} (?:(?:içerme|barındırma|kullanılma|eklenme|katılma)(?!kt[ae])|arındırıl|kullanmı|kullanmadan|eklemi|eklemeden|katmı|katmadan)${END}`,
    String.raw`(?:içinde|içeriğinde) (?:hiç |hiçbir |asla )?${THINGS}${ADDITIVE} (?:yok|bulunma(?!kta))${END}`,
    String.raw`(?<things>katkı|koruyucu|zararlı|kimyasal|boya|gluten|laktoz|şeker|fıstık|süt|yumurta|tuz|alkol|paraben)${ADDITIVE} yok${END}`,
    String.raw`(?:sıfır|zero) (?<things>katkı|koruyucu|kimyasal|gluten|şeker|yağ|kalori|sugar|fat|calories|additives)${END}`,
    String.raw`(?<things>\p{L}+)[- ]free(?! (?:to|delivery|shipping))|free (?:of|from) (?!charge)${THINGS}`,
    String.raw`(?:contains? no|not contain(?: any)?|no added|no artificial|without (?:added|artificial|any))(?: added| artificial)? ${THINGS}`,
  ],
  /** What it would be or do for somebody's body or diet. */
  good: [
    `(?:vegan|vejetaryen|vegetarian|organi[ck]|helal(?! olsun)|halal|doğal (?:içerik|ürün|malzeme)|tamamen doğal)${END}`,
    `(?:bağışıkl|sindirim|hasta(?!ne)|grip|grib|enfeksiyon|ağrı|öksür|egzama|akne|sivilce|kırışık|kolesterol|tansiyon|diyabet|alerj)${END}`,
    `(?:çölyak|hamile|emzir|metaboliz|zayıfla|diyet|detoks|antioksidan|vitamin|protein|kolajen|probiyotik)${END}`,
    `(?:sağlıklı(?! (?:gün|yıl|bir yıl))|şifa|tedavi|iyileştir|hassas cilt|düşük kalori|hipoalerjen|kalsiyum|magnezyum|omega|mineral|lif(?!e))${END}`,
    `(?:stres|uykusuz|yorgun)${END} (?:birebir|çare|son)${END}|(?:doktor|uzman|veteriner|diyetisyen)${END} (?:öner|tavsiye|onay)${END}`,
    `(?:kısır|yavru|gebe|hassas)${END}(?: \\p{L}+)? (?:için|uygun)|antibakteri${END}|kilo (?:aldır|verdir)${END}|ömrünü uzat${END}`,
    `(?:klinik|dermatoloj|sertifika)${END}|(?:tse|iso|ce) belge${END}|için güvenli${END}|safe for|(?:vet|doctor|clinically|dermatologist)${END}[- ](?:approved|recommended|tested|proven)`,
    '(?:destek|ön|denge)ler|(?:azalt|onar|güçlendir|hızlandır|nemlendir|iyileştir|arındır)[iı]r|(?:kalp|cilt|saç|mide|böbrek|eklem|bağırsak) dostu|bebe\\p{L}*',
    `(?:kemi|kas|kal[bp]|cil[dt]|saç|mide|bağırsa|uyku|stres|eklem|beyn|kan)${END}(?: \\p{L}+){0,2} (?:düzenle|koru|besle|gider|yenile)${END}`,
    `(?:immun|digest|allerg|celiac|coeliac|diabet|pregnan|healthy|heal(?:s|ing)|cure|detox|antioxidant|diet|low[- ]calorie|sensitive skin|hypoallergen)${END}`,
  ],
  'good for': [
    // Not what is good for the mood.
    `(?<things>(?!ruh|moral|keyf|gün|insan)\\p{L}+)(?: da| de| çok| bile)? (?:iyi gel|faydalı|yararlı|derman)${END}`,
    'good for (?:your |the )?(?<things>\\p{L}+)',
  ],
})

const BETWEEN_THINGS = /,? (?:ve|veya|ya da|or|and) |, /

/** What a product is free of, and what it is good for. */
export const qualitiesIn = (text: string): Claim[] =>
  claimsIn(text, QUALITIES, (found) =>
    (found.groups?.things ?? found[0])
      .split(BETWEEN_THINGS)
      .filter((thing) => !NO_INGREDIENTS.has(thing))
      // The beginning of a word outlasts a change of its ending: "bebek", "bebeğiniz".
      .map((thing) => thing.slice(0, 5).replace(/g$/, 'k')),
  )
