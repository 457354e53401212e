import type { FaqItem } from '#site/content/faq-item.ts'
import { QUESTIONS as bestTimeToPostOnInstagram } from './questions/best-time-to-post-on-instagram.ts'
import { QUESTIONS as eTicaretUrunGorseliIpuclari } from './questions/e-ticaret-urun-gorseli-ipuclari.ts'
import { QUESTIONS as ecommerceProductPhotoTips } from './questions/ecommerce-product-photo-tips.ts'
import { QUESTIONS as heicFotografiInstagramaYukleme } from './questions/heic-fotografi-instagrama-yukleme.ts'
import { QUESTIONS as howToAutoPostToInstagram } from './questions/how-to-auto-post-to-instagram.ts'
import { QUESTIONS as indirimHaftasiSosyalMedyaPlani } from './questions/indirim-haftasi-sosyal-medya-plani.ts'
import { QUESTIONS as instagramAciklamaKarakterSiniri } from './questions/instagram-aciklama-karakter-siniri.ts'
import { QUESTIONS as instagramBusinessAccountSetup } from './questions/instagram-business-account-setup.ts'
import { QUESTIONS as instagramCaptionLengthLimit } from './questions/instagram-caption-length-limit.ts'
import { QUESTIONS as instagramEnIyiPaylasimSaatleri } from './questions/instagram-en-iyi-paylasim-saatleri.ts'
import { QUESTIONS as instagramGonderiBoyutlari } from './questions/instagram-gonderi-boyutlari.ts'
import { QUESTIONS as instagramGonderiPlanlama } from './questions/instagram-gonderi-planlama.ts'
import { QUESTIONS as instagramHashtagSecimi } from './questions/instagram-hashtag-secimi.ts'
import { QUESTIONS as instagramHikayeBoyutu } from './questions/instagram-hikaye-boyutu.ts'
import { QUESTIONS as instagramIsletmeHesabiAcma } from './questions/instagram-isletme-hesabi-acma.ts'
import { QUESTIONS as instagramOtomatikPaylasimNasilYapilir } from './questions/instagram-otomatik-paylasim-nasil-yapilir.ts'
import { QUESTIONS as instagramPostIdeasSmallBusiness } from './questions/instagram-post-ideas-small-business.ts'
import { QUESTIONS as instagramPostSizes } from './questions/instagram-post-sizes.ts'
import { QUESTIONS as instagramProfilIzgaraDuzeni } from './questions/instagram-profil-izgara-duzeni.ts'
import { QUESTIONS as instagramStorySize } from './questions/instagram-story-size.ts'
import { QUESTIONS as instagramTiktokYoutubeAyniAndaPaylasim } from './questions/instagram-tiktok-youtube-ayni-anda-paylasim.ts'
import { QUESTIONS as kucukIsletmeInstagramGonderiFikirleri } from './questions/kucuk-isletme-instagram-gonderi-fikirleri.ts'
import { QUESTIONS as peloraApkIndirKurulum } from './questions/pelora-apk-indir-kurulum.ts'
import { QUESTIONS as productPhotographyWithPhone } from './questions/product-photography-with-phone.ts'
import { QUESTIONS as sosyalMedyaGorselOlculeri } from './questions/sosyal-medya-gorsel-olculeri.ts'
import { QUESTIONS as sosyalMedyaIcerikTakvimi } from './questions/sosyal-medya-icerik-takvimi.ts'
import { QUESTIONS as sosyalMedyaPlanlamaUygulamasiSecimi } from './questions/sosyal-medya-planlama-uygulamasi-secimi.ts'
import { QUESTIONS as telefonlaUrunFotografiCekme } from './questions/telefonla-urun-fotografi-cekme.ts'
import { QUESTIONS as uploadHeicPhotosToInstagram } from './questions/upload-heic-photos-to-instagram.ts'
import { QUESTIONS as urunFotografiAciklamasiYazma } from './questions/urun-fotografi-aciklamasi-yazma.ts'
import type { EnglishGuideSlug, GuideSlug } from './slugs.ts'

/** The questions of the whole library, for the served head. An article page loads only its own. */
export const GUIDE_QUESTIONS: Record<GuideSlug | EnglishGuideSlug, FaqItem[]> = {
  'instagram-tiktok-youtube-ayni-anda-paylasim': instagramTiktokYoutubeAyniAndaPaylasim,
  'sosyal-medya-icerik-takvimi': sosyalMedyaIcerikTakvimi,
  'instagram-hashtag-secimi': instagramHashtagSecimi,
  'urun-fotografi-aciklamasi-yazma': urunFotografiAciklamasiYazma,
  'sosyal-medya-gorsel-olculeri': sosyalMedyaGorselOlculeri,
  'instagram-otomatik-paylasim-nasil-yapilir': instagramOtomatikPaylasimNasilYapilir,
  'instagram-gonderi-boyutlari': instagramGonderiBoyutlari,
  'heic-fotografi-instagrama-yukleme': heicFotografiInstagramaYukleme,
  'instagram-hikaye-boyutu': instagramHikayeBoyutu,
  'instagram-en-iyi-paylasim-saatleri': instagramEnIyiPaylasimSaatleri,
  'e-ticaret-urun-gorseli-ipuclari': eTicaretUrunGorseliIpuclari,
  'telefonla-urun-fotografi-cekme': telefonlaUrunFotografiCekme,
  'instagram-isletme-hesabi-acma': instagramIsletmeHesabiAcma,
  'kucuk-isletme-instagram-gonderi-fikirleri': kucukIsletmeInstagramGonderiFikirleri,
  'instagram-aciklama-karakter-siniri': instagramAciklamaKarakterSiniri,
  'pelora-apk-indir-kurulum': peloraApkIndirKurulum,
  'instagram-gonderi-planlama': instagramGonderiPlanlama,
  'sosyal-medya-planlama-uygulamasi-secimi': sosyalMedyaPlanlamaUygulamasiSecimi,
  'instagram-profil-izgara-duzeni': instagramProfilIzgaraDuzeni,
  'indirim-haftasi-sosyal-medya-plani': indirimHaftasiSosyalMedyaPlani,
  'how-to-auto-post-to-instagram': howToAutoPostToInstagram,
  'instagram-post-sizes': instagramPostSizes,
  'upload-heic-photos-to-instagram': uploadHeicPhotosToInstagram,
  'instagram-story-size': instagramStorySize,
  'best-time-to-post-on-instagram': bestTimeToPostOnInstagram,
  'ecommerce-product-photo-tips': ecommerceProductPhotoTips,
  'product-photography-with-phone': productPhotographyWithPhone,
  'instagram-business-account-setup': instagramBusinessAccountSetup,
  'instagram-post-ideas-small-business': instagramPostIdeasSmallBusiness,
  'instagram-caption-length-limit': instagramCaptionLengthLimit,
}
