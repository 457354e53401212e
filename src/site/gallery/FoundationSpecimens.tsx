/*
 * Draws three gallery sections: type steps, colours and marks. In the first two, one name serves
 * both as the style and as the visible caption, so a sample can't be mislabelled. The platform
 * logos are read from the shared catalogue, so a platform added there turns up here without an
 * edit.
 */
import { SOCIAL_PLATFORMS } from '#connections/catalog.ts'
import { SiteMark } from '#core/ui/SiteMark.tsx'
import { PlatformLogo } from '#platforms/logos/PlatformLogo.tsx'
import { ProviderLogo } from '#platforms/logos/ProviderLogo.tsx'
import { BrandWordmark } from '#site/brand/BrandWordmark.tsx'
import { OrbitMark } from '#site/brand/OrbitMark.tsx'
import { Row, Specimen } from './Specimen.tsx'

/**
 * Whole class names, because Tailwind finds classes by scanning the source text: a name put
 * together at run time would get no CSS.
 */
const TYPE_STEPS = [
  'text-title',
  'text-decision',
  'text-section',
  'text-name',
  'text-lead',
  'text-body',
  'text-small',
  'text-smallest',
]
/**
 * Only the suffix is kept: 'ok-ground' becomes var(--color-ok-ground) in an inline style, so no
 * class has to exist for it. If the variable is not defined, the swatch is transparent and only
 * its border shows.
 */
const COLOURS =
  'floor sheet ink soft line bound field tint primary lip ok ok-ground bad bad-ground idle idle-ground due due-ground'.split(
    ' ',
  )

export function FoundationSpecimens() {
  // The token names are marked as English because the page around them is declared Turkish. The
  // logo row is drawn twice, in colour and then in greyscale.
  return (
    <>
      <Specimen name="Yazı">
        <div lang="en">
          {TYPE_STEPS.map((step) => (
            <p key={step} className={step}>
              {step}
            </p>
          ))}
        </div>
      </Specimen>

      <Specimen name="Renk">
        <ul lang="en" className="grid grid-cols-4 gap-2 text-smallest">
          {COLOURS.map((colour) => (
            <li key={colour}>
              <span
                className="block h-9 rounded-thumb border"
                style={{ background: `var(--color-${colour})` }}
              />
              {colour}
            </li>
          ))}
        </ul>
      </Specimen>

      <Specimen name="İşaret">
        <Row>
          <BrandWordmark />
          {(['tarvik', 'ads', 'hallor'] as const).map((site) => (
            <SiteMark key={site} site={site} className="text-primary" />
          ))}
          <OrbitMark className="size-16" />
          <ProviderLogo providerId="duda-google" className="size-7" />
        </Row>
        {[false, true].map((grayscale) => (
          <Row key={String(grayscale)}>
            {SOCIAL_PLATFORMS.map(({ id }) => (
              <PlatformLogo key={id} id={id} grayscale={grayscale} className="size-8" />
            ))}
          </Row>
        ))}
      </Specimen>
    </>
  )
}
