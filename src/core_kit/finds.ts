/** Keyboards for Chinese also write digits, letters and brackets that are twice as wide. */
const plain = (text: string) => text.normalize('NFKC').replace(/\s/g, '').toUpperCase();

/** Whether one of the texts holds what is searched for; blanks, capitals and wide signs do not matter. An empty search finds nothing. */
export const finds = (search: string, texts: (string | null)[]) =>
  search !== '' && texts.some((text) => Boolean(text) && plain(text!).includes(plain(search)));
