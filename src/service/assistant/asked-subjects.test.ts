/*
 * Runs Turkish and English messages, many with typing slips, through subjectsOf and checks that
 * each gets exactly one subject or none. The list under “nothing” matters as much as the others:
 * it holds near misses such as “how do i get more orders”, which names orders but does not ask how
 * many there are.
 */
import { expect, test } from 'vitest'
import { subjectsOf } from './asked-subjects.ts'

/** As shopkeepers type on a phone. */
const ASKED: Record<string, string[]> = {
  stock: [
    'Which products have run out?',
    'whats out of stok',
    'anything running low',
    'what do i need to restock',
    'stokta ne var',
    'biten varmi',
    'TÜKENENLER',
    'hangi ürünün stoğu az',
    'mrb stokta ne eksik',
  ],
  orders: [
    'any new orders?',
    'did i get any orders today',
    'where can i see my orders',
    'show orders',
    'yeni siparis varmi',
    'spariş geldi mi',
    'bu haftaki siparişler',
    'kargoya verilecek siparişler',
  ],
  hours: [
    'when should i share',
    'what time to post',
    'best time for instagram',
    'when are my customers online',
    'kacta atayim',
    'postu saat kaçta atsam',
    'hikaye ne zaman paylaşayım',
    'hangi saatler iyi',
  ],
  idea: [
    'give me an idea',
    'what can i post about my cake',
    'suggest a post',
    'i need ideas',
    'ne paylassam bugun',
    'bana 3 fikir söyle',
    'ne post atsam',
    'ne paylaşacağımı bilmiyorum',
  ],
  nothing: [
    'how do i get more orders',
    'How many posts did I share?',
    'when do i post next',
    'why is my reach low',
    'any idea why my post failed',
    'best time to call a customer',
    'any new messages',
    'what is on my calendar',
    'siparişlerimi nasıl paketlerim',
    'son gönderim ne zaman paylaşıldı',
    'mesajı ne zaman atayım',
    'erişimim neden azaldı',
    'baklava bitti mi',
    'stok bitince ne olur',
    'yeni mesaj var mı',
    'yarın ne var',
  ],
}

test.each(Object.entries(ASKED))('%s is what these messages ask for', (subject, messages) => {
  // Two subjects would be joined with a comma and fail, and an empty list reads as “nothing”. The
  // message stays beside its result, so a failure shows which one went wrong.
  const found = messages.map((message) => [message, subjectsOf(message).join() || 'nothing'])
  expect(found).toEqual(messages.map((message) => [message, subject]))
})
