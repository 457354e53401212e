/*
 * Lists the titles stored for single platforms, next to the post's own title, and can add a line
 * on what changing that title does to them. It is driven by the post and by the unsaved changes in
 * the shared detail state.
 */
import { defineTexts } from '#core/config/locale.ts'
import { useTexts } from '#locale/use-locale.ts'
import { platformDisplayName } from '#platforms/names.ts'
import { usePostDetail } from '#posts/detail/post-detail.ts'

const TEXTS = defineTexts({
  tr: {
    titleOn: (name: string) => `${name} başlığı`,
    replaced: 'Başlığı değiştirirsen bütün hesaplara yenisi gider.',
  },
  en: {
    titleOn: (name) => `Title on ${name}`,
    replaced: 'If you change the title, the new one goes to every account.',
  },
})

/** The titles that the composer gave single platforms. They go as soon as the post's own is changed. */
export function PlatformTitles({ explained }: { explained: boolean }) {
  const { post, own } = usePostDetail()
  const words = useTexts(TEXTS)
  const titles = Object.entries(post.titles ?? {})
  // An unsaved, non-empty title change hides the list at once, before saving. A post without
  // stored titles shows nothing, not even the explanation.
  if (titles.length === 0 || own.changes.title) return null
  return (
    <div className="text-small wrap-anywhere text-soft">
      {titles.map(([platform, title]) => (
        <p key={platform}>
          {words.titleOn(platformDisplayName(platform))}: <b translate="no">{title}</b>
        </p>
      ))}
      {explained && <p>{words.replaced}</p>}
    </div>
  )
}
