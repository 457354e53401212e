/*
 * Supplies the ready-made wording of captions and Story lines: for each kind of thing a shop sells
 * or announces, the nouns that name it and the phrases that may stand beside it, in Turkish and in
 * English. The keys tr and en are locales, and ownStoryLine picks the general leads by them. Each
 * lead goes without a closing full stop because the product's name follows it after a colon, while
 * ideas and questions are whole sentences. Names that fit no kind have ANYTHING, whose lines
 * NOTICE borrows, and the lists at the end gather the kinds by sector.
 */
import type { ProductKind } from './product-kind.ts'

/**
 * No list of lines here may grow to exactly five entries: shapes.ts has five shapes and relies on
 * that number being different, or a line would come in the same shape each time. Order matters
 * too, since ownStoryLine takes the fitting line at take modulo their count. With clothing.tr as
 * its words, the name "Keten gömlek" and no price or discount, take 0 gives "Dolabınızda ona da
 * bir askı ayırın: Keten gömlek", because the lead before it opens with a quotation mark and is
 * left out.
 */
const clothing: ProductKind = {
  emoji: '✨',
  tr: {
    nouns:
      'elbise, gömlek, bluz, etek, pantolon, tişört, ceket, tunik, yelek, şort, jean, kot, sweatshirt, trençkot, eşarp, şal, abiye, takım elbise, eşofman, tayt, kimono, ferace, kazak, hırka, triko, süveter, atkı, bere, mont, kaban, palto',
    leads: [
      '“Ne giysem?” sorusuna bir cevap',
      'Dolabınızda ona da bir askı ayırın',
      'Kombinin gerisi kendiliğinden gelir',
    ],
    playfulLeads: ['“Giyecek hiçbir şeyim yok” diyenler buraya', '“Nereden aldın?” sorusuna hazır olun'],
    ideas: [
      'Dolabınızdaki en sevdiğiniz parçayla birlikte düşünün.',
      'Ayakkabıyı değiştirin, bambaşka bir kombin olsun.',
    ],
    questions: ['Siz neyle kombinlerdiniz?', 'İlk nereye giderken giyerdiniz?'],
    tags: ['kombin', 'stil', 'moda'],
  },
  en: {
    nouns:
      'dress, dresses, shirt, blouse, skirt, trousers, jeans, jacket, tunic, shorts, sweatshirt, hoodie, shawl, sweater, jumper, cardigan, knitwear, knit, pullover, beanie, coat',
    leads: [
      'One answer to “what shall I wear?”',
      'Save a hanger for this',
      'Start here, and the outfit follows',
    ],
    playfulLeads: ['Calling everyone with “nothing to wear”', 'Get ready for “where did you get that?”'],
    ideas: [
      'Picture it with the favourite piece in your wardrobe.',
      'Change the shoes and you have a whole new outfit.',
    ],
    questions: ['How would you style it?', 'Where would you wear it first?'],
    tags: ['outfit', 'style', 'fashion'],
  },
}

/**
 * Bags, shoes and other things worn with an outfit. The length of a lead decides where it can
 * appear, for a Story line holds at most eight words and sixty letters, name included. "The last
 * touch before you leave the house" has eight words already, so with any name after it
 * ownStoryLine drops it. "The piece that finishes the outfit" has six and leaves room for a name
 * of two.
 */
const accessory: ProductKind = {
  emoji: '✨',
  tr: {
    nouns: 'çanta, cüzdan, kartlık, kemer, ayakkabı, bot, çizme, sandalet, şapka, gözlük',
    leads: [
      'Kombini tamamlayan son parça',
      'Kapıdan çıkmadan önceki son dokunuş',
      'Nereye giderseniz size eşlik etsin',
    ],
    playfulLeads: ['“Bir tane daha lazım mıydı?” diyenlere cevabımız', 'Kombini ona göre kurmak serbest'],
    ideas: [
      'Bazen tek bir parça bütün görünümü değiştirir.',
      'Kendinize de olur, zevkini bildiğiniz birine de.',
    ],
    questions: ['Siz neyle kombinlerdiniz?', 'İlk nereye giderken kullanırdınız?'],
    tags: ['aksesuar', 'kombin', 'stil'],
  },
  en: {
    nouns: 'bag, handbag, tote, backpack, wallet, purse, belt, shoe, boot, sandal, sneaker, hat, sunglasses',
    leads: [
      'The piece that finishes the outfit',
      'The last touch before you leave the house',
      'Company for wherever you are going',
    ],
    playfulLeads: [
      'Our answer to “do I really need another?”',
      'Feel free to plan the whole outfit around this',
    ],
    ideas: ['Sometimes one piece changes the whole look.', 'For you, or for someone whose taste you know.'],
    questions: ['What would you pair with this?', 'Where would you go first?'],
    tags: ['accessories', 'outfit', 'style'],
  },
}

/**
 * Some of these lines name an occasion, and SUBJECTS in ruled-out.ts knows them by their words:
 * "özel bir gün" and "doğum günü" in Turkish, "special occasion" and "birthday" in English. When
 * the shopkeeper's own text speaks of a wedding, agreesWith turns such lines down, so that the
 * caption does not bring up a second occasion. A new line that names one needs wording which those
 * patterns find.
 */
const jewellery: ProductKind = {
  emoji: '✨',
  tr: {
    nouns: 'yüzük, kolye, küpe, bileklik, bilezik, broş, halhal, takı, alyans',
    leads: [
      'Küçük bir ayrıntı, büyük bir fark',
      'Bazı hediyeler sözden fazlasını söyler',
      'Takmak için özel bir gün beklemeyin',
    ],
    playfulLeads: [
      'Bu gönderiyi “yanlışlıkla” birine gönderebilirsiniz',
      'Kendinize hediye almak da sayılır',
    ],
    ideas: [
      'Tek başına takın ya da sevdiğiniz parçalarla bir araya getirin.',
      'Bir doğum günü, bir yıl dönümü ya da sadece içinizden geldiği için.',
    ],
    questions: ['Kendinize mi alırdınız, hediye mi ederdiniz?', 'Sizce en çok kime yakışır?'],
    tags: ['takı', 'aksesuar', 'hediyefikri'],
  },
  en: {
    nouns: 'ring, necklace, earring, bracelet, bangle, brooch, pendant, anklet, jewellery, jewelry',
    leads: [
      'A small detail that makes the difference',
      'Some gifts say more than words',
      'Don’t wait for a special occasion',
    ],
    playfulLeads: ['Feel free to send this to someone “by accident”', 'A gift to yourself still counts'],
    ideas: [
      'Wear alone, or mix with the pieces you already love.',
      'For a birthday, an anniversary, or no reason at all.',
    ],
    questions: ['One to keep or one to give?', 'Who would this suit best?'],
    tags: ['jewellery', 'accessories', 'giftideas'],
  },
}

/**
 * The first question in each language asks about morning and evening, which ruled-out.ts counts as
 * a time of day. If the notes say "sabah", agreesWith refuses that question and still accepts the
 * one about the routine. It helps to keep one question that speaks of no hour. Tags are written as
 * one word, as in "bakımrutini", because a hashtag ends at a space.
 */
const care: ProductKind = {
  emoji: '🫧',
  tr: {
    nouns: 'sabun, krem, şampuan, serum, losyon, tonik, peeling, balm',
    leads: [
      'Kendinize beş dakika ayırın',
      'Bakım rutininizde küçük bir yer açın',
      'Günün telaşına kısa bir ara',
    ],
    playfulLeads: ['Banyodan geç çıkmak için bir bahane daha', 'Ev halkından saklamak isteyebilirsiniz'],
    ideas: [
      'Kendine iyi bakmak küçük alışkanlıklarla başlar.',
      'Kendine vakit ayırmayı hep unutan birine hediye etmeyi de düşünün.',
    ],
    questions: ['Sizin bakım saatiniz sabah mı, akşam mı?', 'Rutininizin vazgeçilmezi ne?'],
    tags: ['bakım', 'bakımrutini', 'kişiselbakım'],
  },
  en: {
    nouns: 'soap, soap bar, hand cream, face cream, shampoo, serum, lotion, toner, scrub, balm',
    leads: [
      'Take five minutes for yourself',
      'Make a little room in your routine',
      'A short pause in a busy day',
    ],
    playfulLeads: ['One more excuse to stay in the bathroom', 'You may want to hide this from the family'],
    ideas: [
      'Looking after yourself starts with small habits.',
      'A thought for someone who always forgets to slow down.',
    ],
    questions: ['Morning routine or evening ritual?', 'What is the one step you never skip?'],
    tags: ['selfcare', 'dailyroutine'],
  },
}

/**
 * Both spellings, "kase" and "kâse", are listed among the nouns. On a Story "One piece can change
 * the whole table" leaves room for a single word: with "mug" it makes eight words and fits, with
 * "coffee mug" it makes nine and is dropped.
 */
const tableware: ProductKind = {
  emoji: '🤎',
  tr: {
    nouns: 'kase, kâse, tabak, fincan, kupa, bardak, çanak, sürahi, tepsi, demlik, cezve, sunumluk',
    leads: [
      'Sofranın havası tek bir parçayla değişir',
      'Misafiri beklemeyin, her gün kullanın',
      'Mutfak rafında ona da yer açın',
    ],
    playfulLeads: ['Dolapta yer yok ama buna bulunur', '“O benim, sen başkasını al” dedirtecek parça'],
    ideas: [
      'Evdekilerle karıştırın; sofrada her şeyin takım olması gerekmez.',
      'Yeni eve taşınan birine ne götüreceğinizi düşünüyorsanız aklınızda olsun.',
    ],
    questions: ['Siz ilk ne ikram ederdiniz?', 'Sizin de evde “benim” dediğiniz bir parça var mı?'],
    tags: ['sofra', 'sunum', 'mutfak'],
  },
  en: {
    nouns: 'bowl, plate, cup, mug, jug, tray, teapot, platter, tableware',
    leads: [
      'One piece can change the whole table',
      'Too good to save for guests',
      'Make some room on the kitchen shelf',
    ],
    playfulLeads: [
      'The cupboard is full, but there is room for this',
      'Soon to be known as “mine, take another”',
    ],
    ideas: [
      'Mix with what you have; a table doesn’t need to match.',
      'Worth remembering for the next housewarming.',
    ],
    questions: ['What would you serve first?', 'Do you have a piece at home that nobody else may use?'],
    tags: ['tableware', 'tablesetting', 'kitchen'],
  },
}

/**
 * The two languages are not translations of each other line by line: the Turkish lead speaks of
 * the "çeyiz" list where the English one has a wish list, and there are three Turkish tags but two
 * English. Nothing pairs them by position, so that each can be changed alone. The English idea
 * about a housewarming also stands in tableware and decor, and a change of its wording has to be
 * made in all three.
 */
const towel: ProductKind = {
  emoji: '🧺',
  tr: {
    nouns: 'havlu, peştamal, peştemal, bornoz',
    leads: [
      'Her gün elinizin gittiği şey güzel olsun',
      'Küçük bir değişiklik eve iyi gelir',
      'Çeyiz listesine bir satır daha',
    ],
    playfulLeads: ['Misafire saklamayın, kendiniz kullanın', 'Evde “bu kimin?” tartışması çıkabilir'],
    ideas: [
      'Askıda da güzel durur, katlanıp rafa konduğunda da.',
      'Ev hediyesi arıyorsanız aklınızda olsun.',
    ],
    questions: [
      'Kendinize mi alırdınız, hediye mi ederdiniz?',
      'Siz katlayanlardan mısınız, rulo yapanlardan mı?',
    ],
    tags: ['evtekstili', 'çeyiz', 'evhediyesi'],
  },
  en: {
    nouns: 'towel, peshtemal, bathrobe',
    leads: [
      'Everyday things deserve some thought',
      'A small change does a home good',
      'One more line for the wish list',
    ],
    playfulLeads: ['Not to be saved for guests', 'May cause arguments about whose is whose'],
    ideas: [
      'On a hook or folded on a shelf: the choice is yours.',
      'Worth remembering for the next housewarming.',
    ],
    questions: ['Which colour do you always go for?', 'Do you fold or do you roll?'],
    tags: ['hometextiles', 'homestyle'],
  },
}

/**
 * For a name of two words, such as "linen cushion", only "One piece can change a room" fits a
 * Story, at eight words together; the other two English leads have seven words of their own. This
 * is where the leads of ANYTHING help, which ownStoryLine adds to those of the kind, so that there
 * is still something to choose from.
 */
const decor: ProductKind = {
  emoji: '🏡',
  tr: {
    nouns:
      'mum, mumluk, vazo, tablo, ayna, lamba, abajur, kilim, halı, kırlent, yastık, battaniye, örtü, nevresim, saksı, sehpa',
    leads: [
      'Evin en sevdiğiniz köşesi için',
      'Bir odanın havası tek parçayla değişir',
      'Evi yuva yapan küçük şeylerden',
    ],
    playfulLeads: ['Bütün odayı yeniden düzenletecek parça', '“Sadece bakıyorum” diyenlere duyurulur'],
    ideas: [
      'Büyük bir tadilata gerek yok; bazen küçük bir dokunuş yeter.',
      'Yeni eve taşınan birine ne götüreceğinizi düşünüyorsanız aklınızda olsun.',
    ],
    questions: ['Siz evin hangi köşesine koyardınız?', 'Evde en sevdiğiniz köşe neresi?'],
    tags: ['dekorasyon', 'evdekorasyonu', 'evim'],
  },
  en: {
    nouns:
      'candle, vase, print, painting, mirror, lamp, rug, kilim, cushion, pillow, blanket, tablecloth, planter',
    leads: [
      'For your favourite corner of the house',
      'One piece can change a room',
      'The small things that make a home',
    ],
    playfulLeads: ['May lead to rearranging the whole room', 'For everyone who is “just looking”'],
    ideas: [
      'No need to redecorate; sometimes a small touch is enough.',
      'Worth remembering for the next housewarming.',
    ],
    questions: ['Where in your home would this go?', 'Which corner of your home do you love most?'],
    tags: ['homedecor', 'interior', 'homestyle'],
  },
}

/**
 * Nearly all of these lines speak of a reason, a gift or a feeling, and ruled-out.ts lists their
 * very words, such as "sebep gerekmez", "kime ver" and "words are not". When the notes mention
 * Mother's Day or a hospital, agreesWith therefore refuses each English line but "Make somebody’s
 * day", and each Turkish one but "Birinin gününü güzelleştirin". Whoever rewords a line here must
 * look at those patterns too, or a cheerful joke may land beside bad news. Plurals such as
 * "peonies" and "daisies" are written out beside their singular.
 */
const flowers: ProductKind = {
  emoji: '💐',
  tr: {
    nouns:
      'çiçek, buket, lale, gül, papatya, orkide, şakayık, aranjman, nergis, karanfil, sümbül, menekşe, lilyum, zambak, ortanca, gerbera, kasımpatı, sardunya, begonya',
    leads: [
      'Çiçek almak için sebep gerekmez',
      'Söyleyemediklerinizi o söylesin',
      'Birinin gününü güzelleştirin',
    ],
    playfulLeads: ['Ne yaptığınızı sormuyoruz, sadece öneriyoruz', 'Başkasından beklemeyin, kendinize alın'],
    ideas: [
      'Bir teşekkür, bir özür ya da sadece “aklımdasın” demek için.',
      'Masanın üstünde bir yer açın; odanın havası değişsin.',
    ],
    questions: ['Siz kime verirdiniz?', 'En son ne zaman kendinize çiçek aldınız?'],
    tags: ['çiçek', 'hediyefikri', 'çiçekçi'],
  },
  en: {
    nouns: 'flower, bouquet, tulip, rose, daisy, daisies, orchid, peony, peonies, lily, lilies',
    leads: ['Flowers never need a reason', 'For when words are not enough', 'Make somebody’s day'],
    playfulLeads: [
      'We won’t ask what you did, we will just suggest',
      'No need to wait for someone else to buy them',
    ],
    ideas: [
      'To say thank you, sorry, or simply “I thought of you”.',
      'Clear a spot on the table and watch the room change.',
    ],
    questions: ['Who would you give flowers to?', 'When did you last buy yourself flowers?'],
    tags: ['flowers', 'giftideas', 'florist'],
  },
}

/**
 * Treatments are booked and not bought, hence the invitation "book", which the kinds for goods
 * leave unset. The lines about the calendar, the weekend and what suits the customer match
 * subjects in ruled-out.ts, so that notes which already tell of appointments or days are not
 * followed by a question about the same thing.
 */
const salon: ProductKind = {
  emoji: '✨',
  invitation: 'book',
  tr: {
    nouns:
      'saç, saç kesimi, saç bakımı, saç boyama, cilt bakımı, tıraş, manikür, pedikür, masaj, fön, kalıcı oje, protez tırnak, ipek kirpik, kaş tasarımı, makyaj, ağda, epilasyon, balyaj, ombre, röfle',
    leads: ['Kendinize biraz vakit ayırın', 'Sıra size gelsin', 'Takviminizde kendinize de yer açın'],
    playfulLeads: [
      'Yapılacaklar listesinin en keyifli maddesi',
      '“Sende bir değişiklik var” denmesine hazır olun',
    ],
    ideas: [
      'Aklınızdakini anlatın, gerisine birlikte karar verelim.',
      'Kendinize özen göstermek için büyük bir sebep gerekmez.',
    ],
    questions: ['Size hafta içi mi daha uygun, hafta sonu mu?', 'En son ne zaman kendinize vakit ayırdınız?'],
    tags: ['bakım', 'güzellik'],
  },
  en: {
    nouns:
      'haircut, hair, blow dry, shave, manicure, pedicure, massage, facial, gel nails, nail art, lashes, lash lift, brows, waxing, balayage',
    leads: ['Take some time for yourself', 'Now it is your turn', 'Leave room in the calendar for yourself'],
    playfulLeads: ['The nicest thing on the to-do list', 'Get ready for “something is different about you”'],
    ideas: [
      'Tell us what you have in mind and we will decide together.',
      'You don’t need a big reason to look after yourself.',
    ],
    questions: ['Weekday or weekend: which suits you?', 'When did you last take time for yourself?'],
    tags: ['selfcare', 'beauty'],
  },
}

/**
 * Services by appointment outside the salon, from lessons to repairs. The general word "bakım"
 * stands here, while the narrower "saç bakımı" and "cilt bakımı" belong to salon. The kind has no
 * emoji and no tags, as its nouns are too far apart to share one: a course and a repair have
 * little in common. Its questions ask about days and hours, and agreesWith refuses them where the
 * notes speak of those.
 */
export const APPOINTMENT: ProductKind = {
  emoji: '',
  invitation: 'book',
  tr: {
    nouns:
      'ders, kurs, atölye, seans, tamir, onarım, tadilat, montaj, bakım, temizlik, yıkama, değişim, danışmanlık',
    leads: ['İhtiyacınız olursa buradayız', 'Aklınızın bir köşesinde dursun', 'Aklınızdaysa konuşalım'],
    playfulLeads: [
      '“Haftaya hallederim” dediğiniz hafta bu hafta',
      'Yapılacaklar listesinden bir satır silelim',
    ],
    ideas: [
      'Ne istediğinizi anlatın, gerisini birlikte planlayalım.',
      'Lazım olduğunda kolayca bulmak için gönderiyi kaydedin.',
    ],
    questions: ['Size hafta içi mi daha uygun, hafta sonu mu?', 'Sabah mı daha rahat gelirsiniz, akşam mı?'],
    tags: [],
  },
  en: {
    nouns: 'lesson, class, course, session, repair, installation, consultation',
    leads: ['Here when you need us', 'One to keep in mind', 'If it has been on your mind, let’s talk'],
    playfulLeads: ['That “next week” you mentioned is this week', 'Let’s cross one thing off your list'],
    ideas: [
      'Tell us what you have in mind and we will plan it together.',
      'Save this post for when you need it.',
    ],
    questions: ['Weekday or weekend: which suits you?', 'Mornings or evenings?'],
    tags: [],
  },
}

/**
 * For a name that says nothing of its kind. The shop's sector is no hint, for a bakery also sells flasks, so these
 * lines are true of anything and cheer nothing. The playful ones are used only when the person asks for them.
 */
export const ANYTHING: ProductKind = {
  emoji: '',
  tr: {
    nouns: '',
    leads: ['Aklınızda bulunsun', 'Haberiniz olsun', 'Bir kenara not edin', 'Gözünüzden kaçmasın'],
    playfulLeads: ['Duyduk duymadık demeyin', 'Kaydırmaya kısa bir ara'],
    ideas: [
      'Birinin işine yarayacaksa bu gönderiyi ona da iletin.',
      'Yakınlarınıza da haber verebilirsiniz.',
    ],
    questions: [],
    tags: [],
  },
  en: {
    nouns: '',
    leads: ['One to keep in mind', 'Just so you know', 'One for your notes', 'In case you missed it'],
    playfulLeads: ['Don’t say we didn’t tell you', 'A short break from scrolling'],
    ideas: ['If this helps someone you know, pass it on.', 'Feel free to tell your friends.'],
    questions: [],
    tags: [],
  },
}

/** What a shop tells in place of offering something: "yarın kapalıyız". */
export const NOTICE: ProductKind = {
  ...ANYTHING,
  invitation: 'none',
  tr: {
    ...ANYTHING.tr,
    nouns:
      'duyuru, tatil, çalışma saat, kampanya, indirim, çekiliş, açılış, etkinlik, hediye kartı, hediye çeki, ilan, şube, paket servis, eleman, adres, daire, arsa',
  },
  en: {
    ...ANYTHING.en,
    nouns:
      'announcement, notice, holiday, hours, sale, giveaway, opening, event, gift card, delivery, vacancy, address',
  },
}

/**
 * The groups must stand below the kinds they hold, since a const cannot be read before its
 * declaration has run.
 */
export const FASHION_KINDS = [clothing, accessory, jewellery]
export const BEAUTY_KINDS = [care, salon]
/**
 * Flowers count as things for the home here, though their lines are mostly about giving.
 */
export const HOME_KINDS = [tableware, towel, decor, flowers]
/**
 * The three sectors and the two kinds that belong to none, eleven in all. ANYTHING is left out
 * because it has no nouns to be found by. The groups are copied in when the module loads, so a
 * kind written into one of them above is here as well, but one pushed to a group at run time would
 * not be. The kinds themselves are the same objects in both places.
 */
export const SHOP_KINDS = [...FASHION_KINDS, ...BEAUTY_KINDS, ...HOME_KINDS, APPOINTMENT, NOTICE]
