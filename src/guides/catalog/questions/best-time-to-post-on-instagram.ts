/**
 * Answers five reader questions on when to post, in English, as plain q and a strings. The array
 * has no type annotation, so an entry that doesn't fit FaqItem is reported in questions.ts, where
 * GUIDE_QUESTIONS files it under its slug. guideText then hands the same array on as the guide's
 * faq, in the order written here.
 */
export const QUESTIONS = [
  {
    q: 'Is it better to post at the weekend?',
    a: 'That depends on your trade. Brunch plans are made on Friday night, while nobody thinks about office catering on a Sunday. Give Saturday a test of its own.',
  },
  {
    q: 'Should I post on the hour or a few minutes before?',
    a: "Don't chase minutes, because you can't measure so small a difference on a small account. Compare hours that are far apart, like lunchtime and evening.",
  },
  {
    q: 'Should I delete a post that went out at a bad time?',
    a: 'Leave it, as people keep finding a post for hours and days. Share it to your story at a better hour for those who missed it.',
  },
  {
    q: 'Does the same hour apply to stories?',
    a: 'A story stays up for a day, so you have more leeway. Post the daily special as soon as it is ready, while people still have time to reach you.',
  },
  {
    q: 'What if my customers live in several time zones?',
    a: 'Look at where your last twenty orders went and plan for the largest group. If two regions are level, give each its own days of the week.',
  },
]
