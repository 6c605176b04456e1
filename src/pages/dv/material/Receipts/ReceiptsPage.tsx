/*
 * Shows what has come for a task: its picture and heading, then a line for each material and a
 * line for each event. The controller reads the record and gives it the same shape for a whole
 * task and for a single material, so nothing here asks which of the two it is. The kind of an
 * event decides its tag, its sign and its colour.
 */
import person from 'assets/images/marks/person.svg';
import time from 'assets/images/marks/time.svg';
import { page } from '@/core_kit/pages/page';
import type { GetReceiveRecordByTaskNoEntity } from '@/entity/material/GetReceiveRecordByTaskNoEntity';
import { DefaultPicUtil } from '@/page_kit/record/DefaultPicUtil';
import { RecordView } from '@/page_kit/record/RecordView';
import { S } from '@/resources/S';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvIconTagView } from '@/ui_kit/DvIconTagView/DvIconTagView';
import { DvImagePreviewPic } from '@/ui_kit/DvImagePreviewPic/DvImagePreviewPic';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { DvTagView } from '@/ui_kit/DvTagView/DvTagView';
import { MaterialLine } from '../MaterialLine';
import { TaskHeading } from '../TaskHeading';
import { said } from '../words';
import { Kind, ReceiptsController } from './ReceiptsController';
import style from '../lines.module.css';

/**
 * Hides TypeScript's built-in `Record` within this module.
 */
type Record = GetReceiveRecordByTaskNoEntity;

function Material(material: NonNullable<Record['materials']>[number]) {
  const { received, missing, recycleNum, recycleStat, unit } = material;
  const { already_receive_label, material_receive_not_num, material_recycle_num_label } = S.loaded;
  // `said` leaves out what is null or empty, so a material without a unit shows the bare number.
  // The recycled amount is left out only for a recycleStat of '0' or an empty recycleNum; a null
  // recycleStat still shows it, unlike in `recycledPart`, which wants '1'.
  return (
    <MaterialLine material={material} note={said(material_receive_not_num, missing, unit)}>
      {said(already_receive_label, received, unit)}
      {recycleStat !== '0' && recycleNum && <small>{said(material_recycle_num_label, recycleNum, unit)}</small>}
    </MaterialLine>
  );
}

/**
 * Only moves between tasks get a tag; a plain receipt, or one without a kind, gets none.
 */
function Tag({ kind }: { kind: number | null }) {
  const { change_into_label, change_out_label } = S.loaded;
  if (kind === Kind.cameFromTask) return <DvTagView text={change_into_label} color="#73d13d" />;
  return kind === Kind.wentToTask ? <DvTagView text={change_out_label} color="#ec403b" /> : null;
}

function Receipt({ kind, quantity, unit, ...event }: NonNullable<Record['events']>[number]) {
  // Both null and 0, the plain receipt, pass as `!kind`. With 2 the material has come as well; 3
  // or another number counts as gone.
  const hasCome = !kind || kind === Kind.cameFromTask;
  // Worked out before the sign is added, so that an empty amount gets no lone sign: '5' and 'kg'
  // give '+5 kg' or '-5 kg', two nulls give nothing.
  const amount = said(quantity, unit);
  return (
    <div class={style.line}>
      <div class={style.name}>
        <Tag kind={kind} /> {event.materialName}
        <small class={style.facts}>
          <DvIconTagView icon={person} text={event.person} />
          <DvIconTagView icon={time} text={event.time} />
        </small>
      </div>
      <div class={style.amount}>
        <b class={hasCome ? '' : style.red}>{amount && (hasCome ? '+' : '-') + amount}</b>
        {event.recycleNum && <small>{said(S.loaded.include_recycle_material_label, event.recycleNum, unit)}</small>}
      </div>
    </div>
  );
}

/** What material has come for a task, and when. */
export const ReceiptsPage = page(ReceiptsController, ({ controller: { record } }) => {
  const { detail_record_label, material_detail_label } = S.loaded;
  // Either list may be null, and then its heading stands alone. The lines are keyed by their place
  // in the list.
  return (
    <DvScaffold head={<DvHeadBar title={detail_record_label} />}>
      <RecordView record={record}>
        {(data) => (
          <>
            <div class={style.withPicture}>
              <DvImagePreviewPic
                imgKey={data.productPic}
                pictures={data.allProductPic}
                noPicture={DefaultPicUtil.getDefaultProductPic()}
              />
              <TaskHeading task={data} />
            </div>
            <h2 class={style.section}>{material_detail_label}</h2>
            {data.materials?.map((material, place) => (
              <Material key={place} {...material} />
            ))}
            <h2 class={style.section}>{detail_record_label}</h2>
            {data.events?.map((event, place) => (
              <Receipt key={place} {...event} />
            ))}
          </>
        )}
      </RecordView>
    </DvScaffold>
  );
});
