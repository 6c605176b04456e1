import { readTexts, type Part } from 'texts:later';
import type { Texts } from './l10n/zh';
import { S } from './S';

let table: Texts | undefined;
/** What has been added to the table, or is on its way. */
let parts: Partial<Record<Part, Promise<void>>> = {};

function add(part: Part) {
  if (table !== S.loaded) [table, parts] = [S.loaded, {}]; // another language
  const [into, among] = [table, parts];
  among[part] ??= readTexts(part, S.language).then(
    (texts) => void Object.assign(into, texts),
    (error) => {
      delete among[part]; // whoever asks again tries again
      throw error;
    },
  );
  return among[part];
}

/** Adds the texts of what every phone gets ready once the first screen shows: of a machine's page, for instance. */
export const loadNextTexts = () => add('next');
/** Adds all texts. Whatever shows more than the above waits for them; pages do so by themselves. */
export const loadAllTexts = async () => void (await Promise.all([add('next'), add('rest')]));

/** For a part of a page that may be opened before all texts have come. */
export const withTexts =
  <File>(load: () => Promise<File>) =>
  async () =>
    (await Promise.all([load(), loadAllTexts()]))[0];
