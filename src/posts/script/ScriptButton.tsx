/*
 * Puts an icon button on the page that opens the reel script dialog, as long as the app settings
 * enable the feature. Closing sets `open` to false and not back to unset, so the dialog stays
 * mounted after its first opening and is told to close through its prop.
 */
import { Clapperboard } from 'lucide-react'
import { useState } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { useAppSettings } from '#core/settings/app-settings-store.ts'
import { isFeatureEnabled } from '#core/settings/app-settings.ts'
import { Button } from '#core/ui/Button.tsx'
import { lazyDialog } from '#core/ui/lazy-part.tsx'
import { useTexts } from '#locale/use-locale.ts'

const ReelScriptDialog = lazyDialog(async () => (await import('./ReelScriptDialog.tsx')).ReelScriptDialog)

const NAME = defineTexts({ tr: 'Reels / Hikâye Senaryosu', en: 'Reels / Story script' })

export function ScriptButton() {
  const name = useTexts(NAME)
  // Unset until the first press, at which the dialog's code is fetched.
  const [open, setOpen] = useState<boolean>()
  // Stands below the other hooks and calls `useAppSettings` before it can return, so the same
  // hooks run whether the feature is on or off.
  if (!isFeatureEnabled(useAppSettings(), 'feature_reel_script')) return null
  return (
    <>
      <Button variant="outline" size="icon" title={name} onClick={() => setOpen(true)}>
        <Clapperboard />
        <span className="sr-only">{name}</span>
      </Button>
      {open !== undefined && <ReelScriptDialog open={open} onClose={() => setOpen(false)} />}
    </>
  )
}
