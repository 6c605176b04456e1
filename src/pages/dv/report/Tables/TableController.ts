import { NavigateNativeUtil, OrientationMode } from '@/core_kit/host/NavigateNativeUtil';
import { joinPages, type LmtReportEntity } from '@/entity/report/LmtReportEntity';
import type { ApiRequest } from '@/network/Api';
import { ListController } from '@/page_kit/list/ListController';
import { RecordLists, type Tab, whole } from '@/page_kit/list/RecordLists';
import type { Sorting } from '@/page_kit/record/LmtTable';
import type { ChartPoint } from '@/ui_kit/DvChartLine/chartFrame';
import type { Figure } from '../lines';

/** What stands over a table: the figure that matters, and a line of what the table is about. */
export interface Summary {
  figure?: Figure;
  points: ChartPoint[];
  /** A dashed line across the others. */
  average?: number;
  unit?: string;
}

/** A report that is one table, or one for each tab. */
export abstract class TableController<Args extends object = object> extends ListController<LmtReportEntity, Args> {
  readonly lists = new RecordLists<LmtReportEntity>(
    this,
    async (page, tab) => {
      const response = await this.send(this.ask(page, tab));
      return { ...response, data: response.data && [response.data] };
    },
    () => this.tabs,
  );
  /** A wide one can be read with the phone on its side. */
  protected readonly isWide: boolean = false;
  sorting?: Sorting;

  protected get tabs(): Tab[] {
    return whole;
  }
  /** One page of the table. */
  protected abstract ask(page: number, tab: string): ApiRequest<LmtReportEntity>;

  /** The table as it shows. */
  protected get table() {
    return joinPages(this.lists.get(this.lists.shown!)?.rows ?? []);
  }
  get summary(): Summary | undefined {
    return undefined;
  }
  /** Lets the user sort, where the server can. */
  readonly onSort?: (sorting: Sorting) => void = undefined;

  override onInit() {
    super.onInit();
    if (this.isWide) void NavigateNativeUtil.setOrientationMode(OrientationMode.auto);
  }
  override onClose() {
    if (this.isWide) void NavigateNativeUtil.setOrientationMode(OrientationMode.portrait);
  }
}
