/*
 * Server functions that read and change posts, and that ask the writer for titles, texts and
 * images. Each takes the actor from the context that `signedIn` provides, and input, where there
 * is any, passes a `checked` schema before the handler runs. Those declared with POST hand the
 * service the whole actor, the others only its workspace id. The work itself is done in the
 * services, so a rule about posts belongs there and not here.
 */
import { z } from 'zod'
import { checked } from '#core/operations/checked.ts'
import { signedIn } from '#core/operations/guards.ts'
import { json } from '#service/http/answers.ts'
import { profileInsightsOf } from '#service/planning/insights.ts'
import { startPostGeneration } from '#service/posts/create-post.ts'
import * as editing from '#service/posts/edit-post.ts'
import * as input from '#service/posts/inputs.ts'
import { requireDetails } from '#service/posts/posts.ts'
import { readPost, readPosts } from '#service/posts/read-post.ts'
import { storyLineFor } from '#service/posts/write-post.ts'
import { startImageGeneration } from '#service/writer/draw-image.ts'
import { analyzePhoto, suggestTitle } from '#service/writer/read-photo.ts'

/**
 * Has no validator because it takes no input: the workspace alone decides what is asked for.
 */
export const getProfileInsights = signedIn().handler(({ context }) =>
  profileInsightsOf(context.actor.workspaceId),
)

/**
 * Takes the same `inlinePhoto` input as `analyzePostImage`, so a change to that schema touches
 * both.
 */
export const suggestTitleFromThumbnail = signedIn({ method: 'POST' })
  .validator(checked(input.inlinePhoto))
  .handler(({ context, data }) => suggestTitle(context.actor, data))

export const analyzePostImage = signedIn({ method: 'POST' })
  .validator(checked(input.inlinePhoto))
  .handler(({ context, data }) => analyzePhoto(context.actor, data))

export const generateStoryText = signedIn({ method: 'POST' })
  .validator(checked(input.storyLine))
  .handler(({ context, data }) => storyLineFor(context.actor, data))

export const startImageGenerationJob = signedIn({ method: 'POST' })
  .validator(checked(input.imageWish))
  .handler(({ context, data }) => startImageGeneration(context.actor, data))

export const startPostGenerationJob = signedIn({ method: 'POST' })
  .validator(checked(input.postWish))
  .handler(({ context, data }) => startPostGeneration(context.actor, data))

export const attachPostVideo = signedIn({ method: 'POST' })
  .validator(checked(input.videoAttachment))
  .handler(({ context, data }) => editing.attachVideo(context.actor, data))

/** Answers plain JSON, which for thousands of posts is much lighter than the framework's form: see `postsQuery`. */
export const listPosts = signedIn().handler(({ context }) => json(readPosts(context.actor.workspaceId)))

/**
 * Looks the post up by workspace and id together. The input is the bare id, unlike the `{ postId
 * }` of the option readers below.
 */
export const getPost = signedIn()
  .validator(checked(input.id))
  .handler(({ context, data }) => readPost(context.actor.workspaceId, data))

export const savePostText = signedIn({ method: 'POST' })
  .validator(checked(input.postText))
  .handler(({ context, data }) => editing.savePostText(context.actor, data))

export const regenerateCaption = signedIn({ method: 'POST' })
  .validator(checked(input.rewrite))
  .handler(({ context, data }) => editing.regenerateCaption(context.actor, data))

export const setPostLocation = signedIn({ method: 'POST' })
  .validator(checked(input.postPlace))
  .handler(({ context, data }) => editing.setPostLocation(context.actor, data))

/**
 * Answers with this one flag under the key `off`, the same that `setPostLocationOff` takes, so an
 * answer can be changed and sent back in the same form.
 */
export const getPostLocationOff = signedIn()
  .validator(checked(z.object({ postId: input.id })))
  .handler(({ context, data }) => ({
    off: requireDetails(context.actor.workspaceId, data.postId).locationOff,
  }))

/**
 * The caller sends the value it wants, not a request to toggle, so a repeated call asks for the
 * same state again. `setPostOption` is handed only the option that this function is about.
 */
export const setPostLocationOff = signedIn({ method: 'POST' })
  .validator(checked(z.object({ postId: input.id, off: z.boolean() })))
  .handler(({ context, data }) =>
    editing.setPostOption(context.actor, data.postId, { locationOff: data.off }),
  )

/**
 * Mind the direction: true here means that the option is on, while true from `getPostLocationOff`
 * means that the location is off.
 */
export const getAlsoStory = signedIn()
  .validator(checked(z.object({ postId: input.id })))
  .handler(({ context, data }) => ({
    on: requireDetails(context.actor.workspaceId, data.postId).alsoStory,
  }))

/**
 * Shares `setPostOption` with `setPostLocationOff`; the two differ only in the field they name.
 */
export const setAlsoStory = signedIn({ method: 'POST' })
  .validator(checked(z.object({ postId: input.id, on: z.boolean() })))
  .handler(({ context, data }) => editing.setPostOption(context.actor, data.postId, { alsoStory: data.on }))

/**
 * Holds the functions themselves, not calls to them. The first two take an `inlinePhoto`, the last
 * a `postWish`. A function added above is not part of this list until it is named here.
 */
export const takeFiles = [suggestTitleFromThumbnail, analyzePostImage, startPostGenerationJob]
