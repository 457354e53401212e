/*
 * Marks a post whose photo is only a sample with an outlined badge, and renders nothing for other
 * posts.
 */
import { defineTexts } from '#core/config/locale.ts'
import { Badge } from '#core/ui/status/Badge.tsx'
import { useTexts } from '#locale/use-locale.ts'
import type { Post } from './post.ts'

const TEXTS = defineTexts({ tr: 'Örnek fotoğraf', en: 'Sample photo' })

export function SampleBadge({ post }: { post: Post }) {
  const text = useTexts(TEXTS)
  return post.isSample && <Badge variant="outline">{text}</Badge>
}
