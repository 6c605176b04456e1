import { readTexts, type Part } from 'texts:later';
import type { Texts } from './l10n/zh';
import { type Language, S } from './S';

/** What has been read, or is on its way. */
const parts: Record<string, Promise<Partial<Texts>> | undefined> = {};

function read(part: Part, language: Language) {
  const name = `${part}/${language}`;
  parts[name] ??= readTexts(part, language).catch((error: unknown) => {
    delete parts[name]; // whoever asks again tries again
    throw error;
  });
  return parts[name];
}

async function add(part: Part) {
  const { loaded, language } = S; // another one may be chosen meanwhile
  Object.assign(loaded, await read(part, language));
}

/** Adds the texts of what every phone gets ready once the first screen shows: of a machine's page, for instance. */
export const loadNextTexts = () => add('next');
/** Adds all texts. Whatever shows more than the above waits for them; pages do so by themselves. */
export const loadAllTexts = async () => void (await Promise.all([add('next'), add('rest')]));

/** Fetches all texts of a language: it can then be taken into use without the network. */
export const fetchTexts = (language: Language) =>
  Promise.all([S.fetch(language), read('next', language), read('rest', language)]);

/** For a part of a page that may be opened before all texts have come. */
export const withTexts =
  <File>(load: () => Promise<File>) =>
  async () =>
    (await Promise.all([load(), loadAllTexts()]))[0];
