import { useState } from 'react'
import type { PlatformId } from '#core/config/platforms.ts'
import { joinSections, listSections, type Section, unescapeLabels } from '#platforms/caption/sections.ts'

/** The tab of a caption without sections, which is not drawn. */
const ONLY_TAB = 'instagram'

function sectionsOf(caption: string): Section[] {
  const sections = listSections(caption)
  return sections.length > 0 ? sections : [[ONLY_TAB, unescapeLabels(caption)]]
}

/** A caption as one field with a tab for each of its sections. */
export function useCaptionTabs(caption: string, setCaption: (caption: string) => void) {
  const [chosen, choose] = useState<PlatformId>()
  // The stored form keeps neither a closing blank nor an empty section, and both occur while somebody types.
  const [typed, setTyped] = useState<{ caption: string; sections: Section[] }>()
  const sections = typed?.caption === caption ? typed.sections : sectionsOf(caption)
  const [tab, text] = sections.find(([platform]) => platform === chosen) ?? sections[0] ?? [ONLY_TAB, '']

  function setText(next: string) {
    const changed = sections.map(([platform, own]): Section => [platform, platform === tab ? next : own])
    const joined = joinSections(changed.filter(([, own]) => own.trim()))
    setTyped({ caption: joined, sections: changed })
    setCaption(joined)
  }

  return {
    tabs: sections.map(([platform]) => platform),
    /** The platforms with a text of their own; the first one's also goes to all others. */
    written: sections.filter(([, own]) => own.trim()).map(([platform]) => platform),
    tab,
    choose,
    text,
    setText,
  }
}
