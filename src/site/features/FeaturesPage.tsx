/*
 * Renders the Turkish features page, with a different body for each desk. As on the English page,
 * both bodies fill `FeaturesLayout`: the product body with sections written in place, the shop
 * body with sections built from `SHOP_FEATURES_TR`. Internal links go through the router's `Link`
 * here, so they change page without reloading the document.
 */
import { Link } from '@tanstack/react-router'
import { useDesk } from '#core/desk/use-desk.ts'
import type { GuideSlug } from '#guides/catalog/slugs.ts'
import { FEATURES_FAQ_TR, SHOP_FEATURES_TR } from '#site/content/features.ts'
import { Feature, FeaturesLayout, ShopDeskFeatureList } from './FeaturesLayout.tsx'

/**
 * Shared by both bodies, since the Turkish home is `/` on either desk. `as const` keeps `to` as
 * the literal `/` instead of widening it to `string`, which a typed route path relies on.
 */
const HOME = { label: 'Ana sayfa', to: '/' } as const

/**
 * Every desk other than the one tested gets the product features, so a further desk needs its own
 * branch to show something else.
 */
export function FeaturesPage() {
  return useDesk() === 'tarvik' ? <ShopDeskFeatures /> : <ProductFeatures />
}

/**
 * Links to a guide through the route pattern: the slug fills `$slug`, so
 * `instagram-hashtag-secimi` leads to `/rehber/instagram-hashtag-secimi`. `GuideSlug` rejects
 * unknown slugs at type checking, and renaming a guide shows up here as a type error.
 */
function GuideLink({ slug, children }: { slug: GuideSlug; children: string }) {
  return (
    <Link to="/rehber/$slug" params={{ slug }} className="ui-link">
      {children}
    </Link>
  )
}

/**
 * Composes the product page from five sections, followed by the questions in `FEATURES_FAQ_TR` and
 * the invitation. The guide links differ from those on the English page, because each language has
 * slugs of its own. The claims about sizes, platforms and the assistant are plain text and need
 * the same edits as their English counterparts.
 */
function ProductFeatures() {
  // The link texts carry Turkish case endings that fit the sentence around them, such as
  // "rehberinde" or "rehberine", so a link cannot be moved to another sentence without rewording
  // it. The `{' '}` pieces keep the spaces that JSX drops at line breaks.
  return (
    <FeaturesLayout
      lang="tr"
      home={HOME}
      title="Tek yerden sosyal medya paylaşımı: Pelora özellikleri"
      intro="Pelora küçük dükkanların paylaşım uygulamasıdır. Ürünün fotoğrafını ya da videosunu yükler, adını yazarsın; seçtiğin her platform için ayrı Türkçe başlık, açıklama ve etiket hazırlanır. Okur, düzeltir, paylaşır ya da planlarsın."
      faq={FEATURES_FAQ_TR}
      invitation={
        <>
          Hesabını aç, ilk gönderini hazırla. Önce okumak istersen{' '}
          <Link to="/rehber" className="ui-link">
            rehberlere
          </Link>{' '}
          göz at; hepsi açık.
        </>
      }
    >
      <Feature title="Fotoğraftan Türkçe açıklama ve etiket">
        <p>
          Pelora görselden ürünün türünü, rengini, malzemesini ve ne işe yaradığını okur. Açıklama dikkat
          çeken bir ilk satırla açılır; etiketler gerçekten o görselle ilgilidir. Fotoğrafta ve notunda
          olmayan fiyat, indirim ya da iddia uydurmaz; basmakalıp söz ve ilgisiz etiket kullanmaz.
        </p>
        <p>
          İyi bir metnin nasıl kurulduğunu{' '}
          <GuideLink slug="urun-fotografi-aciklamasi-yazma">ürün açıklaması rehberinde</GuideLink>, etiket
          seçmeyi <GuideLink slug="instagram-hashtag-secimi">hashtag rehberinde</GuideLink> anlattık.
        </p>
      </Feature>
      <Feature title="Her platform için ayrı metin">
        <p>
          Metinler birbirinin kopyası değildir. Instagram'da giriş cümlesi, gövde ve çağrı; X'te karakter
          sınırına sığan kısa bir cümle; YouTube'da aranan kelimeyle başlayan bir başlık; LinkedIn'de daha
          ölçülü bir dil kullanılır.
        </p>
        <ul>
          <li>Instagram ve Facebook Sayfası: fotoğraf ve video gönderisi</li>
          <li>TikTok ve YouTube: video gönderisi</li>
          <li>X ve LinkedIn: fotoğraf ve kısa metin</li>
        </ul>
        <p>
          "Bağlı hesaplar" bölümünden bağlayabildiğin hesaplarda doğrudan paylaşılır; diğerleri için metni ve
          görseli alıp kendin paylaşırsın. Ayrıntısı{' '}
          <GuideLink slug="instagram-tiktok-youtube-ayni-anda-paylasim">
            aynı anda paylaşım rehberinde
          </GuideLink>
          .
        </p>
      </Feature>
      <Feature title="Platform ölçülerine göre görsel">
        <p>
          Pelora fotoğrafına, seçtiğin platformlara uyan bir çerçeve önerir: örneğin Instagram için 4:5 dikey,
          X için 16:9 yatay, LinkedIn için 1:1 kare. Renk, kontrast ve netlik düzeltmelerini, görselin sosyal
          medya ve ürün tanıtımı puanını da görürsün. Bütün ölçüler{' '}
          <GuideLink slug="sosyal-medya-gorsel-olculeri">görsel ölçüleri rehberinde</GuideLink>.
        </p>
      </Feature>
      <Feature title="Paylaşım takvimi ve asistan">
        <p>
          Gönderiyi hemen paylaşabilir ya da "Planla" ile takvime koyabilirsin. Uygulamadaki asistan, kendi
          gönderilerine ve işletme bilgilerine bakarak fikir ve saat önerir; rakam uydurmaz. Haftanı kurmak
          için <GuideLink slug="sosyal-medya-icerik-takvimi">içerik takvimi rehberine</GuideLink> bak.
        </p>
      </Feature>
      <Feature title="İşletmene göre ayarlar">
        <p>
          İşletmenin adını, konumunu, konularını ve sabit etiketlerini bir kez kaydedersin; metinler bunlara
          göre yazılır. Gönderiye eklediğin konum Instagram ve Facebook'un konum alanına geçer.
        </p>
      </Feature>
    </FeaturesLayout>
  )
}

/**
 * Composes the shop page. Without `faq`, the layout draws no question section, and the invitation
 * sends readers to `/sss` for answers.
 */
function ShopDeskFeatures() {
  // Shows just the entries of `SHOP_FEATURES_TR` that are not marked `soon`, in the order of that
  // list.
  return (
    <FeaturesLayout
      lang="tr"
      home={HOME}
      title="Esnafın dükkan masası: Ardena özellikleri"
      intro="Ardena dükkanın bütün gününü tek ekrana getirir: bugünün işleri, ürün açıklamaları, koleksiyonlar, takvim, mağaza bağlantıların ve esnaf topluluğu."
      invitation={
        <>
          Hesabını aç; başlamak için mağazanı bağlaman gerekmez. Aklına takılan varsa{' '}
          <Link to="/sss" className="ui-link">
            sık sorulan sorular
          </Link>{' '}
          sayfasına bak.
        </>
      }
    >
      <ShopDeskFeatureList features={SHOP_FEATURES_TR} />
    </FeaturesLayout>
  )
}
