/*
 * Walks a platform's reviewer through the app in Turkish, with a section each for Meta, TikTok and
 * Google with YouTube. Each section names the permissions asked for and their reasons, then
 * numbers the steps that show them in use. The steps are fixed lists, apart from the first one for
 * Meta, which depends on the sign-in options that a query loads.
 */
import { useQuery } from '@tanstack/react-query'
import { signInOptionsQuery } from '#accounts/sign-in/queries.ts'
import { PRODUCT_ORIGIN } from '#core/config/hosts.ts'
import { DEMO_INSTAGRAM_HANDLE, MAKER_NAME } from '#core/config/maker.ts'
import { LegalSection } from '#core/ui/page/LegalSection.tsx'
import { LegalPageLayout } from './LegalPageLayout.tsx'

/**
 * The key is printed as the permission's name and the value as its reason, in the order written
 * here. The four that start with `instagram_` are the four permissions that a step in `META_STEPS`
 * speaks of, so the two must change together.
 */
const META_SCOPES = {
  instagram_business_basic: 'bağlanan profesyonel hesabın adını göstermek',
  instagram_business_content_publish: 'onaylanan gönderiyi o hesapta yayınlamak',
  instagram_business_manage_comments: 'istenirse o gönderinin yorumlarını kapatmak',
  instagram_business_manage_insights: 'ayarlarda kısa bir erişim özeti göstermek',
  pages_show_list: 'kullanıcıya yönettiği Facebook Sayfasını seçtirmek',
  pages_manage_posts: 'onaylanan gönderiyi o Sayfada yayınlamak',
  pages_read_engagement: 'Sayfa gönderisinin oluştuğunu doğrulamak',
}

/**
 * The page puts a sign-in step before these, so the first entry here becomes number 2. Quoted
 * words name buttons and sections of the app; renaming one there means changing the step too.
 */
const META_STEPS = [
  'Gizlilik ve veri silme sayfalarını aç.',
  'Ayarlar\'dan "Bağlı hesaplar" bölümüne gir ve "Bağla" düğmesine bas; izin ekranı açılır.',
  "Profesyonel bir hesap olan demo hesabıyla Instagram'ın izin ekranındaki dört izni göster.",
  'Facebook Sayfasını bağla.',
  'Yeni bir gönderide görseli seç, "Oluştur" düğmesine bas ve çıkan soruya "Hazırla" de.',
  'Açılan taslakta görseli ve satış metnini göster; Instagram ve Facebook Sayfası seçili olsun.',
  '"Paylaş" düğmesine bas. Her platformun sonucu kendi satırında Türkçe yazar; birindeki hata ötekini durdurmaz.',
  'Başarısız bir satır varsa "Başarısızları yeniden dene" düğmesini kullan.',
  'Bağlantıyı kes; erişim anahtarı hiçbir ekranda görünmez.',
]

/**
 * Complete as it stands, with sign-in and connecting in its first step. The step that picks
 * "Yalnız ben" by hand fits the section's own text, which says that this choice does not come
 * preselected.
 */
const TIKTOK_STEPS = [
  'Giriş yap ve "Bağlı hesaplar" bölümünden TikTok\'u bağla.',
  "Kendi çektiğin, başkasına ait müzik içermeyen bir ürün videosu ekle ve TikTok'u seç.",
  '"Oluştur" düğmesine bas, çıkan soruya "Hazırla" de; taslak açılır.',
  '"Paylaş" düğmesine bas. Hesabın adı ve fotoğrafıyla birlikte gizlilik, yorum, düet, birleştirme, ticari içerik ve müzik onayı ayarları görünür.',
  '"Yalnız ben" seçeneğini elle seç, müzik onayını işaretle ve yayınla.',
  'Durum satırı videonun yalnız sana görünür olarak işlendiğini yazar.',
]

/**
 * The two permissions in the second step are the two named in the section's paragraph,
 * `youtube.upload` and `youtube.readonly`. Adding a scope there means changing the count here.
 */
const YOUTUBE_STEPS = [
  'Gizlilik ve kullanım koşulları sayfalarını aç.',
  '"Bağlı hesaplar" bölümünde YouTube\'u seç ve Google\'ın ekranında iki izni de onayla.',
  'Kendi çektiğin bir video ekle, YouTube\'u seç, "Oluştur" ve "Hazırla" ile taslağı aç.',
  '"Paylaş" düğmesine bas.',
  'Sonuç satırını göster, ardından kanalın bağlantısını kes.',
]

export function ReviewDemoPage() {
  const { data: options } = useQuery(signInOptionsQuery())
  // The addition appears only once the options are loaded and `social` is empty. While `options`
  // is undefined the comparison is false, so the step reads "Google ya da e-postayla giriş yap."
  // and claims nothing about other buttons. With an empty list it ends in "giriş yap; diğer giriş
  // düğmeleri kapalıdır."
  const others = options?.social.length === 0 ? '; diğer giriş düğmeleri kapalıdır' : ''

  // The text exists in Turkish alone, so the title is a plain string and `lang` is fixed to `tr`
  // for a reader of any locale. The navigation beside it still follows the reader's language.
  return (
    <LegalPageLayout title="İnceleme demosu" lang="tr">
      <LegalSection heading="Bu sayfa">
        <p>
          Platform incelemeleri için adım adım akıştır; başvuru buradan gönderilmez. İşletme: {MAKER_NAME}{' '}
          (şahıs işletmesi). Site:{' '}
          <a href={PRODUCT_ORIGIN} className="ui-link text-ink">
            {PRODUCT_ORIGIN}
          </a>
          . Ayrıntılar için{' '}
          <a href="/satici-bilgileri" className="ui-link text-ink">
            satıcı bilgileri
          </a>{' '}
          sayfasına bak.
        </p>
        <p>
          Demo Instagram hesabı: <b className="text-ink">{DEMO_INSTAGRAM_HANDLE}</b>. Şifre ve diğer giriş
          bilgileri inceleme formunda <b className="text-ink">{'<TEST_HESAP>'}</b> yerine yazılır; bu sayfada
          şifre yoktur.
        </p>
      </LegalSection>
      <LegalSection heading="Meta">
        <p>İzinler ve nedenleri:</p>
        <ul className="list-disc space-y-1 pl-5">
          {Object.entries(META_SCOPES).map(([scope, reason]) => (
            <li key={scope}>
              <Scope name={scope} />: {reason}
            </li>
          ))}
        </ul>
        <Steps steps={[`Google ya da e-postayla giriş yap${others}.`, ...META_STEPS]} />
      </LegalSection>
      <LegalSection heading="TikTok">
        <p>
          İzinler: <Scope name="user.info.basic" /> (ad ve profil fotoğrafı) ve <Scope name="video.publish" />{' '}
          (seçilen videoyu yüklemek). Uygulama TikTok'un denetiminden geçene kadar tek gizlilik seçeneği
          "Yalnız ben"dir ve önceden seçili gelmez.
        </p>
        <Steps steps={TIKTOK_STEPS} />
      </LegalSection>
      <LegalSection heading="Google ve YouTube">
        <p>
          İzinler: <Scope name="youtube.upload" /> (üyenin seçtiği videoyu kendi kanalına yüklemek) ve{' '}
          <Scope name="youtube.readonly" /> (kanalın adını göstermek). Doğrulanmamış uygulamada yüklenen video
          gizli kalır.
        </p>
        <Steps steps={YOUTUBE_STEPS} />
      </LegalSection>
    </LegalPageLayout>
  )
}

/**
 * Scope names are identifiers, so browser translation is kept off them; a translated one would no
 * longer match the platform's spelling.
 */
function Scope({ name }: { name: string }) {
  return (
    <code translate="no" className="text-smallest text-ink">
      {name}
    </code>
  )
}

/**
 * The text of a step is also its React key, so a list may not hold the same sentence twice. The
 * numbers come from the `ol`, so a step can be put in or moved without renumbering.
 */
function Steps({ steps }: { steps: string[] }) {
  return (
    <ol className="list-decimal space-y-1 pl-5">
      {steps.map((step) => (
        <li key={step}>{step}</li>
      ))}
    </ol>
  )
}
