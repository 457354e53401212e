import { ChevronDown } from 'lucide-react'
import { useEffect, useRef, useState } from 'react'
import { translateSiteLabel } from '#site/chrome/site-labels.ts'
import { AppsMenuItems, type AppsProps } from './AppsMenuItems.tsx'

const CLOSED = { hovered: false, clicked: false }

/** Open while the pointer is on it or since its button was pressed. Until the script has come, the stylesheet opens it. */
export function AppsMenu({ lang, current }: AppsProps) {
  const wrapper = useRef<HTMLDivElement>(null)
  const button = useRef<HTMLButtonElement>(null)
  const [flags, setFlags] = useState(CLOSED)
  const isOpen = flags.hovered || flags.clicked

  useEffect(() => {
    if (!isOpen) return
    const listening = new AbortController()
    const { signal } = listening
    const isInside = (target: EventTarget | null) =>
      target instanceof Node && wrapper.current?.contains(target)

    function closeOnEscape({ key, target }: KeyboardEvent) {
      if (key !== 'Escape') return
      if (isInside(target)) button.current?.focus()
      setFlags(CLOSED)
    }
    function closeIfOutside(target: EventTarget | null) {
      if (!isInside(target)) setFlags(CLOSED)
    }

    document.addEventListener('keydown', closeOnEscape, { signal })
    document.addEventListener('pointerdown', (event) => closeIfOutside(event.target), { signal })
    wrapper.current?.addEventListener('focusout', (event) => closeIfOutside(event.relatedTarget), { signal })
    return () => listening.abort()
  }, [isOpen])

  return (
    <div
      ref={wrapper}
      className="apps-menu"
      // A finger hovers only for the length of its press, and the press itself opens or closes.
      onPointerEnter={({ pointerType }) => setFlags((now) => ({ ...now, hovered: pointerType !== 'touch' }))}
      onPointerLeave={() => setFlags((now) => ({ ...now, hovered: false }))}
    >
      <button
        ref={button}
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
