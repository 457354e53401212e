/*
 * Loads the state of the video tools and offers two ways to a video, from a template or from a
 * description, above the list of videos made so far. The loaded state decides what is offered:
 * without `visible` there is only a notice, and without `veoAvailable` there are no tabs.
 */
import { useQuery } from '@tanstack/react-query'
import { useState } from 'react'
import { Loaded } from '#core/data/Loaded.tsx'
import { SegmentedTabs } from '#core/ui/form/SegmentedTabs.tsx'
import type { AiVideoState } from './ai-video.ts'
import { AiVideoForm } from './AiVideoForm.tsx'
import { aiVideoStateQuery } from './queries.ts'
import { TemplateVideoForm } from './TemplateVideoForm.tsx'
import { VideoList } from './VideoList.tsx'

/**
 * Serves both a failed query and a state that is not visible.
 */
const OFF = 'AI video şu an kapalı.'
const MODES = [
  { value: 'template', label: 'Şablon video' },
  { value: 'veo', label: 'AI video (Gemini)' },
]

export function AiVideoPanel() {
  return (
    <div lang="tr" className="grid grid-cols-1 gap-4">
      <Loaded
        query={useQuery(aiVideoStateQuery())}
        failed={OFF}
        waiting={<p className="text-soft">Yükleniyor…</p>}
      >
        {(state) => (state?.visible ? <Modes state={state} /> : <p className="text-soft">{OFF}</p>)}
      </Loaded>
    </div>
  )
}

/** Both forms stay mounted, so a look at the other one loses neither words nor a video that is being made. */
function Modes({ state }: { state: AiVideoState }) {
  const [mode, setMode] = useState('template')
  // The state can change while the second form is open. The tabs then vanish, and without this
  // line there would be no way back to the template form. React renders again at once, and the
  // condition is then false, so it does not loop.
  if (mode === 'veo' && !state.veoAvailable) setMode('template')

  return (
    <>
      <p className="text-soft">{state.copy}</p>
      {state.veoAvailable && (
        <SegmentedTabs label="Video türü" options={MODES} value={mode} onChange={setMode} />
      )}
      <TemplateVideoForm shown={mode === 'template'} state={state} />
      <AiVideoForm shown={mode === 'veo'} />
      <VideoList videos={state.videos} />
    </>
  )
}
