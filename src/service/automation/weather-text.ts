/*
 * Writes a weather campaign out of fixed sentences. The weather is reduced to one of four moods,
 * and the mood picks the angle, line, product types and hashtag in the asked language. The city,
 * the temperature and the shop's own product text are then set into the caption. The same input
 * gives the same campaign.
 */
import { defineTexts, type Locale } from '#core/config/locale.ts'
import { asSentence, plainLetters } from '#locale/letters.ts'
import { asTag } from '#service/writer/own/write-hashtags.ts'
import type { WeatherCampaignResult, WeatherRequest } from '#shopdesk/automation/campaign.ts'
import type { Weather } from './weather.ts'

/**
 * 10 itself is mild and 27 is already hot.
 */
const COLD_BELOW = 10
const HOT_FROM = 27

/**
 * Both languages need all four moods, as the result of `moodOf` is used as a key here.
 */
const WORDS = defineTexts({
  tr: {
    // Gives for example “İzmir bugün 12°C, bulutlu.”
    today: (city: string, sky: string) => `${city} bugün ${sky}.`,
    suggestion: 'Bugünün önerisi:',
    call: 'Bilgi ve sipariş için mesaj yazman yeterli.',
    wet: {
      angle: 'Yağmurlu güne küçük bir keyif',
      line: 'Böyle günlerde en güzeli, kendine küçük bir keyif ayırmak.',
      types: ['Sıcak içecekler', 'Ev keyfi ürünleri', 'Yağmurluk ve şemsiye'],
      tag: '#yağmurlugün',
    },
    cold: {
      angle: 'Soğuk güne sıcak bir mola',
      line: 'Dışarısı soğukken içini ısıtacak bir şey iyi gelir.',
      types: ['Sıcak içecekler', 'Örgü ve yün ürünler', 'Mum ve ev tekstili'],
      tag: '#soğukhava',
    },
    hot: {
      angle: 'Sıcak güne ferah bir mola',
      line: 'Bu sıcakta küçük bir mola herkesin hakkı.',
      types: ['Soğuk içecekler', 'İnce kumaşlar', 'Şapka ve plaj ürünleri'],
      tag: '#sıcakhava',
    },
    mild: {
      angle: 'Güne küçük bir güzellik',
      line: 'Güne küçük bir güzellik katmanın tam zamanı.',
      types: ['Çiçek ve hediyelik', 'Atıştırmalıklar', 'Mevsimlik giyim'],
      tag: '#bugün',
    },
  },
  en: {
    today: (city: string, sky: string) => `${city} today: ${sky}.`,
    suggestion: 'Today’s pick:',
    call: 'Send us a message to ask or to order.',
    wet: {
      angle: 'A small treat for a rainy day',
      line: 'Days like this are made for a small treat.',
      types: ['Hot drinks', 'Things for a day at home', 'Raincoats and umbrellas'],
      tag: '#rainyday',
    },
    cold: {
      angle: 'A warm break on a cold day',
      line: 'When it is cold outside, something that warms the heart does good.',
      types: ['Hot drinks', 'Knitwear and wool', 'Candles and home textiles'],
      tag: '#coldday',
    },
    hot: {
      angle: 'A cool break on a hot day',
      line: 'In this heat everybody deserves a little break.',
      types: ['Cold drinks', 'Light fabrics', 'Hats and beachwear'],
      tag: '#hotday',
    },
    mild: {
      angle: 'A little something for the day',
      line: 'Just the time to add a little something to the day.',
      types: ['Flowers and gifts', 'Snacks', 'Clothes of the season'],
      tag: '#today',
    },
  },
})

/**
 * Rain outweighs the temperature: a shower at 30 degrees is `wet`, not `hot`.
 */
function moodOf({ temp, description }: Weather): 'wet' | 'cold' | 'hot' | 'mild' {
  // Both languages are tried, since the description does not depend on the reader's locale. The
  // patterns have no Turkish letters because `plainLetters` has been over the text; a new word
  // must be spelt that way too. “Light snow” matches none of them, and at -2 it is `cold`.
  if (/yagmur|saganak|cisenti|rain|shower|drizzle/.test(plainLetters(description))) return 'wet'
  if (temp < COLD_BELOW) return 'cold'
  return temp >= HOT_FROM ? 'hot' : 'mild'
}

export function ownWeatherCampaign(
  { city: place, productContext }: WeatherRequest,
  weather: Weather,
  locale: Locale,
): WeatherCampaignResult {
  const words = WORDS[locale]
  const { angle, line, types, tag } = words[moodOf(weather)]
  // “Izmir, Türkiye” becomes “Izmir”, for the caption, the hashtags and the answer alike.
  const city = place.replace(/,.*/, '').trim()
  // The temperature is rounded for the text alone: 26.6 reads as 27°C, yet its mood is `mild`.
  // Without a product text the middle paragraph drops out below, and no blank gap is left.
  const paragraphs = [
    `${words.today(city, `${Math.round(weather.temp)}°C, ${weather.description}`)} ${line}`,
    productContext && `${words.suggestion} ${asSentence(productContext, locale)}`,
    words.call,
  ]
  return {
    weather: { city, ...weather },
    campaignAngle: angle,
    suggestedProductTypes: types,
    caption: paragraphs.filter(Boolean).join('\n\n'),
    // "Istanbul" is typed without its dot, and must not become "ıstanbul".
    hashtags: [...asTag(city, 'en'), tag, ...asTag(productContext, locale)],
  }
}
