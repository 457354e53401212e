/*
 * Links a person's account here with a Telegram chat, or removes the link. The panel reads whether
 * linking is available and whether a chat is linked, then shows `TelegramLink` or a short notice.
 * Creating a link yields an address that is opened at once and is also offered below the button;
 * the person finishes the link in Telegram itself.
 */
import { useQuery } from '@tanstack/react-query'
import { openExternalLink } from '#core/browser/native-bridge.ts'
import { safeHref } from '#core/config/safe-href.ts'
import { Loaded } from '#core/data/Loaded.tsx'
import { useChange } from '#core/data/use-change.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { Skeleton } from '#core/ui/status/Skeleton.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { createTelegramLinkMutation, removeTelegramLinkMutation, telegramLinkQuery } from './queries.ts'

/**
 * Serves both a failed reading and an answer that says linking is not available.
 */
const UNAVAILABLE = 'Telegram bağlantısı şu an kullanılamıyor.'
const HOW_TO_LINK = "Bağla'ya bas, Telegram açılınca Başlat'a dokun. Bağlantı 15 dakika geçerli."
const LINKED =
  'Telegram hesabın bağlı. Bota “son paylaşımlar” gibi kısa komutlar yazarak hesabınla ilgili bilgi isteyebilirsin.'

/**
 * `linked` chooses the words and the buttons. Creating stays possible when a chat is linked, in
 * order to link another; removing needs a link.
 */
function TelegramLink({ linked }: { linked: boolean }) {
  const creating = useChange(createTelegramLinkMutation(), {
    fallback: 'Bağlantı oluşturulamadı',
    onDone({ url }) {
      // When `safeHref` gives nothing, no window opens, and no link appears below either, because
      // `startLink` goes through the same check.
      const address = safeHref(url)
      if (address) openExternalLink(address)
    },
  })
  const removing = useChange(removeTelegramLinkMutation(), {
    fallback: 'Kaldırılamadı',
    onDone: () => toast.success('Telegram bağlantısı kaldırıldı'),
  })
  // A phone's browser may refuse a window that opens only after the answer.
  const startLink = safeHref(creating.answer?.url)

  return (
    <div data-testid="telegram-link" className="grid grid-cols-1 gap-4">
      <p>{linked ? LINKED : HOW_TO_LINK}</p>
      <WorkingButton
        variant={linked ? 'outline' : 'default'}
        working={creating.isPending}
        onClick={() => creating.send()}
      >
        {linked ? 'Başka bir sohbet bağla' : 'Bağla'}
      </WorkingButton>
      {startLink && (
        <a
          href={startLink}
          target="_blank"
          rel="noreferrer"
          className="py-2 text-center text-small underline"
        >
          Telegram açılmadıysa buraya dokun
        </a>
      )}
      {linked && (
        <WorkingButton variant="secondary" working={removing.isPending} onClick={() => removing.send()}>
          Bağlantıyı kaldır
        </WorkingButton>
      )}
    </div>
  )
}

/**
 * The key turns from 'false' to 'true' when a chat gets linked, which mounts a fresh
 * `TelegramLink` and so drops the address made before. A new reading with the same `linked` keeps
 * the address on the screen.
 */
export function TelegramLinkPanel() {
  return (
    <div lang="tr">
      <Loaded
        query={useQuery(telegramLinkQuery())}
        failed={UNAVAILABLE}
        waiting={<Skeleton className="h-32" />}
      >
        {({ available, linked }) =>
          available ? (
            <TelegramLink key={String(linked)} linked={linked} />
          ) : (
            <p className="text-soft">{UNAVAILABLE}</p>
          )
        }
      </Loaded>
    </div>
  )
}
