import { Navigator } from '@/core_kit/pages/Navigator';
import type { ProductColorEntity } from '@/entity/choose/ProductColorEntity';
import type { ProductEntity } from '@/entity/choose/ProductEntity';
import type { RouteEntity } from '@/entity/choose/RouteEntity';

export const goProductRecordListPage = () => Navigator.push('/ProductRecordListPage');

/** Closed with true when a product was added. */
export const goAddProductPage = () => Navigator.push('/AddProductPage');

export interface ProductDetailArgs {
  productId: string | null;
  /** True unless said otherwise. */
  canEdit?: boolean;
  /** The product can be edited, but not deleted. */
  onlyEdit?: boolean;
}
/** Closed with true when the product was changed or deleted. */
export const goProductDetailPage = (args: ProductDetailArgs) => Navigator.push('/ProductDetailPage', args);

export interface SelectProductArgs {
  title?: string;
  /** What this mould makes comes first. */
  mouldId?: string | null;
  /** True offers only what is put together from other products, false only the rest. */
  isFilterBom?: boolean;
  ignoreData?: Pick<ProductEntity, 'id' | 'name'>[];
}
/** One product; `goChooseProductPage` gives several. */
export const goSelectProductPage = (args: SelectProductArgs = {}) =>
  Navigator.push('/SelectProductPage', args) as Promise<ProductEntity | undefined>;

export interface ProductColorArgs {
  /** The colours that users have made up in the same form. Keep them there, and hand them in again. */
  addColors: ProductColorEntity[];
  /** Joined by commas. */
  defaultColorIds?: string | null;
  /** Offers the colours of this product, in place of all. */
  productId?: string | null;
}
/** Several colours. Those that were made up come back too, also when they are not chosen: `isSelect` says which are. */
export const goProductColorPage = (args: ProductColorArgs) =>
  Navigator.push('/SelectProductColorPage', args) as Promise<ProductColorEntity[] | undefined>;

export interface OnlyProductColorArgs {
  /** The colours that users have made up in the same form: the page adds to them, and takes away. */
  addColors: ProductColorEntity[];
  productId: string | null;
}
/** One colour: those of the product come first. */
export const goSelectOnlyProductColorPage = (args: OnlyProductColorArgs) =>
  Navigator.push('/SelectOnlyProductColorPage', args) as Promise<ProductColorEntity | undefined>;

export interface ProcessRouteArgs {
  /** Its routes come first. */
  productId?: string | null;
  /** Those that are chosen already, joined by commas. */
  routeIds?: string | null;
  /** One route is chosen, not several. */
  isOnly?: boolean;
  /** Offers to choose none: a route without an id. */
  isShowWu?: boolean;
  /** Offers also what nobody has approved yet. */
  isCancelExamFilter?: boolean;
}
export const goProcessRoutePage = (args: ProcessRouteArgs = {}) =>
  Navigator.push('/SelectProcessRouteView', args) as Promise<RouteEntity[] | undefined>;
