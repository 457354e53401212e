import { Clapperboard } from 'lucide-react'
import { useState } from 'react'
import { useAppSettings } from '#core/settings/app-settings-store.ts'
import { isFeatureEnabled } from '#core/settings/app-settings.ts'
import { Button } from '#core/ui/Button.tsx'
import { lazyDialog } from '#core/ui/lazy-part.tsx'

const ReelScriptDialog = lazyDialog(async () => (await import('./ReelScriptDialog.tsx')).ReelScriptDialog)

const NAME = 'Reels / Hikâye Senaryosu'

export function ScriptButton() {
  // Unset until the first press, at which the dialog's code is fetched.
  const [open, setOpen] = useState<boolean>()
  if (!isFeatureEnabled(useAppSettings(), 'feature_reel_script')) return null
  return (
    <>
      <Button lang="tr" variant="outline" size="icon" title={NAME} onClick={() => setOpen(true)}>
        <Clapperboard />
        <span className="sr-only">{NAME}</span>
      </Button>
      {open !== undefined && <ReelScriptDialog open={open} onClose={() => setOpen(false)} />}
    </>
  )
}
