/*
 * Starts the analysis of customer comments on request and shows its outcome in one of three forms:
 * an invitation before there is an answer, a warning when too few comments were found, or the full
 * findings. The answer held by the change drives all of these, so no separate state has to be kept
 * in step with it.
 */
import { Sparkles } from 'lucide-react'
import { useLastingChange } from '#core/data/use-lasting-change.ts'
import { useTyped } from '#core/typed/typed-store.ts'
import { BreakableName } from '#core/ui/BreakableName.tsx'
import { Checkbox } from '#core/ui/form/Checkbox.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { Notice } from '#core/ui/status/Notice.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { CommentFindings } from './CommentFindings.tsx'
import { commentAnalysisMutation } from './queries.ts'

export function CommentAnalysis() {
  const [isWeekly, setWeekly] = useTyped('weekly-analysis', true)
  const analysis = useLastingChange(commentAnalysisMutation(), {
    fallback: 'Yorum analizi yapılamadı.',
    // Too few comments is a completed request, not an error, so it gets a neutral toast here while
    // the fallback text is kept for failures. The flag in the answer decides; the 3 in this text
    // and in the notice below is plain wording and has to be changed by hand along with the rule.
    onDone({ hasEnoughComments }) {
      if (hasEnoughComments) toast.success('Yorum analizi ve içerik önerileri başarıyla tamamlandı!')
      else toast('Yeterli yorum veya mesaj bulunamadı (en az 3 adet gereklidir).')
    },
  })
  // Empty until an analysis has been answered, so the checks below use optional access. The button
  // stays prominent until there are findings: with no answer or too few comments it is filled, and
  // afterwards outlined, as running it again is then secondary.
  const result = analysis.answer

  return (
    <>
      <div className="growth-form">
        <h2 className="text-section">
          <BreakableName isTitle>Müşteri Yorumlarından Hazır İçerik & İtiraz Analizi</BreakableName>
        </h2>
        <p className="text-small text-soft">
          Mesajlar kutusundaki gerçek Instagram/Facebook yorumlarını temalara ayırır, satın alma itirazlarını
          belirler ve hazır gönderiler üretir.
        </p>
        <div className="tools">
          <WorkingButton
            variant={result?.hasEnoughComments ? 'outline' : 'default'}
            working={analysis.isPending}
            workingLabel="Analiz Ediliyor…"
            onClick={() => void analysis.send()}
          >
            <Sparkles /> Şimdi Analiz Et
          </WorkingButton>
          <Checkbox checked={isWeekly} onChange={setWeekly}>
            Haftalık otomatik analiz izni
          </Checkbox>
        </div>
        {!result && (
          <p className="mt-2 text-small text-soft">
            <b className="block text-ink">
              Gelen kutunuzdaki müşteri mesajları ve yorumları henüz analiz edilmedi.
            </b>{' '}
            Yukarıdaki "<b>Şimdi Analiz Et</b>" butonuna basarak gerçek etkileşimlerinizden en çok konuşulan
            temaları ve hazır post önerilerini çıkarabilirsiniz.
          </p>
        )}
        {result && !result.hasEnoughComments && (
          <Notice tone="warning" title="Yeterli yorum yok">
            Analiz için gelen kutunuzda en az 3 adet gerçek müşteri yorumu veya doğrudan mesaj (DM)
            bulunmalıdır. Şu an toplam: {result.totalCommentsAnalyzed}. Asla sahte veya örnek veri
            gösterilmez.
          </Notice>
        )}
      </div>
      {result?.hasEnoughComments && <CommentFindings {...result} />}
    </>
  )
}
