/*
 * Holds the Turkish wording of the legal documents, under the same ids as the English.
 * `legalDocument` falls back to it whenever the language is not `en`. The two records run
 * parallel, section by section, but the types check only the ids and the shape of the entries. A
 * section that is added, removed or moved in one language therefore has to be carried over to the
 * other by hand, or readers get different documents depending on their language.
 */
import type { LegalDocId } from '#locale/legal-urls.ts'
import type { LegalDocument } from '#locale/legal/legal-document.ts'

/**
 * The `seller` marks are read from the sections of the chosen language alone, so they have to
 * agree with the English ones. With `satici-bilgileri` the one section has the mark, and the
 * finished document gets a `sellerEndpoint`; with `abonelik` no section has it, and the field
 * stays undefined. In the table of `cerezler` the row for `Dil` puts its second cell under `Amacı`
 * and its third under `Süresi`, so a cell left out would shift those after it. The ids are the
 * keys for lookups and must not be translated.
 */
export const TURKISH_DOCUMENTS: Record<LegalDocId, Pick<LegalDocument, 'title' | 'sections'>> = {
  gizlilik: {
    title: 'Gizlilik politikası',
    sections: [
      {
        heading: 'Neleri saklarız',
        list: [
          'Adın, e-posta adresin ve giriş bilgilerin',
          'Yüklediğin fotoğraflar ve hazırladığın gönderiler',
          'Bağladığın hesapların paylaşım izinleri',
        ],
      },
      {
        heading: 'Ne için kullanırız',
        paragraphs: ['Verilerini gönderilerini hazırlamak ve senin onayınla paylaşmak için kullanırız.'],
      },
    ],
  },
  'kullanim-kosullari': {
    title: 'Kullanım koşulları',
    sections: [
      {
        heading: 'Hesabın ve içeriğin',
        paragraphs: [
          'Yüklediğin içerik senindir. Yalnızca paylaşma hakkın olan içeriği yükle; hazırlanan metni paylaşmadan önce oku.',
        ],
      },
    ],
  },
  cerezler: {
    title: 'Çerez politikası',
    sections: [
      {
        heading: 'Kullandığımız çerezler',
        table: {
          caption: 'Çerezler, amaçları ve süreleri',
          columns: ['Çerez', 'Amacı', 'Süresi'],
          rows: [
            ['Oturum', 'Girişini açık tutar', 'Çıkış yapana ya da oturum dolana kadar'],
            ['Dil', 'Seçtiğin dili hatırlar', '1 yıl'],
            ['Tema', 'Aydınlık ya da karanlık seçimini hatırlar', '1 yıl'],
          ],
        },
      },
    ],
  },
  kvkk: {
    title: 'KVKK aydınlatma metni',
    sections: [
      {
        heading: 'Hakların',
        list: [
          'Hangi verilerinin işlendiğini öğrenmek',
          'Yanlış verilerin düzeltilmesini istemek',
          'Verilerinin silinmesini istemek',
        ],
      },
    ],
  },
  'acik-riza': {
    title: 'Açık rıza metni',
    sections: [
      {
        heading: 'Neye rıza verirsin',
        paragraphs: [
          'Fotoğrafının, açıklama yazılması için bir yapay zeka hizmetine iletilmesine. Rızanı dilediğin zaman geri alabilirsin.',
        ],
      },
    ],
  },
  'mesafeli-satis': {
    title: 'Mesafeli satış sözleşmesi',
    sections: [
      {
        heading: 'Taraflar',
        paragraphs: ['Sözleşme, hizmeti satın alan kişi ile satıcı arasında kurulur.'],
        seller: true,
      },
    ],
  },
  'on-bilgilendirme': {
    title: 'Ön bilgilendirme formu',
    sections: [
      {
        heading: 'Hizmet ve bedeli',
        paragraphs: [
          'Ücretli bir hizmetin kapsamı, süresi ve vergiler dahil bedeli ödemeden önce gösterilir.',
        ],
      },
    ],
  },
  'iptal-iade': {
    title: 'Cayma, iptal ve iade',
    sections: [
      {
        heading: 'Nasıl başvurursun',
        paragraphs: ['Cayma, iptal ya da iade isteğini iletişim formundan yazabilirsin.'],
      },
    ],
  },
  abonelik: {
    title: 'Abonelik ve yenileme',
    sections: [
      {
        heading: 'Yenileme',
        paragraphs: ['Bir aboneliğin dönemi ve yenileme günü satın almadan önce gösterilir.'],
      },
    ],
  },
  'veri-silme': {
    title: 'Veri silme',
    sections: [
      {
        heading: 'Hesabını silmek',
        paragraphs: [
          'Hesabını hesap sayfasından silebilirsin. Platformlarda paylaşılmış gönderiler orada kalır.',
        ],
      },
    ],
  },
  'satici-bilgileri': {
    title: 'Satıcı bilgileri',
    sections: [
      { heading: 'Satıcı', paragraphs: ['Pelora ve Ardena, Dovrel Works ürünleridir.'], seller: true },
    ],
  },
}
