export { QUESTIONS } from '#guides/catalog/questions/instagram-post-sizes.ts'

/**
 * The grid figures follow from cutting a 3:4 tile out of each size. Portrait: 1350 x 3/4 = 1012.5,
 * so (1080 - 1012.5) / 2 is about 34 pixels a side. Square: 1080 x 3/4 = 810 leaves 135 a side, an
 * eighth of 1080, hence the eight slices. Landscape: 566 x 3/4 is about 425. Change a size and
 * these must be worked out again. The ### headings keep the exact form "1080 x 1350, 4:5", because
 * texts.test.ts looks for width, height and ratio of the product's formats in that spelling. A
 * backtick or a dollar sign before a brace would break the template literal.
 */
export const SOURCE = `The hem of the dress, the candle on the cake, the rim of the vase: whatever gets cut off on upload always seems to be the best part. It happens because your camera and Instagram use frames of different shapes.

This guide gives you the four sizes, shows which products suit which, and explains where your profile page crops a picture for a second time. It also walks you through fitting an awkward photo without losing any of the product.

## The short answer

If in doubt, post in portrait: 1080 x 1350 pixels, a ratio of 4:5. Centre the product, leave a finger's width of space on every side and upload a JPEG. Portrait fills more of the screen than a square does, and it appears almost whole on your profile.

## Which size for which product?

### Portrait: 1080 x 1350, 4:5

Use it for anything taller than it is wide, such as a coat, a bottle, a bouquet or a tiered cake. A photo taken with the phone upright is slightly taller than this frame, so a thin strip will go from the top and bottom. Keep the hanger and the hem away from the edges.

### Square: 1080 x 1080, 1:1

Use it for round things shot from above: a pizza, a wreath, a painted plate. It is also the one to choose when the same picture is going to Facebook, X and LinkedIn, since all of them take a square.

### Landscape: 1080 x 566, 1.91:1

Keep it for subjects that really are wide, like a sofa, a shopfront or a table laid for twenty. It takes up the least room in the feed, so a ring or a lipstick will get lost in it.

### Story: 1080 x 1920, 9:16

This one fills the phone from top to bottom and appears among stories rather than in the feed. Before you put a price on it, check the [safe zones for story text](/en/guides/instagram-story-size).

## Your profile grid shows 3:4

Visitors to your profile see each post as an upright 3:4 tile. The post itself is untouched, but its thumbnail is trimmed at both sides:

- Portrait: About 34 pixels go from each side, which nobody will notice.
- Square: 135 pixels go from each side, enough to halve a logo in the corner.
- Landscape: Only the middle 425 pixels or so remain, and the sofa loses both arms.

When you design a square notice, picture it cut into eight upright slices and keep your words out of the first and the last.

## Resize without cutting the product

1. Start from the original photo, not one you have already cropped.
2. Try the frame closest to the shape of the product.
3. Slide the photo until the product sits in the middle.
4. Check all four extremes: no handle, lid, heel or fringe should cross the edge.
5. If it won't fit, shrink the photo and fill the gaps with a background.
6. Save the result as a new file, because you will want the original for a story.

To skip the handiwork, open Pelora's [free Instagram resizer](/en/tools/instagram-resizer). Press "Choose or drop a photo", look at the format it suggests, then press "Download JPEG". When the photo's shape is far from the frame's, it adds a blurred background instead of cutting the product.

## Sizes in a carousel

To show the front of a bag, its lining and how it hangs on a shoulder in one post, bring all three pictures to 4:5 beforehand. A lone landscape shot among them may be cropped to match the others. Lead with the whole bag, since the first picture is the one your grid displays.

A Pelora post holds a single photo. For a carousel, download each picture from the resizer in turn and select them together in the Instagram app.

## Why does it look blurry?

- It is less than 1080 pixels wide: Instagram has to stretch it, and knitted stitches melt together. Use the file your camera made.
- It came through a chat app: Those shrink photos. Ask the sender to attach it as a document.
- It was taken in dim light: Grain turns into smudges on upload. Carry the product to the doorway and shoot again.
- It is a screenshot of a file that wouldn't open: [Convert the HEIC original](/en/guides/upload-heic-photos-to-instagram) and keep the detail.

## What to ask of a designer or supplier

A printed flyer is the wrong shape for the feed, and its small print is unreadable on a phone. Send this instead of making do: "Could I have a JPEG at 1080 x 1350 with just the headline, date and price, all well clear of the sides? And the same at 1080 x 1920 for stories, please."

## Five checks before you post

- Is the whole product inside the frame?
- Are the words and logo clear of the sides that the grid trims?
- Can you read the price with the phone at arm's length?
- When you zoom in, can you make out the stitching or the grain?
- Is the edge of the table or shelf level?`
