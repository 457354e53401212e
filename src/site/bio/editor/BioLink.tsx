import { useState } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { CopyField } from '#core/ui/form/CopyField.tsx'
import { SelectField } from '#core/ui/form/SelectField.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { useLocale } from '#locale/use-locale.ts'
import { BIO_LINK_SOURCES, bioLinkFor, bioSourceLabel } from '#site/bio/bio-taps.ts'

const TEXTS = defineTexts({
  tr: {
    link: 'Bağlantın',
    open: 'Aç',
    hidden: 'Sayfa kapalı: bu bağlantı şimdilik kimseye açılmaz.',
    copy: 'Bağlantıyı kopyala',
    copied: 'Bağlantı kopyalandı.',
    source: 'Kopyalanan bağlantı şurası için',
    sourceHint:
      'Bağlantıya küçük bir etiket eklenir; raporda ziyaretçinin hangi platformdan geldiğini görürsün.',
  },
  en: {
    link: 'Your link',
    open: 'Open',
    hidden: 'The page is hidden: for now this link opens for nobody.',
    copy: 'Copy link',
    copied: 'Link copied.',
    source: 'Copied link is for',
    sourceHint: 'The link carries a small tag, so the report shows which platform brought visitors.',
  },
})

const PLATFORM_SOURCES = BIO_LINK_SOURCES.filter((source) => source !== 'qr' && source !== 'direct')

export function BioLink({ slug, isVisible }: { slug: string; isVisible: boolean }) {
  const { locale } = useLocale()
  const texts = TEXTS[locale]
  const [source, setSource] = useState('instagram')

  return (
    <>
      <CopyField
        label={texts.link}
        aside={
          <a href={`/@${slug}`} target="_blank" rel="noreferrer" className="ui-link -m-3 p-3 text-small">
            {texts.open}
          </a>
        }
        hint={!isVisible && texts.hidden}
        value={bioLinkFor(slug, source)}
        copyLabel={texts.copy}
        onCopied={() => toast.success(texts.copied)}
      />
      <SelectField label={texts.source} hint={texts.sourceHint} value={source} onValue={setSource}>
        {PLATFORM_SOURCES.map((each) => (
          <option key={each} value={each}>
            {bioSourceLabel(each, locale)}
          </option>
        ))}
      </SelectField>
    </>
  )
}
