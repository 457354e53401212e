export { QUESTIONS } from '#guides/catalog/questions/upload-heic-photos-to-instagram.ts'

/**
 * The order of the four ways is fixed by the text around them: the introduction sends hurried
 * readers to the fourth, and the list under "Pick the way that fits" runs in the same order as the
 * sections. Moving a way means changing all three places. The verb before a quoted label matters
 * too. texts.test.ts takes what follows "Press" for a label of the app and searches the screens
 * for it, so "Download JPEG" has to match one. "Most Compatible" belongs to the phone's settings
 * and follows "Choose", which that search does not pick up.
 */
export const SOURCE = `You took the photo on an iPhone, moved it to the shop's computer, and now the upload window won't let you pick it. If the name ends in .heic, nothing is broken. The picture is simply stored in a format that the site doesn't read.

The cure is a JPEG copy, and there are four ways to get one. Two of them stop the problem from coming back; the other two rescue the photo you have now. If you are in a hurry, go straight to the fourth.

## What HEIC is and when it gets in the way

HEIC is a file format that stores photos in less space. iPhones use it by default, and so do some Android phones. The Instagram app normally opens these pictures from your own gallery without complaint. Trouble starts when the file moves to a computer, a marketplace or a colleague's older phone.

Open the photo's details to be sure. If you see HEIC or HEIF, read on. If it already says JPEG, look at your connection or the size of the file instead.

## Pick the way that fits

- You photograph stock every day: Change the camera setting.
- You copy photos to a computer by cable: Change the transfer setting.
- You need a few older pictures from your phone: Make copies there.
- Somebody sent you the file: Convert it in the browser.

## First way: make the camera shoot JPEG

1. Open Settings on the iPhone and go to Camera.
2. Tap Formats.
3. Choose "Most Compatible" in place of "High Efficiency".
4. Take a test shot and check that its details say JPEG.

Your existing photos stay as they are, and new ones will take up more room. On Android, look in the camera app's settings for HEIF or high-efficiency pictures and turn that off.

## Second way: convert during transfer

1. Find the Photos section in the iPhone's settings.
2. Look for the option about transferring to a Mac or PC, and choose the automatic one.
3. Plug the phone in, copy the photos again and check how their names end.

This applies to copying by cable. A picture downloaded from a cloud folder may still arrive as HEIC.

## Third way: make a copy on the phone

1. Use the share menu to save the photo to the Files app.
2. In Files, press and hold it, then look among the quick actions for one that converts images.
3. Pick JPEG and the largest size. The copy lands in the same folder.

## Fourth way: convert in the browser

Pelora's [Instagram resizer](/en/tools/instagram-resizer) needs no account and does the work on your own device. Pictures of a collection you haven't launched yet are not uploaded anywhere.

1. Press "Choose or drop a photo" and select the HEIC file.
2. Wait until "Converting…" disappears.
3. Keep the suggested format, or change to portrait, square, landscape or story.
4. Press "Download JPEG" and the copy is saved at Instagram's size.

## Keep the quality

- Always convert from the original, never from an earlier copy.
- If you are asked about quality or size, choose the high end.
- Crop in the same step; the [guide to post sizes](/en/guides/instagram-post-sizes) helps you pick a frame.
- Hold the product next to the copy and compare, in case a burgundy scarf has turned brown.

Renaming the file from .heic to .jpg only changes the label on the jar, not what is in it. If a site calls your photo damaged after you tried that, restore the old name and convert it properly.

## On Windows and on a Mac

On a Mac, open the file in Preview, choose Export from the File menu and set the format to JPEG. For a whole season's shoes, select the files together in Finder and use the quick action that converts images.

If Windows can display the photo, save a copy as JPEG from the viewer. If it asks you to add an extension first, there is no need to install anything for a handful of pictures: use the browser.

## When the copy still won't upload

An error about size means the JPEG came out heavier than the original, which is common. Bring its width down to 1080 pixels and try again.

An error saying the file can't be opened often means it only half arrived. Open the photo on the phone, wait for the full version to come down from the cloud, and send it once more.

## Post from Pelora without converting

If all you want is a post, you can skip the copy. Pick the HEIC file as it is on the [Share screen](/create). Pelora opens it, fits it to the frame and sends Instagram a JPEG, leaving the original in your gallery untouched.`
