/*
 * Builds the column descriptions that trading lists share. The name and model columns fit several
 * kinds of record, and `offerColumns` puts them into the full set for offers. Its two callbacks
 * let the caller decide the tag and the quantity, while price and trend are read from the offer
 * itself.
 */
import type { OfferEntity } from '@/entity/trading/OfferEntity';
import { S } from '@/resources/S';
import { DvTagView } from '@/ui_kit/DvTagView/DvTagView';
import { isFloating, priceOf } from './amounts';
import type { Column } from './ColumnsController';
import style from './columns.module.css';

/**
 * Just the fields these two columns read, so that deals can use them as well as offers.
 */
type Goods = Pick<OfferEntity, 'productName' | 'model' | 'brandName'>;

export const nameColumn = (share: number): Column<Goods> => ({
  title: S.loaded.variety,
  share,
  draw: ({ productName }) => <span class={style.text}>{productName}</span>,
});

export const modelColumn = (share: number): Column<Goods> => ({
  title: S.loaded.model_and_brand_label,
  share,
  draw: ({ model, brandName }) => (
    <>
      <span class={style.text}>{model}</span>
      <small class={`${style.text} ${style.second}`}>{brandName}</small>
    </>
  ),
});

/**
 * Zero has no entry, and a null trend is looked up as zero, so both leave the price without colour
 * class or arrow.
 */
const trends = new Map([
  [1, { look: style.rises, sign: '↑' }],
  [-1, { look: style.falls, sign: '↓' }],
]);

/** What is offered, at a price that may move. */
export function offerColumns(
  tagOf: (offer: OfferEntity) => string | null,
  quantityOf: (offer: OfferEntity) => string | null,
): Column<OfferEntity>[] {
  const { unit_price, order_able_qty_label } = S.loaded;
  // Kept apart because its `draw` is used again inside the wider cell that adds the tag.
  const name = nameColumn(104);
  return [
    {
      ...name,
      draw: (offer) => (
        <>
          {name.draw(offer)}
          <DvTagView text={tagOf(offer)} color={isFloating(offer) ? 'var(--active)' : 'var(--grey)'} />
        </>
      ),
    },
    modelColumn(96),
    {
      title: unit_price,
      share: 84,
      align: 'end',
      draw: (offer) => {
        const trend = trends.get(offer.trend ?? 0);
        return (
          <span class={`${style.price} ${trend?.look ?? ''}`}>
            {priceOf(offer) ?? '0.0'}
            <i class={style.sign}>{trend?.sign}</i>
          </span>
        );
      },
    },
    { title: order_able_qty_label, share: 70, align: 'end', draw: quantityOf },
  ];
}
