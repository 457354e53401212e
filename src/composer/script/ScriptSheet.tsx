/*
 * Joins the reel script dialog to the draft: product name and topic go in, and an accepted caption
 * comes back as draft changes through `toolText`.
 */
import { changeDraft, useDraft } from '#composer/draft/draft-store.ts'
import { toolText } from '#composer/draft/draft.ts'
import type { ToolSheetProps } from '#composer/tools/tool.ts'
import { ReelScriptDialog } from '#posts/script/ReelScriptDialog.tsx'

export function ScriptSheet(sheet: ToolSheetProps) {
  const draft = useDraft()
  return (
    <ReelScriptDialog
      {...sheet}
      productName={draft.productName}
      details={draft.topicBrief}
      onApplyCaption={(caption, product) => changeDraft(toolText(caption, product, draft))}
    />
  )
}
