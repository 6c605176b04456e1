import { entity, type Field, flag, listOf, named, type RecordOf, text } from '@/core_kit/json/entity';
import { CheckItemDetailEntity, CheckItemEntity, OptionEntity } from '../check/CheckItemEntity';
import { LinkFileEntity } from '../LinkFileEntity';

/** What came of a trial: of the mould as a whole, and of each thing that was looked at. */
export const TrialConclusionEntity = entity({
  itemId: text,
  conclusionId: text,
  conclusionName: text,
  /** The name of the option that holds unless another one is chosen. */
  defaultValue: text,
  options: named('optionalConclusion', listOf(OptionEntity)),
  isCanChange: flag,
  note: text,
  linkFile: listOf(LinkFileEntity),
  items: named('custom', listOf(CheckItemEntity)),
  /** The kind of the machine's process parameters. */
  machineCtrlType: text,
});
export type TrialConclusionEntity = RecordOf<typeof TrialConclusionEntity>;

/** One of these things on a page of its own. The server calls some of it otherwise than in other checks. */
const Item = entity({ conclusionId: text, conclusionName: text, defaultValue: text, linkFile: listOf(LinkFileEntity) });
export const TrialItemEntity: Field<CheckItemDetailEntity> = {
  write: CheckItemDetailEntity.write,
  read(json) {
    const item = CheckItemDetailEntity.read(json);
    const { conclusionId, conclusionName, defaultValue, linkFile } = Item.read(json);
    const isConcluded = Boolean(conclusionId || conclusionName);
    const preset = item.options?.find((option) => option.conclusionName === defaultValue)?.conclusionId ?? defaultValue;
    return {
      ...item,
      pointConclusionId: isConcluded ? conclusionId : preset,
      conclusionName: isConcluded ? conclusionName : defaultValue,
      pics: (linkFile ?? []).map(({ imgKey }) => ({ ossKey: imgKey })),
    };
  },
};
