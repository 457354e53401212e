/*
 * Checks what textsFrom makes of a provider's answer: chat around the caption goes, the shop's own
 * wording stays, and apologies or blanks to fill in are refused. The last test bounds the time
 * that repetitive answers take.
 */
import { expect, test } from 'vitest'
import { textsFrom } from './written.ts'

/**
 * Brackets, asterisks and underscores are the shop's own here, so a caption that repeats them must
 * keep them, while "**Susamlı simit**" loses its asterisks.
 */
const BAKERY = 'Susamlı simit, 15 TL, [YENİ], *taptaze*, @tas_firin_, 0532 123 45 67'

test.each([
  ['**Susamlı simit** fırından çıktı!', 'Susamlı simit fırından çıktı!'],
  ['Tabii! İşte metnin:\n\nSusamlı simit çıktı.', 'Susamlı simit çıktı.'],
  ['Elbette, hemen yazıyorum! İşte Instagram için hazırladığım açıklama: Simit çıktı.', 'Simit çıktı.'],
  ['Sure! Here’s a caption for your post:\n“Simit çıktı.”', 'Simit çıktı.'],
  ['"Simit çıktı."', 'Simit çıktı.'],
  ['Instagram metni: Simit çıktı. (12 karakter)', 'Simit çıktı.'],
  ['Tabii ki!\nSimit çıktı.\n\nUmarım beğenirsin! Başka bir isteğin olursa söyle.', 'Simit çıktı.'],
  ['Simit çıktı.\n\nİstersen metni daha da kısaltabilirim.', 'Simit çıktı.'],
  ['Simit çıktı.\n\nUmarım beğenirsiniz! Başka bir isteğiniz varsa yazın.', 'Simit çıktı.'],
  ['Simit çıktı.\n\n(Not: Emojiyi değiştirebilirsin.)', 'Simit çıktı.'],
  ['Simit çıktı.\n\nNot: Fiyatı da ekledim.', 'Simit çıktı.'],
  ['Simit çıktı.\n\n(Not: Pazar kapalıyız.)', 'Simit çıktı.\n\n(Not: Pazar kapalıyız.)'],
  ['Simit çıktı.\n\nNot: Pazar kapalıyız.', 'Simit çıktı.\n\nNot: Pazar kapalıyız.'],
  ['### Simit\n---\n* susamlı\n* _çıtır_', 'Simit\n\n• susamlı\n• çıtır'],
  ['[YENİ] Simit *taptaze*, @tas_firin_', '[YENİ] Simit *taptaze*, @tas_firin_'],
  ['İşte sofranın yıldızı: susamlı simit', 'İşte sofranın yıldızı: susamlı simit'],
  ['“Simit mi, poğaça mı?” diyenlere: “İkisi de!”', '“Simit mi, poğaça mı?” diyenlere: “İkisi de!”'],
  ['Tabii ki simit! Umarım beğenirsiniz.', 'Tabii ki simit! Umarım beğenirsiniz.'],
  ['İşte yeni yatak başlığımız: meşe', 'İşte yeni yatak başlığımız: meşe'],
  ['İşte Metin Usta’nın simidi: çıtır', 'İşte Metin Usta’nın simidi: çıtır'],
  ['Harika!\nSimit çıktı.', 'Harika!\nSimit çıktı.'],
  ['Simit çıktı.\nDilersen mesaj at, ayıralım.', 'Simit çıktı.\nDilersen mesaj at, ayıralım.'],
  ['XXL simit, 5* lezzet, 3*2 paket', 'XXL simit, 5* lezzet, 3*2 paket'],
])('of “%s” customers read “%s”', (answer, text) => {
  // The added words cover the numbers and the Sunday closing that some rows state; untold, they
  // could be refused as inventions. parse throws on a refusal, which fails the row as well.
  expect(textsFrom(`${BAKERY}, 5 yıldız, 3, 2 paket, pazar kapalıyız`).text.parse(answer)).toBe(text)
})

// The bakery's number begins with 0532 too, yet the masked one has to be refused.
test.each([
  'Sipariş için: [Telefon numaranız]',
  'Sevgiler, {işletme adı}',
  'Bizi arayın: 0532 XXX XX XX',
  'Simit sadece XX TL',
  'Adresimiz: ______',
  'Yerimiz belli (adresiniz)',
  'Üzgünüm, bu isteğe yardımcı olamam.',
  'Üzgünüm, bunu yazamam.',
  'Üzgünüm, bu görseli göremiyorum.',
  'Bir yapay zekâ modeli olarak fotoğrafı göremiyorum.',
  'I’m sorry, but I can’t help with that.',
])('“%s” is no text', (answer) => {
  expect(textsFrom(BAKERY).text.safeParse(answer).success).toBe(false)
})

test.each(['<a', '[a ', 'Tabii, ', '*a', '_a', '\n '])(
  'an answer of “%s” over and over holds nobody up',
  (piece) => {
    const start = performance.now()
    // The prefix has 7 characters and the repeats at most 4900, so the answer stays below the
    // limit of 5000 and is not turned down for its length alone. repeat rounds down: "[a " comes
    // 1633 times.
    textsFrom(BAKERY).text.safeParse(`Tabii, ${piece.repeat(4900 / piece.length)}`)
    // The outcome of the parse does not matter here, just that patterns do not backtrack for ages.
    expect(performance.now() - start).toBeLessThan(2000)
  },
)
