export { QUESTIONS } from '#guides/catalog/questions/instagram-story-size.ts'

/**
 * The pixel figures are shares of a 1080 x 1920 frame: 14% of 1920 is 268.8, given as about 270,
 * 20% is 384, and 8% of 1080 is about 86. Five bands of 384 pixels therefore cover both strips,
 * with room to spare at the top. texts.test.ts derives the three percentages from
 * STORY_TEXT_SAFE_ZONE and looks for each with a space before it and the % sign after it, so a
 * change there has to be carried into the percentages, pixels and bands here. The "60 characters"
 * near the end must likewise match a length the product knows.
 */
export const SOURCE = `You put today's price on a story and the reply box landed on top of it. Or you shared a wide shot of your stall and only the middle showed. A story covers the whole screen, but not all of that screen is yours.

Here are the dimensions, the area where text stays visible, and a way to fit photos that weren't taken upright. The examples come from a greengrocer whose display changes every morning, and they suit any shop with something new to say each day.

## The short answer

Make your story 1080 x 1920 pixels, a ratio of 9:16. The photo can run to the edges, but words, prices and your logo belong in the middle. It is easiest to shoot that shape from the start: hold the phone upright and set the camera's ratio to 16:9.

## Where is the safe zone?

Instagram lays its own labels and buttons over your picture. Leave these strips free of anything that has to be read:

- The top 14%, about 270 pixels: Your profile picture, your name and the progress bar sit here.
- The bottom 20%, or 384 pixels: The reply box and the send button go here.
- The outer 8% on each side, about 86 pixels: Some phones trim the edges.

You don't need a ruler. Imagine the screen as five bands from top to bottom, and write nothing in the first or the last. Put your words in the second band and the product in the third and fourth.

A story is gone in seconds, so give each one a single piece of news in eight words or fewer: "First strawberries are in. £3 a punnet." If the letters vanish against a busy crate of fruit, put a dark strip behind them.

## Fit a landscape or square photo

1. Try enlarging the photo until it fills the screen. If the product is still whole, you are done.
2. If the leeks lose their tops or their roots, undo that.
3. Place the photo in the middle so that its width just matches the screen.
4. Fill the space above and below with a plain colour or a blurred copy of the photo.
5. Write your line in the space directly above the picture.
6. After posting, look at it on somebody else's phone.

Choose "Story" in Pelora's [Instagram resizer](/en/tools/instagram-resizer) to centre the product and, where needed, add the blurred background. Save the result with "Download JPEG", then add your words in Instagram.

## What to post in a story

Anything that will be old news tomorrow belongs here. A greengrocer's day fits into four frames:

- Early, as the van is unloaded: "In today: asparagus, rhubarb, new potatoes."
- Midday, with one item cut open: "This is how ripe the melons are."
- Afternoon, as the display thins out: "Six boxes left. Message to reserve one."
- Closing time, with the shutter half down: "All gone. Back at eight tomorrow."

If your stock doesn't change daily, show an order being wrapped, a delivery being opened or two colours for people to vote on. Most of these [ideas for small shops](/en/guides/instagram-post-ideas-small-business) work as stories too.

## Story or feed post?

Ask yourself whether it would help someone who saw it a week from now. A story disappears after 24 hours, while a post stays on your profile.

- Today's price for cherries: A story.
- How to keep herbs fresh for longer: A feed post.
- Your delivery area and opening hours: A story, saved to a highlight afterwards.

## Schedule stories ahead

Some news is known well in advance, such as holiday closing days or the weekly deadline for veg boxes. With a business account connected, stories can be [published automatically](/en/guides/how-to-auto-post-to-instagram) like any post. Set Saturday morning's notice for Friday evening; sent on Thursday, it will have expired.

A scheduled story goes out as a plain picture. When you need a poll, a link or a countdown sticker, post that one by hand from the Instagram app.

## Make a story in Pelora

Pick your photo on the [Share screen](/create) and choose "Story" under "Instagram format". Stories carry no caption or hashtags, so you write a line of up to 60 characters on the picture itself. As you drag it about, Pelora keeps it out of the top and bottom strips.

Any other channels you have ticked receive a 4:5 version of the photo. If you want a lasting post as well as a story, stay in portrait and turn on "Also share as an Instagram Story".`
