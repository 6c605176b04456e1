/** An address: Chinese places stand close together, in every language. */
export function inOneLine(places: (string | null)[]) {
  const isChinese = places.some((place) => /\p{Script=Han}/u.test(place ?? ''));
  return places.filter(Boolean).join(isChinese ? '' : ' ');
}
