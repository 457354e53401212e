import { anyOf, plainLetters } from '#locale/letters.ts'

// The patterns are for `plainLetters`.

/** Nouns that end as if somebody told what was: "kedi", "sütlü kadayıf tostu", "fıstık". */
const NO_VERB = [
  'efendi|(?:demir)?hindi|kedi(?:l[ae]r|n[iu]z)?|kredi|midi|melodi|ciddi|simdi|kendi(?:n[iu]z)?|yedi|hadi|ordu|ahududu|(?:ilk)?yardim|yudum|kostum|fondu|duduk',
  '(?:ad|soyad|tad|aded|cesid|dord|akord|asid|band|cild|kagid|kanad|kayd|kilid|kod|ped|serid|simid|stand|taksid|yogurd|yurd|bud)[iu]m?',
  '(?:\\p{L}*ust|cift|dost|efekt|hatt|kompost|konsept|post|test|tost|taht)[iu]m?',
  '(?:p?las|yas|fis|fin|san|tif|turis|lojis|jimnas|op|ortope|sa)[dt]ik|dik|di',
].join('|')
/** "Sattık", "kapalıydık", "giyildi" and "15 Şubat'tı". */
export const PAST = String.raw`(?<![\p{L}'])(?!(?:${NO_VERB})(?!\p{L}))[\p{L}']*(?:(?<=^'|[cfhkpst])t|(?<![cfhkpst])d)[iu](?:k|m|n[iu]z|l[ae]r)?`

const VERB = anyOf(
  "we|was|were|have|i(?:'ve|'m)|(?:this|it) is",
  String.raw`(?!kardi)\p{L}+[iu]yo(?:r\p{L}*|l[ae]r|[mz])?|\p{L}{2,}[aeiu]r[iu]z|\p{L}{2,}[ae]c[ae]g[iu][mz]|\p{L}{3,}s[iu]n[iu]z|\p{L}{2,}rs[ae]n(?:[iu]z)?|(?:getir|gonder|sec|soyle|iste)y?[iu]n|\p{L}{2,}[aeiu]y[iu]n(?:[iu]z)?|${PAST}`,
)
/** Tells rather than lists: "geçen hafta getirdik", "elde dikiyoruz", "yarın çıkarırız". */
export const hasVerb = (said: string) => VERB.test(plainLetters(said))
