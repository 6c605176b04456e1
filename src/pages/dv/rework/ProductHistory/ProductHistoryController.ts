/*
 * Lists what a product has gone through, under one tab for its materials and another for its
 * stations. The chosen tab goes to the server with the product, and the matching list of the
 * answer is turned into passages, each a ready set of rows under a header of step name and number.
 * Both kinds share this shape, so the page can draw them alike.
 */
import type { MaterialInfoModel, ReworkedProduct, StationInfoModel } from '@/entity/rework/ReworkEntities';
import { ReworkApi } from '@/network/api/ReworkApi';
import { ListController } from '@/page_kit/list/ListController';
import { RecordLists } from '@/page_kit/list/RecordLists';
import { measuredRows } from '@/page_kit/record/measuredRows';
import { S } from '@/resources/S';
import { detail, type DvFormEntity, header } from '@/ui_kit/DvForm/DvFormEntity';
import { productOf } from '../reworkRows';

/** What a product has gone through in one step. */
interface Passage {
  rows: DvFormEntity[];
}
const titleOf = ({ processName, processNo }: MaterialInfoModel | StationInfoModel) =>
  header(`${processName ?? ''} | ${processNo ?? ''}`);

/**
 * The material's name stands once, and its codes follow as rows with an empty label, so they read
 * as belonging to it.
 */
const materialsIn = (step: MaterialInfoModel): Passage => ({
  rows: [
    titleOf(step),
    ...(step.materialBindList ?? []).flatMap(({ materialName, materialBindCodes }) => [
      detail(S.loaded.material_info_name, materialName),
      ...(materialBindCodes ?? []).map(({ materialOnlyCode }) => detail('', materialOnlyCode)),
    ]),
  ],
});
function stationOf(station: StationInfoModel): Passage {
  const { time_label, station_operator, station_product_code_forward, station_product_code_after } = S.loaded;
  return {
    rows: [
      titleOf(station),
      detail(time_label, station.createDate),
      detail(station_operator, station.operatorName),
      detail(station_product_code_forward, station.productCodeBefore),
      detail(station_product_code_after, station.productCodeAfter),
      ...measuredRows(station),
    ],
  };
}

/**
 * These ids serve twice: they tell the tabs apart and are sent to the server as the kind of
 * information wanted.
 */
const [materials, stations] = ['1', '2'] as const;

/** Which material a product got, and which stations it has passed. */
export class ProductHistoryController extends ListController<Passage, ReworkedProduct> {
  readonly title = S.loaded.product_info;
  private readonly product = productOf(this);
  readonly lists = new RecordLists<Passage>(
    this,
    (_, tab) => this.ask(tab),
    () => [
      { id: materials, title: S.loaded.wl_info_label },
      { id: stations, title: S.loaded.product_miss },
    ],
  );

  private async ask(tab: string) {
    const { data, ...response } = await this.send(ReworkApi.getProductInfo(this.product, tab));
    const passages = tab === materials ? data?.materialInfoList?.map(materialsIn) : data?.stationInfoList?.map(stationOf);
    // The rest of the response is passed on as it came; a missing list becomes an empty one, so
    // the list always gets an array.
    return { ...response, data: passages ?? [] };
  }
}
