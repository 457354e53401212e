import { ChevronRight } from 'lucide-react'
import { cloneElement, type ReactElement, type ReactNode } from 'react'
import { RowText, type RowTextProps } from './RowText.tsx'

interface SettingsRowProps extends RowTextProps {
  /** Makes the row a button that leads on. */
  onClick?: () => void
  /** Makes the row this link, given without children. */
  link?: ReactElement<{ className?: string }>
  /** A control at the row's end, such as a switch. */
  children?: ReactNode
}

/** Rows stand in a parent with `divide-y`. */
export function SettingsRow({ onClick, link, children, ...text }: SettingsRowProps) {
  const content = (
    <>
      <RowText {...text} />
      {children}
      {(link ?? onClick) && <ChevronRight className="text-soft" />}
    </>
  )

  if (link) return cloneElement(link, { className: 'ui-row' }, content)
  if (!onClick) return <div className="ui-row">{content}</div>
  return (
    <button type="button" className="ui-row" onClick={onClick}>
      {content}
    </button>
  )
}
