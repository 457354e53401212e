/*
 * Stacks the three voice sections, each of which loads and saves its own data.
 */
import { BrandProfilesBlock } from './BrandProfilesBlock.tsx'
import { FixedTemplateChoice } from './FixedTemplateChoice.tsx'
import { VoiceSamples } from './VoiceSamples.tsx'

export function CaptionVoiceCard() {
  return (
    <>
      <VoiceSamples />
      <BrandProfilesBlock />
      <FixedTemplateChoice />
    </>
  )
}
