import { useState } from 'react'
import { PLATFORM_IDS, type PlatformId } from '#core/config/platforms.ts'
import { listSections } from '#platforms/caption/sections.ts'
import { platformsIn } from '#posts/detail/own/own-changes.ts'
import type { OwnOfPage } from '#posts/detail/own/use-own-changes.ts'
import { isBareStory, isTextOpen, livePlatforms, type Post, textsOn } from '#posts/post.ts'

/** A caption as one field with a tab for each of its sections; once it is out, for each platform that got its own. */
export function useCaptionTabs(post: Post, own: OwnOfPage) {
  const [chosen, choose] = useState<PlatformId>()
  const isOpen = isTextOpen(post)
  const stored = listSections(post.caption).map(([platform]) => platform)
  const typed = PLATFORM_IDS.filter((platform) => own.changes[platform])
  // What was typed or brought back here goes out, however the stored text is divided.
  const shown = own.changes.caption ? [] : [...new Set([...stored, ...typed])]
  const sentTo = post.publishRefs.some((ref) => ref.texts) ? livePlatforms(post) : stored
  const all = isOpen ? shown : sentTo
  // Nobody reads the words of a Story, unless another platform gets them for want of its own.
  const isRead = isOpen && platformsIn(own.valueOf('accounts')).some((platform) => !all.includes(platform))
  const hasNone = isBareStory(post, ['instagram']) && !isRead
  const tabs = hasNone ? all.filter((platform) => platform !== 'instagram') : all
  const tab = tabs.find((platform) => platform === chosen) ?? tabs[0]
  const sent = textsOn(post, tab ?? post.platform)

  return {
    tabs,
    /** The platforms with a text of their own; the first one's also goes to all others. */
    written: tabs.filter((platform) => own.valueOf(platform).trim()),
    tab,
    choose,
    text: isOpen ? own.valueOf(tab ?? 'caption') : sent.caption,
    hashtags: isOpen ? own.valueOf('hashtags') : sent.hashtags,
    setText: (text: string) => own.set(tab ?? 'caption', text),
  }
}
