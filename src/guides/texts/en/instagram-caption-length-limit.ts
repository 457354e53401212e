export { QUESTIONS } from '#guides/catalog/questions/instagram-caption-length-limit.ts'

/**
 * Several figures are worked out from the sample texts, so editing a sample means counting again.
 * "Seville orange marmalade" is 7 + 6 + 9 letters plus two spaces, which gives the stated 24. The
 * oak table caption runs to 319 characters including spaces, which is why the ending can say that
 * it fits Instagram's 2,200 but not X's 280; trimmed by 39 characters, it would fit both and the
 * remark would be false. The five sample hashtags come to 67 characters with their spaces, in line
 * with the claim that they take about a line. They also match the limit of five given at the top.
 */
export const SOURCE = `Instagram gives you room for a long caption and then shows only the beginning of it. If your price is on the fifth line, that is why the comments keep asking how much it costs.

This guide covers the limits, what counts towards them and how much a product really needs. There are short, medium and long examples to borrow from, and an order in which to cut when you have written too much.

## The short answer

- Caption: Up to 2,200 characters.
- Hashtags: No more than five on a post.
- Mentions: Up to 20 accounts, each with an @ in front.

Treat the limit as a ceiling rather than a target. Put the product and its most important fact in the first sentence, and go on only for as long as a buyer would have questions.

## What counts as a character?

- Letters and digits: Accented letters count like any other.
- Spaces and punctuation: "Seville orange marmalade" is three words but 24 characters.
- Line breaks: Every empty line you leave is counted too.
- Hashtags and mentions: They count in full, including the sign at the front.
- Emojis: Some take up several characters, so leave a margin if you are near the limit.

## How much shows in the feed?

A line or two, with the rest hidden behind "more". Where the cut falls depends on the phone and its text size, and your username takes up part of the first line. Write your first ten words as though nothing else will be read.

Open with "Happy Friday everyone, we are so excited to finally share" and the visible space is gone before the product arrives. The same space could have held this: "Seville orange marmalade is back, £5 a jar."

## The right length for a product post

Count the questions someone would ask before buying, and give each a sentence:

- Cheap and familiar: One or two sentences for a croissant or a pair of socks.
- Sold with options: Four to six for a dress or a birthday cake, covering size, contents and delivery.
- Bought after some thought: Two or three short paragraphs for a dining table or a wedding ring.

## Three lengths, three examples

Short: "Cinnamon buns are out of the oven. £3 each, and we are here until four."

Medium: "Hand-knitted baby cardigan, 6 to 12 months. Soft cotton with wooden buttons, and it goes in the machine on a gentle wash. Cream and sage are ready now; other colours take a week. £32 including postage. Tell us the baby's age and we will help with the size."

### When a product earns a long caption

"Oak dining table, seats six, 160 by 90 cm. It came out of a village school, and we have stripped and oiled it. One corner still has an ink stain the size of a coin; ask and we will send a close-up. The legs unbolt, so it will get up your stairs. £640, delivered within twenty miles. Message us your postcode for a date."

Every sentence there settles a different worry. Delete one and that question will arrive in your inbox instead.

## Line breaks and emojis

- Leave an empty line between the description, the price and how to order.
- Don't spend the first line on emojis or dots, as it is the only one sure to be seen.
- List sizes or flavours one beneath another rather than in a sentence.
- Avoid fancy lettering from font websites, which screen readers may not be able to read.

## Hashtags share the same space

Five hashtags take up about a line, and that line comes out of your 2,200 characters. Gather them at the very end: "#marmalade #sevilleoranges #smallbatch #breakfastideas #bristolfood". If you are short of candidates, type a few words about the product into the [hashtag generator](/en/tools/hashtag-generator) and look each suggestion up before you use it.

## Cut a long caption in six steps

1. Delete the greeting and the warm-up.
2. Remove whatever the photo already shows.
3. Strike out praise such as "stunning" and "must-have".
4. Change "is now available to purchase" to "is in".
5. Move the address and returns policy you paste under everything to your profile.
6. If it is still long, split it, and let the care tips be a post of their own.

## Limits on other platforms

- X: 280 characters.
- Threads: 500 characters.
- LinkedIn: 3,000 characters.

The oak table fits Instagram with ease but is too long for X. Write the short version separately rather than chopping it off mid-sentence. When you [create a post in Pelora](/create), each channel's draft is written to its own limit, and you are warned before publishing if your edits push one over.`
