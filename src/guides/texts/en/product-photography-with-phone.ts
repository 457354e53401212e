export { QUESTIONS } from '#guides/catalog/questions/product-photography-with-phone.ts'

/**
 * Several passages count on each other. The two sheets of card are shared out as one reflector and
 * one backdrop, so a third use needs a third sheet. The ten minutes add up as 2 + 1 + 4 + 1 + 2,
 * and the steps name minutes by position: the four after the third end at the seventh, which is
 * why the hand shot falls in the eighth. The advice to leave a margin rests on the 4:3 setting: an
 * upright photo 1080 wide is 1440 high, so a 1350 frame takes 45 pixels from the top and 45 from
 * the bottom.
 */
export const SOURCE = `A mug that glows on your shelf can look yellow and tired in a photo, and the phone usually gets the blame. The real culprit is more often the ceiling light. A window, a plain surface and ten minutes will fix most of it.

What follows is a set-up you can build in a corner of the shop and clear away afterwards. You will sort out light, background, settings and angle in turn, then try them all on a ceramic mug, against the clock.

## Get ready

- The lens: Wipe it with a glasses cloth. One floury thumbprint makes every picture look foggy.
- The product: Dust it and peel off the price sticker. Iron anything made of fabric.
- Two sheets of white card: One will be your backdrop and the other your reflector.
- A support: A full jar or a pile of books will hold the phone steady.

## Take your light from a window

Pull a table up beside the window, then turn off the ceiling light and the flash. Let the daylight fall on the product from one side, which brings out the crust of a loaf or the weave of a scarf. With the window behind you, your own shadow lands on the goods.

If the sun shines straight in, tape baking paper to the glass. Stand one sheet of card on the shaded side and slide it closer until that side brightens. In winter, finish by early afternoon.

## Keep the background plain

Tape one end of the other sheet to the wall and let it curve down on to the table without a crease. With no corner line behind it, the eye goes straight to the product. Set the mug a hand's width in front of the curve. Try a bare wooden board for food, and dark matt cloth for silver.

## Five settings on your phone

- Use the rear camera, which records more detail than the front one.
- Turn on the grid and line it up with the edge of the table.
- Turn off filters and beauty effects.
- Tap the product on the screen, then lower the brightness until white areas show some texture.
- Leave the ratio at 4:3 and crop later.

If your iPhone's pictures won't open on the computer, change the camera format as well; the [HEIC guide](/en/guides/upload-heic-photos-to-instagram) shows where.

## Match the angle to the product

- Straight on: For things that stand up, like bottles, candles and bags. Lower the phone to their middle.
- From slightly above: For things with an inside, like mugs, bowls and gift boxes.
- From overhead: For flat things, like prints, scarves and tarts. Keep the phone parallel to the table.
- Close up: For the one detail that shows the work, like a run of glaze or a hand-sewn edge.

Hold the phone upright and leave a margin, because the top and bottom get trimmed a little to fit [Instagram's 4:5 frame](/en/guides/instagram-post-sizes).

## If it isn't sharp

First move back a little, since a phone can't focus very close. Then rest your elbows on the table, or lean the phone on the jar and set a three-second timer. Rather than pinching to zoom, shoot normally and crop afterwards.

Before you put the product away, enlarge the photo and find the smallest print on the label. If you can't read it, take another; no editing will rescue a blurred shot.

## Edit in three moves

1. Straighten the picture and crop out any tape or cable at the edges.
2. Raise the brightness until the card no longer looks a dirty grey.
3. If the card looks yellow, reduce the warmth. Leave saturation alone, because buyers expect the colour they saw.

## Common mistakes

- You can see yourself in the glass or steel: Shoot from a little to one side.
- The mug bulges at the top: You are too close. Step back and stop tilting the phone.
- The props outnumber the product: Keep the teaspoon and clear the rest.
- A black item comes out as a blob: Change to grey card and bring the reflector nearer.
- The food has gone limp: Set up with an empty plate and bring the dish in last.
- The handle is blurred but the body is sharp: Turn off portrait mode.

## The ten-minute shoot

1. Spend two minutes taping up the card and turning off the lights.
2. In the third, place the mug and take a test shot to check the shadow.
3. Use the next four for two frames each from the front, from above and close up.
4. In the eighth, put the mug in someone's hand to show its size.
5. In the last two, keep the three sharpest and delete the others.

Mark the table's position with tape and you will find the same light next week. If you sell online, take the rest of [the shots a listing needs](/en/guides/ecommerce-product-photo-tips) while everything is still standing.

## Turn it into a post with Pelora

Upload your favourite on the [Share screen](/create). Pelora suggests an Instagram format and scores the picture on light, sharpness and framing, among other things. If the light scores low, move the table nearer the window and try once more before you take the card down.`
