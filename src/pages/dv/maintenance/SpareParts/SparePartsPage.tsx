import { DvInkWell } from '@/core_kit/DvInkWell';
import { NavigateNativeUtil } from '@/core_kit/host/NavigateNativeUtil';
import { page } from '@/core_kit/pages/page';
import type { SparePartStockEntity } from '@/entity/maintenance/SparePartStockEntity';
import { listProps } from '@/page_kit/list/listProps';
import { phrase } from '@/resources/punctuation';
import { S } from '@/resources/S';
import { goSparePartsDetailPage } from '@/router/RepairRoute';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { DvSearchBar } from '@/ui_kit/DvSearchBar/DvSearchBar';
import { DvSectionListView } from '@/ui_kit/DvSectionListView/DvSectionListView';
import { PullDownMenu } from '@/ui_kit/PullDownMenu/PullDownMenu';
import { SparePartsController } from './SparePartsController';
import style from './SparePartsPage.module.css';

const most = 9999;

const Part = ({ row: { spareId, spareName, spareNo, spec, quantity, unit } }: { row: SparePartStockEntity }) => (
  <DvInkWell class={style.part} onTap={() => void goSparePartsDetailPage(spareId)}>
    <span class={style.texts}>
      <span class={style.name}>{[spareName, spareNo].filter(Boolean).join(' | ')}</span>
      {spec && <span class={style.spec}>{spec}</span>}
    </span>
    {phrase(Number(quantity) > most ? `${most}+` : String(quantity ?? ''), unit ?? '')}
  </DvInkWell>
);

/** The spare parts of the plant, and how many there are. */
export const SparePartsPage = page(SparePartsController, ({ controller }) => {
  const { categories, search, list, sections, find } = controller;
  const { onRefresh, empty } = listProps(list);
  return (
    <DvScaffold head={<DvHeadBar title={S.loaded.spare_record} onBack={NavigateNativeUtil.closeNativePage} />}>
      <PullDownMenu columns={[categories.column(find)]} />
      <DvSearchBar
        value={search.text ?? ''}
        hint={search.hint}
        onChange={(text) => {
          search.text = text;
          controller.update();
        }}
        onSubmit={find}
        onCancel={find}
      />
      <DvSectionListView hasIndex sections={sections} rowHeight={72} row={Part} onRefresh={onRefresh} empty={empty} />
    </DvScaffold>
  );
});
