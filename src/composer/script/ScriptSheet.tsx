import { changeDraft, useDraft } from '#composer/draft/draft-store.ts'
import type { ToolSheetProps } from '#composer/tools/tool.ts'
import { ReelScriptDialog } from '#posts/script/ReelScriptDialog.tsx'

export function ScriptSheet(sheet: ToolSheetProps) {
  const { productName, topicBrief } = useDraft()
  return (
    <ReelScriptDialog
      {...sheet}
      productName={productName}
      details={topicBrief}
      onApplyCaption={(readyCaption) => changeDraft({ readyCaption })}
    />
  )
}
