import { entity, flagOrFalse, named, text, type RecordOf } from '@/core_kit/json/entity';

/** A trial of a mould, as lists have it. */
export const MoldTrialEntity = entity({
  recordId: text,
  mouldName: named('moldName', text),
  mouldNo: named('moldNo', text),
  picture: named('moldImg', text),
  /** The keys of all pictures of the mould, joined by commas. */
  pictures: named('allMoldPic', text),
  /** One or several. */
  productName: text,
  trialNo: text,
  trialNum: text,
  trialPerson: text,
  trialTime: text,
  /** "1" qualified, "0" not. */
  result: text,
  /** The repair of the mould that it follows. */
  fixId: text,
  processType: text,
  isReturned: flagOrFalse,
  isRevoked: named('isRevocated', flagOrFalse),
  isSuspended: named('isHangup', flagOrFalse),
  isCancelled: named('isCancel', flagOrFalse),
  /** The user may change who is to handle it: ids and names, each joined by commas. */
  isOption: flagOrFalse,
  executorId: text,
  executorName: text,
});
export type MoldTrialEntity = RecordOf<typeof MoldTrialEntity>;
