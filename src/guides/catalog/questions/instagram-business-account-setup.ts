/**
 * Answers English questions on switching to a business account: its cost, what is kept, what is
 * lost and how to go back. The guide's date comes from GUIDE_UPDATED under the slug it is paired
 * with in GUIDE_SLUGS, not under its own. A revision of these answers therefore shows as newer
 * once that paired entry is changed.
 */
export const QUESTIONS = [
  {
    q: 'Does an Instagram business account cost anything?',
    a: 'No, both the switch and the insights are free. You pay only if you choose to run ads or take a subscription, so distrust anyone who charges to switch you.',
  },
  {
    q: 'Will I lose followers or posts when I switch?',
    a: 'You keep your username, followers, posts and messages. The one big change is that you can no longer make the account private.',
  },
  {
    q: 'Do I need a registered company to switch?',
    a: 'Instagram asks for no paperwork when you change the account type. Your tax and trading duties depend on where you live, whichever type you use.',
  },
  {
    q: 'Can I go back to a personal account later?',
    a: 'Yes, from the same setting. You lose your insights and scheduled posts can no longer be published, so note any figures you want to keep first.',
  },
  {
    q: 'Should I convert my own account or start a new one?',
    a: 'Convert it if most of your followers are already customers. If they are mainly friends and family, give the shop an account of its own.',
  },
]
