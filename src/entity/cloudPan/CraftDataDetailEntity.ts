import { entity, listOf, text, type RecordOf } from '@/core_kit/json/entity';

const CraftDataDetailInfoEntity = entity({ annexName: text, attachmentAddress: text, attachFileId: text });

/** A document about how something is made, with its files. */
export const CraftDataDetailEntity = entity({
  title: text,
  categoryName: text,
  versionInfo: text,
  remarks: text,
  author: text,
  docId: text,
  craftDataAry: listOf(CraftDataDetailInfoEntity),
});
export type CraftDataDetailEntity = RecordOf<typeof CraftDataDetailEntity>;
