import { useQuery } from '@tanstack/react-query'
import { BioContents } from './editor/BioContents.tsx'
import { BioForm } from './editor/BioForm.tsx'
import { BioLink } from './editor/BioLink.tsx'
import { BioQrButtons } from './editor/BioQrButtons.tsx'
import { BioTapStats } from './editor/BioTapStats.tsx'
import { WhatsAppOrderQr } from './editor/WhatsAppOrderQr.tsx'
import { bioSettingsQuery } from './queries.ts'

/**
 * The owner's side of the bio page, for any screen that has room for it. It holds a form, so it must not stand in
 * one. Links and codes are made of what is saved, never of what is being typed.
 */
export function BioPageSettings() {
  const { data: saved } = useQuery(bioSettingsQuery())
  if (!saved) return null
  const { shown, lostPhone, ...settings } = saved

  return (
    <div className="@container">
      <div className="grid grid-cols-1 items-start gap-x-18 gap-y-8 @3xl:grid-cols-2">
        <div className="grid grid-cols-1 gap-5">
          <BioForm saved={settings} />
          {shown && <BioContents {...shown} lostPhone={lostPhone} />}
        </div>
        {saved.slug && (
          <div className="grid grid-cols-1 gap-5">
            <BioLink slug={saved.slug} isVisible={saved.enabled} />
            <BioQrButtons slug={saved.slug} />
            <BioTapStats />
            <WhatsAppOrderQr number={saved.whatsapp} />
          </div>
        )}
      </div>
    </div>
  )
}
