/**
 * Holds the Turkish questions on product pictures for a shop. The first answer counts six shots
 * (front, back, inside, close-up, scale, in use) and lets a simple product go down to three. The
 * last one picks ten best sellers and five often returned items, so a first session covers at most
 * fifteen products, with the main shots of all taken before the close-ups.
 */
export const QUESTIONS = [
  {
    q: 'Bir ürün için kaç fotoğraf yeterli?',
    a: 'Altı kareyle başla: ön, arka, iç, yakın çekim, ölçek ve kullanım. Sabun gibi basit bir üründe üçe inebilirsin; aynı açının tekrarını ise hiç koyma.',
  },
  {
    q: 'Ürün görselinde arka plan beyaz olmak zorunda mı?',
    a: 'Kendi sitende ve sosyal medyada değil; sade ve hep aynı olması yeter. Pazar yerlerinin kuralı kategoriye göre değişebildiği için çekime başlamadan kendi kategorine bak.',
  },
  {
    q: 'Tedarikçinin fotoğraflarını kullanabilir miyim?',
    a: 'Yazılı izin aldıysan kullanabilirsin. Yine de elindeki ürünün fotoğraftakiyle aynı olduğunu kontrol et ve yanına kendi çektiğin bir ölçek karesi ekle.',
  },
  {
    q: 'Fotoğrafın üstüne logo koymalı mıyım?',
    a: 'Ana kareyi temiz bırak. Fotoğraflarının kopyalanmasından çekiniyorsan markanı ürünün kendi etiketi, kutusu ya da kartı üzerinde göster; böylece ürünü de kapatmazsın.',
  },
  {
    q: 'Yüzlerce ürünüm var, çekime nereden başlayayım?',
    a: 'En çok satan on ürünle ve en çok iade edilen beş ürünle başla. Düzeni bozmadan önce hepsinin ana karesini, sonra hepsinin yakın çekimini alırsan çok daha çabuk bitirirsin.',
  },
]
