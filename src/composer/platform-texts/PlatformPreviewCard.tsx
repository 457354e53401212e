/*
 * Draws a collapsible preview of a post from plain props: channel, link note, title, picture, text
 * and tags. It decides nothing about what is sent; the caller passes finished values, and an empty
 * one leaves its part out or, for the text, brings up a placeholder line.
 */
import { ComposerChannelLogo } from '#composer/channels/ComposerChannelLogo.tsx'
import { defineTexts } from '#core/config/locale.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { Disclosure } from '#core/ui/page/Disclosure.tsx'
import { langOf } from '#locale/letters.ts'
import { useTexts } from '#locale/use-locale.ts'
import { getPlatformRules } from '#platforms/rules/platform-rules.ts'

const TEXTS = defineTexts({
  tr: {
    title: (name: string) => `${name} Önizleme Kartı`,
    clickable: 'Açıklamadaki bağlantılar tıklanabilir',
    plain: 'Bağlantılar düz metin',
    noCaption: 'Henüz açıklama yazılmadı.',
  },
  en: {
    title: (name) => `${name} Preview Card`,
    clickable: 'Links clickable in caption',
    plain: 'Links as plain text',
    noCaption: 'No caption written yet.',
  },
})

interface PlatformPreviewCardProps {
  platform: PlatformId
  /**
   * Empty for a platform without titles, which drops the line.
   */
  title: string
  /**
   * Null, undefined and an empty string all leave the picture out.
   */
  picture?: string | null
  /** Exactly what the platform gets; none where the writer is to write. */
  text?: string
  /** Tags that will follow the writer's caption. */
  hashtags: string
}

export function PlatformPreviewCard({ platform, title, picture, text, hashtags }: PlatformPreviewCardProps) {
  const texts = useTexts(TEXTS)
  const { name, linkHandling } = getPlatformRules(platform)
  // Line breaks in the text are kept, as they are part of what gets posted. The user's words are
  // marked against browser translation, so that the preview does not show words that will not be
  // sent. The language is taken from the text itself, since it may differ from that of the
  // interface. Any link handling other than 'clickable' is described as plain text.
  return (
    <Disclosure title={texts.title(name)} startsOpen className="-mb-4 border-t">
      <div className="grid grid-cols-1 gap-2 text-small">
        <p className="flex flex-wrap items-center gap-x-2">
          <ComposerChannelLogo id={platform} />
          <b className="me-auto">{name}</b>
          <span className="text-smallest text-soft">
            {linkHandling === 'clickable' ? texts.clickable : texts.plain}
          </span>
        </p>
        {title && (
          <p translate="no" className="font-bold">
            {title}
          </p>
        )}
        {picture && <img src={picture} alt="Preview" lang="en" className="max-h-48 rounded-thumb" />}
        {text ? (
          <p translate="no" lang={langOf(text)} className="whitespace-pre-line">
            {text}
          </p>
        ) : (
          <p className="text-soft italic">{texts.noCaption}</p>
        )}
        {hashtags && <p translate="no">{hashtags}</p>}
      </div>
    </Disclosure>
  )
}
