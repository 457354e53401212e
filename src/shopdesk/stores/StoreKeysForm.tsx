/*
 * Collects the address and keys for one chosen site and sends them to be connected. The choice and
 * each site's address go through the typed store, while the keys stay in component state, sorted
 * by site. From these the form works out which field is still empty, and from the last answer
 * which field the service refused; both end up as the error text of a single field. A submit with
 * a gap sends nothing, and a success clears the keys of the site that was sent.
 */
import { type FormEvent, useState } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { FailureLine } from '#core/errors/FailureLine.tsx'
import { useTyped } from '#core/typed/typed-store.ts'
import { SelectField } from '#core/ui/form/SelectField.tsx'
import { SERVICE_KEY } from '#core/ui/form/service-key.ts'
import { TextField } from '#core/ui/form/TextField.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useLocale } from '#locale/use-locale.ts'
import { connectStoreMutation } from './queries.ts'
import { findStorePlatform, STORE_PLATFORMS } from './store-platforms.ts'
import { FIELD_REFUSALS } from './store.ts'

const TEXTS = defineTexts({
  tr: {
    address: 'Mağaza adresi',
    noToken: 'Bu siteye token yazılmaz. XML’i Otomasyon’dan içe aktar.',
    missing: 'Bu alan boş kalamaz.',
    connect: 'Mağazayı bağla',
    saving: 'Kaydediliyor…',
    connected: 'Mağaza bağlandı.',
    failed: 'Kaydedilemedi.',
  },
  en: {
    address: 'Store address',
    noToken: 'This site takes no token. Import the XML from Automation.',
    missing: 'This field cannot be empty.',
    connect: 'Connect store',
    saving: 'Saving…',
    connected: 'Store connected.',
    failed: 'Could not save.',
  },
})

/**
 * Stands for a site with nothing typed yet and is also what a success puts back. It is shared, so
 * it must be replaced and not changed in place.
 */
const NO_KEYS = { token: '', extra: '' }

/** The field that the service has found wrong. */
const refusedField = (reason: string) =>
  Object.values(FIELD_REFUSALS).find(({ tr, en }) => reason === tr || reason === en)?.field

export function StoreKeysForm() {
  const { locale } = useLocale()
  const texts = TEXTS[locale]
  // An arrow key in the list chooses another site at once: back on the first one, what was typed stands there again.
  const [storeId, setStoreId] = useTyped<string>('store-site', STORE_PLATFORMS[0].id)
  // The site is part of the key, so each site has an address of its own and a change of site
  // brings up another one.
  const [shopUrl, setShopUrl] = useTyped(`store-${storeId}`, '')
  // Secrets by site id. They live in component state alone and are gone when the form unmounts.
  const [allKeys, setAllKeys] = useState<Record<string, typeof NO_KEYS>>({})
  const keys = allKeys[storeId] ?? NO_KEYS
  // Replaces the whole pair for one site, so callers spread the current keys first or the other
  // secret would be lost.
  const setKeys = (typed: typeof NO_KEYS, site = storeId) => setAllKeys((all) => ({ ...all, [site]: typed }))
  const [wasTried, setWasTried] = useState(false)
  const connecting = useChange(connectStoreMutation(), {
    inForm: texts.failed,
    onDone(_answer, sent) {
      toast.success(texts.connected)
      // Clears the site that was sent and not the one on show, since another may have been chosen
      // while the answer was on its way.
      setKeys(NO_KEYS, sent.storeId)
      setWasTried(false)
    },
  })
  // The id is a plain string from the typed store and may match no platform; the first entry then
  // supplies the labels.
  const platform = findStorePlatform(storeId) ?? STORE_PLATFORMS[0]
  // A marketplace's label names its id; any other is an example of an address.
  const asksAddress = platform.shopLabel.includes('.')
  // The order here is the order in which gaps are reported. An empty extraLabel spreads to
  // nothing, so a site without a second secret is not held up by one.
  const asked = {
    shopUrl,
    token: keys.token,
    ...(platform.extraLabel && { extra: keys.extra }),
  }
  // Names the first field that is blank, where spaces count as blank: an address with a token of '
  // ' gives 'token'. A site without an adapter shows no token field, so something is missing there
  // whatever the address, and connect does not send.
  const missing = Object.entries(asked).find(([, typed]) => !typed.trim())?.[0]
  // Found by comparing the message with both languages of each known sentence, so rewording a
  // sentence on one side alone would leave its field unmarked. While a field is found, the line
  // under the button stays empty.
  const refused = refusedField(connecting.error?.message ?? '')

  function faultIn(field: keyof typeof asked) {
    if (wasTried && field === missing) return texts.missing
    // The refusal stands as long as the field holds exactly what was sent. One changed character
    // hides it, and typing the old value again brings it back.
    return field === refused && connecting.request?.[field] === asked[field] && connecting.error?.message
  }

  function choose(site: string) {
    setStoreId(site)
    setWasTried(false)
    // Without this, the last site's refusal could stay on view under the new one.
    connecting.reset()
  }

  function connect(event: FormEvent) {
    event.preventDefault()
    setWasTried(true)
    // An earlier answer is dropped here, so that it does not stand beside the new message about
    // the empty field.
    if (missing) connecting.reset()
    else void connecting.send({ storeId, shopUrl, ...keys })
  }

  return (
    <form className="grid grid-cols-1 gap-4" onSubmit={connect}>
      <SelectField
        label="Site"
        hint={locale === 'en' ? platform.helpEn : platform.helpTr}
        value={storeId}
        onValue={choose}
      >
        {STORE_PLATFORMS.map(({ id, tr, write }) => (
          <option key={id} value={id}>
            {write ? tr : `${tr} (XML)`}
          </option>
        ))}
      </SelectField>
      <TextField
        label={asksAddress ? texts.address : platform.shopLabel}
        placeholder={platform.shopLabel}
        inputMode={platform.id === 'trendyol' ? 'numeric' : 'url'}
        autoComplete="off"
        autoCapitalize="none"
        value={shopUrl}
        error={faultIn('shopUrl')}
        onValue={setShopUrl}
      />
      {platform.write ? (
        <TextField
          label={platform.tokenLabel}
          {...SERVICE_KEY}
          value={keys.token}
          error={faultIn('token')}
          onValue={(token) => setKeys({ ...keys, token })}
        />
      ) : (
        <p className="text-small text-soft">{texts.noToken}</p>
      )}
      {platform.extraLabel && (
        <TextField
          label={platform.extraLabel}
          {...(platform.id === 'hepsiburada' ? { autoComplete: 'off' } : SERVICE_KEY)}
          value={keys.extra}
          error={faultIn('extra')}
          onValue={(extra) => setKeys({ ...keys, extra })}
        />
      )}
      <WorkingButton
        type="submit"
        variant="outline"
        disabled={!platform.write}
        working={connecting.isPending}
        workingLabel={texts.saving}
      >
        {texts.connect}
      </WorkingButton>
      <FailureLine error={refused ? null : connecting.error} fallback={texts.failed} />
    </form>
  )
}
