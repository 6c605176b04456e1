import { AccountUtils } from '@/account/AccountUtils';
import { DvSpUtil } from '@/core_kit/DvSpUtil';
import { ReportSortEntity } from '@/entity/work/ReportSortEntity';

const { getSystemType, getUserId, getFactoryId } = AccountUtils;

/** Drops entries that the app no longer knows, and puts new ones beside their neighbours among the definitions. */
export function mergeEntries(entries: ReportSortEntity[], definitions: ReportSortEntity[]) {
  const place = ({ appId }: ReportSortEntity) => merged.findIndex((entry) => entry.appId === appId);
  const merged = entries.filter(({ appId }) => definitions.some((definition) => definition.appId === appId));
  definitions.forEach((definition, i) => {
    if (place(definition) >= 0) return;
    const before = definitions[i - 1]; // has its place by now
    const next = definitions.find((other) => place(other) >= 0);
    merged.splice(before ? place(before) + 1 : next ? place(next) : 0, 0, definition);
  });
  return merged;
}

/** What a tab offers in the user's order and with his choices, as the phone keeps it. */
export const EntryOrder = {
  /** Whose order it is, for the keys: a user has one in every factory and plant type. */
  owner: () => [getSystemType(), getUserId(), getFactoryId()].join('_'),

  /** Empty when the user has not chosen yet. */
  read(key: string): ReportSortEntity[] {
    try {
      return ReportSortEntity.list.read(JSON.parse(DvSpUtil.getString(key) ?? '[]'));
    } catch {
      return []; // what is no list counts as none
    }
  },

  /** Keeps the entries, merged with those that the app knows, and gives back what was kept. */
  save(key: string, entries: ReportSortEntity[], definitions: ReportSortEntity[]) {
    const merged = mergeEntries(entries, definitions);
    DvSpUtil.setString(key, JSON.stringify(ReportSortEntity.list.write(merged)));
    return merged;
  },
};
