/*
 * Describes the rows of the settings list in their groups and finds those that match a search.
 * `shownGroups` first drops popups that aren't offered, then rows that don't match, then groups
 * left empty. A row is either a popup or a link, told apart by whether it has a `popup`.
 * `SETTINGS_WORDS` joins the words of the whole table, including popups that `shownGroups` would
 * hide.
 */
import { searchMatch } from './search.ts'
import type { SettingsPopupId } from './settings-context.ts'
import type { SettingsLabel } from './use-label.ts'

export interface PopupRow {
  popup: SettingsPopupId
  /** Without one, the row is named like its popup. */
  label?: SettingsLabel
  /** Without words of its own, a row is found with its group. */
  words?: string
}

/**
 * Has no popup to borrow a name from, so the label is required, and so are the words. A link may
 * still end at a popup: `/settings` with the hash `isletme` stands for `business` in the table of
 * fragments. Such a row passes the `offered` check untouched.
 */
interface LinkRow {
  to: '/settings' | '/profil' | '/account'
  hash?: string
  label: SettingsLabel
  words: string
}

/**
 * The title may be missing, as in the last group. The words serve the rows that have none of their
 * own.
 */
interface Group {
  title?: SettingsLabel
  words: string
  rows: (PopupRow | LinkRow)[]
}

/**
 * Words of a row replace those of its group and aren't added to them. That is why `language`,
 * `theme` and `notify` repeat "tercih preference": without it, those words would no longer be part
 * of what the search sees for them.
 */
const GROUPS: Group[] = [
  {
    title: 'settings.groupLinks',
    words: 'bağlantı connect hesap linked instagram facebook',
    rows: [{ popup: 'connections' }],
  },
  {
    title: 'settings.groupAccount',
    words: 'hesap account',
    rows: [
      {
        to: '/settings',
        hash: 'isletme',
        label: 'settings.rowBusiness',
        words: 'işletme bilgileri business details konum location etiket hashtag bio',
      },
      {
        to: '/profil',
        label: 'settings.profile',
        words: 'profil profile fotoğraf photo logo telefon phone adres address',
      },
      {
        to: '/account',
        label: 'settings.account',
        words: 'hesap bilgileri account details güvenlik security',
      },
      {
        to: '/account',
        hash: 'cihazlar',
        label: { tr: 'Şifre, cihazlar ve verilerim', en: 'Password, devices and my data' },
        words: 'şifre değiştir parola change password cihaz device verilerimi indir download my data',
      },
    ],
  },
  { title: 'settings.groupTeam', words: 'ekip team üye member davet invite', rows: [{ popup: 'team' }] },
  {
    title: 'settings.preferences',
    words: 'tercih preference dil language görünüm theme bildirim notify yazım voice telegram',
    rows: [
      { popup: 'language', words: 'tercih preference dil language' },
      {
        popup: 'theme',
        words: 'tercih preference görünüm appearance theme karanlık mod koyu tema dark mode',
      },
      { popup: 'notify', words: 'tercih preference bildirim notify notifications' },
      {
        popup: 'community',
        label: { tr: 'Toplulukta görün', en: 'Show me in the community' },
        words: 'topluluk community instagram takip',
      },
      { popup: 'telegram', words: 'telegram bot komut bağla' },
      { popup: 'whatsapp', words: 'whatsapp velko bağla' },
      { popup: 'byok', words: 'api anahtar key gemini openrouter yapay zeka ai' },
      { popup: 'voice', words: 'tercih preference yazım voice caption tarz' },
    ],
  },
  {
    title: 'settings.groupLooks',
    words: 'şablon template looks',
    rows: [
      { popup: 'templates' },
      { popup: 'video' },
      { popup: 'aivideo' },
      { popup: 'score' },
      { popup: 'merchant' },
      { popup: 'planner' },
      { popup: 'review' },
    ],
  },
  {
    words:
      'privacy gizlilik terms koşullar veri silme deletion mesafeli çerez kvkk iade hakkında about iletişim contact satıcı seller reklam ads rehber guide tekrar göster',
    rows: [{ popup: 'tour', words: 'rehber guide tekrar göster' }, { popup: 'privacy' }],
  },
]

/** The groups that have a row to show. A popup is offered unless `offered` says no. */
export function shownGroups(
  search: string,
  offered: Partial<Record<SettingsPopupId, boolean>>,
  labelOf: (row: PopupRow | LinkRow) => string,
): Group[] {
  // Builds new group objects, so the table itself stays whole for the next search. A popup missing
  // from `offered` is undefined there, not false, and stays in. The searched text is the label
  // plus words: `connections` has none, so it gets "bağlantı connect hesap linked instagram
  // facebook" from its group.
  return GROUPS.map((group) => ({
    ...group,
    rows: group.rows
      .filter((row) => !('popup' in row) || offered[row.popup] !== false)
      .filter((row) => searchMatch(search, `${labelOf(row)} ${row.words ?? group.words}`)),
  })).filter(({ rows }) => rows.length > 0)
}

/** All words by which a setting is found. */
export const SETTINGS_WORDS = GROUPS.flatMap(({ words, rows }) => [
  words,
  ...rows.map((row) => row.words),
]).join(' ')
