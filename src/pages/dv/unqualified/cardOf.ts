import noPicture from 'assets/images/common/plasticPartPhoto.svg';
import defect from 'assets/images/marks/defect.svg';
import kind from 'assets/images/marks/defectKind.svg';
import person from 'assets/images/marks/initiator.svg';
import machine from 'assets/images/marks/machine.svg';
import number from 'assets/images/marks/productNumber.svg';
import type { ComponentProps } from 'preact';
import type { ListProductDefectiveEntity } from '@/entity/unqualified/UnqualifiedEntities';
import { figured, marks } from '@/resources/punctuation';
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
        (row.defectiveDetail ?? []).map(({ defective, defectiveNum }) => figured(defective, defectiveNum)).join(marks().comma),
      ],
    ],
    [
      [machine, row.machineName ?? ''],
      [person, `${row.createUserName ?? ''} ${row.createTime ?? ''}`.trim()],
    ],
  ],
});
