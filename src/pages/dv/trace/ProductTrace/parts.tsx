/*
 * Describes the tabs of a product trace: for each code the title, the field of the server's answer
 * whose rows it shows, the component that draws one row, and whether a box has it. The controller
 * takes the field and the box flag from here when it asks for a tab, and the page takes the
 * component. A new tab therefore needs an entry in the map and a card, and the map's order decides
 * where it stands.
 */
import person from 'assets/images/marks/person.svg';
import time from 'assets/images/marks/time.svg';
import type { ComponentType } from 'preact';
import type { DvPageController } from '@/core_kit/pages/DvPageController';
import type { StationInfoModel } from '@/entity/rework/ReworkEntities';
import type {
  DateBackEntity,
  DefectiveListEntity,
  MaterialBindListEntity,
  PackingListEntity,
  RepairListEntity,
} from '@/entity/trace/TraceEntities';
import { measuredRows } from '@/page_kit/record/measuredRows';
import { phrase, titled } from '@/resources/punctuation';
import { S } from '@/resources/S';
import { DvCard } from '@/ui_kit/DvCard/DvCard';
import { DvDetailsItemView } from '@/ui_kit/DvDetailsItemView/DvDetailsItemView';
import { DvExpandGroup } from '@/ui_kit/DvExpandGroup/DvExpandGroup';
import { DvForm } from '@/ui_kit/DvForm/DvForm';
import { detail, header, own } from '@/ui_kit/DvForm/DvFormEntity';
import { DvPrintImage } from '@/ui_kit/DvPrintImage/DvPrintImage';
import { DvTagView } from '@/ui_kit/DvTagView/DvTagView';
import style from './parts.module.css';

/**
 * Leaves out null and empty texts, bar included: 'A' and null give 'A', while 'A' and 'B' give 'A
 * | B'.
 */
const joined = (...texts: (string | null)[]) => texts.filter(Boolean).join(' | ');

/** Stands beside what has been done anew since, in a repair. */
const Reworked = ({ disabled }: { disabled: string | null }) =>
  disabled === '1' ? (
    <div class={style.stamp}>
      <DvPrintImage type="hasRemake" />
    </div>
  ) : null;

/**
 * What the page hands to each card; the controller matters to the station card, whose form needs a
 * page.
 */
interface Props<Row> {
  row: Row;
  controller: DvPageController;
}

function Station({ row, controller }: Props<StationInfoModel>) {
  const t = S.loaded;
  // A row of its own kind, because the stamp has to stand inside the operator's line.
  const operator = own(() => (
    <DvDetailsItemView title={t.station_operator} value={row.operatorName}>
      <Reworked disabled={row.disabled} />
    </DvDetailsItemView>
  ));
  // These two go together and hang on the code after: a record with only a code before shows
  // neither.
  const codes = [
    detail(t.station_product_code_forward, row.productCodeBefore),
    detail(t.station_product_code_after, row.productCodeAfter),
  ];
  const rows = [
    header(joined(row.processName, row.processNo)),
    detail(t.time_label, row.createDate),
    operator,
    ...(row.productCodeAfter ? codes : []),
    ...measuredRows(row),
  ];
  return (
    <article class={style.record}>
      <DvForm readOnly page={controller} rows={rows} />
    </article>
  );
}

function Material({ row }: Props<MaterialBindListEntity>) {
  const t = S.loaded;
  // Serves as the header of the group, so name, code and stamp stand apart from the details that
  // the group encloses.
  const head = (
    <div class={style.head}>
      <div>
        <strong>{joined(row.materialName, row.materialNo)}</strong>
        <p>{titled(t.material_code, row.materialOnlyCode)}</p>
      </div>
      <Reworked disabled={row.disabled} />
    </div>
  );
  return (
    <article class={style.record}>
      <DvExpandGroup header={head}>
        <DvDetailsItemView title={t.type_spec} value={row.spec} />
        <DvDetailsItemView title={t.procedure_name} value={row.processName} />
        <DvDetailsItemView title={t.procedure_no} value={row.processNo} />
        <DvDetailsItemView title={t.station_operator} value={row.operatorName} />
        <DvDetailsItemView title={t.opt_time} value={row.createDate} />
      </DvExpandGroup>
    </article>
  );
}

function Packing({ row }: Props<PackingListEntity>) {
  const t = S.loaded;
  // The product codes come as one text with commas. Each comma becomes a line break, so 'A,B'
  // takes two lines, and a null list leaves the value undefined.
  return (
    <article class={style.record}>
      <DvDetailsItemView title={t.box_code} value={row.packingCode} />
      <DvDetailsItemView title={t.renovate_scan_person} value={row.packingUserName} />
      <DvDetailsItemView title={t.renovate_scan_time} value={row.packingTime} />
      <DvDetailsItemView title={t.renovate_piece} value={row.packingNum} />
      <DvDetailsItemView title={t.product_code} value={row.productCodes?.replaceAll(',', '\n')} />
    </article>
  );
}

function Repair({ row }: Props<RepairListEntity>) {
  const t = S.loaded;
  // Despite its name, repairResultName is looked up here as a code: '0' and '1' pick a text and a
  // colour.
  const results: Record<string, [text: string, color: string]> = {
    '0': [t.qualified, '#73d13d'],
    '1': [t.no_qualified, '#ff453a'],
  };
  // Null becomes '' and finds no entry, so it gets the grey fallback, but the tag is then left out
  // below. The fallback is seen only for a filled value other than '0' and '1'. The text '0' is
  // not empty, so its tag does show.
  const [text, color] = results[row.repairResultName ?? ''] ?? [t.no_repair, '#8c8c8c'];
  return (
    <DvCard
      title={row.repairReasonName}
      tags={row.repairResultName && <DvTagView text={text} color={color} />} // none before the repair has ended
      facts={[
        [[time, phrase(t.start_time, row.createTime ?? '')]],
        [[person, titled(t.start_person, row.createUserName)]],
        [[time, titled(t.repair_time, row.repairStartTime)]],
        [[person, titled(t.remake_person, row.repairUserName)]],
        [[time, titled(t.end_time_label, row.repairEndTime)]],
      ]}
    />
  );
}

const Defect = ({ row }: Props<DefectiveListEntity>) => (
  <DvCard
    title={row.defectiveReasonName}
    facts={[
      [
        [person, row.operator ?? ''],
        [time, row.recordTime ?? ''],
      ],
    ]}
  />
);

interface Part {
  /**
   * A function, because the map is built when the module loads: the texts are read only when a
   * title is asked for.
   */
  title: () => string;
  /**
   * Must name a list of the answer whose rows fit Card; the controller shows no rows where that
   * list is missing.
   */
  list: keyof DateBackEntity;
  /**
   * The any lets cards for different rows share one map, so the compiler does not notice a Card
   * that is paired with the wrong list.
   */
  Card: ComponentType<Props<any>>;
  /** A box has it, too. */
  isPacked: boolean;
}
/** What a product has gone through, in the order of the tabs, by the server's codes. */
export const parts = new Map<string, Part>([
  ['2', { title: () => S.loaded.pass_station_record, list: 'stationInfoList', Card: Station, isPacked: false }],
  ['1', { title: () => S.loaded.bind_record, list: 'materialBindList', Card: Material, isPacked: false }],
  ['3', { title: () => S.loaded.pad_packing, list: 'packingList', Card: Packing, isPacked: true }],
  ['4', { title: () => S.loaded.back_fix, list: 'repairList', Card: Repair, isPacked: false }],
  ['5', { title: () => S.loaded.bad_goods, list: 'defectiveList', Card: Defect, isPacked: true }],
]);
