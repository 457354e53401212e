/*
 * Lays out a finished comment analysis in up to three sections: themes with sample quotes,
 * suggested posts, and objections with replies to them. Each suggested post carries a link that
 * opens the composer with its text and picture brief filled in. It keeps no state and takes the
 * fields of the answer directly as props.
 */
import { Link } from '@tanstack/react-router'
import { ArrowRight } from 'lucide-react'
import { composerLink } from '#core/config/composer-link.ts'
import { Button } from '#core/ui/Button.tsx'
import { Badge } from '#core/ui/status/Badge.tsx'
import { RuledSection } from '#planning/RuledSection.tsx'
import { handOverText } from '#platforms/caption/hand-over.ts'
import { type CommentAnalysisResult, pictureBriefOf, type PostSuggestion } from './growth.ts'

/**
 * The result is spread onto the router's Link, so it has to consist of props that Link accepts.
 * Caption and brief are both derived from the same suggestion, which keeps text and picture on one
 * subject.
 */
const linkFor = (suggestion: PostSuggestion) =>
  composerLink({
    caption: handOverText(suggestion),
    brief: pictureBriefOf(suggestion),
  })

/**
 * Themes, quotes and objection labels serve as React keys, so each has to be unique within its own
 * list. Suggestions are keyed by position instead, which lets two of them share a theme.
 */
export function CommentFindings({
  totalCommentsAnalyzed,
  themes,
  topPostSuggestions,
  objections,
}: CommentAnalysisResult) {
  // The themes section is drawn even with an empty list and then reads (0); the other two are left
  // out when they have no entries. Positions start at zero, so the first suggestion is labelled
  // #1, and it alone gets the filled button. Percentages are printed as they come: 40 reads %40,
  // while a fraction such as 0.4 would read %0.4. Quotes are marked as not to be translated and
  // take their direction from their own text, since customers may write in any language.
  return (
    <>
      <RuledSection
        title={`En Çok Konuşulan Temalar (${themes.length})`}
        note={`İncelenen Yorum: ${totalCommentsAnalyzed}`}
      >
        <ul className="growth-columns">
          {themes.map(({ theme, mentionCount, sampleQuotes }) => (
            <li key={theme}>
              <h3>
                {theme} <Badge>{mentionCount} Kez</Badge>
              </h3>
              <p className="text-smallest text-soft">Örnek Müşteri Yorumları:</p>
              {sampleQuotes.map((quote) => (
                <p key={quote} className="italic" translate="no" dir="auto">
                  "{quote}"
                </p>
              ))}
            </li>
          ))}
        </ul>
      </RuledSection>

      {topPostSuggestions.length > 0 && (
        <RuledSection title="Öne Çıkan Temalardan Hazır Gönderi Önerileri (Top 3)">
          <ul className="growth-columns">
            {topPostSuggestions.map((suggestion, place) => (
              <li key={place}>
                <h3>
                  {suggestion.theme} <Badge>Öneri #{place + 1}</Badge>
                </h3>
                <p className="text-smallest text-soft">Paylaşım Metni:</p>
                <p className="line-clamp-4 whitespace-pre-line" translate="no">
                  {suggestion.caption}
                </p>
                <p className="text-smallest text-soft">Önerilen Etiketler:</p>
                <p translate="no">{suggestion.hashtags.join(' ')}</p>
                <p className="mb-2">
                  <b>4:5 Görsel Brief:</b> {suggestion.visualBrief}
                </p>
                <Button asChild variant={place === 0 ? 'default' : 'outline'} className="mt-auto">
                  <Link {...linkFor(suggestion)}>
                    Bu öneriden oluştur <ArrowRight />
                  </Link>
                </Button>
              </li>
            ))}
          </ul>
        </RuledSection>
      )}

      {objections.length > 0 && (
        <RuledSection title="Tespit Edilen Satın Alma İtirazları & Güven Cümleleri">
          <ul className="growth-columns" data-wide>
            {objections.map(({ label, frequencyPct, reassuranceLine, faqAnswer }) => (
              <li key={label}>
                <h3>
                  {label} <Badge>%{frequencyPct} Sıklık</Badge>
                </h3>
                <p>
                  <b>Güven Cümlesi:</b> "{reassuranceLine}"
                </p>
                <p>
                  <b>SSS Yanıtı:</b> {faqAnswer}
                </p>
              </li>
            ))}
          </ul>
        </RuledSection>
      )}
    </>
  )
}
