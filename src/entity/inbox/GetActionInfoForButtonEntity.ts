import { entity, flagOrFalse, listOf, text, type RecordOf } from '@/core_kit/json/entity';
import { choosable } from '../fields';

/** What is asked for, as the server numbers it. An empty number stands for a text. */
export const ParamType = {
  text: '0',
  integer: '1',
  decimal: '2',
  option: '3',
  options: '4',
  pictures: '5',
  day: '61',
  minute: '62',
  second: '63',
} as const;

export const ReqParamsEntity = entity({
  paramType: text,
  /** The key under which it is sent. */
  paramName: text,
  /** What it is called on the screen. */
  paramDescription: text,
  isMust: flagOrFalse,
  defValue: text,
  /** The path of its options, where a form asks for it. */
  listUrl: text,
});
export type ReqParamsEntity = RecordOf<typeof ReqParamsEntity>;

/** What a button of the inbox asks for, and where the answer goes. */
export const GetActionInfoForButtonEntity = entity({
  btnId: text,
  title: text,
  url: text,
  /** "get", or anything else for POST. */
  httpMethod: text,
  reqParams: listOf(ReqParamsEntity),
});
export type GetActionInfoForButtonEntity = RecordOf<typeof GetActionInfoForButtonEntity>;

export const OptionEntity = entity({ ...choosable('itemId', 'itemName'), choose: flagOrFalse });
export type OptionEntity = RecordOf<typeof OptionEntity>;
