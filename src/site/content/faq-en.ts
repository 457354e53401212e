import type { FaqGroup } from './faq-item.ts'

/**
 * Several answers quote words from the screens, such as "Connected accounts", "Privacy and ads",
 * "Messages", "Accept" and "Reject", so a label renamed there has to be changed here by hand.
 * Others promise behaviour: nothing is posted before approval, and deleting the account also
 * clears the shop desk's data. A change to either needs its answer changed too. The answers are
 * plain strings, so a mention of the contact form or the download page is no link.
 */
export const FAQ_GROUPS_EN: FaqGroup[] = [
  {
    title: 'General',
    items: [
      {
        q: 'What is Pelora?',
        a: 'Pelora is the posting app by Dovrel Works. Upload a photo of your product and it writes a caption and hashtags for each platform and suggests a frame that fits. You read and approve; it posts.',
      },
      {
        q: 'Who is it for?',
        a: 'Anyone with a product to show on social media: bakeries, boutiques, workshops, cafés, people who sell from home, and creators. You need no design or marketing skills.',
      },
      {
        q: 'Can I use it on my phone?',
        a: 'Yes. Pelora runs in the browser on phones, tablets and computers. On an iPhone you can add it to your home screen. The download page offers the Android app whenever a release is published.',
      },
      {
        q: 'Do I need a separate account for the other Dovrel Works sites?',
        a: 'No. One account works on all of them, and you only sign in once.',
      },
    ],
  },
  {
    title: 'Posting and accounts',
    items: [
      {
        q: 'Which platforms can I post to?',
        a: 'Text and image are prepared for Instagram, Facebook Page, TikTok, YouTube, X and LinkedIn. Accounts you can link under Connected accounts are posted to directly; for the rest, download the finished text and image and post them yourself.',
      },
      {
        q: 'What do I need to connect Instagram?',
        a: "A professional account, either business or creator. Choose Instagram under Connected accounts in your settings, then approve on Instagram's permission screen. Personal accounts can't be posted to automatically.",
      },
      {
        q: 'Who writes the captions?',
        a: 'AI writes a draft from the photo and the product name. You can change every word, and nothing is posted until you approve it.',
      },
      {
        q: 'Can I schedule a post for later?',
        a: 'Yes. Pick a day and a time, and Pelora publishes the post when it is due.',
      },
    ],
  },
  {
    title: 'Privacy and data',
    items: [
      {
        q: 'What can Pelora see in my accounts?',
        a: "Only the permission to post, your profile name, and the comments and engagement counts of your posts. It doesn't take your follower list. Direct messages are read only if you grant the messages permission: so that you can reply on the Messages screen and see what your customers ask about most.",
      },
      {
        q: 'How do I delete my account and data?',
        a: "Disconnecting a social account under Connected accounts removes its permission at once. To remove everything, delete your account in the settings and type the confirmation word: everything in Pelora and Ardena is deleted, from posts and images to orders, customers, product cards, connected accounts and settings, and the social permissions are revoked. If you can't sign in, write to us through the contact form.",
      },
      {
        q: 'How do I manage cookies?',
        a: 'In the cookie notice, "Accept" allows all cookies and "Reject" leaves only the required ones. You can change your choice later under "Privacy and ads" in the settings.',
      },
    ],
  },
  {
    title: 'Support',
    items: [
      {
        q: 'Who do I contact when something goes wrong?',
        a: 'Write to us through the form on the contact page. A line about what happened, and on which screen, helps us fix it sooner.',
      },
    ],
  },
]

/**
 * The platform answer sorts shops by what can be done with them, and a name may stand in more than
 * one place. WooCommerce is both written to and imported from; Ticimax is written to, while its
 * products come in through XML. When a connection changes, check each of the three sentences, not
 * just the first that names the shop. The closing promise, that each happens at the press of a
 * button, covers all of them, so a sync that runs by itself would make it untrue.
 */
export const SHOP_FAQ_GROUPS_EN: FaqGroup[] = [
  {
    title: 'General',
    items: [
      {
        q: 'What is Ardena?',
        a: 'Ardena is the shop desk for shopkeepers and stores that sell online. It puts the Today summary, descriptions from product photos, collections, the posting calendar, your store connections and the shopkeeper community on one screen.',
      },
      {
        q: 'How is it different from Pelora?',
        a: "Pelora is about posting to social media; Ardena is about your shop's day. The same Dovrel Works account opens both.",
      },
      {
        q: 'Can I use it on my phone?',
        a: "Yes. Ardena runs in your phone's browser, with nothing to install.",
      },
    ],
  },
  {
    title: 'Store and automation',
    items: [
      {
        q: 'Which e-commerce platforms does it connect to?',
        a: 'It writes products to Shopify, WooCommerce, ikas and Ticimax. From Trendyol, Hepsiburada and WooCommerce it imports your products and updates their stock and prices. Products from IdeaSoft, T-Soft and Ticimax come in through XML. Each of these happens when you press the button.',
      },
      {
        q: 'Does anything change without my approval?',
        a: 'No. Campaign suggestions arrive as drafts. Nothing is published and no money is spent until you approve.',
      },
    ],
  },
]
