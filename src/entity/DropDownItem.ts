import { entity, named, text, type RecordOf } from '@/core_kit/json/entity';

/** An entry of one of the server's lists of choices. */
export const DropDownItem = entity({ title: named('name', text), titleId: named('dropid', text) });
export type DropDownItem = RecordOf<typeof DropDownItem>;
