/*
 * Turns an error code from the page's address into a sentence for the person who tried to connect
 * an account, in Turkish or English. The texts are kept by locale and then by code. As an address
 * can hold any string, a code is looked up only after a check that the table has it, and all
 * others get one general sentence.
 */
import { defineTexts, type Locale } from '#core/config/locale.ts'

/**
 * Serves as a key in both tables, so the value has to equal the code that the server sends. A
 * change on one side alone would bring up the general sentence.
 */
export const OWNER_ONLY = 'only_owner_can_connect'
/**
 * Put into both `instance` texts as the sample address, so the two languages cannot drift apart.
 */
export const EXAMPLE_MASTODON_SERVER = 'mastodon.social'

/**
 * Two codes, `missing_permission` and `scope_missing`, mean the same to the person. The sentence
 * is kept once and read into both entries of each language.
 */
const MISSING_PERMISSION = defineTexts({
  tr: 'İzin eksik: Paylaşım yapabilmek için istenen izinlerin tümünü onaylayın.',
  en: 'Missing permissions: Please grant all requested permissions to allow publishing.',
})

/** By the code that the server puts into `?error=`. */
const CONNECT_ERROR_TEXTS = defineTexts({
  tr: {
    [OWNER_ONLY]: 'Yalnızca çalışma alanı yöneticisi hesap bağlayabilir.',
    denied: 'İzin ekranı kapatıldı. Hesap bağlanmadı.',
    missing:
      'Bu platform şu an bağlanamıyor: Pelora uygulama anahtarı tanımlı değil. Bu sırada gönderiyi indirip platformun uygulamasından yükleyebilirsin.',
    exchange: 'Bağlantı tamamlanamadı. Yeniden bağla.',
    state: 'Bağlantı isteğinin süresi doldu. Yeniden dene.',
    other_person: 'Bu bağlantıyı başka bir Pelora hesabı başlattı. O hesapla giriş yapıp yeniden bağla.',
    store: 'Bağlantı kaydedilemedi. Yeniden bağla.',
    personal:
      'Bu Instagram kişisel hesap. Ayarlar, Hesap türü ve araçlar, Profesyonel hesaba geç (işletme veya içerik üretici). Sonra yeniden Bağla.',
    tester:
      'Bu hesap şu an test aşamasında olmayan bir hesap. Uygulama yayına alındığında bağlayabileceksin.',
    soon: 'Platform Pelora uygulamasını incelediği için doğrudan bağlama şimdilik davetli hesaplara açık. Erişim için Destek’e yaz ya da gönderiyi indirip platform uygulamasından paylaş.',
    no_page:
      'Yönettiğiniz bir Facebook Sayfası bulunamadı veya sayfa seçilmedi. İzin ekranında tüm sayfaları seçtiğinizden emin olun.',
    missing_permission: MISSING_PERMISSION.tr,
    scope_missing: MISSING_PERMISSION.tr,
    x_denied: 'X yetkilendirmesi tamamlanamadı veya izin verilmedi.',
    linkedin_denied: 'LinkedIn yetkilendirmesi tamamlanamadı veya izin verilmedi.',
    instance: `Mastodon sunucusuna ulaşılamadı ya da uygulama kaydını kabul etmedi. Adresi kontrol et (ör. ${EXAMPLE_MASTODON_SERVER}).`,
    taken: 'Bu hesap başka bir Dovrel Works hesabına bağlı. Önce oradan bağlantıyı kaldır.',
    fbpick: 'Birden çok Facebook Sayfan var. Bağlamak istediğini aşağıdan seç.',
  },
  en: {
    [OWNER_ONLY]: 'Only workspace owner can connect accounts.',
    denied: "The permission screen was closed. The account wasn't connected.",
    missing:
      'This platform cannot be connected right now: the Pelora app keys for it are not set. Download the post and upload it in the platform app meanwhile.',
    exchange: "Couldn't finish connecting. Try connecting again.",
    state: 'The connect request expired. Try again.',
    other_person:
      'Another Pelora account began this connection. Sign in with that account and connect again.',
    store: "Couldn't save the connection. Try connecting again.",
    personal:
      'This is a personal Instagram account. Go to Settings, Account type and tools, Switch to professional account (business or creator), then tap Connect again.',
    tester: "This account isn't in the app's test group yet. You can connect it once the app goes live.",
    soon: 'Direct connecting is limited to invited accounts while the platform reviews the Pelora app. Ask support for access, or download the post and share it in the platform app.',
    no_page:
      'No Facebook Page was selected or found. Make sure to select all Pages during permission approval.',
    missing_permission: MISSING_PERMISSION.en,
    scope_missing: MISSING_PERMISSION.en,
    x_denied: 'X authorization was cancelled or denied.',
    linkedin_denied: 'LinkedIn authorization was cancelled or denied.',
    instance: `Couldn't reach that Mastodon server or it refused app registration. Check the address (e.g. ${EXAMPLE_MASTODON_SERVER}).`,
    taken: 'This account is already linked to another Dovrel Works workspace. Disconnect it there first.',
    fbpick: 'You manage more than one Facebook Page. Pick the one to connect below.',
  },
})

/**
 * Also answers an empty code, since the tables have no such key.
 */
const UNKNOWN_ERROR = defineTexts({ tr: 'Hesap bağlanamadı.', en: "Couldn't connect the account." })

/**
 * Taken from the Turkish table, so a code added there widens the type by itself. If the English
 * table lacked it, the lookup would still give the general English sentence, because the check
 * runs on the table of the asked locale.
 */
export type ConnectErrorCode = keyof typeof CONNECT_ERROR_TEXTS.tr

/**
 * `denied` with `en` gives the English text about the closed permission screen, and without a
 * locale the Turkish one. An unlisted `abc` gives "Hesap bağlanamadı."
 */
export function connectErrorMessage(code: string, locale: Locale = 'tr'): string {
  const texts = CONNECT_ERROR_TEXTS[locale]
  // A plain lookup or `in` would also find what objects inherit: `constructor` as a code would
  // return a function instead of a text. `Object.hasOwn` rules that out, and it is what makes the
  // cast to `ConnectErrorCode` hold.
  return Object.hasOwn(texts, code) ? texts[code as ConnectErrorCode] : UNKNOWN_ERROR[locale]
}
