/*
 * States a platform's media rules and whether the current text passes its check. A failed check
 * lists all its errors and, where shortening can help, offers a button that starts the automatic
 * fix. The check and the fix both come from the caller, so the verdict changes once the caller
 * passes a new check.
 */
import { Check } from 'lucide-react'
import { defineTexts } from '#core/config/locale.ts'
import { FieldError } from '#core/ui/form/FieldError.tsx'
import { Notice } from '#core/ui/status/Notice.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useLocale } from '#locale/use-locale.ts'
import type { TargetCheck } from '#platforms/rules/check-targets.ts'
import type { PlatformRules } from '#platforms/rules/platform-rules.ts'
import type { AutoFix } from './use-auto-fix.ts'

const TEXTS = defineTexts({
  tr: {
    mediaRules: (name: string) => `${name} Medya Kuralları:`,
    satisfied: (name: string) => `${name} kurallarına uygun.`,
    blocked: 'Paylaşım Engellendi:',
    fix: 'Otomatik düzelt',
    fixing: 'Kısaltılıyor…',
  },
  en: {
    mediaRules: (name) => `${name} Media Rules:`,
    satisfied: (name) => `${name} rules satisfied.`,
    blocked: 'Publishing Blocked:',
    fix: 'Auto-fix',
    fixing: 'Shortening…',
  },
})

/**
 * The rules and the check have to belong to the same platform: the name shown comes from one, the
 * platform to fix from the other.
 */
interface RuleVerdictProps {
  rules: PlatformRules
  check: TargetCheck
  /** None for a platform that has no text of its own. */
  autoFix?: AutoFix
}

export function RuleVerdict({ rules: { name, media }, check, autoFix }: RuleVerdictProps) {
  // The locale itself is needed, because the media notes lie in two separate fields beside the
  // texts.
  const { locale } = useLocale()
  const texts = TEXTS[locale]
  // The status region stays in place while its content changes, which lets screen readers announce
  // the new verdict. The button appears only for excess length: 2,201 characters against a limit
  // of 2,200 bring it up, exactly 2,200 do not, and other errors have to be mended by hand. The
  // error texts serve as list keys, so they need to differ within one check. A failure of the fix
  // itself shows below the list.
  return (
    <div className="grid gap-2">
      <p className="text-smallest text-soft">
        <b>{texts.mediaRules(name)}</b> {locale === 'en' ? media.noteEn : media.noteTr}
      </p>
      <div role="status">
        {check.valid ? (
          <p className="flex items-center gap-1.5 text-small font-semibold text-ok">
            <Check className="size-4" />
            {texts.satisfied(name)}
          </p>
        ) : (
          <Notice
            tone="failed"
            role={undefined}
            title={texts.blocked}
            action={
              autoFix &&
              check.charCount > check.maxChars && (
                <WorkingButton
                  variant="outline"
                  size="sm"
                  working={autoFix.running}
                  workingLabel={texts.fixing}
                  onClick={() => autoFix.start(check.platform)}
                >
                  {texts.fix}
                </WorkingButton>
              )
            }
          >
            <ul>
              {check.errors.map((error) => (
                <li key={error}>{error}</li>
              ))}
            </ul>
            <FieldError>{autoFix?.failure}</FieldError>
          </Notice>
        )}
      </div>
    </div>
  )
}
