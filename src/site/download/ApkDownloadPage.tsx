/*
 * Shows the Turkish download page for the Android app, with file details and installation steps.
 * Release details may be handed in by the caller as a first value, and a query supplies them
 * otherwise. One derived flag, whether the file is offered, then steers the whole page: the main
 * button, the file rows, the first step and the link at the foot. Missing details never block the
 * download; only an explicit answer that the file is unavailable does.
 */
import { useQuery } from '@tanstack/react-query'
import { Link } from '@tanstack/react-router'
import { Download, ShieldCheck } from 'lucide-react'
import type { ReactNode } from 'react'
import { MAKER_NAME } from '#core/config/maker.ts'
import { useUser } from '#core/session/session.ts'
import { Button } from '#core/ui/Button.tsx'
import { ValueList, ValueRow } from '#core/ui/page/ValueList.tsx'
import {
  APK_DOWNLOAD_PATH,
  APK_FILE_NAME,
  APK_MEDIA_TYPE,
  APK_VERSION,
  APK_VERSION_CODE,
  packageSizeText,
  type ReleaseAccess,
} from '#site/content/android-release.ts'
import { releaseAccessQuery } from './queries.ts'

const FIRST_STEP = 'Yukarıdaki "APK indir" düğmesine bas; dosya telefonuna iner.'
/**
 * Takes the place of the first step when the file is known to be unavailable. Both versions quote
 * the button label "APK indir", so they change with it.
 */
const FIRST_STEP_LATER =
  'Dosya eklenince yukarıda "APK indir" düğmesi belirir. Ona bas; dosya telefonuna iner.'
/**
 * Numbered 2 to 4 on the page, after whichever first step applies. The step text also serves as
 * the React key, so no two steps may read the same.
 */
const NEXT_STEPS = [
  'Dosyayı indirilenlerden aç. Android bu kaynaktan uygulama yükleme izni isterse tarayıcına bir kereliğine izin ver.',
  'Önce "Yükle", sonra "Aç" düğmesine bas ve Pelora hesabınla (Google ya da e-posta) giriş yap.',
  'Güncelleme gelince yeni sürümü bu sayfadan indirip aynı şekilde kur; verilerin kaybolmaz.',
]

/**
 * The digest row has three outcomes: the value if there is one, a loading text while the first
 * read is pending, and otherwise a note that it can't be shown. A failed read ends in the third,
 * with the button still in place.
 */
export function ApkDownloadPage({ served }: { served: ReleaseAccess | null }) {
  // Null becomes undefined because the query counts null as data: it would start out as
  // successful, and the loading text would not appear. The spread comes first so that this
  // initialData wins.
  const { data: release, isPending } = useQuery({ ...releaseAccessQuery(), initialData: served ?? undefined })
  const user = useUser()
  // Only a definite no takes the button away: the file may be there although the read failed.
  const isOffered = release?.available !== false
  // Has to be an empty string when the size is unknown, since the button label prints a falsy
  // value as it is. With '8 MB' and version 1.2 the label ends in "(v1.2, 8 MB)", without a size
  // in "(v1.2)".
  const size = packageSizeText(release?.sizeBytes)
  // Built once and used in one of two places: as the main button if the file is unavailable, or as
  // the quiet link at the foot if it is offered. Signed-in users go to the app, others to the
  // login page.
  const wayIn = <Link to={user ? '/' : '/login'}>{user ? 'Uygulamaya dön' : 'Tarayıcıda kullan'}</Link>

  return (
    <div lang="tr" className="page pt-6 pb-16 sm:pt-12">
      <div className="mx-auto max-w-prose">
        <p className="text-small font-semibold text-soft">Android · Ücretsiz</p>
        <h1 className="mt-2 text-title">Pelora APK indir</h1>
        <p className="mt-3 mb-6 text-lead">
          Instagram gönderi planlama ve sosyal medya paylaşım uygulaması Pelora'nın resmi Android dosyası.
          Fotoğrafı yükle, açıklaman ve etiketlerin hazır olsun; Instagram, Facebook, TikTok, YouTube, X ve
          LinkedIn'de paylaş ya da planla.
        </p>
        {isOffered ? (
          <>
            <Button asChild size="lg" className="w-full">
              <a
                href={APK_DOWNLOAD_PATH}
                download={APK_FILE_NAME}
                type={APK_MEDIA_TYPE}
                data-testid="apk-download"
              >
                <Download />
                {`APK indir (v${APK_VERSION}${size && `, ${size}`})`}
              </a>
            </Button>
            <p className="mt-2 text-center text-small text-soft">Kayıt gerekmeden indirilir.</p>
          </>
        ) : (
          <>
            <p role="status" className="mb-4">
              Kurulum dosyası henüz yayında değil; çıkınca burada olacak. O zamana kadar Pelora'yı telefonunun
              tarayıcısında, aynı ekranlarla kullanabilirsin.
            </p>
            <Button asChild size="lg" className="w-full">
              {wayIn}
            </Button>
          </>
        )}
        <Section id="apk-info" title="Dosya bilgileri">
          <ValueList ruled>
            <ValueRow label="Yayıncı">{MAKER_NAME}</ValueRow>
            <ValueRow label="Gereksinim">Android 7.0 ve üzeri</ValueRow>
            {isOffered && (
              <>
                <ValueRow label="Dosya">{APK_FILE_NAME}</ValueRow>
                <ValueRow label="Sürüm">{`v${APK_VERSION} (kod ${APK_VERSION_CODE})`}</ValueRow>
                {size && <ValueRow label="Boyut">{size}</ValueRow>}
                <ValueRow label="SHA-256">
                  {release?.sha256 ? (
                    <span className="font-mono text-smallest font-normal break-all">{release.sha256}</span>
                  ) : isPending ? (
                    'Yükleniyor…'
                  ) : (
                    'Şu an gösterilemiyor.'
                  )}
                </ValueRow>
              </>
            )}
          </ValueList>
          <div className="mt-3 flex gap-3 text-small text-soft">
            {isOffered && <ShieldCheck />}
            <p>
              {isOffered &&
                "Dosya Dovrel Works'ün kalıcı imza anahtarıyla imzalıdır. İstersen indirdiğin dosyanın SHA-256 değerini yukarıdakiyle karşılaştır. "}
              Satıcı bilgileri:{' '}
              <a href="/satici-bilgileri" className="ui-link text-ink">
                Satıcı bilgileri
              </a>
              .
            </p>
          </div>
        </Section>
        <Section id="apk-steps" title="Nasıl kurulur?">
          <ol className="mt-4 space-y-3">
            {[isOffered ? FIRST_STEP : FIRST_STEP_LATER, ...NEXT_STEPS].map((step, index) => (
              <li key={step} className="flex gap-3">
                <span
                  aria-hidden
                  className="grid size-[1.75rem] shrink-0 place-items-center rounded-full border-[1.5px] border-ink text-small font-bold"
                >
                  {index + 1}
                </span>
                <span className="min-w-0 pt-0.5">{step}</span>
              </li>
            ))}
          </ol>
        </Section>
        <Section id="apk-why" title="Neden Google Play'de değil?">
          <p className="mt-4">
            Pelora'yı şimdilik doğrudan {MAKER_NAME} dağıtıyor. Uygulama, sitedeki hesabınla aynı ekranları
            açar; verilerin hesabında durur. Bilgisayarda uygulamaya gerek yok, tarayıcı yeter.
          </p>
        </Section>
        {isOffered && (
          <p className="mt-8 text-center">
            <Button asChild variant="ghost">
              {wayIn}
            </Button>
          </p>
        )}
      </div>
    </div>
  )
}

/**
 * The id goes on the heading and names the section for screen readers through aria-labelledby, so
 * it must be unique on the page. A link to that id lands on the heading.
 */
function Section({ id, title, children }: { id: string; title: string; children: ReactNode }) {
  return (
    <section aria-labelledby={id} className="mt-10">
      <h2 id={id} className="border-b-2 border-ink pb-3 text-section">
        {title}
      </h2>
      {children}
    </section>
  )
}
