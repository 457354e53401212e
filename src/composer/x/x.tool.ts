/*
 * Puts writing on X in the tools menu as a link.
 */
import { PenLine } from 'lucide-react'
import type { Tool } from '#composer/tools/tool.ts'

export const tool: Tool = {
  icon: PenLine,
  label: { tr: "X'te yaz", en: 'Write on X' },
  siteText: 'msg.share.writeX',
  menu: { group: 'otherPosts', rank: 20 },
  to: '/x',
}
