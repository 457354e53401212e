/*
 * Holds ready-made texts for kinds of food and drink in Turkish and English, each with the nouns
 * by which a product name is recognised. When find-kind.ts loads, it splits every "nouns" string
 * at a comma and one space and turns each noun into a pattern for the end of a name. It tries the
 * nouns of the requested language first, then those of the other, the longest first in each. Names
 * reach the patterns in lower case, with everything but letters turned into spaces, so a noun with
 * a capital, digit or hyphen would never match. A noun found in either language selects the whole
 * kind.
 */
import type { ProductKind } from './product-kind.ts'

/**
 * "ramazan pidesi" stands here in full because "pide" alone is a meal, and its pattern would fit
 * the ending "pidesi" too. With 14 characters against 4, the longer noun is tried first and wins.
 * The Turkish pattern also softens a last k, so "ekmek" covers "ekmeği". The English one allows no
 * more than an added "s", which is why "loaves" is listed beside "loaf".
 */
const bread: ProductKind = {
  emoji: '🍞',
  tr: {
    nouns: 'ekmek, somun, baget, lavaş, bazlama, ramazan pidesi',
    leads: [
      'Sofra onsuz kurulmaz',
      'İyi bir kahvaltı buradan başlar',
      'Eve dönerken unutulmayacaklar listesinin başı',
    ],
    playfulLeads: [
      'Ucu eve varmadan koparılacaklar listesinde bir numara',
      'Tabağın dibini sıyırmak için en iyi bahane',
    ],
    ideas: [
      'Biraz tereyağı, biraz peynir; fazlasına gerek yok.',
      'Zeytinyağına banın, yanına bir domates doğrayın; sofra hazır.',
    ],
    questions: ['Siz ilk lokmayı neyle yersiniz?', 'Siz ucunu mu seversiniz, ortasını mı?'],
    tags: ['kahvaltı', 'sofra'],
  },
  en: {
    nouns: 'bread, loaf, loaves, baguette, sourdough, flatbread, focaccia',
    leads: ['No table is set without it', 'A good breakfast starts here', 'Top of the list for the way home'],
    playfulLeads: ['Unlikely to make it home in one piece', 'The best excuse to wipe the plate clean'],
    ideas: [
      'A little butter, a little cheese, and you need nothing more.',
      'Dip it in olive oil, slice a tomato, and lunch is ready.',
    ],
    questions: ['What goes on your first slice?', 'End piece or middle slice?'],
    tags: ['breakfast', 'breadlover'],
  },
}

/**
 * "simit", "açma", "gözleme", "bun" and "roll" are among the nouns of several meanings in
 * find-kind.ts. For a known shop they count only if its sector is food, or if more than half of
 * its recognised products are food: two of three pass, as 2 > 1.5, but one of two does not, as 1 >
 * 1 is false. "borek" is there for names typed without the dots, since the patterns tell o from ö.
 */
const pastry: ProductKind = {
  emoji: '🥐',
  tr: {
    nouns: 'börek, simit, poğaça, açma, çörek, gözleme, boyoz, kruvasan, pişi, gevrek',
    leads: [
      'Çay demlendiyse yanına ne geleceği belli',
      'Kahvaltı sofrasında yeri hazır',
      'Kısa bir molanın en güzel bahanesi',
    ],
    playfulLeads: [
      '“Ben sadece tadına bakacağım” diyenlere duyurulur',
      'Alarmı ertelememek için geçerli bir sebep',
    ],
    ideas: [
      'Kahvaltıya da yakışır, beş çayına da.',
      'Misafirliğe giderken de iş yerine götürürken de aklınızda bulunsun.',
    ],
    questions: ['Yanına çay mı, ayran mı?', 'Siz olsanız kiminle paylaşırdınız?'],
    tags: ['kahvaltı', 'çaysaati', 'hamurişi'],
  },
  en: {
    nouns: 'börek, borek, simit, bun, roll, bagel, croissant, pastry, pastries, pretzel, sesame ring',
    leads: [
      'The tea is on, and we know what goes with it',
      'Save a place at the breakfast table',
      'The best reason to take a break',
    ],
    playfulLeads: ['For everyone who says “just one bite”', 'A good reason not to hit snooze'],
    ideas: [
      'As good at breakfast as with afternoon tea.',
      'Worth remembering when you visit friends or head to the office.',
    ],
    questions: ['Tea or coffee on the side?', 'Who would you share with?'],
    tags: ['breakfast', 'teatime', 'bakery'],
  },
}

/**
 * "pasta" is a cake in this Turkish list and a meal in the English one. The requested language
 * decides, because its nouns are all tried before the other's: "çikolatalı pasta" looked up in
 * Turkish comes here, "tomato pasta" looked up in English goes to the meals. "cheesecake" needs
 * its own entry, as "cake" matches only at the start of a name or after a space.
 */
const cake: ProductKind = {
  emoji: '🍰',
  tr: {
    nouns: 'pasta, kek, cheesecake, tart, turta, brownie, tiramisu',
    leads: [
      'Kahvenin yanında bir dilimlik yer açın',
      'Kutlamak için büyük bir sebep gerekmez',
      'Günün en tatlı molası',
    ],
    playfulLeads: [
      '“İnce bir dilim olsun” deyip ikinciyi isteyenlere',
      'Tek tabak, iki çatal, bir büyük sınav',
    ],
    ideas: ['Bir dilim kendinize, bir dilim sevdiğinize.', 'Çayı koyun, tabakları çıkarın; gerisi sohbet.'],
    questions: ['Son dilimi kiminle paylaşırdınız?', 'Siz en son neyi kutladınız?'],
    tags: ['tatlı', 'kahveyanı', 'çaysaati'],
  },
  en: {
    nouns: 'cake, cheesecake, tart, brownie, tiramisu',
    leads: [
      'Make room next to your coffee',
      'You don’t need a big reason to celebrate',
      'The sweetest break of the day',
    ],
    playfulLeads: [
      'For those who ask for a thin slice, twice',
      'One plate, two forks, a true test of friendship',
    ],
    ideas: [
      'One slice for you, one for someone you love.',
      'Put the kettle on, get the plates out, and let the talk begin.',
    ],
    questions: ['Who would you share the last slice with?', 'What did you last celebrate?'],
    tags: ['dessert', 'coffeeandcake', 'teatime'],
  },
}

/**
 * "cupcake" belongs here and not with the cakes, whose "cake" does not match inside a longer word.
 * A name ending in "sıcak çikolata" or "hot chocolate" goes to the drinks, because those longer
 * nouns are tried before "çikolata" and "chocolate". "ice cream" has to stay a phrase: with
 * "cream" alone, a hand cream would match as a dessert. The softened ending lets "sütlaç" cover
 * "sütlacı".
 */
const sweet: ProductKind = {
  emoji: '😋',
  tr: {
    nouns:
      'baklava, kadayıf, künefe, katmer, sütlaç, kazandibi, tatlı, lokum, helva, çikolata, kurabiye, makaron, ekler, revani, şekerpare, profiterol, dondurma, waffle, aşure, güllaç, lokma, tulumba, trileçe, magnolya, muhallebi, supangle, keşkül, şöbiyet, pişmaniye, cezerye, donut, muffin',
    leads: ['Tatlı yiyelim, tatlı konuşalım', 'Sofranın en çok beklenen anı', 'Gönül almanın en kısa yolu'],
    playfulLeads: [
      '“Doydum” dedikten sonra bile yer bulunan şey',
      'Paylaşmak güzeldir ama mecbur değilsiniz',
    ],
    ideas: [
      'Yemeğin üstüne de olur, kahvenin yanına da.',
      'Misafir ağırlarken de kendinizi şımartırken de aklınızda olsun.',
    ],
    questions: ['Bunu görünce aklınıza ilk kim geldi?', 'Sizin evde tatlıya en düşkün kim?'],
    tags: ['tatlı', 'tatlıkrizi', 'ikram'],
  },
  en: {
    nouns:
      'baklava, dessert, pudding, delight, halva, chocolate, cookie, biscuit, macaron, muffin, cupcake, doughnut, donut, ice cream, waffle',
    leads: [
      'End the day on a sweet note',
      'The part of the meal everyone waits for',
      'The quickest way to make someone smile',
    ],
    playfulLeads: [
      'There is always room, even after “I’m full”',
      'Sharing is nice, but nobody is making you',
    ],
    ideas: [
      'After dinner or with a coffee: there is no wrong time.',
      'Keep it in mind for guests, or simply for yourself.',
    ],
    questions: ['Who came to mind first?', 'Who has the sweetest tooth in your house?'],
    tags: ['dessert', 'sweettooth', 'treat'],
  },
}

/**
 * The last noun decides, so "Türk kahvesi" matches "kahve" with its ending, but "kahve çekirdeği"
 * ends in another word and needs its own entry. The same goes for "coffee bean", where the pattern
 * adds the plural "s". "kahve seti" gets no kind: find-kind.ts strips "seti", finds "kahve", and
 * drops the result because a set of something in FOOD_KINDS is not the food itself.
 */
const coffee: ProductKind = {
  emoji: '☕',
  tr: {
    nouns: 'kahve, espresso, latte, cappuccino, americano, mocha, kahve çekirdeği',
    leads: ['Kırk yıllık hatır buradan başlar', 'Güne küçük bir ara verin', 'Sohbetin en güzel bahanesi'],
    playfulLeads: ['Önce bu, sonra bütün sorularınız', 'Sabah insanı olmanın kestirme yolu'],
    ideas: [
      'İster tek başınıza, ister uzun bir sohbetin yanında.',
      'Telefonu bir kenara bırakın; bu on dakika sizin.',
    ],
    questions: ['Siz kahvenizi nasıl içersiniz?', 'Bir kahve borcunuz olan kişiyi etiketler misiniz?'],
    tags: ['kahvekeyfi', 'kahvemolası'],
  },
  en: {
    nouns: 'coffee, espresso, latte, cappuccino, americano, mocha, flat white, cold brew, coffee bean',
    leads: ['Good conversations start here', 'Press pause on the day', 'Ten minutes that belong to you'],
    playfulLeads: ['This first, questions later', 'The shortcut to being a morning person'],
    ideas: ['On your own, or with a friend and a long talk.', 'Put the phone down and take your time.'],
    questions: ['How do you take your coffee?', 'Who do you owe a coffee?'],
    tags: ['coffeetime', 'coffeebreak'],
  },
}

/**
 * The Turkish juices are listed as whole phrases, since "suyu" by itself would also match waters
 * that nobody drinks, such as "gül suyu". A juice missing from the list, like "elma suyu",
 * therefore finds nothing among these nouns. In English the bare "juice" is enough, and "orange
 * juice" matches through it.
 */
const drink: ProductKind = {
  emoji: '🥤',
  tr: {
    nouns:
      'çay, limonata, ayran, şerbet, salep, sahlep, boza, smoothie, milkshake, meyve suyu, portakal suyu, nar suyu, sıcak çikolata',
    leads: [
      'Bir bardaklık mola verin',
      'Sohbet uzayacaksa bardaklar dolsun',
      'Biraz soluklanmak isteyenlere',
    ],
    playfulLeads: ['“Beş dakika oturup kalkarım” diyenlere', 'Bardağın dolu tarafı'],
    ideas: [
      'Acele etmeyin, yudum yudum tadını çıkarın.',
      'Uzun zamandır görmediğiniz bir arkadaşı aramak için güzel bir bahane.',
    ],
    questions: ['Karşınızda kim otursun isterdiniz?', 'Yanına tatlı mı, tuzlu mu?'],
    tags: ['içecek'],
  },
  en: {
    nouns: 'tea, lemonade, juice, smoothie, milkshake, hot chocolate',
    leads: [
      'Time for a short break',
      'If the talk goes on, fill the glasses',
      'For anyone who needs a breather',
    ],
    playfulLeads: ['For those who will “only stay five minutes”', 'The glass is more than half full'],
    ideas: [
      'No rush: enjoy it one sip at a time.',
      'A good excuse to call a friend you haven’t seen in a while.',
    ],
    questions: ['Who would you like across the table?', 'Something sweet or savoury on the side?'],
    tags: ['drinks'],
  },
}

/**
 * A last p softens to b, so "kebap" also covers "Adana kebabı". "hamburger" and "çiğköfte" are
 * listed although "burger" and "köfte" are, because a noun has to begin the name or follow a
 * space; "çiğ köfte" in two words already matches "köfte". "sandwiches" is there because the
 * English pattern adds "s" but not "es". "poke bowl" is a phrase so that other bowls do not count
 * as meals.
 */
const meal: ProductKind = {
  emoji: '🍽️',
  tr: {
    nouns:
      'kebap, köfte, döner, dürüm, lahmacun, pide, pizza, burger, hamburger, mantı, çorba, pilav, makarna, salata, sandviç, tost, dolma, sarma, menemen, kumpir, kokoreç, tantuni, menü, kahvaltı, iskender, güveç, kavurma, karnıyarık, musakka, kuru fasulye, omlet, lazanya, yemek, çiğköfte',
    leads: [
      '“Ne yesek?” sorusuna bizden bir cevap',
      'Acıkanlar için bir önerimiz var',
      'Sofrada buluşmak için güzel bir sebep',
    ],
    playfulLeads: [
      'Aç karnına okuyanlardan özür dileriz',
      '“Ben aç değilim” diyen arkadaşa da bir tane söyleyin',
    ],
    ideas: [
      'Yemek, sevdiklerinizle yenince daha güzel.',
      'Koşturmaya bir ara verin, kendinize bir sofra kurun.',
    ],
    questions: ['Sofraya kimi çağırırdınız?', 'Yanına ne içersiniz?'],
    tags: ['neyesek', 'yemek'],
  },
  en: {
    nouns:
      'kebab, meatball, wrap, pizza, burger, soup, pasta, salad, sandwich, sandwiches, toastie, dumpling, stew, menu, breakfast, brunch, poke bowl',
    leads: [
      'Our answer to “what shall we eat?”',
      'A suggestion for anyone getting hungry',
      'A good reason to meet at the table',
    ],
    playfulLeads: [
      'Apologies to anyone reading this hungry',
      'Order one for the friend who is “not hungry” too',
    ],
    ideas: ['Food is always better in good company.', 'Take a break from the rush and sit down to eat.'],
    questions: ['Who would you bring along?', 'What would you drink with it?'],
    tags: ['foodie', 'whattoeat'],
  },
}

/**
 * "bal" and "zeytin" have several meanings, so a shop of another sector with no food among its
 * products gets no kind for them. "olives" is listed only in the plural, which keeps a name that
 * ends in the colour "olive" from matching. "fıstık ezmesi" needs an entry of its own: "fıstık" is
 * a noun of ANY_FOOD, but it does not end that name.
 */
const spread: ProductKind = {
  emoji: '🥄',
  tr: {
    nouns:
      'bal, reçel, pekmez, tahin, marmelat, peynir, zeytin, kaymak, tereyağı, fıstık ezmesi, fındık ezmesi',
    leads: [
      'Kahvaltı sofrasının ortasında yer açın',
      'Uzun pazar kahvaltılarına bir davet',
      'Bir dilim ekmeğin en iyi arkadaşı',
    ],
    playfulLeads: ['Ekmeğin neden bu kadar çabuk bittiğini bulduk', 'Kahvaltıyı öğlene kadar uzatma sebebi'],
    ideas: [
      'Çayı demleyin, ekmeği kızartın; acele etmeyin.',
      'Kendi sofranıza da yakışır, bir dostun sofrasına da.',
    ],
    questions: ['Sizin kahvaltınızın olmazsa olmazı ne?', 'Siz en çok neyin yanında seversiniz?'],
    tags: ['kahvaltı', 'kahvaltılık', 'kahvaltısofrası'],
  },
  en: {
    nouns: 'honey, honeycomb, jam, marmalade, molasses, tahini, cheese, olives, peanut butter',
    leads: [
      'Make room in the middle of the breakfast table',
      'An invitation to a long Sunday breakfast',
      'The best friend a slice of bread can have',
    ],
    playfulLeads: ['We found out why the bread goes so fast', 'How breakfast ends up lasting until noon'],
    ideas: [
      'Brew the tea, toast the bread, and take your time.',
      'For your own table, or to bring to a friend’s.',
    ],
    questions: ['What is never missing from your breakfast?', 'What would you have it with?'],
    tags: ['breakfast', 'pantry', 'breakfasttable'],
  },
}

/**
 * Exported because find-kind.ts compares a found kind with this very object: if the name also has
 * a word for cooking, the result becomes ANY_FOOD. "Fırında patlıcan" is thus a dish and not
 * something for the shopping list. That result carries no noun, so "Kızarmış biber" also passes
 * the check for several meanings that plain "biber" has to pass. "pul biber" is longer than
 * "biber", is found first and needs no such check. "zeytinyağı" is listed in both spellings, as
 * the space matters to the pattern.
 */
export const INGREDIENT: ProductKind = {
  emoji: '🛒',
  tr: {
    nouns:
      'kıyma, kuşbaşı, dana eti, kuzu eti, pirzola, antrikot, bonfile, sucuk, pastırma, hamsi, levrek, çipura, palamut, köy yumurtası, domates, biber, patlıcan, enginar, mercimek, bulgur, pirinç, erişte, tarhana, salça, zeytinyağı, zeytin yağı, nar ekşisi, sos, baharat, kekik, pul biber, sumak',
    leads: [
      '“Ne pişirsem?” sorusuna bir cevap',
      'Alışveriş listesine bir satır daha',
      'İyi yemek malzemeyle başlar',
    ],
    playfulLeads: ['Tarif sizden, malzeme bizden', 'Evin aşçısına duyurulur'],
    ideas: [
      'Haftanın yemeklerini planlarken aklınızda olsun.',
      'Bildiğiniz bir tarifte de olur, ilk kez deneyeceğinizde de.',
    ],
    questions: ['Siz ilk hangi tarifte denerdiniz?', 'Sizin evde en sevilen tarif hangisi?'],
    tags: ['mutfak', 'nepişirsem'],
  },
  en: {
    nouns:
      'meat, mince, lamb chop, steak, sausage, sea bass, egg, tomato, tomatoes, pepper, lentil, olive oil, sauce, spice, sumac, oregano, dressing',
    leads: [
      'One answer to “what shall I cook?”',
      'One more line for the shopping list',
      'Good cooking starts with the ingredients',
    ],
    playfulLeads: ['You bring the recipe, we bring the rest', 'Calling the cook of the house'],
    ideas: [
      'Keep it in mind when you plan the week’s meals.',
      'For a recipe you know by heart, or one you have yet to try.',
    ],
    questions: ['Which recipe would you try it in first?', 'Which recipe is the favourite in your house?'],
    tags: ['cooking', 'homecooking'],
  },
}

/**
 * Reached in two ways: through its own nouns, and as the replacement for a cooked INGREDIENT,
 * whatever that was. Its leads therefore speak of taste and not of cooking, shopping or a time of
 * day, so that they fit "Izgara levrek" as well as "fındık". Text that only suits nuts or fruit
 * would end up on hot dishes too.
 */
export const ANY_FOOD: ProductKind = {
  emoji: '😋',
  tr: {
    nouns:
      'kısır, meze, turşu, kuruyemiş, kestane, humus, cacık, leblebi, fındık, fıstık, ceviz, badem, meyve, kayısı, incir, hurma, yoğurt, granola',
    leads: ['Canı güzel bir şey çekenlere', 'Tadına bakmak isteyenlere', 'Bizden size bir lezzet önerisi'],
    playfulLeads: ['Aç karnına okuyanlardan özür dileriz', 'Anlatması zor, tatması kolay'],
    ideas: ['Güzel şeyler paylaşınca daha güzel.', 'Damak tadına güvendiğiniz birine de haber verin.'],
    questions: ['Daha önce denediniz mi?', 'Siz kiminle paylaşırdınız?'],
    tags: ['atıştırmalık'],
  },
  en: {
    nouns: 'meze, pickle, snack, granola',
    leads: [
      'For anyone who fancies something good',
      'For anyone who would like a taste',
      'A suggestion from us to you',
    ],
    playfulLeads: ['Apologies to anyone reading this hungry', 'Hard to describe, easy to taste'],
    ideas: ['Good things are better shared.', 'Tell a friend whose taste you trust.'],
    questions: ['Have you tried it yet?', 'Who would you share with?'],
    tags: ['foodie'],
  },
}

/**
 * A kind has to be in this list for its nouns to be found at all. The list also decides what
 * counts as food when find-kind.ts weighs a shop's products, turns down food names in a beauty
 * shop, and drops sets. Membership is tested by object identity, so the kinds must be these same
 * objects and not copies. The order matters only between nouns of equal length, where the sort
 * keeps the earlier kind first.
 */
export const FOOD_KINDS = [bread, pastry, cake, sweet, coffee, drink, meal, spread, INGREDIENT, ANY_FOOD]
