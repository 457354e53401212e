/*
 * Confirms a published tweet and offers the ways on: opening it, the list of posts, or a new
 * tweet. The notice can take focus by script, so focus can land on it when it replaces the form.
 */
import { Link } from '@tanstack/react-router'
import { takeFocus } from '#core/browser/take-focus.ts'
import { safeHref } from '#core/config/safe-href.ts'
import { Button } from '#core/ui/Button.tsx'
import { Notice } from '#core/ui/status/Notice.tsx'

export function XPublished({ url, onNew }: { url: string; onNew: () => void }) {
  // The link to the tweet is left out when this gives nothing, and the other two buttons remain.
  const href = safeHref(url)
  return (
    <>
      <Notice
        ref={takeFocus}
        tabIndex={-1}
        role="status"
        tone="done"
        title="X'te yayınlandı."
        className="outline-none"
      >
        Paylaşımlarda durur. Uzun basınca X'ten de silinir.
      </Notice>
      <div className="tools">
        {href && (
          <Button asChild variant="outline">
            <a href={href} target="_blank" rel="noreferrer">
              Gönderiyi aç
            </a>
          </Button>
        )}
        <Button asChild variant="outline">
          <Link to="/posts">Paylaşımlar</Link>
        </Button>
        <Button variant="outline" onClick={onNew}>
          Yeni tweet
        </Button>
      </div>
    </>
  )
}
