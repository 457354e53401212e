/*
 * Loads the Facebook Pages that wait for a choice and shows them for picking. PageChoice sends the
 * pick and reports back, which ends the picker with true. Cancelling, or closing after the pick
 * has timed out, tells the server and ends it with false.
 */
import { useQuery } from '@tanstack/react-query'
import { useId } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { Loaded } from '#core/data/Loaded.tsx'
import { useChange } from '#core/data/use-change.ts'
import { Button } from '#core/ui/Button.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { FacebookLogo } from '#platforms/logos/MainLogos.tsx'
import type { FacebookPagePick } from './page-pick.ts'
import { PageChoice } from './PageChoice.tsx'
import { cancelPagePickMutation, pagePicksQuery } from './queries.ts'

const TEXTS = defineTexts({
  tr: {
    title: 'Hangi Facebook Sayfası?',
    sub: 'Birden çok Sayfa yönetiyorsun. Pelora seçtiğin Sayfaya paylaşır.',
    loadError: 'Sayfaların yüklenemedi.',
    expired: "Seçim süresi doldu. Sayfalarını görmek için Facebook'u yeniden bağla.",
    reconnect: 'Yeniden bağla',
    close: 'Kapat',
  },
  en: {
    title: 'Which Facebook Page?',
    sub: 'You manage more than one Page. Pelora will post to the one you pick.',
    loadError: 'Your Pages could not load.',
    expired: 'The pick timed out. Connect Facebook again to see your Pages.',
    reconnect: 'Connect again',
    close: 'Close',
  },
})

interface FacebookPagePickerProps {
  /**
   * Starts the connection over. The picker does not call onEnd for this, so it stays until its
   * parent takes it away.
   */
  onReconnect: () => void
  /** A Page was connected, or the person gave up. */
  onEnd: (isConnected: boolean) => void
}

/** The last step for somebody who manages several Pages. */
export function FacebookPagePicker({ onReconnect, onEnd }: FacebookPagePickerProps) {
  const texts = useTexts(TEXTS)
  // A generated id ties the section to its heading without clashing with other ids on the page.
  const titleId = useId()
  const picks = useQuery(pagePicksQuery())
  const cancelling = useChange(cancelPagePickMutation(), { quiet: true })

  // Ends the picker at once without waiting for the server, so the person gets away even if the
  // cancel request fails.
  function cancel() {
    void cancelling.send()
    onEnd(false)
  }

  // An empty list is taken as a pick that has run out, not as a failure; a load that fails is told
  // by Loaded with its own text. Two Pages give the choice, none gives the button to connect
  // again.
  function content({ pages }: { pages: FacebookPagePick[] }) {
    if (pages.length) return <PageChoice pages={pages} onPicked={() => onEnd(true)} onCancel={cancel} />
    return (
      <>
        <p className="font-semibold">{texts.expired}</p>
        <div className="mt-4 flex flex-wrap gap-3">
          <Button onClick={onReconnect}>{texts.reconnect}</Button>
          <Button variant="outline" onClick={cancel}>
            {texts.close}
          </Button>
        </div>
      </>
    )
  }

  return (
    <section aria-labelledby={titleId} className="max-w-2xl">
      <div className="flex items-center gap-3">
        <FacebookLogo className="size-10 shrink-0" />
        <h2 id={titleId} className="text-section">
          {texts.title}
        </h2>
      </div>
      <p className="my-3">{texts.sub}</p>
      <Loaded query={picks} failed={texts.loadError}>
        {content}
      </Loaded>
    </section>
  )
}
