export { QUESTIONS } from '#guides/catalog/questions/how-to-auto-post-to-instagram.ts'

/**
 * Button and field names in quotes are copied by hand from the app's screens, so renaming one
 * there leaves this text behind. The order of the set-up steps matters: "Prepare" yields a draft
 * that does not go out, and "Save and schedule" is what queues it, which is why the error list
 * explains a post stuck on "Draft" as a missed last step. The 2,200 characters and five hashtags
 * also appear in the caption length guide, so change both together. Scheduling uses Turkey time:
 * 12:00 in a place on UTC has to be entered as 15:00.
 */
export const SOURCE = `The hour when your customers are scrolling is usually the hour when your hands are full. Nobody running a sandwich counter can stop at noon to write a caption. With auto-posting you prepare the post when the shop is quiet, and it goes out by itself.

You never have to hand over your password for this. Below you will find the account type you need, the set-up from start to finish, what to check when a post fails to appear, and how to take the permission back.

## How to tell the official way from the rest

Instagram lets apps you have approved publish on your behalf. You sign in on Instagram's own screen and read there what you are allowing. The app receives a permission that you can withdraw on any day, and never learns your password.

When the sign-in screen opens, look at the address bar. If the page asking for your password belongs to the app rather than to Instagram or Facebook, close it. If you have typed your password into such a form before, change it today.

## Which account do you need?

Auto-posting works with professional accounts, which Instagram divides into business and creator. If your profile offers no professional dashboard and your posts show no insights, yours is still personal. [Switch to a business account](/en/guides/instagram-business-account-setup) first; it costs nothing and your followers stay.

If your phone is signed in to both your own account and the shop's, move to the shop's before you connect. Otherwise Tuesday's soup may turn up between your holiday photos.

## Set it up step by step

1. Open "Accounts" in Pelora and press "Connect" beside Instagram.
2. Sign in with the shop's account on the screen that opens, and allow publishing.
3. Back in Pelora, check that the username shown is the one you meant.
4. On the "Share" screen, pick a photo, fill in "Product Name" and tick Instagram under "Channels".
5. Under "When", choose "Later" and enter the day and hour in "Publish time".
6. Press "Create" and answer "Prepare a draft?" with "Prepare". Nothing goes out yet. Read the caption and correct whatever needs it.
7. Press "Schedule" and confirm with "Save and schedule". The post is now marked "Scheduled".

### Watch the first one go out

Don't let your holiday opening hours be the trial run. [Create a post](/create) about an everyday product, schedule it half an hour ahead and put the phone down. When the time comes, open your profile and check the crop and the line breaks. Pelora schedules in Turkey time, three hours ahead of UTC, so work out the difference if you live elsewhere.

## What can go out automatically?

- A photo: One per post, in portrait, square or landscape.
- A video: One upright clip of up to 100 MB.
- A story: A 9:16 picture. It has no caption, so put your words on the image.
- The text: Up to 2,200 characters and five hashtags with each feed post.

Pelora doesn't make carousels. Post those from the Instagram app, along with anything that needs a poll sticker or a track from Instagram's music library.

## Common errors and their cures

- The post still says "Draft": You created it but never saved the schedule. Open it and finish that step.
- The account shows "Reconnect": The permission has expired, or your password changed. Press the button and approve it again.
- You get a hashtag warning: Cut the list to five. The [hashtag generator](/en/tools/hashtag-generator) suggests a set of that size.
- The edge of the plate is missing: Check the preview before scheduling, and pick [a size that suits the product](/en/guides/instagram-post-sizes).
- It went out, but few people saw it: You may be announcing lunch at dinner time. Run a test to [find your own best hour](/en/guides/best-time-to-post-on-instagram).

Don't delete a post marked "Failed". Its page tells you the reason; deal with that and send the same post again, with the photo and caption you already have.

## A weekly routine for a lunch counter

1. After Saturday's service, choose three dishes from next week's menu.
2. Find the photos you took the last time you cooked them.
3. Give each its day and price: "Tuesday is lentil soup day. £5 with bread, until the pot is empty."
4. Schedule each one for the morning it is served, before people have decided on lunch.
5. As you lock up each evening, glance at tomorrow's post. If the menu has changed, change the caption.

Only the publishing is automatic. Someone will still ask whether you deliver, so keep five minutes free before the rush to answer. When three dishes a week start to feel samey, swap one for something from these [post ideas](/en/guides/instagram-post-ideas-small-business).

## Check the connection, or remove it

Visit "Accounts" after every password change and before every long break. If the connection has lapsed, your holiday notice won't go out, and customers will find the door locked.

To stop, cancel any posts that are still waiting and press "Disconnect" on the same screen. Whatever has been published stays on Instagram. To withdraw the permission at Instagram's end too, look in its settings for the section on apps and websites, and remove anything else there that you don't recognise.`
