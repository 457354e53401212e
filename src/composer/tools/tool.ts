import type { LucideIcon } from 'lucide-react'
import type { ComponentType } from 'react'
import type { WordlessDraft } from '#composer/draft/draft.ts'
import type { Bilingual } from '#core/config/locale.ts'
import { isFeatureEnabled, type AppSettings, type FeatureSwitch } from '#core/settings/app-settings.ts'
import type { DictionaryKey } from '#locale/dictionary/dictionary.ts'

/** Beside the photo, the first line is for picking another. */
const ROOM_BESIDE = { photo: 3, emptyPlace: 4 }

const TOOL_GROUPS = ['photo', 'caption', 'otherPosts'] as const

/** All that decides whether a tool is offered. */
export interface ToolFacts {
  draft: WordlessDraft
  settings: AppSettings
  mediaBusy: boolean
  shopLoaded: boolean
  hasCards: boolean
}

/** A sheet stays mounted from its first press on, so what it holds outside its `Dialog` is kept while it is closed. */
export interface ToolSheetProps {
  open: boolean
  onClose: () => void
}

interface ToolEntry {
  icon: LucideIcon
  label: Bilingual
  /** The key under which the staff can set another label. */
  siteText?: `msg.${DictionaryKey}`
  /** A few words at the end of its line in the menu. */
  hint?: Bilingual
  /** Its group in the menu and its rank there, lowest first. It is left out while it stands on the page. */
  menu?: { group: (typeof TOOL_GROUPS)[number]; rank: number }
  /** Its rank among the few that stand beside the photo, or beside the empty place. */
  beside?: Partial<Record<keyof typeof ROOM_BESIDE, number>>
  feature?: FeatureSwitch
  shows?: (facts: ToolFacts) => boolean
  disabled?: (facts: ToolFacts) => boolean
}

/** A press opens a sheet (a `lazyDialog`), does a piece of work, or leads to another page. */
type ToolAction = { Sheet: ComponentType<ToolSheetProps> } | { run: () => Promise<unknown> } | { to: string }

export type Tool = ToolEntry & ToolAction

export const forPhotos = ({ draft }: ToolFacts) => draft.mediaKind === 'image'
export const withPhoto = ({ draft }: ToolFacts) => draft.photo !== null
export const whileMediaBusy = ({ mediaBusy }: ToolFacts) => mediaBusy

function ranked(tools: readonly Tool[], rankOf: (tool: Tool) => number | undefined): Tool[] {
  return tools
    .filter((tool) => rankOf(tool) !== undefined)
    .sort((one, other) => rankOf(one)! - rankOf(other)!)
}

/** Which tools stand on the page, and which in each group of the menu. */
export function arrangeTools(tools: readonly Tool[], facts: ToolFacts) {
  const offered = tools.filter(
    ({ feature, shows }) =>
      (!feature || isFeatureEnabled(facts.settings, feature)) && (shows?.(facts) ?? true),
  )
  const place = withPhoto(facts) ? 'photo' : 'emptyPlace'
  const beside = forPhotos(facts)
    ? ranked(offered, (tool) => tool.beside?.[place]).slice(0, ROOM_BESIDE[place])
    : []
  const others = offered.filter((tool) => !beside.includes(tool))
  const groups = TOOL_GROUPS.map((group) => ({
    group,
    tools: ranked(others, ({ menu }) => (menu?.group === group ? menu.rank : undefined)),
  }))
  return { beside, groups: groups.filter((group) => group.tools.length > 0) }
}
