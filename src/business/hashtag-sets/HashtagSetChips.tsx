/*
 * Offers the shop's saved hashtag sets as buttons that add their tags to a post's hashtags. The
 * text belongs to the parent: it comes in as value and goes back through onChange.
 */
import { useQuery } from '@tanstack/react-query'
import { Hash } from 'lucide-react'
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { Button } from '#core/ui/Button.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { type HashtagSet, mergeHashtags } from './hashtag-set.ts'
import { hashtagSetsQuery, setUseMutation } from './queries.ts'

const LABEL = defineTexts({ tr: 'Setler:', en: 'Sets:' })

interface HashtagSetChipsProps {
  /**
   * Left out, the tags are still added, but no use of the set is recorded.
   */
  postId?: string
  /** The post's hashtags as they stand in their field. */
  value: string
  onChange: (hashtags: string) => void
  disabled?: boolean
}

export function HashtagSetChips({ postId, value, onChange, disabled }: HashtagSetChipsProps) {
  const label = useTexts(LABEL)
  const sets = useQuery(hashtagSetsQuery()).data?.sets
  const recording = useChange(setUseMutation(), { quiet: true })
  // Without sets the label would stand alone, so the whole row is left out, also while they load.
  if (!sets?.length) return null

  function add({ id, tags }: HashtagSet) {
    onChange(mergeHashtags(value, tags))
    // Nothing waits for this: the tags are already handed to the field, whatever becomes of the
    // record.
    if (postId) void recording.send({ postId, setId: id })
  }

  return (
    <div className="flex flex-wrap items-center gap-2">
      <span className="text-small text-soft">{label}</span>
      {sets.map((set) => (
        <Button key={set.id} variant="outline" size="sm" disabled={disabled} onClick={() => add(set)}>
          <Hash />
          {set.name}
        </Button>
      ))}
    </div>
  )
}
