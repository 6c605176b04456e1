/*
 * Lays out a call's history as titled sections of name and value rows. RecordView hands the call's
 * data to sectionsOf, which groups it by step and drops the later steps that hold no values. The
 * page then draws a heading and one item view for each row, in the order in which the steps follow
 * each other.
 */
import { page } from '@/core_kit/pages/page';
import type { CallDetailEntity } from '@/entity/call/CallDetailEntity';
import { RecordView } from '@/page_kit/record/RecordView';
import { S } from '@/resources/S';
import { DvDetailsItemView } from '@/ui_kit/DvDetailsItemView/DvDetailsItemView';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { CallDetailController } from './CallDetailController';
import style from './CallDetailPage.module.css';

type Row = [name: string, value: string | null];
interface Section {
  title: string;
  rows: Row[];
}

/**
 * The first section stands outside the filter, so it shows even if all its values are empty.
 */
function sectionsOf(call: CallDetailEntity): Section[] {
  const t = S.loaded;
  const made: Row[] = [
    [t.mac_name, call.machineName],
    [t.problem_type, call.type],
    [t.start_person, call.originatorName],
    [t.start_time, call.startTime],
    [t.call_remarks, call.remark],
  ];
  const dealt: Row[] = [
    [t.hand_person, call.dealUserName],
    [t.hand_time, call.dealTime],
    [t.hand_remarks, call.dealingRemark],
  ];
  const finished: Row[] = [
    [t.end_person, call.finishUserName],
    [t.end_time_label, call.endTime],
    [t.end_remarks, call.finishRemark],
  ];
  const confirmed: Row[] = [
    [t.confirm_person, call.confirmUserName],
    [t.confirm_time, call.confirmDate],
    [t.confirm_end, call.confirmRemark],
  ];
  // One filled value is enough to keep a section. With a hand_time but neither person nor remarks,
  // the handling section shows all three rows, two of them without a value. The titles and row
  // names also serve as keys, so they have to differ among their siblings.
  const hasHappened = ({ rows }: Section) => rows.some(([, value]) => value);
  return [
    { title: t.call_info, rows: made },
    ...[
      { title: t.start_hand_info, rows: dealt },
      { title: t.end_hand_info, rows: finished },
      { title: t.confirm_info, rows: confirmed },
    ].filter(hasHappened),
  ];
}

/** The history of a call for help; the steps that it has not reached do not show. */
export const CallDetailPage = page(CallDetailController, ({ controller: { call } }) => (
  <DvScaffold head={<DvHeadBar title={S.loaded.call_detail} />}>
    <RecordView record={call}>
      {(data) =>
        sectionsOf(data).map(({ title, rows }) => (
          <section key={title}>
            <h2 class={style.title}>{title}</h2>
            {rows.map(([name, value]) => (
              <DvDetailsItemView key={name} title={name} value={value} />
            ))}
          </section>
        ))
      }
    </RecordView>
  </DvScaffold>
));
