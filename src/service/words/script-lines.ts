/*
 * Holds the fixed Turkish lines from which a reel script can be put together without a provider.
 * There is one table for each choice in the request: voice, audience and platform. A script takes
 * one entry from each, so every entry must read well beside any entry of the other two. The keys
 * are the request's own values, so a new choice there does not compile until it has its lines
 * here.
 */
import type { PlatformId } from '#core/config/platforms.ts'
import type { CaptionTone } from '#posts/rewrite-options.ts'
import type { ScriptRequest } from '#posts/script/reel-script.ts'

interface ToneLines {
  /**
   * Goes to the caption material and the provider. Two voices share "profesyonel", so a voice
   * cannot be told from its tone.
   */
  tone: CaptionTone
  /**
   * A whole sentence with its own end mark, for the hook's spoken line follows after a mere space:
   * "Merhaba! Yeni bir favori arayanlar buraya."
   */
  opener: string
  /** Is followed by a colon and the product's name, which so needs no ending. */
  lead: string
  hookShot: string
  showcaseShot: string
  /**
   * The last words spoken, behind the platform's call, so it too is a whole sentence.
   */
  farewell: string
  /** A mood, never a track. */
  music: string
}

/**
 * "Sade & Kurumsal" also speaks for statements such as a funeral wreath, whatever voice was
 * chosen, so its lines have to stay sober.
 */
export const TONE_LINES: Record<ScriptRequest['brandVoice'], ToneLines> = {
  'Samimi & Enerjik': {
    tone: 'samimi',
    opener: 'Merhaba!',
    lead: 'Gelin, yakından bakalım',
    hookShot: 'Kameraya gülümse ve ürünü tek hareketle kadraja getir.',
    showcaseShot: 'Gün ışığında, elinde çevirerek üç kısa yakın çekim yap.',
    farewell: 'Bekliyoruz!',
    music: 'Neşeli, tempolu, sözsüz bir akustik parça',
  },
  'Eğlenceli & Esprili': {
    tone: 'eglenceli',
    opener: 'Dur, kaydırma!',
    lead: 'Günün başrol oyuncusu',
    hookShot: 'Kamerayı elinle kapat; elini çektiğinde ürün kadrajda olsun.',
    showcaseShot: 'Her parmak şıklatmada açıyı değiştir: üstten, yandan, çok yakından.',
    farewell: 'Sonra “görmedim” demek yok!',
    music: 'Muzip, zıplayan bir ritim; geçişlerde kısa bir ses efekti',
  },
  'Lüks & Prestijli': {
    tone: 'profesyonel',
    opener: 'Bir an durun.',
    lead: 'Ayrıntılara vakit ayırın',
    hookShot: 'Koyu, sade bir zeminde ürüne yavaşça yaklaş; ışık yandan gelsin.',
    showcaseShot: 'Ağır çekimde dokuyu ve ayrıntıları tek tek göster.',
    farewell: 'Sizi ağırlamaktan mutluluk duyarız.',
    music: 'Yavaş, sakin bir piyano ya da yaylılar',
  },
  'Sade & Kurumsal': {
    tone: 'profesyonel',
    opener: 'Kısaca tanıtalım.',
    lead: 'Bilmeniz gerekenler',
    hookShot: 'Telefonu sabitle; ürün açık renk bir zeminin ortasında dursun.',
    showcaseShot: 'Önden, yandan ve yakından birer sabit çekim yap.',
    farewell: 'İlginiz için teşekkür ederiz.',
    music: 'Alçak sesli, düz tempolu bir fon müziği',
  },
}

/**
 * `shown` takes no end mark, since a colon and the product's name follow: "Tanışın: Ceviz sehpa".
 * "Genel Kitle" also serves statements, whoever the audience is.
 */
export const HOOKS: Record<ScriptRequest['audience'], { spoken: string; shown: string }> = {
  'Gençler ve Trend Takipçileri': {
    spoken: 'Yeni bir favori arayanlar buraya.',
    shown: 'Yeni favorin olabilir',
  },
  'Esnaf ve İşletmeler': { spoken: 'Esnaf dostlar, bu video sizin için.', shown: 'Esnaftan esnafa' },
  'Kadınlar ve Tasarım Meraklıları': {
    spoken: 'Ayrıntıya ve tasarıma önem verenler için.',
    shown: 'Ayrıntı sevenlere',
  },
  'Genel Kitle': { spoken: 'Size göstermek istediğimiz bir şey var.', shown: 'Tanışın' },
}

/**
 * Both Instagram formats share one `id`, which picks the caption and hashtags, but differ in what
 * viewers are asked to do.
 */
export const CALLS: Record<
  ScriptRequest['platform'],
  { id: PlatformId; shot: string; spoken: string; shown: string }
> = {
  'Instagram Reels': {
    id: 'instagram',
    shot: 'Ürün kadrajda kalsın; parmağınla açıklamayı işaret et.',
    spoken: 'Videoyu kaydedin, sorularınız için bize mesaj atın.',
    shown: 'Kaydet, mesaj at',
  },
  'Instagram Hikâye': {
    id: 'instagram',
    shot: 'Ürün kadrajda kalsın; alttaki yanıt kutusunu işaret et.',
    spoken: 'Bu hikâyeyi yanıtlayın, ayrıntıları konuşalım.',
    shown: 'Hikâyeyi yanıtla',
  },
  TikTok: {
    id: 'tiktok',
    shot: 'İlk kareye geri dön; video başa sardığında kesilmesin.',
    spoken: 'Sorunuzu yorumlara yazın, devamı için takip edin.',
    shown: 'Yorum yaz, takip et',
  },
  'YouTube Shorts': {
    id: 'youtube',
    shot: 'Ürün kadrajda kalsın; abone ol düğmesini işaret et.',
    spoken: 'Yeni videolar için kanala abone olun.',
    shown: 'Abone ol',
  },
}
