/*
 * Lists the spare parts in stock below a search bar. A tap on a part opens its details by its id.
 * The search bar keeps its text in the controller, whose query reads it when the list is asked for
 * again.
 */
import { DvInkWell } from '@/core_kit/DvInkWell';
import { type CardProps, listPage } from '@/page_kit/list/listPage';
import { phrase } from '@/resources/punctuation';
import { goSparePartsDetailPage } from '@/router/RepairRoute';
import { DvSearchBar } from '@/ui_kit/DvSearchBar/DvSearchBar';
import { SparePartsController } from './SparePartsController';
import style from './SparePartsPage.module.css';

/**
 * The highest quantity shown as it is: 9999 stays "9999", while 10000 becomes "9999+".
 */
const most = 9999;

const Part = ({ row: { spareId, spareName, spareNo, spec, quantity, unit } }: CardProps<SparePartsController>) => (
  <DvInkWell class={style.part} onTap={() => void goSparePartsDetailPage(spareId)}>
    <span class={style.texts}>
      <span class={style.name}>{[spareName, spareNo].filter(Boolean).join(' | ')}</span>
      {spec && <span class={style.spec}>{spec}</span>}
    </span>
    {phrase(Number(quantity) > most ? `${most}+` : String(quantity ?? ''), unit ?? '')}
  </DvInkWell>
);

/**
 * Typing only stores the text. Submitting or cancelling restarts the list, which then asks with
 * the text as it stands.
 */
const Search = ({ controller }: { controller: SparePartsController }) => (
  <DvSearchBar
    value={controller.text}
    onChange={(text) => (controller.text = text)}
    onSubmit={controller.restart}
    onCancel={controller.restart}
  />
);

/** The spare parts of the plant, and how many there are. */
export const SparePartsPage = listPage(SparePartsController, Part, Search);
