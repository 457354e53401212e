import { Children, cloneElement, type HTMLAttributes, type ReactElement, type ReactNode } from 'react'
import { cx } from './cx.ts'

type Attributes = HTMLAttributes<HTMLElement>

/** Gives the one child (a link, mostly) the look of a primitive. What the child sets itself stays. */
export function dressChild(children: ReactNode, attributes: Attributes): ReactElement {
  const child = Children.only(children) as ReactElement<Attributes>
  return cloneElement(child, {
    ...attributes,
    ...child.props,
    className: cx(attributes.className, child.props.className),
  })
}
