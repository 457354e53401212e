import { anyOf, plainLetters } from '#locale/letters.ts'
import { FOOD_KINDS } from '#service/writer/own/food-kinds.ts'
import { BEAUTY_KINDS } from '#service/writer/own/shop-kinds.ts'
import { type Claim, claimPatterns, claimsIn, END } from './claim.ts'
import { isHarmless } from './without.ts'

const THINGS = String.raw`(?<things>(?:\p{L}+(?:,| ve| veya| ya da| or| and) )*\p{L}+)`
const ADDITIVE = String.raw`(?: madde\p{L}*| ilave\p{L}*)?`

/** After "çaysız" it is tea that nobody does without: "kahvaltı olmaz", "kalmayın", but not "balımız eksik olmasın". */
const NEEDED = String.raw`(?: (?!olmazsa)\p{L}+){0,2} (?:olmaz(?!sa)|mi olur|çıkma|düşün(?:üle|e)m|geçme|başlama|eksik(?!siz| olma| etme)|yarım|asla)| olma(?!dan)| kal(?:ma|d[ıi]|[ıi]r|[ıi]yor|an(?!\p{L}))`

const QUALITIES = claimPatterns({
  without: [
    // "Glutensiz", but not "oversize", and not "börek çaysız olmaz".
    String.raw`(?<things>\p{L}+?)s[iu]z(?!e[ds]?(?!\p{L}))${END}(?!${NEEDED})`,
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
    `(?:bağışıkl|sindirim|hasta(?!ne|s[ıi]|lar[ıi])|(?:kalp|şeker|tansiyon|böbrek|mide|astım)\\p{L}* hasta|grip|grib|enfeksiyon|ağrı|öksür|egzama|akne|sivilce|kırışık|kolesterol|tansiyon|diyabet|alerj)${END}`,
    `(?:çölyak|hamile|emzir|metaboliz|zayıfla|diyet|detoks|antioksidan|vitamin|protein|kolajen|probiyotik)${END}`,
    `(?:sağlıklı(?! (?:gün|yıl|bir yıl))|şifa|tedavi|iyileştir|hassas cilt|düşük kalori|hipoalerjen|kalsiyum|magnezyum|omega|mineral|lif(?:li|çe))${END}|lif (?:kaynağı|deposu|oranı)`,
    `(?:stres|uykusuz|yorgun)${END} (?:birebir|çare|son)${END}|(?:doktor|uzman|veteriner|diyetisyen)${END} (?:öner|tavsiye|onay)${END}`,
    `(?:kısır|yavru|gebe|hassas)${END}(?: \\p{L}+)? (?:için|uygun)|antibakteri${END}|kilo (?:aldır|verdir)${END}|ömrünü uzat${END}`,
    `(?:klinik|dermatoloj|sertifika|güvenlik test)${END}|(?:tse|iso|ce) belge${END}|için güvenli${END}|safe for|(?:vet|doctor|clinically|dermatologist)${END}[- ](?:approved|recommended|tested|proven)`,
    '(?:destek|ön|denge)ler|(?:azalt|onar|güçlendir|hızlandır|nemlendir|iyileştir|arındır)[iı]r|(?:kalp|cilt|saç|mide|böbrek|eklem|bağırsak) dostu|zarar verme\\p{L}*|gönül rahatlığıyla (?:ye|yi|iç|kullan|tüket|sür)\\p{L}*|(?<=bebe\\p{L}{0,12}(?: \\p{L}{1,20}){0,2} )(?:uygun|dostu|güvenl?e|yiyebil|içebil|kullanabil)\\p{L}*',
    `(?:kemi|kas(?!ım)|kal[bp]|cil[dt]|saç|mide|bağırsa|uyku|stres|eklem|beyn|kan(?!ep|at|al|ca))${END}(?: \\p{L}+){0,2} (?:düzenle|koru|besle|gider|rahatlat|yatıştır)${END}`,
    `cil[dt]${END}(?: \\p{L}+){0,2} yenile${END}|(?:dökülme|selülit|tahriş|kaşındır|steril)${END}`,
    `(?:zeka|hafıza|beyin)${END}(?: \\p{L}+)? geliş${END}`,
    // Whoever believes it wears it in the rain, or drops it.
    `su geçirm${END}|(?:kırıl|çizil|karar(?:ma yap)?)m[ae](?:z|y[ae]n)${END}`,
    `(?:immun|digest|allerg|celiac|coeliac|diabet|pregnan|healthy|heal(?:s|ing)|cure|detox|antioxidant|diet|low[- ]calorie|sensitive skin|hypoallergen)${END}`,
  ],
  'good for': [
    // Not what is good for the mood.
    `(?<things>(?!ruh|moral|keyf|gün|insan)\\p{L}+)(?: da| de| çok| bile)? (?:iyi gel|faydalı|yararlı|derman)${END}`,
    'good for (?:your |the )?(?<things>\\p{L}+)',
  ],
})

const BETWEEN_THINGS = /,? (?:ve|veya|ya da|or|and) |, /

const EATEN = [...FOOD_KINDS, ...BEAUTY_KINDS].flatMap(({ tr }) => tr.nouns.split(', ')).filter(Boolean)
/** Food and cosmetics, which nobody calls a baby's unless they are. A blanket is as soft for anybody. */
const FOR_THE_BODY = anyOf(
  String.raw`(?:${EATEN.join('|')}|mama|püre|gıda|besin|yiyecek|bisküvi|pudra|deterjan|mendil|kolonya|merhem)(?:l[ae]r)?(?:s?[ıiuü]|[ıiuü]?m[ıiuü]z)?`,
)
const FOR_BABIES = claimPatterns({ good: ['bebe\\p{L}*'] })

/** What a product is free of, and what it is good for. What else is known of it tells whether it is eaten or put on. */
export const qualitiesIn = (text: string, known = text): Claim[] =>
  claimsIn(
    text,
    FOR_THE_BODY.test(plainLetters(known)) ? [...QUALITIES, ...FOR_BABIES] : QUALITIES,
    (found) =>
      (found.groups?.things ?? found[0])
        .split(BETWEEN_THINGS)
        .filter((thing) => !isHarmless(thing))
        // The beginning of a word outlasts a change of its ending: "bebek", "bebeğiniz".
        .map((thing) => thing.slice(0, 5).replace(/g$/, 'k')),
  )
