/*
 * Holds the limits of each platform in one table and hands them out by id. The checks of a post,
 * the shortening and the texts shown to people read their numbers from here, so a change of one
 * number reaches them all. Names come from the rules column of the platform names, and the limit
 * for X from its own module. An id outside the table still gets an answer, with general limits, so
 * that readers need no case for it.
 */
import { isPlatformId, type PlatformId } from '#core/config/platforms.ts'
import { platformName } from '#platforms/names.ts'
import { X_MAX_LENGTH } from './x-limit.ts'

/**
 * An optional number that is left out means that the table sets no such limit. That differs from
 * 0, which is a number like any other: WhatsApp has 0 as its recommended count of hashtags.
 */
export interface PlatformRules {
  /**
   * The same as the key in the table. It is a plain string because the general rules carry
   * whatever id was asked for.
   */
  id: string
  /**
   * Error messages begin with it. X reads "X (Twitter)" here, while Google Business keeps its
   * short name, since it has no wording of its own for the rules.
   */
  name: string
  /**
   * Measured in UTF-16 units, so many emoji count two: 2199 letters and one croissant make 2201
   * and break Instagram's 2200. X is the exception, with its own weighted count. For Telegram this
   * is the length without media.
   */
  maxCaptionLength: number
  /**
   * Where this is false the title is not judged: Instagram passes with a title of 500 letters.
   * True does not mean that a title is required; Facebook passes without one, while Reddit refuses
   * a blank one.
   */
  hasTitle: boolean
  /**
   * Set for each platform of the table that has a title. The number itself is still allowed:
   * Facebook takes 80 and fails at 81.
   */
  maxTitleLength?: number
  /** The recommended number; with `hashtagLimitStrict`, more is an error. */
  maxHashtags: number
  /**
   * Facebook recommends 3 and is not strict, so 20 tags pass. Instagram is strict at 5: a sixth
   * tag is an error that a person may confirm, while a 31st passes the hard maximum of 30 and may
   * not be confirmed. Threads is strict at 1, and its error cannot be confirmed either.
   */
  hashtagLimitStrict: boolean
  /** Above this the platform itself rejects the post. */
  hardMaxHashtags?: number
  maxMentions?: number
  media: {
    /**
     * Repeated by hand in takes-media.ts for the first view. A change here needs the same change
     * there, or the test that compares the two fails.
     */
    allowed: 'image_and_video' | 'video_only' | 'image_only'
    /**
     * 0 for the platforms that take video only.
     */
    maxImages: number
    /**
     * In seconds: 900 is 15 minutes, 43200 is 12 hours. Google Business has none because it takes
     * images only.
     */
    maxVideoDurationSec?: number
    maxFileSizeMb?: number
    /**
     * Written as width to height, so 9:16 is upright and 16:9 lies flat.
     */
    supportedRatios?: readonly string[]
    /**
     * The two notes say the same in Turkish and English. Apart from the length for X, their
     * numbers are typed out and do not follow the fields: whoever changes Pinterest's 500 must
     * change it in both notes too.
     */
    noteTr: string
    noteEn: string
  }
  /**
   * Instagram is the one platform here whose links belong in the first comment or the bio, and
   * TikTok the one that shows them as plain text.
   */
  linkHandling: 'first_comment_or_bio' | 'clickable' | 'plain_text'
  /**
   * Each tag carries its # already. The list is empty for the platforms whose recommended count is
   * 0.
   */
  suggestedHashtags: readonly string[]
}

/** The date of the table below; it is sent with every override that a person confirms. */
export const PLATFORM_RULES_VERSION = '2026-10-23'

/** Under a photo or video; the table's length is for text alone. */
export const TELEGRAM_MEDIA_CAPTION_MAX = 1024

/**
 * The Record type makes the compiler ask for an entry for each platform id, so a new platform
 * cannot be added without its rules. Readonly guards the keys at compile time only; nothing is
 * frozen. Move the version date above along with any change of the numbers.
 */
export const PLATFORM_RULES: Readonly<Record<PlatformId, PlatformRules>> = {
  instagram: {
    id: 'instagram',
    name: platformName('instagram', 'rules'),
    maxCaptionLength: 2200,
    hasTitle: false,
    maxHashtags: 5,
    hashtagLimitStrict: true,
    hardMaxHashtags: 30,
    maxMentions: 20,
    media: {
      allowed: 'image_and_video',
      maxImages: 10,
      maxVideoDurationSec: 900,
      maxFileSizeMb: 100,
      supportedRatios: ['1:1', '4:5', '9:16'],
      noteTr: '4:5 dikey veya 1:1 kare görsel; Reels için 9:16 video',
      noteEn: '4:5 vertical or 1:1 square image; 9:16 for Reels',
    },
    linkHandling: 'first_comment_or_bio',
    suggestedHashtags: ['#butik', '#tasarim', '#yerliuretim', '#elisi', '#turkey'],
  },
  facebook: {
    id: 'facebook',
    name: platformName('facebook', 'rules'),
    maxCaptionLength: 5000,
    hasTitle: true,
    maxTitleLength: 80,
    maxHashtags: 3,
    hashtagLimitStrict: false,
    media: {
      allowed: 'image_and_video',
      maxImages: 10,
      maxVideoDurationSec: 14400,
      maxFileSizeMb: 500,
      supportedRatios: ['1:1', '16:9', '4:5'],
      noteTr: 'Görsel ve video desteklenir. Açıklamada bağlantılar tıklanabilir.',
      noteEn: 'Image & video supported. Links in description are clickable.',
    },
    linkHandling: 'clickable',
    suggestedHashtags: ['#kampanya', '#firsat', '#indirim'],
  },
  x: {
    id: 'x',
    name: platformName('x', 'rules'),
    maxCaptionLength: X_MAX_LENGTH,
    hasTitle: false,
    maxHashtags: 3,
    hashtagLimitStrict: false,
    media: {
      allowed: 'image_and_video',
      maxImages: 4,
      maxVideoDurationSec: 140,
      maxFileSizeMb: 50,
      supportedRatios: ['16:9', '1:1'],
      noteTr: `En fazla 4 görsel veya 1 video (140 sn). Karakter limiti ${X_MAX_LENGTH}.`,
      noteEn: `Max 4 images or 1 video (140s). Character limit ${X_MAX_LENGTH}.`,
    },
    linkHandling: 'clickable',
    suggestedHashtags: ['#gundem', '#trend', '#yenilik'],
  },
  linkedin: {
    id: 'linkedin',
    name: platformName('linkedin', 'rules'),
    maxCaptionLength: 3000,
    hasTitle: true,
    maxTitleLength: 100,
    maxHashtags: 5,
    hashtagLimitStrict: false,
    media: {
      allowed: 'image_and_video',
      maxImages: 9,
      maxVideoDurationSec: 600,
      maxFileSizeMb: 200,
      supportedRatios: ['1:1', '16:9', '4:5'],
      noteTr: 'Profesyonel akış, PDF/belge veya görsel/video.',
      noteEn: 'Professional feed, document or image/video.',
    },
    linkHandling: 'clickable',
    suggestedHashtags: ['#girisimcilik', '#pazarlama', '#isdunyasi', '#networking'],
  },
  youtube: {
    id: 'youtube',
    name: platformName('youtube', 'rules'),
    maxCaptionLength: 5000,
    hasTitle: true,
    maxTitleLength: 100,
    maxHashtags: 15,
    hashtagLimitStrict: false,
    media: {
      allowed: 'video_only',
      maxImages: 0,
      maxVideoDurationSec: 43200,
      maxFileSizeMb: 1024,
      supportedRatios: ['16:9', '9:16'],
      noteTr: 'Yalnızca video paylaşılabilir (Shorts 9:16 veya Standart 16:9).',
      noteEn: 'Video only (Shorts 9:16 or Standard 16:9).',
    },
    linkHandling: 'clickable',
    suggestedHashtags: ['#shorts', '#youtube', '#inceleme', '#vlog'],
  },
  tiktok: {
    id: 'tiktok',
    name: platformName('tiktok', 'rules'),
    maxCaptionLength: 2200,
    hasTitle: false,
    maxHashtags: 6,
    hashtagLimitStrict: false,
    media: {
      allowed: 'video_only',
      maxImages: 0,
      maxVideoDurationSec: 600,
      maxFileSizeMb: 250,
      supportedRatios: ['9:16'],
      noteTr: 'Yalnızca dikey video (9:16) desteklenir.',
      noteEn: 'Vertical video (9:16) only.',
    },
    linkHandling: 'plain_text',
    suggestedHashtags: ['#fyp', '#kesfet', '#tiktoktrend', '#viral'],
  },
  pinterest: {
    id: 'pinterest',
    name: platformName('pinterest', 'rules'),
    maxCaptionLength: 500,
    hasTitle: true,
    maxTitleLength: 100,
    maxHashtags: 5,
    hashtagLimitStrict: false,
    media: {
      allowed: 'image_and_video',
      maxImages: 1,
      maxVideoDurationSec: 900,
      maxFileSizeMb: 30,
      supportedRatios: ['2:3', '1:1'],
      noteTr: 'İdeal oran 2:3 dikey görsel. Başlık (100) + Açıklama (500).',
      noteEn: 'Ideal aspect ratio 2:3. Title (100) + Description (500).',
    },
    linkHandling: 'clickable',
    suggestedHashtags: ['#dekorasyon', '#ilham', '#kendinyap', '#fikirler'],
  },
  threads: {
    id: 'threads',
    name: platformName('threads', 'rules'),
    maxCaptionLength: 500,
    hasTitle: false,
    maxHashtags: 1,
    hashtagLimitStrict: true,
    media: {
      allowed: 'image_and_video',
      maxImages: 10,
      maxVideoDurationSec: 300,
      maxFileSizeMb: 100,
      supportedRatios: ['1:1', '4:5', '16:9'],
      noteTr: 'Metin limiti 500 karakter. En fazla 1 konu etiketi (#) önerilir.',
      noteEn: 'Text limit 500 chars. Max 1 topic tag (#) recommended.',
    },
    linkHandling: 'clickable',
    suggestedHashtags: ['#sohbet', '#gundem'],
  },
  bluesky: {
    id: 'bluesky',
    name: platformName('bluesky', 'rules'),
    maxCaptionLength: 300,
    hasTitle: false,
    maxHashtags: 3,
    hashtagLimitStrict: false,
    media: {
      allowed: 'image_and_video',
      maxImages: 4,
      maxVideoDurationSec: 60,
      maxFileSizeMb: 50,
      supportedRatios: ['1:1', '16:9'],
      noteTr: '300 karakter sınırı. En fazla 4 görsel.',
      noteEn: '300 chars limit. Max 4 images.',
    },
    linkHandling: 'clickable',
    suggestedHashtags: ['#bluesky', '#tech', '#social'],
  },
  telegram: {
    id: 'telegram',
    name: platformName('telegram', 'rules'),
    maxCaptionLength: 4096,
    hasTitle: false,
    maxHashtags: 10,
    hashtagLimitStrict: false,
    media: {
      allowed: 'image_and_video',
      maxImages: 10,
      maxVideoDurationSec: 1800,
      maxFileSizeMb: 50,
      supportedRatios: ['1:1', '16:9', '4:5'],
      noteTr: 'Medya alt yazısı için 1024, genel mesaj için 4096 karakter.',
      noteEn: '1024 chars for media captions, 4096 for message bodies.',
    },
    linkHandling: 'clickable',
    suggestedHashtags: ['#duyuru', '#kanal', '#telegram'],
  },
  whatsapp: {
    id: 'whatsapp',
    name: platformName('whatsapp', 'rules'),
    maxCaptionLength: 1024,
    hasTitle: false,
    maxHashtags: 0,
    hashtagLimitStrict: false,
    media: {
      allowed: 'image_and_video',
      maxImages: 1,
      maxVideoDurationSec: 180,
      maxFileSizeMb: 16,
      supportedRatios: ['1:1', '16:9'],
      noteTr: 'Medya ile birlikte 1024 karakter açıklama.',
      noteEn: '1024 chars caption with media.',
    },
    linkHandling: 'clickable',
    suggestedHashtags: [],
  },
  google_business: {
    id: 'google_business',
    name: platformName('google_business', 'rules'),
    maxCaptionLength: 1500,
    hasTitle: false,
    maxHashtags: 0,
    hashtagLimitStrict: false,
    media: {
      allowed: 'image_only',
      maxImages: 1,
      maxFileSizeMb: 10,
      supportedRatios: ['4:3', '1:1'],
      noteTr: 'İşletme güncellemesi için 1500 karakter. Hashtag tavsiye edilmez.',
      noteEn: '1500 chars business update. Hashtags not recommended.',
    },
    linkHandling: 'clickable',
    suggestedHashtags: [],
  },
  reddit: {
    id: 'reddit',
    name: platformName('reddit', 'rules'),
    maxCaptionLength: 40000,
    hasTitle: true,
    maxTitleLength: 300,
    maxHashtags: 0,
    hashtagLimitStrict: false,
    media: {
      allowed: 'image_and_video',
      maxImages: 20,
      maxVideoDurationSec: 900,
      maxFileSizeMb: 100,
      supportedRatios: ['1:1', '16:9'],
      noteTr: 'Başlık zorunlu (en fazla 300 karakter). Metin 40.000 karaktere kadar.',
      noteEn: 'Title required (max 300 chars). Body up to 40,000 chars.',
    },
    linkHandling: 'clickable',
    suggestedHashtags: [],
  },
  tumblr: {
    id: 'tumblr',
    name: platformName('tumblr', 'rules'),
    maxCaptionLength: 4096,
    hasTitle: true,
    maxTitleLength: 120,
    maxHashtags: 30,
    hashtagLimitStrict: false,
    media: {
      allowed: 'image_and_video',
      maxImages: 10,
      maxVideoDurationSec: 300,
      maxFileSizeMb: 100,
      supportedRatios: ['1:1', '2:3', '16:9'],
      noteTr: 'Zengin metin, etiketler ve görsel/video desteği.',
      noteEn: 'Rich text, tags, and image/video support.',
    },
    linkHandling: 'clickable',
    suggestedHashtags: ['#art', '#lifestyle', '#vintage', '#style'],
  },
  mastodon: {
    id: 'mastodon',
    name: platformName('mastodon', 'rules'),
    maxCaptionLength: 500,
    hasTitle: false,
    maxHashtags: 5,
    hashtagLimitStrict: false,
    media: {
      allowed: 'image_and_video',
      maxImages: 4,
      maxVideoDurationSec: 180,
      maxFileSizeMb: 40,
      supportedRatios: ['1:1', '16:9'],
      noteTr: '500 karakter sınırı. En fazla 4 görsel.',
      noteEn: '500 chars limit. Max 4 images.',
    },
    linkHandling: 'clickable',
    suggestedHashtags: ['#fediverse', '#mastodon', '#acikkaynak'],
  },
}

/**
 * Takes any string and does not fail. A known id gets the shared entry of the table itself, not a
 * copy, so the result must not be changed by its reader.
 */
export function getPlatformRules(id: string): PlatformRules {
  // The check comes before the lookup because a plain object also answers to inherited names:
  // "constructor" would otherwise give back a function instead of rules.
  if (isPlatformId(id)) return PLATFORM_RULES[id]
  // Made anew on each call, with the id standing in as the name. The limits are general: 2200
  // characters, 5 recommended hashtags that are not enforced, no title, and no bound on the length
  // or size of a video.
  return {
    id,
    name: id,
    maxCaptionLength: 2200,
    hasTitle: false,
    maxHashtags: 5,
    hashtagLimitStrict: false,
    media: {
      allowed: 'image_and_video',
      maxImages: 4,
      noteTr: 'Genel paylaşım kuralları geçerlidir.',
      noteEn: 'Standard sharing rules apply.',
    },
    linkHandling: 'clickable',
    suggestedHashtags: [],
  }
}
