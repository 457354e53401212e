/*
 * Holds the English wording of the legal documents as plain data, keyed by document id.
 * `legalDocument` reads an entry when the language asked for is `en`, puts the sample note before
 * its sections and adds the edition. The page then shows the parts of a section in a fixed order:
 * paragraphs, list, table, seller. The order of the keys inside a section here has no effect on
 * that, while the order of the sections does. The title heads the page and is also the text of its
 * link on the index page.
 */
import type { LegalDocId } from '#locale/legal-urls.ts'
import type { LegalDocument } from '#locale/legal/legal-document.ts'

/**
 * The `Record` type makes the compiler ask for an entry for each id, so a new id needs its text
 * here before the program type-checks. Only the title and the sections are picked, because the
 * other fields are added when the document is put together. `seller: true` prints no text of its
 * own: it marks the section under which the seller's details go, as in `mesafeli-satis` and
 * `satici-bilgileri`. Table cells are matched to columns by position, so a row of `cerezler` needs
 * three: cookie, purpose, lifetime.
 */
export const ENGLISH_DOCUMENTS: Record<LegalDocId, Pick<LegalDocument, 'title' | 'sections'>> = {
  gizlilik: {
    title: 'Privacy policy',
    sections: [
      {
        heading: 'What we keep',
        list: [
          'Your name, email address and sign-in details',
          'The photos you upload and the posts you prepare',
          'The posting permissions of the accounts you connect',
        ],
      },
      {
        heading: 'What we use it for',
        paragraphs: ['We use your data to prepare your posts and to publish them once you approve.'],
      },
    ],
  },
  'kullanim-kosullari': {
    title: 'Terms of use',
    sections: [
      {
        heading: 'Your account and content',
        paragraphs: [
          'What you upload stays yours. Upload only what you have the right to share, and read each caption before it goes out.',
        ],
      },
    ],
  },
  cerezler: {
    title: 'Cookie policy',
    sections: [
      {
        heading: 'The cookies we use',
        table: {
          caption: 'Cookies, their purpose and their lifetime',
          columns: ['Cookie', 'Purpose', 'Lifetime'],
          rows: [
            ['Session', 'Keeps you signed in', 'Until you sign out or the session expires'],
            ['Language', 'Remembers your language', '1 year'],
            ['Theme', 'Remembers light or dark', '1 year'],
          ],
        },
      },
    ],
  },
  kvkk: {
    title: 'Privacy notice (KVKK)',
    sections: [
      {
        heading: 'Your rights',
        list: [
          'To learn which of your data is processed',
          'To have wrong data corrected',
          'To have your data deleted',
        ],
      },
    ],
  },
  'acik-riza': {
    title: 'Explicit consent',
    sections: [
      {
        heading: 'What you agree to',
        paragraphs: [
          'That your photo is sent to an AI service so that a caption can be written. You can withdraw your consent at any time.',
        ],
      },
    ],
  },
  'mesafeli-satis': {
    title: 'Distance sales contract',
    sections: [
      {
        heading: 'The parties',
        paragraphs: ['The contract is between the person who buys the service and the seller.'],
        seller: true,
      },
    ],
  },
  'on-bilgilendirme': {
    title: 'Pre-contract information',
    sections: [
      {
        heading: 'Service and price',
        paragraphs: [
          'The scope, term and price of a paid service, taxes included, are shown before you pay.',
        ],
      },
    ],
  },
  'iptal-iade': {
    title: 'Withdrawal and refunds',
    sections: [
      {
        heading: 'How to ask',
        paragraphs: ['Use the contact form to withdraw, cancel or ask for a refund.'],
      },
    ],
  },
  abonelik: {
    title: 'Subscription and renewal',
    sections: [
      {
        heading: 'Renewal',
        paragraphs: ['The term of a subscription and its renewal date are shown before you buy.'],
      },
    ],
  },
  'veri-silme': {
    title: 'Data deletion',
    sections: [
      {
        heading: 'Deleting your account',
        paragraphs: [
          'You can delete your account on the account page. Posts already published on a platform stay there.',
        ],
      },
    ],
  },
  'satici-bilgileri': {
    title: 'Seller information',
    sections: [
      {
        heading: 'The seller',
        paragraphs: ['Pelora and Ardena are products of Dovrel Works.'],
        seller: true,
      },
    ],
  },
}
