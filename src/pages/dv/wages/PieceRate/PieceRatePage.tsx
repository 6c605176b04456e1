/*
 * Draws a list of piece-rate pay in which a row is either a summary with a trend chart and a
 * total, or one day that unfolds into its products. Row picks the view by the row's class, and
 * listPage joins it with the controller. Data flows down from the controller's rows; the way back
 * is opening a day or retrying its products, for which DayView hands the controller the day entity
 * itself, as that holds isOpen, products and failure.
 */
import amount from 'assets/images/marks/amount.svg';
import machine from 'assets/images/marks/machine.svg';
import type { PieceRateEntity, ShowPersonaEntity } from '@/entity/wages/WageEntities';
import { sumTo } from '@/page_kit/amount/decimals';
import { type CardProps, listPage } from '@/page_kit/list/listPage';
import { ListFailure } from '@/page_kit/ListFailure';
import { S } from '@/resources/S';
import { DvChartLine } from '@/ui_kit/DvChartLine/DvChartLine';
import { DvExpandGroup } from '@/ui_kit/DvExpandGroup/DvExpandGroup';
import { DvIconTagView } from '@/ui_kit/DvIconTagView/DvIconTagView';
import { PieceRateController, Summary } from './PieceRateController';
import style from './PieceRatePage.module.css';

const money = (...pays: (string | null)[]) => sumTo(2, pays);
/** Month and day. */
const short = (day: string | null) => day?.slice(5) ?? '';

const Line = ({ texts, class: own = '' }: { texts: string[]; class?: string }) => (
  <div class={`${style.line} ${own}`}>
    {texts.map((text) => (
      <span key={text}>{text}</span>
    ))}
  </div>
);

function SummaryView({ days, single }: Summary) {
  const { piece_rate_trend_chart, date, wages, amount_to } = S.loaded;
  const points = days.map(({ day, piecePay }) => ({ label: short(day), value: Number(sumTo(1, [piecePay])) }));
  // Without days, a given single becomes the label of one point at 0, so the line is not left
  // without points.
  if (!points.length && single) points.push({ label: single, value: 0 });
  return (
    <section class={style.summary}>
      <h2>{piece_rate_trend_chart}</h2>
      <DvChartLine
        label={piece_rate_trend_chart}
        width={414}
        height={280}
        maxValue={0}
        labelCount={8}
        lines={[{ color: '#0a84ff', points }]}
      />
      <Line texts={[date, wages]} class={`${style.plain} ${style.head}`} />
      <Line texts={[amount_to, money(...days.map(({ piecePay }) => piecePay))]} class={style.plain} />
    </section>
  );
}

const Product = ({ product: { productName, productCode, piecePay, machineName, standardNum } }: { product: PieceRateEntity }) => (
  <div class={style.product}>
    <span>{[productName, productCode].filter(Boolean).join(' | ')}</span>
    <b>{money(piecePay) + S.loaded.price_unit}</b>
    <DvIconTagView icon={machine} text={machineName ?? ''} />
    <DvIconTagView icon={amount} text={standardNum ?? ''} />
  </div>
);

function DayView({ day, controller }: { day: ShowPersonaEntity; controller: PieceRateController }) {
  const pay = money(day.piecePay);
  const texts = [short(day.day), pay];
  // A pay that comes to zero, such as '0.00', is falsy as a number, so that day is a plain line
  // that cannot unfold.
  if (!Number(pay)) return <Line texts={texts} class={style.plain} />;
  // A failure counts once it is not undefined, so a null or empty reason still shows the retry.
  return (
    <DvExpandGroup header={<Line texts={texts} />} expanded={day.isOpen} onChange={(isOpen) => controller.open(day, isOpen)}>
      {day.failure !== undefined && <ListFailure reason={day.failure} onRetry={() => void controller.readProducts(day)} />}
      {day.products?.map((product, i) => (
        <Product key={i} product={product} />
      ))}
    </DvExpandGroup>
  );
}

/**
 * Spreading hands over own fields only, so days and single must be such fields of Summary, not
 * getters on its class.
 */
const Row = ({ row, controller }: CardProps<PieceRateController>) =>
  row instanceof Summary ? <SummaryView {...row} /> : <DayView day={row} controller={controller} />;

export const PieceRatePage = listPage(PieceRateController, Row);
