import type { CSSProperties, ReactNode } from 'react'
import { moveInRadioGroup } from '#core/ui/form/radio-keys.ts'

interface PictureChoiceProps {
  chosen: boolean
  thumbnail: string
  /** How this choice changes the thumbnail. */
  look: CSSProperties
  onChoose: () => void
  children: ReactNode
}

/** One of a radio group's choices, shown on the own photo. */
export function PictureChoice({ chosen, thumbnail, look, onChoose, children }: PictureChoiceProps) {
  return (
    <button
      type="button"
      role="radio"
      aria-checked={chosen}
      tabIndex={chosen ? 0 : -1}
      className="ui-choice editor-choice"
      onClick={onChoose}
      onKeyDown={moveInRadioGroup}
    >
      <img src={thumbnail} alt="" decoding="async" draggable={false} style={look} />
      {children}
    </button>
  )
}
