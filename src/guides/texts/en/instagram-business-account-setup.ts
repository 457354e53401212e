export { QUESTIONS } from '#guides/catalog/questions/instagram-business-account-setup.ts'

/**
 * The warning about going public comes before the switching steps on purpose: the text says
 * pending follow requests are all approved at that moment, so archiving photos and checking
 * requests afterwards would be too late. Likewise, the reader chooses between business and creator
 * before step 5 asks for it, and step 8 gives a visible sign that the switch worked. Links to the
 * other guides are root-relative paths inside the string, so the type checker won't notice when a
 * slug is renamed. Other guides send readers with personal accounts here, so the switching steps
 * need to make sense to someone arriving midway.
 */
export const SOURCE = `Run your shop from a personal account and customers have to message you just to get your phone number, while you have no idea how many people saw yesterday's post. Switching to a business account is free and takes a few minutes.

This guide sets one up for a dog groomer, from choosing the account type to filling in the profile and keeping thieves out. Your followers and your old posts stay exactly where they are.

## What a business account gives you

- Contact details: People can ring you or find your address from the profile.
- Insights: You see how many people saw the freshly clipped spaniel, and how many saved it.
- Scheduling: Posts can go out while your arms are in the bath.
- Ads: If you choose to, you can pay to show a post to people nearby.

In return, the account has to be public. Before you switch, archive any family photos and go through your pending follow requests, because going public approves them all.

## Business or creator?

Both are professional accounts. If you have premises, opening hours or a price list, choose business. Creator is meant for people who are known by their own name and work with brands. The grooming salon is a business; the owner's separate page of clipping tutorials might be a creator.

## Switch step by step

1. Sign in to the shop's account, or open a new one with the shop's email address.
2. Go to the settings from your profile and search for "account type", as the menu moves between versions.
3. Tap the option for switching to a professional account.
4. Pick the narrowest category that fits, such as pet groomer rather than local service.
5. When asked which kind of account you want, choose business.
6. Enter a phone number, email and address that you are happy for anyone to see.
7. If you are offered a Facebook Page to link and don't have one, skip that for now.
8. Return to your profile and check that the professional dashboard has appeared.

## Fill in the profile as a customer would read it

- Username: Choose one you can say over the phone without spelling it.
- Name: Add your trade and town, because search reads this field too: "Muddy Paws Dog Grooming, Leeds".
- Picture: Use the logo on your shopfront, so that people recognise it from the street.
- Link: Give the one address where you take bookings or orders.

Use the bio for facts rather than a slogan: "Baths, clips and nail trims. Nervous dogs welcome. Tue to Sat, 9 to 5, parking outside. Message us to book." Then borrow a friend's phone, press the call button and listen for the shop's phone to ring.

## Jobs for the first week

- Find the insights and note today's follower count. In a few weeks they will help you [choose a posting time](/en/guides/best-time-to-post-on-instagram).
- Give visitors something to look at with three [simple post ideas](/en/guides/instagram-post-ideas-small-business): the premises, the team and your most requested service.
- Set Saturday's post to [go out automatically](/en/guides/how-to-auto-post-to-instagram), since that is the day you won't sit down.
- Take every photo upright, with room for the [portrait post size](/en/guides/instagram-post-sizes), so no ears get cropped.

## Keep the account safe

1. Set a long password that you use nowhere else.
2. Turn on two-factor authentication in the security settings.
3. Write the backup codes on paper and file them with your insurance documents.
4. Check that the account's email and phone number are yours, not a former employee's.
5. Review the list of signed-in devices and sign out any you don't know.
6. When someone who knows the password leaves, change it that day.

Never follow the link in a message that threatens to close your account over copyright or offers you a verified badge. To see whether a warning is real, look up your account status in Instagram's own settings.

## If you get stuck

- There is no option to switch: The account may be professional already. Look in the same place for a way to change its type.
- The insights are empty: Older posts may have no figures. Publish a new one and check the next day.
- A song you want is missing: Business accounts get a smaller music library. Pick a track cleared for commercial use.
- Your own mobile number is on show: Edit the profile's contact options and put in the shop's line.

## Your first followers are at the counter

Don't buy followers; none of them owns a dog in your town. Print your profile's QR code and stand it by the card reader, with a reason to scan it: "We post cancellations in our stories every morning." At pick-up, ask each owner whether you may share their dog's photo and mention them.

## Connect it to Pelora

Go to "Accounts" in Pelora and use the "Connect" button for Instagram. The sign-in happens on Instagram's screen, so your password never reaches Pelora. When your username shows in the list, [make your first post](/create) with a picture of the front door.`
