/*
 * A dialog for searching and picking a stock photo, with two ways of handing it over. With
 * `onPickUrl` the caller gets addresses at once; otherwise the photo is downloaded first and
 * `onPick` gets a file. Before that, the access query tells whether stock photos are turned on,
 * which provider they come from and what to suggest. The search itself reports a tapped photo to
 * `pick`.
 */
import { useQuery } from '@tanstack/react-query'
import { defineTexts } from '#core/config/locale.ts'
import { Loaded } from '#core/data/Loaded.tsx'
import { useChange } from '#core/data/use-change.ts'
import { Dialog } from '#core/ui/overlay/Dialog.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { useTexts } from '#locale/use-locale.ts'
import { PHOTO_NOT_LOADED } from './fetch-stock-image.ts'
import { downloadPhotoMutation, stockAccessQuery } from './queries.ts'
import { thumbToKeep, type StockPhoto } from './stock-photo.ts'
import { PHOTOS_NOT_LOADED, StockPhotoSearch } from './StockPhotoSearch.tsx'

/**
 * Keyed by provider. The line of credit is left out for a provider without an entry here, and for
 * sample photos.
 */
const HOME_PAGES = { pexels: 'https://www.pexels.com', pixabay: 'https://pixabay.com' }

const TEXTS = defineTexts({
  tr: {
    title: 'Ücretsiz stok fotoğraf',
    about: {
      pexels: "Pexels'ten ücretsiz fotoğraflar. Kullanmak için dokun.",
      pixabay: "Pixabay'dan ücretsiz fotoğraflar. Kullanmak için dokun.",
      sample: 'Deneme ortamının örnek fotoğrafları.',
    },
    off: 'Stok fotoğraflar henüz açılmadı.',
    credit: { pexels: 'Photos provided by Pexels', pixabay: 'Görseller: Pixabay' },
  },
  en: {
    title: 'Free stock photos',
    about: {
      pexels: 'Photos from Pexels, free to use. Tap one to use it.',
      pixabay: 'Photos from Pixabay, free to use. Tap one to use it.',
      sample: 'Sample photos of the sandbox.',
    },
    off: 'Stock photos are not turned on yet.',
    credit: { pexels: 'Photos provided by Pexels', pixabay: 'Images from Pixabay' },
  },
})

interface StockPhotoDialogProps {
  /** A special day's key: it chooses the suggestions. */
  occasion?: string
  onPick?: (photo: File) => unknown
  /** Gets the photo's addresses in the place of `onPick`; nothing is downloaded. */
  onPickUrl?: (large: string, thumb: string) => unknown
  onClose: () => void
}

export function StockPhotoDialog({ occasion, onPick, onPickUrl, onClose }: StockPhotoDialogProps) {
  const texts = useTexts(TEXTS)
  const failed = useTexts(PHOTOS_NOT_LOADED)
  const notLoaded = useTexts(PHOTO_NOT_LOADED)
  const access = useQuery(stockAccessQuery(occasion))
  // Quiet because `pick` tells of a failed download itself; otherwise there could be two messages.
  const download = useChange(downloadPhotoMutation(), { quiet: true })
  // Undefined until the access query has answered, and the dialog has no description until then.
  // Sample photos take precedence over the provider, so the text does not credit Pexels or Pixabay
  // for them.
  const source = access.data && (access.data.sample ? 'sample' : access.data.provider)

  // The two ways end differently. Addresses are handed over and the dialog closes in the same
  // step, so the caller has to show any further work. A download keeps it open with a spinner on
  // the photo, and closes it after the file has been handed over. If nothing arrives, the message
  // appears and the dialog stays, so that another photo can be tried.
  async function pick(photo: StockPhoto) {
    if (onPickUrl) {
      onPickUrl(photo.large, thumbToKeep(photo))
      return onClose()
    }
    const arrived = await download.send(photo, (file) => {
      onPick?.(file)
      onClose()
    })
    if (!arrived) toast.error(notLoaded)
  }

  return (
    <Dialog
      title={texts.title}
      description={source && texts.about[source]}
      className="stock-dialog md:max-w-xl"
      onClose={onClose}
    >
      <Loaded query={access} failed={failed}>
        {({ configured, suggestions, provider, sample }) =>
          configured ? (
            <>
              <StockPhotoSearch
                occasion={occasion}
                suggestions={suggestions}
                loadingId={download.isPending ? download.request?.id : undefined}
                onPick={pick}
              />
              {!sample && HOME_PAGES[provider] && (
                <p className="text-smallest">
                  <a href={HOME_PAGES[provider]} target="_blank" rel="noreferrer" className="ui-link">
                    {texts.credit[provider]}
                  </a>
                </p>
              )}
            </>
          ) : (
            <p>{texts.off}</p>
          )
        }
      </Loaded>
    </Dialog>
  )
}
