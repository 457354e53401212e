/**
 * Explains in English what happens to a post between draft and publication. The answers promise
 * that a post stays a draft until it is shared or its schedule is saved, and that a schedule can
 * be cancelled before its time. These are statements about the app's behaviour, so they have to
 * change along with it.
 */
export const QUESTIONS = [
  {
    q: 'Does my phone have to be on when the post goes out?',
    a: 'No. Once you save the schedule, the post waits in Pelora and is published from there, even if your phone is off or has no signal.',
  },
  {
    q: 'Can auto-posting put my account at risk?',
    a: "A connection approved on Instagram's own screen is the route Instagram provides for this. Stay away from tools that want your password or follow and like for you.",
  },
  {
    q: 'Will anything be posted before I have seen it?',
    a: 'What you create starts as a draft. It reaches Instagram only after you share it or save a schedule, and you can cancel a schedule before its time.',
  },
  {
    q: 'Can I edit an auto-published post afterwards?',
    a: 'Yes. Once it is live it behaves like any other post, so you can open it in the Instagram app and correct the caption there.',
  },
]
