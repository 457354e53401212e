/*
 * Lays out the templates screen: a localized header above a narrow column, with the templates
 * section rendered inside the settings frame. The page keeps no state of its own; the section
 * reads the settings and a pending upload by itself.
 */
import { SettingsFrame } from '#accounts/settings/SettingsFrame.tsx'
import { defineTexts } from '#core/config/locale.ts'
import { ShellPageHeader } from '#core/ui/page/ShellPageHeader.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { TemplatesSection } from './TemplatesSection.tsx'

const HEAD = defineTexts({
  tr: { title: 'Şablonlar', sub: 'Gönderilerinde kullanılan çerçeve ve yerleşimler.' },
  en: { title: 'Templates', sub: 'Frames and layouts used on your posts.' },
})

export function TemplatesPage() {
  return (
    <div className="page pt-3 pb-12">
      <ShellPageHeader {...useTexts(HEAD)} />
      <div data-testid="templates-screen" className="grid max-w-2xl grid-cols-1 gap-4">
        <SettingsFrame>
          <TemplatesSection />
        </SettingsFrame>
      </div>
    </div>
  )
}
