/*
 * Opens a bottom sheet with a paged list of products and gives back the one that is tapped. The
 * sheet's close function travels as onChoose through the list's shared props to each card, so a
 * tap closes the sheet with that card's product. The pages come from the caller's ask function.
 */
import planIcon from 'assets/images/marks/number.svg';
import orderIcon from 'assets/images/marks/orderNumber.svg';
import productIcon from 'assets/images/marks/product.svg';
import lineIcon from 'assets/images/marks/productionLine.svg';
import numberIcon from 'assets/images/marks/productNumber.svg';
import timeIcon from 'assets/images/marks/time.svg';
import { Component } from 'preact';
import type { ListRetrospectEntity } from '@/entity/trace/TraceEntities';
import type { ApiResponse } from '@/network/ApiResponse';
import { listProps } from '@/page_kit/list/listProps';
import { PagedList } from '@/page_kit/list/PagedList';
import { titled } from '@/resources/punctuation';
import { S } from '@/resources/S';
import { DvBottomSheetManager } from '@/ui_kit/DvBottomSheet/DvBottomSheetManager';
import { DvCard } from '@/ui_kit/DvCard/DvCard';
import { DvRefreshList } from '@/ui_kit/DvRefreshList/DvRefreshList';
import { DvTagView } from '@/ui_kit/DvTagView/DvTagView';
import style from './chooseProduct.module.css';

interface Shared {
  onChoose: (product: ListRetrospectEntity) => void;
}
interface Props extends Shared {
  /** The first page is there already. */
  ask: (pageIndex: number) => Promise<ApiResponse<ListRetrospectEntity[]>>;
}

function ProductCard({ row: product, onChoose }: { row: ListRetrospectEntity } & Shared) {
  // The title falls back to the box code when productCode is null or empty, and the tag stands
  // only on a product of status '0'.
  const { product_code_2, box_code, in_product } = S.loaded;
  const { productCode, packingCode, status } = product;
  return (
    <DvCard
      title={productCode ? titled(product_code_2, productCode) : titled(box_code, packingCode)}
      tags={status === '0' && <DvTagView text={in_product} color="#73d13d" />}
      facts={[
        [
          [productIcon, product.productName ?? ''],
          [planIcon, product.planNo ?? ''],
        ],
        [
          [numberIcon, product.productNo ?? ''],
          [lineIcon, product.machineName ?? ''],
        ],
        [
          [timeIcon, product.productionTime ?? ''],
          [orderIcon, product.orderNo ?? ''],
        ],
      ]}
      onTap={() => onChoose(product)}
    />
  );
}

class Products extends Component<Props> {
  /**
   * Takes the ask function once, when the component is created, so a later render with another one
   * changes nothing. The rows live in this list and not in the component's state, which is why its
   * callback has to force the render.
   */
  private readonly list = new PagedList<ListRetrospectEntity>(this.props.ask, () => this.forceUpdate());

  override componentDidMount() {
    // Starts the first load once the component is mounted, so that the list's callback has
    // something to render again.
    void this.list.refresh();
  }

  override render({ onChoose }: Props) {
    const { onLoad, hasMore, empty } = listProps(this.list);
    // Where listProps gives nothing to show for an empty list, a bare element is passed instead.
    return (
      <div class={style.products}>
        <DvRefreshList
          rows={this.list.rows}
          row={ProductCard}
          shared={{ onChoose }}
          onLoad={onLoad}
          hasMore={hasMore}
          empty={empty || <i />}
        />
      </div>
    );
  }
}

/** Lets the user say which one he means, where a code has led to several. */
export const chooseProduct = (ask: Props['ask']) =>
  DvBottomSheetManager.showBottomSheet<ListRetrospectEntity>(S.loaded.please_choose, (close) => (
    <Products ask={ask} onChoose={close} />
  ));
