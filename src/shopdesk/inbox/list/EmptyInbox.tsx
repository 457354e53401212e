/*
 * Fills the inbox when there is nothing to list. One view asks the person to connect an account;
 * the other says that the chosen tab is empty, or that direct messages could not be read, and
 * offers a refresh. Both pass a title, a body and one action to the same `EmptyState`.
 */
import { CircleAlert, MessageCircle } from 'lucide-react'
import { ConnectLink } from '#connections/ConnectLink.tsx'
import { defineTexts } from '#core/config/locale.ts'
import { EmptyState } from '#core/ui/status/EmptyState.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { InstagramLogo } from '#platforms/logos/MainLogos.tsx'
import type { InboxTab } from '#shopdesk/inbox/entries.ts'
import { RefreshInbox } from '#shopdesk/inbox/RefreshInbox.tsx'

/**
 * The keys `dm` and `comments` must stay equal to the values of `InboxTab`, for `NoEntries` looks
 * its words up by the tab. Each of these, like `account`, holds a `title` and a `body`, because
 * they are spread into `EmptyState` as props.
 */
const TEXTS = defineTexts({
  tr: {
    account: {
      title: 'Sosyal Medya Hesabınızı Bağlayın',
      body: "Instagram DM'leri ve Facebook gönderi yorumlarınızı buradan yönetmek ve satış asistanını kullanmak için hesabınızı bağlayın. Sistem asla örnek veya sahte veri göstermez.",
    },
    connect: 'Instagram & Facebook Hesabını Bağla',
    dm: {
      title: 'Gelen Direkt Mesaj (DM) Yok',
      body: 'Instagram hesabından gelen yeni direkt mesaj bulunmuyor. Yeni mesajlar geldiğinde bu ekrana düşer.',
    },
    comments: {
      title: 'Gelen Gönderi Yorumu Yok',
      body: 'Paylaştığınız gönderilere henüz yeni bir kullanıcı yorumu gelmedi. Yorum geldiğinde burada listeleyip anında yanıtlayabilirsiniz.',
    },
    unread: 'Direkt mesajlar okunamadı',
    refresh: 'Şimdi Yenile',
  },
  en: {
    account: {
      title: 'Connect your social media account',
      body: 'Connect your account to manage Instagram DMs and Facebook post comments here and to use the sales assistant. We never show sample or fake data.',
    },
    connect: 'Connect Instagram & Facebook',
    dm: {
      title: 'No direct messages (DM)',
      body: 'There are no new direct messages from your Instagram account. New messages show up here as they arrive.',
    },
    comments: {
      title: 'No post comments',
      body: 'Your posts have no new comments yet. When one arrives it is listed here and you can answer right away.',
    },
    unread: 'Direct messages could not be read',
    refresh: 'Refresh now',
  },
})

export function NoAccount() {
  const texts = useTexts(TEXTS)
  const connect = (
    <ConnectLink className="max-sm:px-3">
      <InstagramLogo className="size-5 max-sm:hidden" /> {texts.connect}
    </ConnectLink>
  )
  return <EmptyState icon={<CircleAlert />} {...texts.account} action={connect} />
}

export function NoEntries({ tab, syncNote }: { tab: InboxTab; syncNote: string }) {
  const texts = useTexts(TEXTS)
  // A sync note replaces the usual words only under direct messages, so a failed reading does not
  // pass for an empty inbox. With the same note, the comments tab still says that there are no
  // comments. An empty note counts as none.
  const words = tab === 'dm' && syncNote ? { title: texts.unread, body: syncNote } : texts[tab]
  return <EmptyState icon={<MessageCircle />} {...words} action={<RefreshInbox label={texts.refresh} />} />
}
