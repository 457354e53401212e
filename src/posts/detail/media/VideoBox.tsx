/*
 * Lets the user pick a video, checks it, uploads it and reports how far it has come. A picked file
 * goes through videoFault and then straight into the upload. Only when that succeeds does the
 * shared video state take over the file and its address. A file that did not get through, or is
 * only on this device, is offered again with a button that sends the same file.
 */
import { useState } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { isUnanswered } from '#core/errors/failure-text.ts'
import { Button } from '#core/ui/Button.tsx'
import { FileButton } from '#core/ui/form/FileButton.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { Progress } from '#core/ui/status/Progress.tsx'
import { SilentPercent } from '#core/ui/status/SilentPercent.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { VideoLimits } from '#platforms/rules/VideoLimits.tsx'
import { usePostDetail } from '#posts/detail/post-detail.ts'
import { videoFault } from '#posts/picked-video.ts'
import { storeVideoMutation } from '#posts/publish/queries.ts'
import { SENT_FOR_APPROVAL } from '#posts/review/approval.ts'

const TEXTS = defineTexts({
  tr: {
    explanation:
      'YouTube ve TikTok yalnız video kabul eder. Galeriden bir video seç. YouTube gizli yüklenir. TikTok denetlenene kadar yalnızca sana görünür.',
    onlyCover: 'Yalnız kapak duruyor. Yayın için videoyu yeniden seç.',
    onlyHere: 'Video henüz yüklenmedi, yalnız bu cihazda duruyor. Sayfayı kapatmadan yükle.',
    send: 'Videoyu yükle',
    pick: 'Galeriden video seç',
    storing: 'Video yükleniyor',
    stored: 'Video hazır',
    replaced: 'Planlanan video değiştirildi',
    notStored: 'Video yüklenemedi.',
  },
  en: {
    explanation:
      'YouTube and TikTok only accept video. Pick a video from your gallery. YouTube uploads as private. TikTok shows it only to you until it is reviewed.',
    onlyCover: 'Only the cover is left. Pick the video again to publish.',
    onlyHere:
      'The video is not uploaded yet and is only on this device. Upload it before you close the page.',
    send: 'Upload the video',
    pick: 'Pick a video from gallery',
    storing: 'Uploading the video',
    stored: 'The video is ready',
    replaced: 'The scheduled video was replaced',
    notStored: 'The video could not be uploaded.',
  },
})

/** For as long as some account is still to get the post, and may need the file. */
export function VideoBox() {
  // Two sources meet here: the shared video state knows the accepted file, while the upload below
  // knows the one being sent.
  const { post, stage, review, targets, video, busy } = usePostDetail()
  const texts = useTexts(TEXTS)
  const sentForApproval = useTexts(SENT_FOR_APPROVAL)
  // Filled by the upload itself, which receives the setter as its progress callback.
  const [percent, setPercent] = useState(0)
  // Shown only once the server has it, with its cover: a plan goes out from there, and so does every other device.
  const storing = useChange(storeVideoMutation(post, setPercent), {
    // The file is the one that was sent, paired with the address the server returned.
    onDone({ videoUrl }, file) {
      video.pick(file, videoUrl)
      const done = stage === 'planned' ? texts.replaced : texts.stored
      // Someone who may not decide while approval is pending is told that the video was sent for
      // approval. All others read that it is ready or, in a planned post, replaced.
      toast.success(review.approval === 'pending' && !review.mayDecide ? sentForApproval : done)
    },
    title: texts.notStored,
  })
  // What has arrived of it is not sent again.
  const isCutOff = storing.error !== null && isUnanswered(storing.error)
  // A cut-off upload comes first, so a retry sends the file of that attempt and not an earlier one
  // from the shared state. An upload that failed with an answer is not offered again from here,
  // though a file that is only on this device still is. With a file to send, the note that only
  // the cover is left stays hidden.
  const unsent = isCutOff ? storing.request : video.isOnlyHere ? video.file : undefined

  // A file with a fault never reaches the upload, and the fault is shown as it was returned. The
  // promise of the upload is deliberately not awaited, since its progress and outcome are read
  // from the change object.
  function take(file: File) {
    const fault = videoFault(file)
    if (fault) toast.error(fault)
    else void storing.send(file)
  }

  return (
    <section className="grid justify-items-start gap-2">
      <h2 className="text-section">Video</h2>
      <p className="text-small text-soft">{texts.explanation}</p>
      {(unsent ?? video.file) && (
        <p className="font-semibold wrap-anywhere">{(unsent ?? video.file)?.name}</p>
      )}
      {storing.isPending && (
        <>
          <p className="text-small font-semibold tabular-nums">
            {texts.storing} <SilentPercent value={percent} />
          </p>
          <Progress label={texts.storing} value={percent} className="w-full" />
          <VideoLimits platforms={targets} bytes={storing.request?.size ?? 0} />
        </>
      )}
      {video.isMissing && !unsent && stage !== 'planned' && (
        <p className="text-small font-semibold text-bad">{texts.onlyCover}</p>
      )}
      {unsent && !storing.isPending && (
        <>
          <p className="text-small font-semibold text-bad">{texts.onlyHere}</p>
          <Button disabled={busy} onClick={() => storing.send(unsent)}>
            {texts.send}
          </Button>
        </>
      )}
      <FileButton variant="outline" accept="video/*,.mp4,.mov,.m4v,.webm" disabled={busy} onFile={take}>
        {texts.pick}
      </FileButton>
    </section>
  )
}
