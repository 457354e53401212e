/*
 * Holds the wording of the setup prompt in Turkish and English. The prompt picks one language by
 * its en flag and hands that object to its views, which print the texts as they are. The keys
 * follow the steps: invitation, scanning, end. What is said when no codes can be shown comes from
 * the card's texts instead.
 */
import { defineTexts } from '#core/config/locale.ts'

/**
 * Some texts depend on where they are used. mailSent reads on from the address, which the
 * invitation prints in bold before it. The features also serve as React keys, so no two in one
 * language may be alike. reminder and setupFailed reach the screen as error messages, and
 * wrongCode takes the place of the card's text of that name. The six digits asked for match the
 * length to which AppCodeField cuts its input.
 */
export const PROMPT_TEXTS = defineTexts({
  tr: {
    badge: 'Kayıt Başarılı',
    title: 'Çift Faktörlü Doğrulamayı (2FA) Açın',
    lead: 'Hesabınızı yetkisiz erişimlere karşı korumak için iki adımlı doğrulamayı şimdi açabilirsiniz. Bu adım isteğe bağlıdır (opsiyonel).',
    mailSent:
      'adresine doğrulama e-postası gönderildi. Gelen kutunuzdaki bağlantıya tıklayarak e-postanızı da onaylayabilirsiniz.',
    features: [
      'Google Authenticator, Microsoft Authenticator ve Apple Şifreler ile tam uyumlu',
      'Telefonunuzdan tek dokunuşla QR kodlu güvenli giriş onayı',
      'Acil durumlar için 10 adet tek kullanımlık yedek kurtarma kodu',
    ],
    start: 'Çift Faktörlü Doğrulamayı Şimdi Aç',
    skip: 'Şimdi Değil, Ana Sayfaya Devam Et',
    reminder:
      'Çift faktörlü doğrulama (2FA) kurulum tercihiniz kaydedildi! Önce e-postanıza gelen doğrulama bağlantısına tıklayın; ilk girişinizde QR kurulum ekranı otomatik açılacaktır.',
    setupFailed: '2FA kurulumu şu an başlatılamadı.',
    scanTitle: 'Authenticator QR Kodunu Okutun',
    scan: 'Google Authenticator, Microsoft Authenticator veya iCloud Anahtarlık ile okutun.',
    code: 'Uygulamadaki 6 haneli doğrulama kodunu girin',
    verify: "Doğrula ve 2FA'yı Aç",
    later: 'Daha Sonra',
    wrongCode: 'Kod hatalı. Uygulamadaki güncel 6 haneli kodu girin.',
    doneTitle: 'Çift Faktörlü Doğrulama (2FA) Açıldı!',
    saveCodes: 'Telefonunuza erişemediğiniz durumlar için bu yedek kodları güvenli bir yere kaydedin.',
    copy: 'Yedek kodları kopyala',
    copied: 'Kopyalandı!',
    finish: 'Tamamla ve Ana Sayfaya Dön',
  },
  en: {
    badge: 'Account Created',
    title: 'Enable Two-Factor Authentication (2FA)',
    lead: 'Protect your account against unauthorized access with two-step verification. This step is optional.',
    mailSent: '— We sent a confirmation link to your email. Please also verify your inbox.',
    features: [
      'Works with Google Authenticator, Microsoft Authenticator & Apple Passwords',
      'Instant QR sign-in approval from your mobile phone',
      '10 single-use emergency recovery codes',
    ],
    start: 'Enable Two-Factor Authentication Now',
    skip: 'Skip for now / Continue to homepage',
    reminder:
      'We activated your 2FA reminder! First click the verification link sent to your email; 2FA setup will open automatically on your first sign-in.',
    setupFailed: 'Could not start 2FA setup.',
    scanTitle: 'Scan Authenticator QR Code',
    scan: 'Scan with Google Authenticator, Microsoft Authenticator or iCloud Keychain.',
    code: 'Enter 6-digit code from app',
    verify: 'Verify & Enable 2FA',
    later: 'Later',
    wrongCode: 'Invalid 6-digit code.',
    doneTitle: 'Two-Factor Authentication Enabled!',
    saveCodes: 'Save these backup codes in a safe place in case you lose your phone.',
    copy: 'Copy backup codes',
    copied: 'Copied!',
    finish: 'Done / Continue to homepage',
  },
})

/**
 * Derived from the Turkish texts. The views are typed with it and receive either language, so a
 * key they use must be present in both.
 */
export type PromptTexts = typeof PROMPT_TEXTS.tr
