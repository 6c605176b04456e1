import { expect, test } from 'vitest';
import { phrase } from './punctuation';
import { type Language, S } from './S';

test.each<[Language, string[], string]>([
  ['zh', ['12', '个'], '12个'],
  ['zh', ['12', 'kg'], '12 kg'],
  ['vi', ['聚丙烯', 'Chưa đối chiếu'], '聚丙烯 Chưa đối chiếu'], // what the plant calls its things may be Chinese in any language
  ['ko', ['', '12', '개'], '12 개'],
])('in %s, %j is one phrase', (language, texts, whole) => {
  S.language = language;
  expect(phrase(...texts)).toBe(whole);
});
