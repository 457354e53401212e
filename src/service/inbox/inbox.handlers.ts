/*
 * Joins the inbox to the service's feature hooks: three jobs, an unread count for the workspace
 * summary, and the path of an incoming Meta event. An event first becomes a stored item, then may
 * get an automatic reply.
 */
import type { Handlers } from '#service/feature.ts'
import { isSwitchedOff } from '#service/settings-file.ts'
import { isDmChannel } from '#shopdesk/inbox/inbox.ts'
import { autoReplyJob, considerAutoReply } from './auto-replies.ts'
import { countUnanswered } from './inbox.ts'
import { receiveItem } from './items.ts'
import { lastHourJob, listReplyDrafts, tellOfDrafts } from './reply-drafts.ts'
import { suggestionJob } from './suggestions.ts'

export const handlers: Handlers = {
  jobs: [autoReplyJob, suggestionJob, lastHourJob],
  summary: ({ workspaceId }) => ({
    unreadMessages: isSwitchedOff('feature_price_dm_assistant') ? 0 : countUnanswered(workspaceId),
  }),
  metaEvent(workspaceId, event) {
    const item = receiveItem(workspaceId, event)
    // An event that yields no item ends here, with neither an automatic reply nor a notice about
    // drafts.
    if (!item) return
    considerAutoReply(workspaceId, item)
    // A customer who writes again can be answered for longer.
    if (isDmChannel(item.channel) && listReplyDrafts(workspaceId).length > 0) tellOfDrafts(workspaceId)
  },
}
