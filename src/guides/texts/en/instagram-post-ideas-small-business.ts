export { QUESTIONS } from '#guides/catalog/questions/instagram-post-ideas-small-business.ts'

/**
 * The introduction promises twenty ideas, which is four groups of five, so adding or dropping one
 * means changing the group's heading and that total. Numbering restarts at 1 in each group, so an
 * idea's number alone doesn't identify it. The weekly plan refers to groups by purpose (teach,
 * build trust or raise a smile, show the product), and the closing section takes one idea from
 * each of three groups, so the headings and these passages have to keep matching. The sample
 * openers contain double quotes and apostrophes, which need no escaping inside a template literal.
 */
export const SOURCE = `What feels routine to you is something your customers never get to see: dough being shaped, cloth being cut, the morning's boxes coming off the van. If you can't think what to post, it is probably because you look at the answer every day.

Each of the twenty ideas below can be shot on a phone without leaving the shop, and used again with a different product. Most come with an opening line that you can bend to your own trade.

## Look for ideas at the counter

Keep a sheet of paper by the till and, for three days, write down every question you are asked. Will it shrink? How many does it feed? Can I freeze it? Any question that comes up twice is a post, and you already know the answer by heart.

## Five ideas that show the product

1. Just arrived: Shoot the box as you open it. "The winter yarns are here, and we unpacked the rust first."
2. This week's best seller: "We have wrapped more smoked cheddar than anything else since Monday."
3. One product, three uses: "The same scarf at work, at a wedding and on the school run."
4. The close-up: "Every one of these stitches went in by hand."
5. Gifts by budget: "Three thank-you presents for a teacher, each under £15."

## Five ideas that build trust

1. Meet the maker: "Maria has built every wheel that left this workshop in the last nine years."
2. Where it comes from: "Our eggs travel four miles, every Tuesday, from the same farm."
3. Packing an order: "This is how a glass jar survives the courier."
4. Before and after: Take both from the same spot. "These boots were on their way to the bin."
5. In a customer's words: Ask first, hide their surname, and show the message beside the thing they bought.

## Five ideas that teach something

1. Care: "Dry your cast-iron pan on the hob, never on the rack."
2. Measuring: "Before you order curtains, measure the pole rather than the window."
3. This or that: "Linen or cotton sheets? Here is who should buy which."
4. How much to buy: "Cheese for eight guests, laid out on one board."
5. Storage: "Coffee belongs in a sealed jar, not in the fridge."

## Five ideas that raise a smile

1. The shop pet: "The manager has fallen asleep on the invoices again."
2. A harmless argument: "Jam first or cream first? The kitchen isn't speaking."
3. A guessing game: "How many buttons are in this jar? Answer on Friday."
4. The one that went wrong: "This mug slumped in the kiln and now holds our pens."
5. An old photo: "Opening day. Dad painted the sign himself."

## Spread them over the week

- Early in the week, teach something, while the shop is quiet.
- Midweek, choose an idea that builds trust or raises a smile.
- The day before your busiest day, show a product with its price.

A plant shop might post a watering tip on Monday, the grower's greenhouse on Wednesday, and the new ferns with their prices on Friday. Next week, keep the pattern and change the plant.

## From idea to post in ten minutes

1. Choose one idea and one product, and [take three shots by the window](/en/guides/product-photography-with-phone).
2. Crop the sharpest to [the portrait size](/en/guides/instagram-post-sizes).
3. Adapt the opening line, then add a detail or two, keeping [the caption short](/en/guides/instagram-caption-length-limit).
4. Describe the product to the [hashtag generator](/en/tools/hashtag-generator), press "Suggest hashtags" and keep up to five that fit.
5. Post it, or schedule it for [the hour your customers are looking](/en/guides/best-time-to-post-on-instagram).

## What to leave out

- A greeting card found online: Mark the holiday with your own counter and your opening hours.
- A customer who wasn't asked: Get a yes first, and keep children's faces out altogether.
- A pile of parcels with readable labels: Turn them over before you shoot.
- A dig at the shop down the road: Describe what you do and let people compare.

## Line up three in Pelora today

Take one idea from each of three groups. For each, [start a new post](/create) and put the idea into "Details" in your own words: "Ferns hate radiators; explain where to stand one." Read the drafts, schedule them, and check in the [calendar](/calendar) that they fall on different days.`
