import { type ReactNode, useId } from 'react'

interface PersonRowProps {
  name: string
  detail?: string
  /** A line under all of it. */
  note?: string | false
  /** The row's controls. */
  children?: ReactNode
}

/** A group, so that a screen reader says whom "Çıkar" and "Rol" are about. */
export function PersonRow({ name, detail, note, children }: PersonRowProps) {
  const nameId = useId()
  return (
    <li>
      <div role="group" aria-labelledby={nameId} className="ui-row flex-wrap gap-y-1">
        <p className="min-w-0 flex-[1_1_10rem] wrap-anywhere">
          <span id={nameId} translate="no" className="block font-medium">
            {name}
          </span>
          {detail && <span className="block text-smallest text-soft">{detail}</span>}
        </p>
        {children && <div className="tools">{children}</div>}
        {note && <p className="w-full text-smallest text-soft">{note}</p>}
      </div>
    </li>
  )
}

export function PersonList({ title, children }: { title: string; children: ReactNode }) {
  const titleId = useId()
  return (
    <div>
      <p id={titleId} className="mt-2 font-bold">
        {title}
      </p>
      <ul aria-labelledby={titleId} className="divide-y">
        {children}
      </ul>
    </div>
  )
}
