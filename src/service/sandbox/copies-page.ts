import { defineTexts, type Locale } from '#core/config/locale.ts'
import { formatDateTime } from '#locale/dates.ts'
import { platformDisplayName } from '#platforms/names.ts'
import { html, plainPage, type Html } from '#service/http/plain-page.ts'
import { commentList, figuresForm, followersForms, type FollowedAccount } from './audience-forms.ts'
import { hasAudience } from './audience.ts'
import type { CopyComment } from './comments.ts'
import { picturesOf, type Copy } from './copies.ts'
import { customerLink } from './customer-page.ts'
import { takesComments } from './customer.ts'
import { phoneLinks } from './phone/phone-page.ts'

const TEXTS = defineTexts({
  tr: {
    kicker: 'Deneme ortamı (sandbox): burada duran hiçbir şey gerçek bir platformda yayınlanmadı.',
    title: 'Yayınlananlar',
    empty: 'Henüz bir şey yayınlanmadı.',
    stores: 'Mağazalar',
    all: 'Bütün yayınlananlar',
    gone: 'Bu gönderi yok ya da silinmiş',
    story: 'Hikâye',
    alsoStory: 'Hikâye olarak da paylaşıldı',
    commentsClosed: 'Yorumlar kapalı',
    firstComment: 'İlk yorum',
    hidden: 'Yalnız sahibine görünür',
  },
  en: {
    kicker: 'Sandbox: nothing here was published on a real platform.',
    title: 'Published posts',
    empty: 'Nothing has been published yet.',
    stores: 'Stores',
    all: 'All published posts',
    gone: 'This post is not there, or was deleted',
    story: 'Story',
    alsoStory: 'Also shared as a Story',
    commentsClosed: 'Comments are off',
    firstComment: 'First comment',
    hidden: 'Visible to its owner only',
  },
})

const nameOf = (copy: Copy) => `${platformDisplayName(copy.platform)} · ${copy.handle}`

function factsOf({ video, ...copy }: Copy, locale: Locale): string {
  const texts = TEXTS[locale]
  const megabytes = (bytes: number) => (bytes / 1e6).toLocaleString(locale, { maximumSignificantDigits: 3 })
  return [
    formatDateTime(copy.publishedAt, locale),
    copy.place,
    copy.isStory && texts.story,
    copy.alsoStory && texts.alsoStory,
    copy.closeComments && texts.commentsClosed,
    video && `Video, ${megabytes(video.bytes)} MB`,
    (video?.privacy === 'private' || video?.privacy === 'SELF_ONLY') && texts.hidden,
  ]
    .filter(Boolean)
    .join(' · ')
}

function contentOf(copy: Copy, locale: Locale, pictureWidth: number): Html {
  const pictures = picturesOf(copy).map((_, index) => {
    const address = `/copies/${copy.id}/picture${index > 0 ? `?index=${index}` : ''}`
    return html`<img src="${address}" alt="${copy.title}" width="${pictureWidth}" loading="lazy" />`
  })
  return html`<p class="soft">${factsOf(copy, locale)}</p>
    ${pictures}
    <p class="text">${copy.text}</p>
    ${copy.firstComment && html`<p><span class="soft">${TEXTS[locale].firstComment}</span><br />${copy.firstComment}</p>`}`
}

export function allCopiesPage(list: Copy[], accounts: FollowedAccount[], locale: Locale): Response {
  const { kicker, title, empty } = TEXTS[locale]
  const articles = list.map(
    (copy) =>
      html`<article>
        <h2><a href="/copies/${copy.id}?lang=${locale}">${nameOf(copy)}</a></h2>
        ${contentOf(copy, locale, 200)}
      </article>`,
  )
  const body = html`${customerLink(locale)} ${phoneLinks(locale)}
    <a class="button" href="/stores?lang=${locale}">${TEXTS[locale].stores}</a>
    ${accounts.length > 0 && followersForms(accounts, locale)}
    ${list.length ? articles : html`<p>${empty}</p>`}`
  return plainPage({ locale, kicker, title, body })
}

export function copyPage(copy: Copy | undefined, comments: CopyComment[], locale: Locale): Response {
  const { kicker, all, gone } = TEXTS[locale]
  return plainPage({
    locale,
    kicker,
    title: copy ? nameOf(copy) : gone,
    body: html`${copy && contentOf(copy, locale, 480)} ${comments.length > 0 && commentList(comments, locale)}
      ${copy && takesComments(copy) && customerLink(locale, copy)}
      ${copy && hasAudience(copy) && figuresForm(copy, locale)}
      <a class="button" href="/?lang=${locale}">${all}</a>`,
    status: copy ? 200 : 404,
  })
}
