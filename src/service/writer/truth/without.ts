import { plainLetters } from '#locale/letters.ts'
import { FASHION_KINDS } from '#service/writer/own/shop-kinds.ts'

// What "-siz" and "-less" may stand behind without a promise. Any other word there says what a product is free of: somebody
// may be allergic to it, pay for it, or be unable to see whether it is so.

/** No thing at all, or one that only a person has. The last are no words with "-siz": "Fransız", "hırsız". */
const NOTHING = `
  eş benzer kusur son sınır sayı şüphe kuşku kesinti zahmet dert tasa telaş ses sen ben on bun hata pürüz tartışma
  emsal sorun haber nefes karar sabır istisna karşılık koşul şart durmak çare an mut keyif uyku kayıt heyecan ölüm
  ücret indirim sebep neden plan tereddüt sıkıntı yorum cevap yanıt amaç zaman yer kimse ev iş tarif eksik gerek
  rakip abartı iddia gösteriş ara aralık kural bahane mazeret uç bucak ad isim tat hak yetenek beceri bilgi deneyim
  cesaret umut can sevgi aşk neşe ışık renk ruh hayal söz şans özen zevk tarz hareket gürültü trafik acele pişmanlık
  stres yorgunluk çaba korku endişe kaygı panik üzüntü randevu rezervasyon sıra kuyruk feel risk hassle stress worry
  guilt fran hır ök ar`

/** Parts of clothes, bags, furniture, devices, plants and books that anybody sees missing, and what people do without. */
const SEEN = `
  kol yaka cep düğme fermuar kapüşon kapşon askı dikiş bağcık bağ fırfır dantel püskül pile manşet paça topuk
  burun parmak bilek omuz sırt bel başlık desen baskı logo çizgi kare puantiye nakış pul payet toka kürk balen
  ped tel sünger vatka astar taş saçak yırtmaç dekolte bant şerit kordon zincir halka kanca sap kulp kilit kapak tekerlek tekerlekli
  bölme göz ayak kolçak çekmece raf sırtlık minder çerçeve kenar köşe baza karyola kablo ekran tuş buton anten
  kumanda kulaklık klavye motor pedal sele sepet direksiyon tavan anahtar yaprak diken dal çiçek bitki saksı ağaç
  kabuk tasma spiral cilt kapı pencere duvar perde halı masa sandalye koltuk yatak battaniye yorgan yastık
  örtü ayna lamba tabak bardak tepsi havlu vazo balon süs oyuncak top kitap müzik makyaj şemsiye
  telefon tablet televizyon bilgisayar hediye bulut yağmur güneş rüzgar gölge bahçe balkon anne baba kardeş dost
  arkadaş komşu çocuk kedi köpek sevgili misafir aile sleeve collar strap button zipper pocket hood pattern wire
  frame heel lace cord cable`

const nouns = FASHION_KINDS.flatMap(({ tr }) => tr.nouns.split(', '))
const HARMLESS = new Set(
  plainLetters(`${NOTHING} ${SEEN} ${nouns.join(' ')}`)
    .trim()
    .split(/\s+/),
)

export const isHarmless = (thing: string): boolean => HARMLESS.has(thing)
