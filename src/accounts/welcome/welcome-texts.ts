/*
 * Holds the welcome's words in Turkish and English, and the id that ties the visible title to the
 * sheet. The components pick the texts by locale, and judgeIdentity takes most of its messages
 * from here, so a message and the rule it explains have to change together.
 */
import { defineTexts } from '#core/config/locale.ts'

/** Whichever title is on show carries this id, and so names the sheet. */
export const WELCOME_TITLE_ID = 'welcome-title'

/**
 * 'missing' serves the business name and the full name alike and therefore speaks of both.
 * 'noNickname' is for a business name that cannot be borrowed as the user name, where the field it
 * appears under is still empty.
 */
export const WELCOME_TEXTS = defineTexts({
  tr: {
    hello: "Pelora'ya hoş geldin",
    shopDeskHello: "Ardena'ya hoş geldin",
    title: 'Seni tanıyalım',
    lead: "Metinlerde ve profilinde bu bilgiler kullanılır. Sonra Ayarlar'dan değiştirebilirsin.",
    business: 'İşletme adı',
    businessPh: 'Örn. Ayşe Atölye',
    fullName: 'Ad soyad',
    fullNamePh: 'Ad ve soyad',
    nickname: 'Kullanıcı adı (isteğe bağlı)',
    missing: 'İşletme adını ve ad soyadını (iki kelime) yaz.',
    shortNickname: 'Kullanıcı adı en az 2 karakter olmalı.',
    noNickname: 'Bu ad kullanıcı adı olamaz. Ayrı bir kullanıcı adı yaz.',
    saving: 'Kaydediliyor…',
    saveFailed: 'Kaydedilemedi.',
    go: 'Kaydet ve başla',
    skip: 'Şimdi değil',
    close: 'Kapat',
  },
  en: {
    hello: 'Welcome to Pelora',
    shopDeskHello: 'Welcome to Ardena',
    title: 'About you',
    lead: 'Used in your posts and profile. You can change it later in Settings.',
    business: 'Business name',
    businessPh: 'e.g. Ayşe’s Workshop',
    fullName: 'Full name',
    fullNamePh: 'First and last name',
    nickname: 'Username (optional)',
    missing: 'Enter your business name and full name (two words).',
    shortNickname: 'A username has at least 2 characters.',
    noNickname: "This name can't be your username. Enter a different username.",
    saving: 'Saving…',
    saveFailed: 'Could not save.',
    go: 'Save and start',
    skip: 'Not now',
    close: 'Close',
  },
})
