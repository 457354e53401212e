import { expect, test } from 'vitest'
import { decodeTurkish, PRODUCT_CSV_TEMPLATE } from '#shopdesk/products/import-file.ts'
import { factsOf } from '#shopdesk/products/product-card.ts'
import { makeActor } from '#tests/kit/make-actor.ts'
import { listCards } from './cards.ts'
import { importCsv } from './import-csv.ts'

const PHOTO = 'https://magazam.example/a.jpg'

async function importInto(csv: string, { workspaceId } = makeActor()) {
  const result = await importCsv(workspaceId, csv)
  return { ...result, cards: listCards(workspaceId).map((card) => ({ name: card.name, ...factsOf(card) })) }
}

test('takes the file that Turkish Excel writes, and names each bad row by its number there', async () => {
  const rows = [
    'Ad;Foto;Fiyat;\xDDndirim;Stok;Kullan\xFDm',
    `\xD6rg\xFC \xFEal;${PHOTO};1.250,50;%20;3;"Elde y\xFDka;\nsererek kurut"`,
    ';;;;;',
    `27" ekran k\xFDl\xFDf\xFD;${PHOTO};12,5 TL;;;`,
    `;${PHOTO};10;;;`,
    'Kupa;javascript:alert(1);10;;;',
    `Kase;${PHOTO};on lira;;;`,
    `Tabak;${PHOTO};10;120;;`,
    `Bardak;${PHOTO};10;;2,5;`,
    ';;;;;',
    '',
  ]
  const shop = makeActor()
  const csv = decodeTurkish(Buffer.from(rows.join('\r\n'), 'latin1'))

  expect(await importInto(csv, shop)).toEqual({
    saved: 2,
    cards: [
      {
        name: 'Örgü şal',
        priceTl: 1250.5,
        discountPercent: 20,
        stockCount: 3,
        useInstruction: 'Elde yıka;\nsererek kurut',
      },
      { name: '27" ekran kılıfı', priceTl: 12.5 },
    ],
    errors: [
      'Satır 5: ad eksik.',
      'Satır 6: foto bağlantısı https değil.',
      'Satır 7: fiyat bir sayı olmalı, örneğin 1.250,50.',
      'Satır 8: indirim 1 ile 99 arasında olmalı.',
      'Satır 9: stok sıfır ya da bir tam sayı olmalı.',
    ],
  })
  expect((await importInto(csv, shop)).cards).toHaveLength(2)
  expect((await importInto(`ad;foto;indirim\nÖrgü şal;${PHOTO};0`, shop)).cards[0]).toMatchObject({
    priceTl: 1250.5,
    discountPercent: null,
  })
})

test('takes the template, and commas where the header has them', async () => {
  expect(await importInto(`\uFEFF${PRODUCT_CSV_TEMPLATE}`)).toMatchObject({
    errors: [],
    cards: [{ name: 'Kupa', priceTl: 250, stockCount: 12, color: 'Beyaz', savedTags: '#kupa #seramik' }],
  })
  expect(await importInto(`foto,ad,fiyat\n${PHOTO},Kupa,"12,5"\n${PHOTO},Kase,12,5`)).toMatchObject({
    cards: [{ name: 'Kupa', priceTl: 12.5 }],
    errors: ['Satır 3: başlıktan fazla hücre var.'],
  })
})

test.each([
  ['a workbook', 'PK\u0003\u0004\u0014\u0000', 'CSV değil'],
  [
    'a quote that is never closed',
    `ad;foto\nKupa;${PHOTO}\n"Kase;${PHOTO}\nTabak;${PHOTO}`,
    'Satır 3: açılan tırnak',
  ],
  ['other columns', `isim;resim\nKupa;${PHOTO}`, '“ad” ve “foto”'],
  ['no products', 'ad;foto\n;\n', 'ürün satırı yok'],
  ['nothing but empty rows', `ad;foto${'\n'.repeat(50_001)}`, 'boş satır'],
  ['too many products', `ad;foto${`\nKupa;${PHOTO}`.repeat(5001)}`, '5.000'],
])('%s saves nothing and says why', async (_case, csv, reason) => {
  expect(await importInto(csv)).toEqual({ saved: 0, cards: [], errors: [expect.stringContaining(reason)] })
})

test('a header of very many columns is read', async () => {
  const csv = `ad;foto${';x'.repeat(1_000_000)}${`\nKupa;${PHOTO}`.repeat(5000)}`
  expect(await importInto(csv)).toMatchObject({ saved: 1, errors: [] })
})
