/*
 * Holds the built-in occasions in three tables, split by how their date is found: a fixed month
 * and day, a rule on weekdays, or a day of the Islamic calendar. No entry carries a year.
 * `specialDaysOfYear` works out the date for the year it is asked for, copies the occasion with
 * that date and sorts the result, so the order within the tables has no effect. The helpers at the
 * top build the occasions and compute plain `YYYY-MM-DD` dates in UTC.
 */
import { addDays } from '#locale/dates.ts'

/** A day that shops plan their posts around, whatever the year. */
export interface Occasion {
  /**
   * Identifies the occasion in code: `isRemembrance` compares it with fixed strings, days on one
   * date are sorted by it, and it goes to the server when a text is requested. Renaming a key
   * therefore means changing those places too.
   */
  key: string
  /**
   * `tr` and `en` are named after the locales, because the components read the title as
   * `day[locale]`.
   */
  tr: string
  en: string
  kind: 'commercial' | 'national' | 'religious'
  /** What a post for the day can say: a hint for the writer. */
  briefTr: string
  /**
   * Both hints are required, so a staff day, which has a single text, fills the two with the same
   * words.
   */
  briefEn: string
}

/**
 * The labels in the tuple are there for the reader only. The compiler does not notice a swapped
 * pair, so Turkish has to come first.
 */
type Both = [tr: string, en: string]

/**
 * Numbered as `getUTCDay` counts them, which `nthWeekday` relies on.
 */
const SUNDAY = 0
const MONDAY = 1
const THURSDAY = 4

/**
 * Takes the kind first and returns a maker for that kind, so the table entries need to give only a
 * key, the titles and the hints.
 */
const occasion =
  (kind: Occasion['kind']) =>
  (key: string, [tr, en]: Both, [briefTr, briefEn]: Both): Occasion => ({
    key,
    kind,
    tr,
    en,
    briefTr,
    briefEn,
  })
const commercial = occasion('commercial')
const national = occasion('national')
const religious = occasion('religious')

/**
 * Takes the month from 1, while `Date.UTC` counts from 0. Building the date in UTC matters because
 * `toISOString` prints UTC: local midnight in a zone ahead of it would come out as the day before.
 * A day past the month's end rolls over, so 30 February 2026 becomes 2026-03-02.
 */
export const dateOf = (year: number, month: number, day: number) =>
  new Date(Date.UTC(year, month - 1, day)).toISOString().slice(0, 10)

/** Here the weekdays count from 0 for Sunday. */
export function nthWeekday(year: number, month: number, weekday: number, n: number): string {
  // A date without a time is parsed as UTC, so the weekday has to be read in UTC as well.
  const first = new Date(dateOf(year, month, 1)).getUTCDay()
  // The remainder is the number of days from the 1st to the first such weekday, and adding 7 keeps
  // it from going negative. For the second Sunday of May 2027 the 1st is a Saturday, 6, so (0 - 6
  // + 7) % 7 = 1, and 1 + 1 + 7 gives 9 May.
  return dateOf(year, month, 1 + ((weekday - first + 7) % 7) + (n - 1) * 7)
}

/**
 * Months count from 1 here, as `dateOf` expects.
 */
export const FIXED_SPECIAL_DAYS: [month: number, day: number, Occasion][] = [
  [
    1,
    1,
    commercial(
      'yilbasi',
      ['Yılbaşı', "New Year's Day"],
      [
        'Yeni yıl dileği, müşterilere teşekkür, çalışma saatleri',
        'New year wishes, thanks to customers, opening hours',
      ],
    ),
  ],
  [
    2,
    14,
    commercial(
      'sevgililer',
      ['Sevgililer Günü', "Valentine's Day"],
      [
        'Sevgiliye hediye fikri, hediye paketi, son sipariş günü',
        'A gift idea for a loved one, gift wrapping, last order day',
      ],
    ),
  ],
  [
    3,
    8,
    national(
      'kadinlar',
      ['Dünya Kadınlar Günü', "International Women's Day"],
      [
        'Kutlama, kadın emeğine teşekkür, ekipteki kadınlar',
        "A greeting, thanks for women's work, the women of the team",
      ],
    ),
  ],
  [
    4,
    23,
    national(
      '23nisan',
      ['23 Nisan Ulusal Egemenlik ve Çocuk Bayramı', "National Sovereignty and Children's Day"],
      [
        'Bayram kutlaması, çocuklara bir dilek, çalışma saatleri',
        'A holiday greeting, a wish for children, opening hours',
      ],
    ),
  ],
  [
    5,
    1,
    national(
      '1mayis',
      ['Emek ve Dayanışma Günü', 'Labour Day'],
      ['Kutlama, ekibe teşekkür, çalışma saatleri', 'A greeting, thanks to the team, opening hours'],
    ),
  ],
  [
    5,
    19,
    national(
      '19mayis',
      ["19 Mayıs Atatürk'ü Anma, Gençlik ve Spor Bayramı", 'Youth and Sports Day'],
      [
        'Saygıyla anma, gençlere kutlama, sade bir mesaj',
        'A respectful remembrance, a greeting to the young, a plain message',
      ],
    ),
  ],
  [
    7,
    15,
    national(
      '15temmuz',
      ['15 Temmuz Demokrasi ve Milli Birlik Günü', 'Democracy and National Unity Day'],
      [
        'Sade ve saygılı bir anma, birlik mesajı, satış yok',
        'A plain and respectful remembrance, a word of unity, no selling',
      ],
    ),
  ],
  [
    8,
    30,
    national(
      '30agustos',
      ['30 Ağustos Zafer Bayramı', 'Victory Day'],
      [
        'Bayram kutlaması, saygı ve minnet, çalışma saatleri',
        'A holiday greeting, respect and gratitude, opening hours',
      ],
    ),
  ],
  [
    10,
    29,
    national(
      '29ekim',
      ['29 Ekim Cumhuriyet Bayramı', 'Republic Day'],
      [
        'Bayram kutlaması, bayraklı vitrin, çalışma saatleri',
        'A holiday greeting, the flag in the window, opening hours',
      ],
    ),
  ],
  [
    11,
    10,
    national(
      '10kasim',
      ["10 Kasım Atatürk'ü Anma Günü", 'Atatürk Memorial Day'],
      [
        'Sade ve saygılı bir anma, satış yok, ürün ve fiyat yok',
        'A plain and respectful remembrance, no selling, no product or price',
      ],
    ),
  ],
  [
    11,
    24,
    commercial(
      'ogretmenler',
      ['Öğretmenler Günü', "Teachers' Day"],
      [
        'Öğretmenlere teşekkür, küçük bir hediye fikri, son sipariş günü',
        'Thanks to teachers, a small gift idea, last order day',
      ],
    ),
  ],
  [
    12,
    31,
    commercial(
      'yilbasi-gecesi',
      ['Yılbaşı gecesi', "New Year's Eve"],
      [
        'Yıla veda, son dakika hediyesi, kapanış saati',
        'A farewell to the year, a last-minute gift, closing time',
      ],
    ),
  ],
]

/**
 * Each rule gets the year and returns the full date. Black Friday is counted as the day after the
 * fourth Thursday, since the fourth Friday can be a week too early: November 2024 began on a
 * Friday, so its fourth Friday was the 22nd, while the rule gives 28 + 1 = 29.
 */
export const WEEKDAY_SPECIAL_DAYS: [dateIn: (year: number) => string, Occasion][] = [
  [
    (year) => nthWeekday(year, 5, SUNDAY, 2),
    commercial(
      'anneler',
      ['Anneler Günü', "Mother's Day"],
      [
        'Annelere kutlama, hediye fikri, son sipariş günü',
        'A greeting to mothers, a gift idea, last order day',
      ],
    ),
  ],
  [
    (year) => nthWeekday(year, 6, SUNDAY, 3),
    commercial(
      'babalar',
      ['Babalar Günü', "Father's Day"],
      [
        'Babalara kutlama, hediye fikri, son sipariş günü',
        'A greeting to fathers, a gift idea, last order day',
      ],
    ),
  ],
  [
    (year) => nthWeekday(year, 9, MONDAY, 2),
    commercial(
      'okul',
      ['Okulların açılışı (tahmini)', 'Back to school (estimated)'],
      [
        'Öğrencilere başarı dileği, okula uygun bir ürün, velilere bir ipucu',
        'Good luck to pupils, a product for school, a tip for parents',
      ],
    ),
  ],
  [
    (year) => addDays(nthWeekday(year, 11, THURSDAY, 4), 1),
    commercial(
      'efsane-cuma',
      ['Efsane Cuma', 'Black Friday'],
      [
        'İndirim oranı, öne çıkan ürünler, kampanyanın son günü',
        'The discount rate, featured products, the last day of the sale',
      ],
    ),
  ],
]

/**
 * Month and day are those of the Islamic calendar, and the offset is added to the date found. An
 * eve is counted back from its feast because the month before may have 29 or 30 days.
 * `specialDaysOfYear` also scans the following year for negative offsets, but not for positive
 * ones, so a positive offset that crosses the new year would be lost.
 */
export const HIJRI_SPECIAL_DAYS: [month: number, day: number, offset: number, Occasion][] = [
  [
    9,
    1,
    0,
    religious(
      'ramazan',
      ['Ramazan başlangıcı', 'Start of Ramadan'],
      [
        'Ramazan dileği, iftara uygun bir ürün, çalışma saatleri',
        'Ramadan wishes, a product for iftar, opening hours',
      ],
    ),
  ],
  [
    10,
    1,
    -1,
    religious(
      'ramazan-arife',
      ['Ramazan Bayramı arifesi', 'Eid al-Fitr eve'],
      ['Bayram hazırlığı, son siparişler, kapanış saati', 'Getting ready for Eid, last orders, closing time'],
    ),
  ],
  [
    10,
    1,
    0,
    religious(
      'ramazan-bayrami',
      ['Ramazan Bayramı', 'Eid al-Fitr'],
      [
        'Bayram kutlaması, müşterilere teşekkür, bayramda çalışma saatleri',
        'An Eid greeting, thanks to customers, holiday opening hours',
      ],
    ),
  ],
  [
    12,
    10,
    -1,
    religious(
      'kurban-arife',
      ['Kurban Bayramı arifesi', 'Eid al-Adha eve'],
      [
        'Bayram hazırlığı, yola çıkanlara iyi yolculuklar, kapanış saati',
        'Getting ready for Eid, safe travels, closing time',
      ],
    ),
  ],
  [
    12,
    10,
    0,
    religious(
      'kurban-bayrami',
      ['Kurban Bayramı', 'Eid al-Adha'],
      [
        'Bayram kutlaması, paylaşma dileği, bayramda çalışma saatleri',
        'An Eid greeting, a wish of sharing, holiday opening hours',
      ],
    ),
  ],
]
