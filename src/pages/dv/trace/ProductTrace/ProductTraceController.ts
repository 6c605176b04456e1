import { untilBack } from '@/core_kit/overlay/untilBack';
import type { ListRetrospectEntity } from '@/entity/trace/TraceEntities';
import { TraceApi } from '@/network/api/TraceApi';
import { readResponse } from '@/network/ApiResponse';
import { ListController } from '@/page_kit/list/ListController';
import { RecordLists } from '@/page_kit/list/RecordLists';
import { ScanCodeUtils } from '@/page_kit/scan/ScanCodeUtils';
import { ScanParseUtil } from '@/page_kit/scan/ScanParseUtil';
import { S } from '@/resources/S';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import { chooseProduct } from './chooseProduct';
import { parts } from './parts';

/** What a single product has gone through, found by its code or by that of its box. */
export class ProductTraceController extends ListController<object> {
  readonly title = S.loaded.product_date_back;
  /** What was searched for last. */
  text = '';
  private product?: ListRetrospectEntity;
  readonly lists = new RecordLists<object>(
    this,
    (_, tab) => this.ask(tab),
    () => [...parts].map(([id, { title }]) => ({ id, title: title() })),
  );

  private async ask(tab: string) {
    if (!this.product) return readResponse<object[]>({ code: '1' });
    const { list, isPacked } = parts.get(tab)!;
    const { data, ...answer } = await this.send(TraceApi.productRetrospect(this.product, tab, isPacked));
    return { ...answer, data: data?.[list] ?? [] };
  }

  readonly typeCode = () =>
    this.once(() =>
      DvDialog.showInputDialog(S.loaded.please_input_product_only_code, {
        value: this.text,
        accept: (text) => this.find(text.trim()),
      }),
    );
  readonly scanCode = () =>
    this.once(async () => {
      const code = await ScanCodeUtils.scanText();
      if (code) await this.find(ScanParseUtil.parsePackingBoxLabel(code) ?? '');
    });

  /** The product before shows, with its code, until it is known which one comes next. Holds false when that is not known. */
  private async find(text: string) {
    let product: ListRetrospectEntity | undefined;
    if (text) {
      const pageOf = (pageIndex: number) => this.send(TraceApi.listRetrospect(text, pageIndex));
      const first = await untilBack(pageOf(1));
      if (first?.code !== '1') return false;
      const [found, another] = first.data ?? [];
      product = another ? await chooseProduct(async (pageIndex) => (pageIndex === 1 ? first : pageOf(pageIndex))) : found;
      if (found && !product) return false; // the user has changed his mind
    }
    this.text = text;
    this.product = product;
    this.restart();
    return true;
  }
}
