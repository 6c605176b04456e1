import { entity, int, listOf, orNull, text, type RecordOf } from '@/core_kit/json/entity';
import { CustomEntity } from '../CustomEntity';

/** What has been decided about products that are not as they should be, and what will prevent more of them. */
export const ConclusionEntity = entity({
  checkInfo: orNull(
    entity({
      resultContent: text,
      resultRemark: text,
      otherConclusion: listOf(entity({ conclusionName: text, conclusionContent: text })),
      linkFile: listOf(entity({ fileType: text, attachFileId: text, fileName: text, imgKey: text })),
    }),
  ),
  analyseInfo: orNull(entity({ reason: text, measures: text })),
  unqualifiedDefectiveDetailModels: listOf(entity({ defective: text, defectiveNum: int, standNum: int })),
  customs: listOf(CustomEntity),
});
export type ConclusionEntity = RecordOf<typeof ConclusionEntity>;
