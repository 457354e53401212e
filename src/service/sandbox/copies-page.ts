/*
 * Builds the list of all published copies and the page of a single one. Both draw a copy through
 * contentOf, which joins its facts, pictures and texts, and differ in picture width and in the
 * blocks around it. Nothing is read from the store or changed here: copies.handlers.ts passes the
 * data in, and the buttons and forms post back to the handlers. Blocks that do not apply are left
 * out by a condition in front of them.
 */
import { defineTexts, type Locale } from '#core/config/locale.ts'
import { formatDateTime } from '#locale/dates.ts'
import { formatBytes } from '#locale/numbers.ts'
import { isHidden } from '#posts/publish/hidden-video.ts'
import { html, type Html } from '#service/http/plain-page.ts'
import {
  accountName,
  commentList,
  figuresForm,
  type FollowedAccount,
  followersForms,
} from './audience-forms.ts'
import { hasAudience } from './audience.ts'
import type { CopyComment } from './comments.ts'
import { picturesOf, type Copy } from './copies.ts'
import { customerLink } from './customer-page.ts'
import { takesComments } from './customer.ts'
import { sandboxPage } from './page.ts'
import { phoneLinks } from './phone/phone-links.ts'

const TEXTS = defineTexts({
  tr: {
    title: 'Yayınlananlar',
    empty: 'Henüz bir şey yayınlanmadı.',
    stores: 'Mağazalar',
    permissions: 'Verilen izinler',
    gone: 'Bu gönderi yok ya da silinmiş',
    story: 'Hikâye',
    alsoStory: 'Hikâye olarak da paylaşıldı',
    commentsClosed: 'Yorumlar kapalı',
    firstComment: 'İlk yorum',
    hidden: 'Yalnız sahibine görünür',
    open: 'Herkese aç',
  },
  en: {
    title: 'Published posts',
    empty: 'Nothing has been published yet.',
    stores: 'Stores',
    permissions: 'Permissions given',
    gone: 'This post is not there, or was deleted',
    story: 'Story',
    alsoStory: 'Also shared as a Story',
    commentsClosed: 'Comments are off',
    firstComment: 'First comment',
    hidden: 'Visible to its owner only',
    open: 'Make it public',
  },
})

/**
 * Facts that do not apply come out as false or undefined and are filtered away before joining, so
 * no separator is left dangling. A copy with a place that is a Story reads as date, place and
 * "Story", with two dots between. A video of 0 bytes is still listed, since its entry is a
 * non-empty text.
 */
function factsOf({ video, ...copy }: Copy, locale: Locale): string {
  const texts = TEXTS[locale]
  return [
    formatDateTime(copy.publishedAt, locale),
    copy.place,
    copy.isStory && texts.story,
    copy.alsoStory && texts.alsoStory,
    copy.closeComments && texts.commentsClosed,
    video && `Video, ${formatBytes(video.bytes, locale)}`,
    isHidden(video?.privacy) && texts.hidden,
  ]
    .filter(Boolean)
    .join(' · ')
}

function contentOf(copy: Copy, locale: Locale, pictureWidth: number): Html {
  // The address names a picture by its position, not by its asset, and showPicture finds it again
  // through the same picturesOf; both must keep the same order. The first has no index, which
  // showPicture reads as 0; the second gets ?index=1. For a video, the picture is its cover.
  const pictures = picturesOf(copy).map((_, index) => {
    const address = `/copies/${copy.id}/picture${index > 0 ? `?index=${index}` : ''}`
    return html`<img src="${address}" alt="${copy.title}" width="${pictureWidth}" loading="lazy" />`
  })
  return html`<p class="soft">${factsOf(copy, locale)}</p>
    ${pictures}
    <p class="text">${copy.text}</p>
    ${copy.firstComment && html`<p><span class="soft">${TEXTS[locale].firstComment}</span><br />${copy.firstComment}</p>`}`
}

/**
 * Keeps the order in which the copies are handed over. The follower forms appear only when there
 * is an account to set, and a short note takes the place of an empty list.
 */
export function allCopiesPage(list: Copy[], accounts: FollowedAccount[], locale: Locale): Response {
  const { title, empty } = TEXTS[locale]
  const articles = list.map(
    (copy) =>
      html`<article>
        <h2><a href="/copies/${copy.id}?lang=${locale}">${accountName(copy)}</a></h2>
        ${contentOf(copy, locale, 200)}
      </article>`,
  )
  const body = html`${customerLink(locale)} ${phoneLinks(locale)}
    <a class="button" href="/stores?lang=${locale}">${TEXTS[locale].stores}</a>
    <a class="button" href="/permissions?lang=${locale}">${TEXTS[locale].permissions}</a>
    ${accounts.length > 0 && followersForms(accounts, locale)}
    ${list.length ? articles : html`<p>${empty}</p>`}`
  return sandboxPage({ locale, title, body, isFirst: true })
}

/** What the account's owner does in the platform's own app. */
const openForm = ({ id }: Copy, locale: Locale): Html =>
  html`<form method="post" action="/copies/${id}/open?lang=${locale}">
    <button>${TEXTS[locale].open}</button>
  </form>`

/**
 * Without a copy this is still a full page, but with the "gone" title and status 404. Every block
 * that reads the copy is therefore guarded by it. The button that makes a video public shows only
 * while that video is hidden, and the figures form only on platforms that have an audience.
 */
export function copyPage(copy: Copy | undefined, comments: CopyComment[], locale: Locale): Response {
  return sandboxPage({
    locale,
    title: copy ? accountName(copy) : TEXTS[locale].gone,
    body: html`${copy && contentOf(copy, locale, 480)}
    ${copy && isHidden(copy.video?.privacy) && openForm(copy, locale)}
    ${comments.length > 0 && commentList(comments, locale)}
    ${copy && takesComments(copy) && customerLink(locale, copy)}
    ${copy && hasAudience(copy) && figuresForm(copy, locale)}`,
    status: copy ? 200 : 404,
  })
}
