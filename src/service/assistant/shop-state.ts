/*
 * Tells in words what the shop's records hold on posting hours, stock and orders, and what
 * automation does. Each subject is a function of workspace and locale that returns a finished text
 * with links and bold in the chat's markup. SHOP_STATE collects them by subject, so the shop's own
 * answer can pick one while the provider's prompt takes them all. Product names go through
 * withoutMarkup before they are set into that markup.
 */
import { defineTexts, type Locale } from '#core/config/locale.ts'
import { formatCount } from '#locale/numbers.ts'
import { translateHoursNote } from '#planning/chat/chat.ts'
import { countOrdersOfWeek, orders } from '#service/orders/orders.ts'
import { listCards } from '#service/products/cards.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { stockKeepersOf } from '#service/stores/stock-keepers.ts'
import { ORDER_STATUSES } from '#shopdesk/orders/order.ts'
import { cardLabel, stockState } from '#shopdesk/products/product-card.ts'
import { postingAdviceOf } from './advice.ts'

/**
 * Limits the products named in one answer; the rest are given as a number.
 */
const MOST_NAMES = 20

const TEXTS = defineTexts({
  tr: {
    hours: 'Paylaşım saatlerin:',
    plan: 'Bu saatlere [Takvim](/calendar) sayfasından gönderi planlayabilirsin.',
    noStock:
      'Stok tuttuğun bir ürün kartı yok. Stok sayısını [Ürünler](/urunler) sayfasında karta ekleyebilirsin.',
    enough: (count: string) => `Stok tuttuğun ${count} ürünün hiçbiri bitmedi ya da azalmadı.`,
    short: 'Stoğu biten ya da azalan ürünlerin:',
    soldOut: 'tükendi',
    // Takes a plain number, unlike the other counts in these texts, which arrive already formatted
    // for the locale.
    left: (count: number) => `${count} adet kaldı`,
    more: (count: string) => `ve ${count} ürün daha`,
    updateStock: 'Sayıyı düzeltmek için ürünün adına dokun.',
    storeStock: 'Bu stokları bağlı mağazan sayıyor; oradan düzelt.',
    noOrders: 'Henüz siparişin yok. İlkini [Siparişler](/siparisler) sayfasında ekleyebilirsin.',
    orders: (week: string, count: string) =>
      `Son 7 günde **${week}** sipariş aldın. Toplam ${count} siparişin var:`,
    seeOrders:
      'Hepsi durumuyla birlikte [Siparişler](/siparisler) sayfasında. Kargo firmasından takip bilgisi alınmaz.',
    automation: `Otomasyon şunları yapar:
- Stoğu biten bir ürünün planlı gönderisi saati gelince paylaşılmaz; bunu Bugün sayfasında görürsün.
- Mağazandan gelen ürünü, fiyatı ve stoğuyla ürün kartı olarak kaydeder.
- Elde kalan ürün ya da hava durumu için, sen isteyince kampanya metni yazar.

Ayrıntılar [Otomasyon](/otomasyon) sayfasında.`,
  },
  en: {
    hours: 'Your hours for posting:',
    plan: 'You can plan a post for them in the [calendar](/calendar).',
    noStock: 'None of your product cards keeps a stock count. You can add one under [Products](/urunler).',
    // With the number after the colon, the sentence is as right for one product as for many.
    enough: (count) => `Nothing is low or sold out. Products with a stock count: ${count}.`,
    short: 'These products are sold out or low:',
    soldOut: 'sold out',
    left: (count) => `${count} left`,
    more: (count) => `and ${count} more`,
    updateStock: 'To correct a count, tap the product’s name.',
    storeStock: 'Your connected store counts these, so correct them there.',
    noOrders: 'You have no orders yet. You can add the first under [Orders](/siparisler).',
    orders: (week, count) => `Orders in the last 7 days: **${week}**. Your orders, ${count} in all:`,
    seeOrders:
      'Each stands with its state under [Orders](/siparisler). No tracking is fetched from carriers.',
    automation: `This is what automation does:
- A planned post whose product has sold out is not shared when its time comes; Today tells you so.
- It saves a product that your store reports as a card, with its price and stock.
- When you ask, it writes a campaign for slow stock or for the weather.

The details are under [Automation](/otomasyon).`,
  },
})

/** A name may come from a feed or a store, and must not turn into a link or a list of its own. */
export const withoutMarkup = (name: string) => name.replace(/[*`[\]\s]+/g, ' ').trim()

const bullets = (lines: string[]) => lines.map((line) => `- ${line}`).join('\n')

function hours(workspaceId: WorkspaceId, locale: Locale): string {
  const { hoursLabel, note } = postingAdviceOf(workspaceId, locale)
  return `${TEXTS[locale].hours} **${hoursLabel}**\n\n${translateHoursNote(note, locale)} ${TEXTS[locale].plan}`
}

function stock(workspaceId: WorkspaceId, locale: Locale): string {
  const texts = TEXTS[locale]
  // A card without a count is left out from the start. It is neither called sold out nor included
  // in the number that `enough` reports.
  const counted = listCards(workspaceId, stockKeepersOf(workspaceId)).filter(
    (card) => card.hasStock && card.stockCount !== null,
  )
  // Sorted with the emptiest first, so that the limit on names drops the products with the most
  // left.
  const short = counted
    .filter((card) => stockState(card) !== 'in')
    .map((card) => {
      // Cleaned before it goes between brackets, where a “]” in the name would end the link early.
      const name = withoutMarkup(cardLabel(card))
      // A card whose stock a store keeps is shown in bold and not as a link, because its count is
      // corrected in that store. The `?? 0` is there for the type alone, since `counted` holds no
      // null.
      return {
        name: card.stockKeptBy ? `**${name}**` : `[${name}](/urunler?kart=${card.id})`,
        count: card.stockCount ?? 0,
        isOwn: !card.stockKeptBy,
      }
    })
    .sort((one, other) => one.count - other.count)
  // Must come before the next check: without counted cards `short` is empty too, and the answer
  // would claim that nothing is low.
  if (counted.length === 0) return texts.noStock
  if (short.length === 0) return texts.enough(formatCount(counted.length, locale))

  // A count of zero or below reads as sold out, one of 2 as “2 left”.
  const lines = short
    .slice(0, MOST_NAMES)
    .map(({ name, count }) => `${name}: ${count > 0 ? texts.left(count) : texts.soldOut}`)
  // With 23 short products the list names 20 and ends with a line for the other 3.
  if (short.length > MOST_NAMES) lines.push(texts.more(formatCount(short.length - MOST_NAMES, locale)))
  // One card of the shop's own is enough for the hint about tapping a name, as only such names are
  // links. The hint about the store appears when the store counts them all.
  return `${texts.short}\n${bullets(lines)}\n\n${short.some(({ isOwn }) => isOwn) ? texts.updateStock : texts.storeStock}`
}

/** Counts only: an order's title may hold a customer's name. */
function orderCounts(workspaceId: WorkspaceId, locale: Locale): string {
  const texts = TEXTS[locale]
  const total = orders.count(workspaceId)
  // Returns before the tally, so an empty list of statuses is not shown to a shop without orders.
  if (total === 0) return texts.noOrders
  const counts = orders.tally(workspaceId, 'status')
  // The lines follow the order of ORDER_STATUSES, not that of the tally. A status without orders
  // gives an empty array, which flatMap drops.
  const lines = Object.entries(ORDER_STATUSES).flatMap(([status, label]) =>
    counts[status] ? `${label[locale]}: ${formatCount(counts[status], locale)}` : [],
  )
  // If no figure for the week comes back, it is shown as 0.
  const week = countOrdersOfWeek(workspaceId) ?? 0
  return `${texts.orders(formatCount(week, locale), formatCount(total, locale))}\n${bullets(lines)}\n\n${texts.seeOrders}`
}

/** What the records say on each subject, in the chat's markup. A provider is told the same. */
export const SHOP_STATE = {
  hours,
  stock,
  orders: orderCounts,
  // Takes the workspace without using it, so that callers can treat every entry alike.
  automation: (_: WorkspaceId, locale: Locale) => TEXTS[locale].automation,
}
