import { Link, type LinkProps } from '@tanstack/react-router'

/** `to` goes through the router and wins over `href`, which loads a document. */
export interface PageLinkItem {
  label: string
  to?: LinkProps['to']
  href?: string
}

export function PageLink({ label, to, href, className }: PageLinkItem & { className: string }) {
  return to ? (
    <Link to={to} activeOptions={{ exact: true }} className={className}>
      {label}
    </Link>
  ) : (
    <a href={href} className={className}>
      {label}
    </a>
  )
}
