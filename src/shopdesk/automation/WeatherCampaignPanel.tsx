/*
 * Asks for a campaign that fits the current weather in a city and shows it in place of the form.
 * The city comes from the profile's location until one is typed, and the product is free text that
 * a picked card can fill in. A request can also end without a campaign although nothing failed:
 * the weather data is not connected then, and the form stays, with a notice above it. A finished
 * campaign goes to the hand-over together with the card and product that were sent.
 */
import { useQuery } from '@tanstack/react-query'
import { CloudSun } from 'lucide-react'
import { type FormEvent, useState } from 'react'
import { profileQuery } from '#business/queries.ts'
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { useTyped } from '#core/typed/typed-store.ts'
import { TextField } from '#core/ui/form/TextField.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { Badge } from '#core/ui/status/Badge.tsx'
import { Notice } from '#core/ui/status/Notice.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { handOverText } from '#platforms/caption/hand-over.ts'
import { CardSelect } from '#shopdesk/products/CardSelect.tsx'
import { CAMPAIGN_TEXT_MAX } from './campaign.ts'
import { CampaignResult } from './CampaignResult.tsx'
import { weatherMutation } from './queries.ts'

const TEXTS = defineTexts({
  tr: {
    title: 'Hava Durumu Tetiklemeli Kampanyalar',
    hint: 'Şehrindeki o anki havadan (yağmur, ani soğuk, güneş) müşterine seslenen, sıcak ve zamanında gönderiler hazırla.',
    city: 'Şehir / Lokasyon',
    cityPlaceholder: 'Istanbul,TR veya Ankara,TR',
    product: 'Öne Çıkarılacak Ürün Bağlamı',
    productPlaceholder: 'Örn: Sıcak tutan keten hırka veya seramik fincan',
    create: 'Hava Kampanyası Üret',
    creating: 'Hava Durumu İnceleniyor…',
    notConnected: 'Hava verisi bağlı değil',
    ready: 'Hava durumuna özel anlık kampanya üretildi!',
    failed: 'Kampanya oluşturulamadı.',
    live: 'CANLI TETİKLEYİCİ',
    again: 'Yeni Şehir',
  },
  en: {
    title: 'Weather-triggered campaigns',
    hint: 'Create warm, timely posts that speak to your customers from the current weather in your city (rain, a sudden cold snap, sunshine).',
    city: 'City / location',
    cityPlaceholder: 'Istanbul,TR or Ankara,TR',
    product: 'Product to feature',
    productPlaceholder: 'E.g. A warm linen cardigan or a ceramic cup',
    create: 'Create weather campaign',
    creating: 'Checking the weather…',
    notConnected: 'Weather data is not connected',
    ready: 'Weather campaign created.',
    failed: "Couldn't create the campaign.",
    live: 'LIVE TRIGGER',
    again: 'New city',
  },
})

/** The weather is asked for with a country: "Urla,TR". */
const cityOf = (location = '') =>
  location
    .replace(/[,/·].*/, '')
    .trim()
    .replace(/.$/, '$&,TR')

export function WeatherCampaignPanel() {
  const texts = useTexts(TEXTS)
  // Undefined until the profile has come; the city field is empty until then, unless something was
  // typed.
  const profile = useQuery(profileQuery()).data?.profile
  const [typedCity, setCity] = useTyped<string | undefined>('weather-city', undefined)
  // `cityOf` keeps what stands before the first comma, slash or middle dot and adds the country:
  // "Kadıköy, İstanbul" becomes "Kadıköy,TR". An empty location stays empty, since the last
  // pattern needs a character to match. A typed city is used as it is, even when emptied, so the
  // profile's does not spring back.
  const city = typedCity ?? cityOf(profile?.location)
  const [cardId, setCardId] = useTyped<string | undefined>('weather-card', undefined)
  // Needs no undefined state as the city does: a card's name is copied in when it is picked, so
  // nothing is looked up later.
  const [product, setProduct] = useTyped('weather-product', '')
  // Kept apart from `answer`, which is just as empty before the first request as after one that
  // found no weather data.
  const [lacksWeather, setLacksWeather] = useState(false)
  // The result reads card and product from `request`, so they match the campaign on display and
  // not whatever the fields hold.
  const { send, isPending, answer, request, reset } = useChange(weatherMutation(texts.failed), {
    fallback: texts.failed,
    onDone(campaign) {
      // Set on both outcomes, so that a campaign also takes away the notice left by an earlier
      // try.
      setLacksWeather(!campaign)
      if (campaign) toast.success(texts.ready)
      else toast.error(texts.notConnected)
    },
  })

  function create(event: FormEvent) {
    event.preventDefault()
    // The product may be empty, the city may not: the button is off while the city is blank, and a
    // disabled submit button also stops Enter from submitting.
    void send({ card: cardId, data: { city, productContext: product.trim() } })
  }

  // The button under a result calls only `reset`, so the city, product and card are still filled
  // in when the form returns.
  return (
    <section className="grid grid-cols-1 gap-4">
      <div>
        <h2 className="text-section">{texts.title}</h2>
        <p className="mt-1 text-small text-soft">{texts.hint}</p>
      </div>
      {lacksWeather && <Notice tone="warning">{texts.notConnected}</Notice>}
      {answer ? (
        <CampaignResult
          campaign={answer}
          handOver={{
            card: request?.card,
            weatherCampaign: {
              caption: handOverText(answer),
              product: request?.data.productContext,
              angle: answer.campaignAngle,
            },
          }}
          againLabel={texts.again}
          onAgain={reset}
        >
          <p className="flex flex-wrap items-center gap-2 text-small font-semibold">
            <CloudSun />
            <span className="min-w-0 flex-auto">
              {answer.weather.city} · {answer.weather.temp}°C ({answer.weather.description})
            </span>
            <Badge variant="solid">{texts.live}</Badge>
          </p>
          <h3 className="text-section">{answer.campaignAngle}</h3>
          <p className="flex flex-wrap gap-2">
            {answer.suggestedProductTypes.map((type) => (
              <Badge key={type} variant="outline">
                {type}
              </Badge>
            ))}
          </p>
        </CampaignResult>
      ) : (
        <form className="grid grid-cols-1 gap-4" onSubmit={create}>
          <div className="flex flex-wrap items-end gap-4 *:flex-[1_1_14rem]">
            <TextField
              label={texts.city}
              placeholder={texts.cityPlaceholder}
              maxLength={CAMPAIGN_TEXT_MAX}
              value={city}
              onValue={setCity}
            />
            <CardSelect
              cardId={cardId}
              onPick={(card) => {
                // Unpicking a card clears the id but leaves the product text, since only a real
                // card writes its name below.
                setCardId(card?.id)
                // Cut to the limit because maxLength does not shorten a value set by code.
                if (card) setProduct(card.name.slice(0, CAMPAIGN_TEXT_MAX))
              }}
            />
            <TextField
              label={texts.product}
              placeholder={texts.productPlaceholder}
              maxLength={CAMPAIGN_TEXT_MAX}
              value={product}
              onValue={(typed) => {
                setProduct(typed)
                // The card's photo would show another product.
                setCardId(undefined)
              }}
            />
          </div>
          <WorkingButton
            type="submit"
            disabled={!city.trim()}
            working={isPending}
            workingLabel={texts.creating}
          >
            <CloudSun />
            {texts.create}
          </WorkingButton>
        </form>
      )}
    </section>
  )
}
