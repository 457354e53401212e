import { TriangleAlert } from 'lucide-react'
import type { ReactNode } from 'react'

interface ErrorScreenProps {
  title: string
  text: string
  /** The ways out. */
  children: ReactNode
}

/** A page that could not be shown: an empty place over a red piece of the counter. Its texts are Turkish only. */
export function ErrorScreen({ title, text, children }: ErrorScreenProps) {
  return (
    <div lang="tr" className="mx-auto grid min-h-[80dvh] max-w-xl content-center px-edge py-12">
      <div className="counter" aria-hidden>
        <div className="-mb-[3px] w-24 border-b-6 border-bad">
          <div className="ui-place text-bad">
            <TriangleAlert className="size-7" />
          </div>
        </div>
      </div>
      <div role="alert" className="min-w-0">
        <h1 className="mt-4 text-title">{title}</h1>
        <p className="mt-3 wrap-anywhere text-soft">{text}</p>
      </div>
      {children}
    </div>
  )
}
