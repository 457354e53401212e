/*
 * Shows how many members joined the community, how often their links were followed, and a list in
 * which each member can be hidden or shown again. The panel loads the state and spreads it into
 * Members, which draws a MemberRow for each entry. A row sends its own change; what it then shows
 * depends on the hidden value it is next given, for no local copy is kept.
 */
import { useQuery } from '@tanstack/react-query'
import { Loaded } from '#core/data/Loaded.tsx'
import { useChange } from '#core/data/use-change.ts'
import { FigureTile, FigureTiles } from '#core/ui/figures/FigureTile.tsx'
import { ConfirmButton } from '#core/ui/overlay/ConfirmButton.tsx'
import { EmptyNote } from '#core/ui/status/EmptyNote.tsx'
import { formatCount } from '#locale/numbers.ts'
import type { CommunityAdminRow, CommunityAdminState } from '#shopdesk/community/community.ts'
import { communityAdminQuery, hideMemberMutation } from './queries.ts'

export function CommunityModerationPanel() {
  const community = useQuery(communityAdminQuery())
  // Waiting uses the same component with zeros and no rows, so the tiles already have their place
  // before the figures arrive.
  return (
    <div data-testid="community-admin">
      <Loaded
        query={community}
        failed="Topluluk yüklenemedi."
        waiting={<Members members={0} clicks30d={0} rows={[]} />}
      >
        {(state) => <Members {...state} />}
      </Loaded>
    </div>
  )
}

function Members({ members, clicks30d, rows }: CommunityAdminState) {
  // The figures stay visible when there are no rows; only the list gives way to a note.
  return (
    <>
      <FigureTiles className="mb-6 items-end">
        <FigureTile label="Katılan üye" value={formatCount(members, 'tr')} />
        <FigureTile label="Takip tıklaması (30 gün)" value={formatCount(clicks30d, 'tr')} />
      </FigureTiles>
      {rows.length === 0 ? (
        <EmptyNote>Henüz katılan yok.</EmptyNote>
      ) : (
        <ul className="staff-list">
          {rows.map((row) => (
            <MemberRow key={row.userId} {...row} />
          ))}
        </ul>
      )}
    </>
  )
}

/**
 * An empty name falls back to the handle, both in the visible line and in the hidden text that
 * tells screen readers whose button it is.
 */
function MemberRow({ userId, name, handle, clicks30d, hidden }: CommunityAdminRow) {
  // Each row has a change of its own, so a failure or a pending request belongs to one member
  // only.
  const change = useChange(hideMemberMutation(), { fallback: 'Olmadı' })
  // The label names what the button will do, not how things are. A visible member has hidden
  // false, reads 'Gizle' and sends hidden: true; a hidden one reads 'Göster' and sends false.
  const label = hidden ? 'Göster' : 'Gizle'
  return (
    <li className="flex items-center gap-3">
      <div className="min-w-0 flex-1">
        <p className="truncate font-semibold">{name || handle}</p>
        <p className="text-smallest text-soft">
          @{handle} · {clicks30d} tıklama {hidden && '· gizli'}
        </p>
      </div>
      <ConfirmButton
        variant="outline"
        size="sm"
        confirmTitle={hidden ? 'Toplulukta yeniden gösterilsin mi?' : 'Topluluktan gizlensin mi?'}
        confirmLabel={label}
        // The question closes at once, or the refreshed row would turn it into its opposite.
        onConfirm={() => void change.send({ userId, hidden: !hidden })}
      >
        {label}
        <span className="sr-only">: {name || handle}</span>
      </ConfirmButton>
    </li>
  )
}
