/*
 * Tells the shop what became of an imported list, one Disclosure for each kind of note with its
 * title, the number of names, advice where there is some, and the names. The order of the kinds
 * comes from IMPORT_NOTES and the wording from TEXTS, both looked up by `about`. Length is held in
 * check twice: a note with up to five names starts open and one with six starts closed, and names
 * past MOST_NAMED are only counted.
 */
import { defineTexts } from '#core/config/locale.ts'
import { Disclosure } from '#core/ui/page/Disclosure.tsx'
import { formatCount } from '#locale/numbers.ts'
import { useLocale } from '#locale/use-locale.ts'
import { IMPORT_NOTES, type ImportNote } from './import-file.ts'

/**
 * A kind added to ImportNote needs a title here before the type check passes. Advice is optional,
 * and its paragraph is left out where there is none.
 */
type Words = Record<ImportNote['about'], [title: string, advice?: string]>

/**
 * `more` takes the count as text, already formatted for the locale by the caller.
 */
const TEXTS = defineTexts<{ notes: Words; more: (count: string) => string }>({
  tr: {
    notes: {
      oldPlans: ['Planlı gönderisinde eski fiyat yazıyor', 'Saatine kadar düzeltmezsen paylaşılmaz.'],
      missing: [
        'Geçen listede vardı, bu listede yok',
        'Kartları olduğu gibi duruyor. Artık satmadıklarının stokunu 0 yap.',
      ],
      notOffered: ['Satışta değil', 'Kart açılmadı. Kartı olanlar tükendi sayılır.'],
      otherCurrency: ['Fiyatı alınmadı: TL değil', 'TL fiyatını yazıp listeyi yeniden yükle.'],
      withoutVat: ['Fiyatı alınmadı: KDV’siz', 'KDV dahil fiyatı yazıp listeyi yeniden yükle.'],
      noPrice: ['Fiyatı alınmadı: listede yok'],
      severalPrices: [
        'Fiyatı alınmadı: satırdan satıra değişiyor',
        'Her bedene ayrı kart açmak için bedeni ürün adına ekle.',
      ],
      lostPrice: ['Karttaki eski fiyatı silindi'],
      moneyDiscount: ['İndirimi alınmadı: yüzde değil', 'Yüzdesini yaz, örneğin %20.'],
      severalDiscounts: ['İndirimi alınmadı: satırdan satıra değişiyor'],
      lostDiscount: ['İndirimi bitti'],
      ownDiscount: ['Kartına yazdığın indirim duruyor'],
      partial: ['Stoku değişmedi: listede anlaşılmadı'],
      countedByStore: ['Stoku alınmadı: mağazan sayıyor'],
      ownPhoto: ['Senin fotoğrafın duruyor'],
      joined: ['Satırları tek kartta toplandı'],
      repeated: ['Aynı satır bir kez sayıldı'],
      guessedName: ['Ürün adları bu sütundan alındı'],
      unread: ['Okunmayan sütunlar'],
    },
    more: (count: string) => `ve ${count} tane daha`,
  },
  en: {
    notes: {
      oldPlans: [
        'A planned post tells an old price',
        'Unless you correct it by its time, it will not go out.',
      ],
      missing: [
        'In your last list, but not in this one',
        'Their cards stay as they were. Set the stock of those that you no longer sell to 0.',
      ],
      notOffered: ['Not on sale', 'They get no card. Those that have one count as sold out.'],
      otherCurrency: ['No price taken: not in TL', 'Enter the price in TL and upload the list again.'],
      withoutVat: ['No price taken: without VAT', 'Enter the price with VAT and upload the list again.'],
      noPrice: ['No price taken: the list has none'],
      severalPrices: [
        'No price taken: it differs from row to row',
        'For a card of each size, add the size to the product’s name.',
      ],
      lostPrice: ['The old price was taken off the card'],
      moneyDiscount: ['No discount taken: no percentage', 'Enter the percentage, such as 20%.'],
      severalDiscounts: ['No discount taken: it differs from row to row'],
      lostDiscount: ['The discount has ended'],
      ownDiscount: ['The discount that you typed on the card stays'],
      partial: ['Stock unchanged: the list is not clear'],
      countedByStore: ['No stock taken: your store counts it'],
      ownPhoto: ['Your own photo stays'],
      joined: ['Rows of one product became one card'],
      repeated: ['The same row was counted once'],
      guessedName: ['Names come from this column'],
      unread: ['Columns that were not read'],
    },
    more: (count) => `and ${count} more`,
  },
})

/** Few names are read at a glance. */
const MOST_OPEN = 5
/**
 * Limits how many list items one note can add to the page. Of 230 names, 200 are drawn and the
 * last line says that there are 30 more.
 */
const MOST_NAMED = 200

/**
 * Expects at most one note of each kind and no name twice within a note, since `about` and the
 * name serve as React keys.
 */
export function ImportNotes({ notes }: { notes: ImportNote[] }) {
  const { locale } = useLocale()
  const texts = TEXTS[locale]
  // Walks through the known kinds and picks the notes of each, so the order in which the notes
  // arrive does not matter. A kind that IMPORT_NOTES does not contain would not be shown.
  const sorted = IMPORT_NOTES.flatMap((known) => notes.filter(({ about }) => about === known))
  // The titles and advice are in the reader's language, but the names are the shop's own data:
  // their list is marked as Turkish and kept from being translated, whatever the locale.
  return (
    <div lang={locale} className="divide-y text-small">
      {sorted.map(({ about, names }) => {
        const [title, advice] = texts.notes[about]
        // Zero or negative up to MOST_NAMED names, and then the closing line is left out.
        const more = names.length - MOST_NAMED
        return (
          <Disclosure
            key={about}
            title={title}
            note={formatCount(names.length, locale)}
            startsOpen={names.length <= MOST_OPEN}
          >
            {advice && <p>{advice}</p>}
            <ul lang="tr" translate="no" className="grid gap-1 wrap-anywhere text-soft">
              {names.slice(0, MOST_NAMED).map((name) => (
                <li key={name}>{name}</li>
              ))}
            </ul>
            {more > 0 && <p>{texts.more(formatCount(more, locale))}</p>}
          </Disclosure>
        )
      })}
    </div>
  )
}
