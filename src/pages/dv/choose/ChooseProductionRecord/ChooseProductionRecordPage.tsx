/*
 * Draws each production record as a card with its picture, tags, facts and quantities, and adds
 * the tags for the time. The cards keep no state: taps go to the controller, which decides whether
 * a record closes the page or is ticked.
 */
import machine from 'assets/images/marks/machine.svg';
import clock from 'assets/images/marks/time.svg';
import type { ProductionRecordEntity } from '@/entity/choose/ProductionRecordEntity';
import { type CardProps, listPage } from '@/page_kit/list/listPage';
import { DefaultPicUtil } from '@/page_kit/record/DefaultPicUtil';
import { FigureRow } from '@/page_kit/record/FigureRow';
import { RecordTags } from '@/page_kit/record/RecordTags';
import { factLines } from '@/page_kit/task/factLines';
import { S } from '@/resources/S';
import { DvCard } from '@/ui_kit/DvCard/DvCard';
import { DvSelectTag } from '@/ui_kit/DvSelectTag/DvSelectTag';
import { ChooseProductionRecordController } from './ChooseProductionRecordController';

/**
 * Colour 'red', product 'Cup', plan 'P1' and specification 'XL' without an order give
 * '[red]Cup/P1/XL'. Empty parts after the product name are dropped, but the name keeps its place:
 * without it and the colour, the title would be '/P1/XL'.
 */
function nameOf({ productColor, productName, planNo, orderNo, specification }: ProductionRecordEntity) {
  const color = productColor ? `[${productColor}]` : '';
  return color + [productName ?? '', ...[planNo, orderNo, specification].filter(Boolean)].join('/');
}

/**
 * Where one tap chooses, the controller has no ticks, and ticked is undefined instead of false.
 */
const RecordCard = ({ row: record, controller }: CardProps<ChooseProductionRecordController>) => {
  const { production_qty_label, report_work_qualified_number, report_work_bad_number, detail_format } = S.loaded;
  // Quantities come as text, so '0' is truthy and has to be tested for by itself; like a missing
  // one, it leaves the place in the button's label empty.
  const { productionReportedQty: reported } = record;
  return (
    <DvCard
      title={nameOf(record)}
      picture={record.picUrl}
      pictures={record.allProductPic}
      noPicture={DefaultPicUtil.getDefaultProductPic()}
      tags={<RecordTags record={record} />}
      facts={[
        [
          [machine, record.machineName ?? ''],
          [clock, record.productionFinishTime ?? ''],
        ],
        ...factLines(record.contentList),
      ]}
      ticked={controller.ticks?.has(record)}
      onTap={() => controller.tap(record)}
      buttons={[
        {
          text: detail_format.replace('%s', reported && reported !== '0' ? reported : ''),
          onTap: () => void controller.showReports(record),
        },
      ]}
    >
      <FigureRow
        figures={[
          [production_qty_label, record.productionQty],
          [report_work_qualified_number, record.recentQualifiedQty, '#3a559b'],
          [report_work_bad_number, record.recentInferiorQty, '#ec403b'],
        ]}
      />
    </DvCard>
  );
};

/**
 * The value is a place in times; the controller turns it into the server's name.
 */
const Times = ({ controller }: { controller: ChooseProductionRecordController }) => (
  <DvSelectTag tags={controller.times} value={controller.time} onChange={(time) => void controller.chooseTime(time)} />
);

export const ChooseProductionRecordPage = listPage(ChooseProductionRecordController, RecordCard, Times);
