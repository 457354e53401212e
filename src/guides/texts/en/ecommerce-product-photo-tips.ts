export { QUESTIONS } from '#guides/catalog/questions/ecommerce-product-photo-tips.ts'

/**
 * The sections lean on one numbered list of six shots, so reordering it affects later text: the
 * advice to move the scale shot up to second place assumes it sits lower, here fifth, and the
 * closing line counts six shots as six separate posts because a post carries one picture. The
 * shots also answer the four opening questions, with scale for size, the close-up for material and
 * the in-use picture for use. The pixel size follows from the ratio: 1080 / 4 = 270, and 270 x 5 =
 * 1350. If either the ratio or the size changes, the other must follow.
 */
export const SOURCE = `In a shop, a customer picks up the bag, looks inside and tries it on in front of the mirror. Online, your photos have to do all of that for them. Every shot you leave out comes back as a question in your inbox or a returned parcel.

Using a leather satchel as the example, this guide covers which pictures a listing needs and in what order. Settle the background, light and ratio once, and you can repeat the same set-up across your whole catalogue.

## What a good image has to answer

Show your listing to someone who has never seen the product, and cover the text with your hand. From the pictures alone, can they tell you these four things?

- What exactly will be in the box?
- How big is it?
- What is it made of, and how would it feel?
- What does it look like in use?

Start with the photo that answers whichever question stumped them.

## Six shots for every product

1. The main shot: The satchel alone, from the front, on a plain background.
2. Back and side: Show its depth and the rear pocket.
3. Inside: Flap open, with the compartments visible.
4. Close-up: The stitching, the buckle and the grain.
5. Scale: A phone beside it or a notebook going in.
6. In use: On a shoulder, with the wearer's height given in the description.

Translate the list for your own goods. For honey, the inside shot becomes the label and a dripping spoon; for shoes, it is the sole. All six can be [taken with a phone](/en/guides/product-photography-with-phone).

## Choose one background

Use the same backdrop for every main shot, so that your products look as if they come from one shop when they appear side by side. A large sheet of white card suits most things. For white towels or porcelain, buy pale grey, or the edges will disappear.

Save the oak table and the dried flowers for the in-use picture. If you sell on a marketplace, read its image rules before the shoot: it may insist on white and reject text or logos on the main photo.

## Light that tells the truth about colour

- Shoot every colourway on the same day at the same window, or tan and chestnut will trade places.
- Switch off the display spotlights. Warm bulbs turn navy to black and white to cream.
- For patent leather, glass or metal, hang thin white fabric over the window to soften the glare.
- Hold the product beside your screen afterwards. If they differ, fix the light before you touch the editor.

## The right ratio for each channel

Look at the shape of the product tiles on your own site and prepare the entire catalogue to match. For Instagram, use 4:5 at 1080 x 1350 pixels; the other options are in the [post size guide](/en/guides/instagram-post-sizes).

Leave a hand's width around the satchel as you shoot, and one photo will yield both a square and a portrait crop. Keep the full-size file for your site, where shoppers zoom in on the seams.

## Edit the photo, not the product

1. Straighten anything that leans.
2. Crop so that the product is the same size in every main shot.
3. If the background looks grey, raise the brightness, stopping before the texture fades.
4. Remove dust from the backdrop, but leave the leather's own marks alone.
5. Name the file by product, colour and position, as in satchel-tan-1.jpg.

If your shop platform refuses pictures from an iPhone, you probably need to [turn HEIC into JPEG](/en/guides/upload-heic-photos-to-instagram) first.

## Keep the catalogue consistent

Once a shot works, step back and photograph the set-up itself: table, card, window and where the phone stood. Note the hour and the distance, and tape the note inside the stockroom door. When new stock arrives in three months, rebuild the scene from it and compare your first frame with an old listing before you shoot the rest.

## Mistakes that cause returns

- A small item with nothing for scale: A stud earring looks huge in close-up. Show it on an ear.
- Props that aren't for sale: The wallet beside the bag looks like part of the deal. Take it out of the main shot.
- One photo for five colours: The buyer imagines one green and receives another. Shoot each.
- Last year's batch: If the buckle has changed, the picture must change too.
- A hidden flaw: On vintage goods and seconds, show the scratch close up.

Read your return reasons once a month. Wherever someone wrote "smaller than expected", move the scale shot up to second place.

## From listing to post

On social media, lead with the in-use picture rather than the white one. When you [create the post in Pelora](/create), use "Details" for what no photo can show, such as the weight and whether a laptop fits. Each post carries one picture, so your six shots can last for weeks.`
