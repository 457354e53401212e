/*
 * Lists the workspace's brands and lets one be made active. A single query feeds the select, the
 * rows and the form for a new brand, which starts from the default brand's name. The rows save
 * themselves through their own mutations; only the choice of the active brand is sent from here.
 */
import { useQuery } from '@tanstack/react-query'
import { brandLabel, DEFAULT_BRAND_ID } from '#business/brand.ts'
import { brandsQuery } from '#business/queries.ts'
import { Loaded } from '#core/data/Loaded.tsx'
import { useChange } from '#core/data/use-change.ts'
import { NOT_COMPLETED } from '#core/errors/not-completed.ts'
import { SelectField } from '#core/ui/form/SelectField.tsx'
import { PopupSection } from '#core/ui/page/PopupSection.tsx'
import { BrandFields } from './BrandFields.tsx'
import { NewBrandForm } from './NewBrandForm.tsx'
import { activeBrandMutation } from './queries.ts'

export function BrandProfilesBlock() {
  const brands = useQuery(brandsQuery())
  // While a choice is being sent, the select shows the requested id, and afterwards the active
  // brand of the query, so a failed choice falls back by itself. With no active brand the value is
  // an empty string, which needs the hidden option to match.
  const choosing = useChange(activeBrandMutation(), NOT_COMPLETED)

  return (
    <PopupSection
      lang="tr"
      title="Markalarım"
      description="Aktif markanın adı ve tonu metinlerde kullanılır."
      testId="brand-profiles"
    >
      <Loaded query={brands} failed="Markalar yüklenemedi.">
        {({ profiles, active }) => (
          <>
            <SelectField
              id="brand-active"
              label="Aktif marka"
              disabled={profiles.length === 0}
              value={(choosing.isPending ? choosing.request : active?.id) ?? ''}
              onTake={(id) => void choosing.send(id)}
            >
              {!active && <option value="" hidden aria-label="Seçilmedi" />}
              {profiles.map((brand) => (
                <option key={brand.id} value={brand.id}>
                  {brandLabel(brand, profiles)}
                </option>
              ))}
            </SelectField>
            <ul className="divide-y border-b">
              {profiles.map((brand) => (
                <BrandFields key={brand.id} brand={brand} all={profiles} />
              ))}
            </ul>
            <NewBrandForm shopName={profiles.find(({ id }) => id === DEFAULT_BRAND_ID)?.name} />
          </>
        )}
      </Loaded>
    </PopupSection>
  )
}
