import { type Field, text } from '@/core_kit/json/entity';
import { CustomEntity } from '@/entity/CustomEntity';
import { Api } from '../Api';

/** What quoted fields can be about. */
export interface Quoted {
  machineId?: string | null;
  mouldId?: string | null;
  productId?: string | null;
  taskNo?: string | null;
}

const places = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10];
const Titles: Field<string[]> = {
  read: (json) => places.map((place) => text.read((json as Record<string, unknown>)[`customTitle${place}`]) ?? ''),
  write: (titles) => Object.fromEntries(titles.map((title, i) => [`customTitle${i + 1}`, title])),
};

/** What a plant has added to its forms. */
export const CustomApi = {
  getFields: (codeClass: string) => Api.get('v3/GET/getCustomViewSettingsItemTitle', CustomEntity.list, { query: { codeClass } }),
  /** What the fields hold that quote a machine, a mould, a product or a task. */
  getQuotedValues: (codeClass: string, { mouldId, ...others }: Quoted) =>
    Api.get('v1/GET/getCustomValueContent', CustomEntity.list, {
      query: { codeClass, moldId: mouldId, ...others },
      showErrorMsg: false,
    }),
  /** The titles of the ten columns that some forms have instead; a column without one is not used. */
  getColumnTitles: () => Api.get('v2/GET/getCustomViewSettingsItemTitle', Titles, { query: { viewType: '3' } }),
};
