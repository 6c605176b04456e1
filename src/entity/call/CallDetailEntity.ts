import { entity, text, type RecordOf } from '@/core_kit/json/entity';

/** The history of a call for help, as far as it has come. */
export const CallDetailEntity = entity({
  machineName: text,
  type: text,
  originatorName: text,
  startTime: text,
  remark: text,
  dealUserName: text,
  dealTime: text,
  dealingRemark: text,
  finishUserName: text,
  endTime: text,
  finishRemark: text,
  confirmUserName: text,
  confirmRemark: text,
  confirmDate: text,
});
export type CallDetailEntity = RecordOf<typeof CallDetailEntity>;
