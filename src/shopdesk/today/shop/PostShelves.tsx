/*
 * Draws the shop's posts as cards standing on shelves, one panel for today and one for recent
 * posts. Both panels turn posts into cards with cardsOf and let Shelves cut them into rows,
 * differing in the number of columns they ask for. TodayShelf adds a tile for a new post and takes
 * part of its wording from the variant, while RecentShelf uses the shared texts alone.
 */
import { Link } from '@tanstack/react-router'
import { CalendarDays, Plus } from 'lucide-react'
import type { CSSProperties, ReactElement } from 'react'
import { useMediaQuery } from '#core/browser/use-media-query.ts'
import { defineTexts } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { EmptyState } from '#core/ui/status/EmptyState.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { useColumns } from '#posts/list/shelves/use-columns.ts'
import type { Post } from '#posts/post.ts'
import { BoardPanel } from '#shopdesk/today/BoardPanel.tsx'
import { WordLink } from '#shopdesk/today/WordLink.tsx'
import { TodayPostCard } from './TodayPostCard.tsx'
import type { Variant } from './variants.ts'
import '#posts/list/shelves/shelves.css'

const TEXTS = defineTexts({
  tr: {
    today: 'Bugünkü Gönderiler & Paylaşımlar',
    todayNote: 'Bugün yayına giren veya planlanan gönderileriniz.',
    add: 'Paylaşım Ekle',
    addNote: 'Sosyal medyaya gönder',
    emptyDay: 'Bugün için henüz bir paylaşım bulunmuyor',
    recent: 'Son Paylaşımlar',
    recentNote: 'Daha önce hazırlanan ve yayınlanan son gönderileriniz.',
    all: 'Tümünü Gör',
    emptyArchive: 'Arşivde henüz kayıtlı bir paylaşım bulunmuyor.',
  },
  en: {
    today: 'Today’s Scheduled & Published Shares',
    todayNote: "Items designated for today's social schedule.",
    add: 'Add Share',
    addNote: 'Post to Instagram & Facebook',
    emptyDay: 'Nothing scheduled or published for today',
    recent: 'Recent posts',
    recentNote: 'Your recent content library across social channels.',
    all: 'View All',
    emptyArchive: 'No past shares in the archive yet.',
  },
})

/**
 * Keys are set here because the cards travel as a plain array and are sliced into rows later.
 */
const cardsOf = (posts: Post[]) => posts.map((post) => <TodayPostCard key={post.id} post={post} />)

/**
 * Seven cards in three columns give ceil(7 / 3) = 3 rows, of 3, 3 and 1. The last row still gets
 * the full column count in its CSS variable. columns must be at least 1, as a zero would ask for
 * an endless number of rows.
 */
function Shelves({ cards, columns }: { cards: ReactElement[]; columns: number }) {
  return Array.from({ length: Math.ceil(cards.length / columns) }, (_, row) => (
    <div key={row} className="shelf last:pb-2" style={{ '--columns': columns } as CSSProperties}>
      {cards.slice(row * columns, (row + 1) * columns)}
    </div>
  ))
}

export function TodayShelf({ posts, variant }: { posts: Post[]; variant: Variant }) {
  const texts = useTexts(TEXTS)
  const own = useTexts(variant.texts)
  const columns = useColumns()
  // Joins the cards as the last item of their array, hence its own key. It takes up a place like
  // any card: three posts in three columns push it onto a second shelf. An empty day shows the
  // EmptyState with its own button instead.
  const addTile = (
    <Link key="add" to="/create" className="group self-start rounded-t">
      <span className="ui-place group-hover:bg-hover">
        <Plus className="size-7" />
      </span>
      <span className="mt-3 block text-name">{own.add}</span>{' '}
      <span className="mt-1 block text-small text-soft">{texts.addNote}</span>
    </Link>
  )

  return (
    <BoardPanel
      title={texts.today}
      note={texts.todayNote}
      action={
        <WordLink to="/create" className="max-sm:hidden">
          {texts.add}
        </WordLink>
      }
    >
      {posts.length > 0 ? (
        <Shelves cards={[...cardsOf(posts), addTile]} columns={columns} />
      ) : (
        <EmptyState
          icon={<CalendarDays />}
          title={texts.emptyDay}
          body={own.emptyDay}
          action={
            <Button asChild variant="outline">
              <Link to="/create">{own.fillDay}</Link>
            </Button>
          }
        />
      )}
    </BoardPanel>
  )
}

/**
 * Shows every post it is given, so the caller decides how many there are.
 */
export function RecentShelf({ posts }: { posts: Post[] }) {
  const texts = useTexts(TEXTS)
  const columns = useColumns()
  // Where there is room, all six stand in one row.
  const isWide = useMediaQuery('(min-width: 78rem)')
  // Below the wide breakpoint at most three stand in a row, even if useColumns allows four, so six
  // posts fill two even shelves. With two columns they fill three.
  return (
    <BoardPanel
      isLater
      title={texts.recent}
      note={texts.recentNote}
      action={<WordLink to="/posts">{texts.all}</WordLink>}
    >
      {posts.length > 0 ? (
        <Shelves cards={cardsOf(posts)} columns={isWide ? 6 : Math.min(columns, 3)} />
      ) : (
        <p className="text-soft">{texts.emptyArchive}</p>
      )}
    </BoardPanel>
  )
}
