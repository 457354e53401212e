/*
 * Renders the audience parts of the sandbox's pages: the form for a post's figures, the forms for
 * follower counts, and the comment threads. The forms post to the addresses in
 * audience.handlers.ts and carry the language in the query, so that the page after saving keeps
 * it. Field names are the contract between both sides: a renamed field here is no longer read
 * there.
 */
import { defineTexts, type Locale } from '#core/config/locale.ts'
import { platformDisplayName } from '#platforms/names.ts'
import { html, type Html } from '#service/http/plain-page.ts'
import { accountKey, type AudienceAccount } from './audience.ts'
import type { CopyComment, Remark } from './comments.ts'
import { type Copy, FIGURE_NAMES } from './copies.ts'

export interface FollowedAccount extends AudienceAccount {
  followers?: number
}

/**
 * The highest count that is accepted, itself included. The number fields use it as their maximum,
 * and countIn checks it again on the server, so both must share this constant.
 */
export const MOST_PEOPLE = 1_000_000_000

/**
 * The figure labels are looked up by the names in FIGURE_NAMES, so a new figure needs a text of
 * the same key in both languages.
 */
const TEXTS = defineTexts({
  tr: {
    figures: 'Rakamlar',
    notYet: 'Boş alan, o rakamın henüz gelmediği anlamına gelir.',
    reach: 'Erişim',
    views: 'İzlenme',
    likes: 'Beğeni',
    saves: 'Kaydetme',
    shares: 'Paylaşım',
    save: 'Kaydet',
    followers: 'Takipçiler',
    comments: 'Yorumlar',
    hidden: 'gizli',
  },
  en: {
    figures: 'Figures',
    notYet: 'An empty field means that this figure has not come yet.',
    reach: 'Reach',
    views: 'Views',
    likes: 'Likes',
    saves: 'Saves',
    shares: 'Shares',
    save: 'Save',
    followers: 'Followers',
    comments: 'Comments',
    hidden: 'hidden',
  },
})

export const accountName = ({ platform, handle }: AudienceAccount) =>
  `${platformDisplayName(platform)} · ${handle}`

/**
 * The id is separate from the name because one page can hold several fields called followers,
 * while each label needs an id of its own to point at.
 */
function countField(
  id: string,
  name: string,
  label: string,
  value: number | undefined,
  needed = false,
): Html {
  return html`<label for="${id}">${label}</label>
    <input
      id="${id}"
      name="${name}"
      type="number"
      min="0"
      max="${MOST_PEOPLE}"
      value="${value}"
      ${needed && 'required'}
    />`
}

/**
 * A copy without figures gets empty fields. All the figures share one form, since saving replaces
 * the whole set.
 */
export function figuresForm({ id, figures = {} }: Copy, locale: Locale): Html {
  const texts = TEXTS[locale]
  return html`<section>
    <h2>${texts.figures}</h2>
    <p class="soft">${texts.notYet}</p>
    <form method="post" action="/copies/${id}/figures?lang=${locale}">
      ${FIGURE_NAMES.map((name) => countField(name, name, texts[name], figures[name]))}
      <p><button class="filled">${texts.save}</button></p>
    </form>
  </section>`
}

/**
 * One form for each account, so saving one leaves the others alone. The hidden key is what
 * takeFollowers matches against. The count is required here, because countIn refuses an empty one,
 * whereas an empty figure is allowed.
 */
export function followersForms(accounts: FollowedAccount[], locale: Locale): Html {
  const texts = TEXTS[locale]
  const forms = accounts.map(
    (account, place) =>
      html`<form method="post" action="/followers?lang=${locale}">
        <input type="hidden" name="account" value="${accountKey(account)}" />
        ${countField(`followers-${place}`, 'followers', accountName(account), account.followers, true)}
        <button>${texts.save}</button>
      </form>`,
  )
  return html`<details>
    <summary>${texts.followers}</summary>
    ${forms}
  </details>`
}

export function commentList(list: CopyComment[], locale: Locale): Html {
  const texts = TEXTS[locale]
  const line = ({ author, text, hidden }: Remark) =>
    html`<strong>${author}</strong>
      <span class="text">${text}</span> ${hidden && html`<span class="soft">(${texts.hidden})</span>`}`
  // Replies go one level deep and use the same line as the comment, so a hidden reply is marked
  // too. Without replies no inner list is written.
  const thread = ({ replies, ...comment }: CopyComment) =>
    html`<li>
      ${line(comment)}
      ${
        replies.length > 0 &&
        html`<ul>
          ${replies.map((reply) => html`<li>${line(reply)}</li>`)}
        </ul>`
      }
    </li>`
  return html`<section>
    <h2>${texts.comments}</h2>
    <ul>
      ${list.map(thread)}
    </ul>
  </section>`
}
