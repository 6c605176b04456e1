/*
 * Joins the trace controller, a search bar and a card into one list page. The bar shows the text
 * last searched for and starts a new search by typing or scanning.
 */
import scanner from 'assets/images/common/scanBlue.svg';
import { type CardProps, listPage } from '@/page_kit/list/listPage';
import { S } from '@/resources/S';
import { DvIconButton } from '@/ui_kit/DvIconButton/DvIconButton';
import { DvSearchBar } from '@/ui_kit/DvSearchBar/DvSearchBar';
import { parts } from './parts';
import { ProductTraceController } from './ProductTraceController';

const CodeBar = ({ controller }: { controller: ProductTraceController }) => (
  <DvSearchBar
    value={controller.text}
    hint={S.loaded.scan_or_input_product_only_code_find}
    onTap={() => void controller.typeCode()}
  >
    <DvIconButton icon={scanner} label={S.loaded.scan_code} onTap={() => void controller.scanCode()} />
  </DvSearchBar>
);

function Card({ row, tab, controller }: CardProps<ProductTraceController>) {
  // The controller builds its tabs from this same map, so the id is found; an id from elsewhere
  // would make the destructuring throw.
  const { Card: Part } = parts.get(tab)!;
  return <Part row={row} controller={controller} />;
}

export const ProductTracePage = listPage(ProductTraceController, Card, CodeBar);
