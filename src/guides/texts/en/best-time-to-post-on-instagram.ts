export { QUESTIONS } from '#guides/catalog/questions/best-time-to-post-on-instagram.ts'

/**
 * The article body in Markdown, held in a template literal, so a backtick in the prose would end
 * the string unless escaped. The test plan depends on its numbers: three weekdays times two hours
 * makes six posts. Week one uses 13:00, 20:00, 13:00 and week two 20:00, 13:00, 20:00, so each
 * hour gets three posts and each weekday tries both. Changing the days or the post count breaks
 * the like-for-like comparison in the last step. The suggested hours are meant as the customers'
 * local time, but the calendar card's hours are Turkey time, so the two passages must stay
 * distinct.
 */
export const SOURCE = `A coffee cart's customers check their phones at seven in the morning; a bridal shop's are browsing at ten at night. Any table of best times you find online describes somebody else's business. Your best hour is when your own customers are thinking about what you sell.

Finding it takes two weeks and one page of a notebook. You will pick two candidate hours, race them against each other, and put the winner in your calendar.

## Start with your customer's day

Open your last twenty order messages and write down when each arrived. Do they bunch up in the lunch break, or after the children are in bed? The start of the busiest stretch is your first candidate.

If you sell something that is used the same day, count back from the moment of decision. Fresh pasta needs to be seen while people are wondering what to cook, not after they have washed up.

## Read your own insights

1. If your account is personal, [make it a business account](/en/guides/instagram-business-account-setup), since only professional accounts get these figures.
2. Open the professional dashboard from your profile and find the part about your followers.
3. Look for the chart of the times when they are most active.
4. Check one weekday and one Saturday, and note the hours with the tallest bars.
5. Take the busiest hour that differs from your first candidate as your second.

## Hours to start from

Instagram may not show that chart while your following is small. In that case borrow a candidate from the hours Pelora suggests to accounts with no history yet. They are starting points, not findings, and you should read them as your customers' local time.

- Food and drink: 12:00, 18:00 and 09:00.
- Shops and boutiques: 20:00, 13:00 and 18:00.
- Handmade goods: 21:00, 19:00 and 13:00.
- Everything else: 19:00, 12:00 and 21:00.

## Run a two-week test

1. Settle on two hours; say 13:00 and 20:00 for a clothes shop.
2. Prepare six product posts of similar appeal, with no sale or giveaway among them.
3. In the first week, post at 13:00 on Monday and Friday, and at 20:00 on Wednesday.
4. In the second week, swap the hours, so that each day gets a turn at both.
5. Exactly 48 hours after each post, write down how many people it reached and how many messaged you.
6. Compare Monday with Monday, Wednesday with Wednesday and Friday with Friday.

If the same hour wins on all three days, take it. If one hour reaches more people but the other brings more messages, go with the messages. A mixed result means timing matters little for your account, so post whenever you are free to reply.

## Three things that matter more than the hour

- The first line: If people see the post but nobody asks about it, move the product and price into [the part of the caption that shows](/en/guides/instagram-caption-length-limit).
- The photo: A murky picture gets scrolled past at any time of day. Retake it [by a window](/en/guides/product-photography-with-phone).
- Your reply: Someone asking about a size at nine may have bought elsewhere by morning. Keep twenty minutes free after each post.

## When to look again

Repeat the test whenever your customers' days change shape: when schools go back, when the summer holidays begin, and in the weeks before your busiest season. Between those points, leave the hour alone unless four posts in a row fall flat.

## Put your hour to work in Pelora

Once your connected Instagram account has at least six posts, the "Best times to post" card in the [calendar](/calendar) suggests hours from their likes and comments. It can't see your till, so weigh it against the messages in your notebook. The times are Turkey time, which is UTC+3 all year.

If the winning hour falls just as you are cashing up, write the post earlier in the day and [let it publish itself](/en/guides/how-to-auto-post-to-instagram). All that is left for the evening is answering.`
