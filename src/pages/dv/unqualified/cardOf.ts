import noPicture from 'assets/images/common/ic_suliao_yuanjiao_44.png';
import number from 'assets/images/task/ic_chanpinbianhao_12.png';
import person from 'assets/images/task/ic_faqiren_12.png';
import kind from 'assets/images/unqualified/ic_buhegeleixing_12.png';
import defect from 'assets/images/unqualified/ic_cipin_12.png';
import machine from 'assets/images/unqualified/ic_shebeimingcheng_12.png';
import type { ComponentProps } from 'preact';
import type { ListProductDefectiveEntity } from '@/entity/unqualified/UnqualifiedEntities';
import { marks } from '@/page_kit/punctuation';
import type { DvCard } from '@/ui_kit/DvCard/DvCard';

/** What a card says of the products, in the lists and at the top of their pages. */
export const cardOf = (row: ListProductDefectiveEntity): ComponentProps<typeof DvCard> => ({
  title: row.productName,
  number: [number, row.productNum],
  picture: row.productPic,
  pictures: row.allProductPic,
  noPicture,
  facts: [
    [
      [kind, row.unqualifiedTypeDesc ?? ''],
      [
        defect,
        (row.defectiveDetail ?? [])
          .map(({ defective, defectiveNum }) => `${defective ?? ''}:${defectiveNum ?? ''}`)
          .join(marks().comma),
      ],
    ],
    [
      [machine, row.machineName ?? ''],
      [person, `${row.createUserName ?? ''} ${row.createTime ?? ''}`],
    ],
  ],
});
