/*
 * Renders the English features page, with a different body for each desk. Both bodies pass their
 * texts to `FeaturesLayout`, which adds the breadcrumbs, the heading and the closing invitation.
 * The product body writes its sections out as `Feature` blocks with links to guides, while the
 * shop body builds them from a list of content.
 */
import { useDesk } from '#core/desk/use-desk.ts'
import { type EnglishGuideSlug, guidePath } from '#guides/catalog/slugs.ts'
import { FEATURES_FAQ_EN, SHOP_FEATURES_EN } from '#site/content/features.ts'
import { Feature, FeaturesLayout, ShopDeskFeatureList } from './FeaturesLayout.tsx'

/**
 * Tests for one desk only, so another desk value falls through to the product features. The two
 * bodies are separate components, and only the chosen one renders.
 */
export function EnglishFeaturesPage() {
  return useDesk() === 'tarvik' ? <ShopDeskFeatures /> : <ProductFeatures />
}

/**
 * Links to a guide by its slug. The type admits English guide slugs only, so a mistyped one fails
 * type checking, and `guidePath` gets the matching `en`. `children` must be a plain string, which
 * keeps nested markup out of the link text.
 */
function EnglishGuideLink({ slug, children }: { slug: EnglishGuideSlug; children: string }) {
  return (
    <a href={guidePath(slug, 'en')} className="ui-link">
      {children}
    </a>
  )
}

/**
 * Composes the product page. The sections appear in the order written here; passing `faq` makes
 * the layout add a question section after them, before the invitation. The sizes and the platforms
 * named are plain text, not read from settings, so a change in what the app supports has to be
 * carried over by hand, here and in the Turkish page.
 */
function ProductFeatures() {
  // JSX drops a line break next to an element, so each `{' '}` keeps the space between a word and
  // a link. Where a full stop follows a link on its own line, there is none, and the stop sits
  // right against the link.
  return (
    <FeaturesLayout
      lang="en"
      home={{ label: 'Home', href: '/en' }}
      title="Social media posting from one place: Pelora features"
      intro="Pelora is a posting app for small shops. Upload a product photo or video and type its name; each platform you choose gets its own title, description and hashtags. You read, fix, and post or schedule."
      faq={FEATURES_FAQ_EN}
      invitation={
        <>
          Open an account and prepare your first post. If you would like to read first, all{' '}
          <a href="/en/guides" className="ui-link">
            guides
          </a>{' '}
          are open.
        </>
      }
    >
      <Feature title="Captions and hashtags from a photo">
        <p>
          Pelora reads the image for the product's type, colour, material and use. The caption opens with a
          line that catches the eye, and its hashtags really belong to the image. It invents no price,
          discount or claim that is not in your photo or note, and uses no stock phrases or unrelated
          hashtags.
        </p>
        <p>
          Read on in the{' '}
          <EnglishGuideLink slug="instagram-caption-length-limit">
            Instagram caption length guide
          </EnglishGuideLink>{' '}
          and our <EnglishGuideLink slug="ecommerce-product-photo-tips">product photo tips</EnglishGuideLink>.
        </p>
      </Feature>
      <Feature title="A separate text for each platform">
        <p>
          The texts are not copies of each other: a hook, a body and a call to action on Instagram; a short
          sentence within the character limit on X; a title that leads with the search term on YouTube; a more
          measured tone on LinkedIn.
        </p>
        <ul>
          <li>Instagram and Facebook Page: photo and video posts</li>
          <li>TikTok and YouTube: video posts</li>
          <li>X and LinkedIn: a photo and a short text</li>
        </ul>
        <p>
          Accounts you can link under "Connected accounts" are posted to directly; for the others you take the
          text and image and post by hand. The{' '}
          <EnglishGuideLink slug="how-to-auto-post-to-instagram">
            Instagram auto-posting guide
          </EnglishGuideLink>{' '}
          shows the steps.
        </p>
      </Feature>
      <Feature title="Images sized for each platform">
        <p>
          Pelora suggests a frame for your photo that fits the platforms you chose: 4:5 portrait for
          Instagram, say, 16:9 landscape for X or 1:1 square for LinkedIn. You also see the colour, contrast
          and sharpness fixes, and the image's score for social media and product promotion. The figures are
          in <EnglishGuideLink slug="instagram-post-sizes">Instagram post sizes</EnglishGuideLink>.
        </p>
      </Feature>
      <Feature title="Posting calendar and assistant">
        <p>
          Share a post at once, or put it on the calendar with "Schedule". The assistant in the app suggests
          ideas and timing from your own posts and business details, without inventing figures. To choose an
          hour, read about the{' '}
          <EnglishGuideLink slug="best-time-to-post-on-instagram">
            best time to post on Instagram
          </EnglishGuideLink>
          .
        </p>
      </Feature>
      <Feature title="Settings that fit your business">
        <p>
          Save your business name, location, topics and fixed hashtags once, and the texts are written from
          them. A location that you add to a post goes into the location field on Instagram and Facebook.
        </p>
      </Feature>
    </FeaturesLayout>
  )
}

/**
 * Composes the shop page. It passes no `faq`, so the layout shows no question section, and the
 * invitation links to `/faq` instead. Home is `/` here, where the product version uses `/en`.
 */
function ShopDeskFeatures() {
  // The sections come from `SHOP_FEATURES_EN` through `ShopDeskFeatureList`, which leaves out
  // entries marked `soon`. Adding a feature therefore means editing that list, not this markup.
  return (
    <FeaturesLayout
      lang="en"
      home={{ label: 'Home', href: '/' }}
      title="The shopkeeper's desk: Ardena features"
      intro="Ardena brings the shop's whole day onto one screen: today's work, product descriptions, collections, the calendar, your store connections and the shopkeeper community."
      invitation={
        <>
          Open an account; you need not connect your store first. Questions? See the{' '}
          <a href="/faq" className="ui-link">
            frequently asked questions
          </a>
          .
        </>
      }
    >
      <ShopDeskFeatureList features={SHOP_FEATURES_EN} />
    </FeaturesLayout>
  )
}
