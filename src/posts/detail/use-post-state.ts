import { useState } from 'react'
import type { PlatformId } from '#core/config/platforms.ts'
import { usesStoryTextOverlay } from '#media/story/story-text.ts'
import { initialTargets, isPublished, livePlatforms, type Post } from '#posts/post.ts'
import { useAccounts } from './accounts/use-accounts.ts'
import { usePickedVideo } from './media/use-picked-video.ts'
import { usePostTexts } from './text/use-post-texts.ts'
import { useTextActions } from './text/use-text-actions.ts'

/** Puts the page's pieces of state together. Each keeps its own rules; none are made here. */
export function usePostState(post: Post) {
  const [targets, setTargets] = useState(() => initialTargets(post))
  const [textTab, setTextTab] = useState<PlatformId>('instagram')
  const [showsSource, setShowsSource] = useState(false)
  const accounts = useAccounts()
  const video = usePickedVideo(post.id)
  const texts = usePostTexts(post)
  const textActions = useTextActions(post.id, texts)

  return {
    post,
    published: isPublished(post.status),
    live: livePlatforms(post),
    /** A Story for Instagram alone has neither caption nor hashtags. */
    isBareStory: usesStoryTextOverlay(post.igFormat, targets),
    shownImage: showsSource ? post.originalImage : post.processedImage,
    busy: textActions.saving || textActions.rewriting,
    targets,
    setTargets,
    textTab,
    setTextTab,
    showsSource,
    setShowsSource,
    accounts,
    video,
    texts,
    textActions,
  }
}

export type PostDetail = ReturnType<typeof usePostState>
