/*
 * Holds the ready-made campaigns that the campaign page offers, as plain data with the shape they
 * must have. The page draws them in the order of the array, so moving an entry moves its card.
 */
import { Flame, Gift, type LucideIcon, Sparkles } from 'lucide-react'

export interface CampaignTemplate {
  /**
   * The component itself, not a drawn element. The capital letter matters: JSX would take a
   * lower-case name for an HTML tag.
   */
  Icon: LucideIcon
  tag: string
  title: string
  description: string
  /** Goes to the composer as it stands. */
  caption: string
}

/**
 * The tag, title and description are shown on the card, whereas the caption is not seen until the
 * composer opens. No caption holds a placeholder, so it must read well for any shop.
 */
export const CAMPAIGN_TEMPLATES: CampaignTemplate[] = [
  {
    Icon: Flame,
    tag: 'Hızlı Satış',
    title: 'Flaş İndirim Kampanyası',
    description:
      'Stoktaki ürünler için 24–48 saatlik bir indirim duyurusu hazırla, müşterine acele etmesi için bir neden ver.',
    caption:
      '🔥 Kısa süreli flaş indirimimiz başladı! Seçili ürünlerimizde yalnızca bu hafta sonu geçerli fırsatı kaçırmayın. Profilimizdeki bağlantıdan hemen inceleyin.',
  },
  {
    Icon: Sparkles,
    tag: 'Yeni Ürün',
    title: 'Yeni Koleksiyon Duyurusu',
    description:
      "Atölyeden yeni çıkan parçaların ilk tanıtımını Instagram, TikTok ve Facebook'ta aynı anda paylaş.",
    caption:
      '✨ Yeni sezon koleksiyonumuz çıktı! Özenle hazırladığımız yeni tasarımları keşfetmek için vitrinimize bekliyoruz.',
  },
  {
    Icon: Gift,
    tag: 'Etkileşim',
    title: 'Hediye & Çekiliş Kampanyası',
    description:
      'Takipçi etkileşimini ve profil ziyaretlerini katlamak için kuralları açık bir hediye duyurusu planla.',
    caption:
      '🎁 Takipçilerimize hediye zamanı! Bu gönderiyi beğenip yorumlarda bir arkadaşını etiketleyen şanslı bir kişiye özel tasarım bir ürünümüzü hediye ediyoruz.',
  },
]
