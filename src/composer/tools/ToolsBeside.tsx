import type { ReactNode } from 'react'
import { MoreTools } from './MoreTools.tsx'
import { ToolButton } from './ToolButton.tsx'
import { useTools } from './use-tools.ts'

/** The few tools beside the photo or its empty place. Where there is room, the menu stands in the step's heading. */
export function ToolsBeside({ children }: { children?: ReactNode }) {
  return (
    <div className="photo-counter-tools">
      {children}
      {useTools().beside.map((tool) => (
        <ToolButton key={tool.label.tr} tool={tool} />
      ))}
      <MoreTools className="row-start-5 @[35rem]:hidden" />
    </div>
  )
}
