import { ChevronDown } from 'lucide-react'
import { useCallback, useRef, useState } from 'react'
import { translateSiteLabel } from '#site/chrome/site-labels.ts'
import { AppsMenuItems, type AppsProps } from './AppsMenuItems.tsx'
import { useCloseBeside } from './use-close-beside.ts'

const CLOSED = { hovered: false, clicked: false }

/** Open while the pointer is on it or since its button was pressed. Until the script has come, the stylesheet opens it. */
export function AppsMenu({ lang, current }: AppsProps) {
  const wrapper = useRef<HTMLDivElement>(null)
  const [flags, setFlags] = useState(CLOSED)
  const isOpen = flags.hovered || flags.clicked
  const close = useCallback(() => setFlags(CLOSED), [])

  useCloseBeside(wrapper, close)

  return (
    <div
      ref={wrapper}
      className="apps-menu"
      // A finger hovers only for the length of its press, and the press itself opens or closes.
      onPointerEnter={({ pointerType }) => setFlags((now) => ({ ...now, hovered: pointerType !== 'touch' }))}
      onPointerLeave={() => setFlags((now) => ({ ...now, hovered: false }))}
    >
      <button
        type="button"
        aria-expanded={isOpen}
        aria-controls="apps-menu"
        className="family-header-link"
        onClick={() => setFlags({ ...flags, clicked: !isOpen })}
      >
        {translateSiteLabel(lang, 'Uygulamalar')}
        <ChevronDown className="site-chevron size-4" />
      </button>
      <div id="apps-menu" className="apps-menu-panel">
        <div className="ui-menu">
          <AppsMenuItems lang={lang} current={current} />
        </div>
      </div>
    </div>
  )
}
