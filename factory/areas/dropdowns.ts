import { get, refuse } from '../area';
import { hour } from '../store/Clock';

/** Times of work, from their beginning at an hour of the day on. */
export const shifts = [
  { id: '1', name: '白班', start: 8 * hour },
  { id: '2', name: '夜班', start: 20 * hour },
];

/** The lists of choices that many screens offer, by `dropType`. */
const lists: Record<string, { dropid: string; name: string; dropNo?: string }[]> = {
  '2': shifts.map(({ id, name }) => ({ dropid: id, name, dropNo: `0${id}` })),
};

export default [
  get('{v2,nimbra_cnc_info_manage/v1/{cnc,assembly}}/GET/getNormalDropdownOption', ({ need }) => {
    const type = need('dropType');
    return lists[type]?.map((entry) => ({ ...entry, dropType: type })) ?? refuse(`没有类型为 ${type} 的选项`);
  }),
];
