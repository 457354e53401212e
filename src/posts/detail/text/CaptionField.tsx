import { useId, useLayoutEffect, useRef } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { Label } from '#core/ui/form/Label.tsx'
import { Textarea } from '#core/ui/form/Textarea.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { platformCaptionSection } from '#platforms/caption/sections.ts'
import { usePostDetail } from '#posts/detail/post-detail.ts'
import { PlatformTextTabs } from './PlatformTextTabs.tsx'
import { RegenerateButton } from './RegenerateButton.tsx'
import { TokenBadge } from './TokenBadge.tsx'

const TEXTS = defineTexts({
  tr: {
    label: 'Gönderi açıklaması',
    placeholder: 'Paylaşılacak metin. Başlığın kopyası değil.',
    editElsewhere: 'Değiştirmek için Instagram sekmesine geç; bütün metinler orada.',
    notKept: 'Buradaki değişiklik kaydedilmedi; yayındaki metin farklı olabilir.',
  },
  en: {
    label: 'Caption',
    placeholder: 'The text to post. Not a copy of the title.',
    editElsewhere: 'To change it, go to the Instagram tab; all texts are there.',
    notKept: 'The change you see here was not saved; the published text may differ.',
  },
})

/** Instagram's tab holds the whole caption; every other one only shows its platform's section. */
export function CaptionField() {
  const { published, isTextClosed, texts, textTab, isTextHeld } = usePostDetail()
  const words = useTexts(TEXTS)
  const id = useId()
  const isWhole = textTab === 'instagram'
  const { value, isChanged, set } = texts.caption
  const shown = isWhole ? value : (platformCaptionSection(value, textTab) ?? value)

  const field = useRef<HTMLTextAreaElement>(null)
  useLayoutEffect(() => {
    if (field.current?.value === shown) fitToContent(field.current)
  }, [shown])

  return (
    <div className="grid gap-1.5">
      <div className="flex flex-wrap items-center gap-x-3">
        <Label htmlFor={id}>{words.label}</Label>
        <TokenBadge />
        {!published && <RegenerateButton />}
      </div>
      <PlatformTextTabs controls={id} />
      <Textarea
        id={id}
        ref={field}
        rows={4}
        translate="no"
        className="min-h-35 resize-none field-sizing-content"
        placeholder={words.placeholder}
        value={shown}
        disabled={isTextClosed}
        readOnly={!isWhole || isTextHeld}
        onValue={isWhole ? set : undefined}
      />
      {!isWhole && !isTextClosed && <p className="text-smallest text-soft">{words.editElsewhere}</p>}
      {/* The post went out from another tab, or by its plan, while somebody was typing here. */}
      {isTextClosed && (isChanged || texts.hashtags.isChanged) && (
        <p role="status" className="text-small font-semibold">
          {words.notKept}
        </p>
      )}
    </div>
  )
}

/** For browsers in which the style alone does not make a field grow. */
function fitToContent(field: HTMLTextAreaElement): void {
  if (CSS.supports('field-sizing', 'content')) return
  field.style.height = 'auto'
  field.style.height = `${field.scrollHeight + field.offsetHeight - field.clientHeight}px`
}
