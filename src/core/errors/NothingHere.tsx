/*
 * Lays out a page for an address without content: decoration on top, then the texts, then whatever
 * ways on the caller passes as children.
 */
import type { ReactNode } from 'react'

interface NothingHereProps {
  /**
   * Set on the outermost element, so the texts are read out in their own language even where the
   * document declares another.
   */
  lang: string
  kicker?: string
  title: string
  text: string
  /** The ways on. */
  children: ReactNode
}

/** An address that leads nowhere: three empty places on the counter. */
export function NothingHere({ lang, kicker, title, text, children }: NothingHereProps) {
  return (
    <div lang={lang} className="page py-12 md:py-18">
      <div className="counter-wide" aria-hidden>
        <div className="grid max-w-xl grid-cols-3 gap-3 md:gap-6">
          <div className="ui-place" />
          <div className="ui-place" />
          <div className="ui-place" />
        </div>
      </div>
      <div className="mt-6 max-w-xl">
        {kicker && <p className="font-bold text-soft">{kicker}</p>}
        <h1 className="text-title max-sm:text-decision">{title}</h1>
        <p className="mt-3 mb-6 text-soft">{text}</p>
        {children}
      </div>
    </div>
  )
}
