/*
 * Holds two cards, one led by the machine's picture and one by the product's, with the small parts
 * they share. Each card gets a row and hands it on to Urgent, Progress and, in the second, Cycle.
 * The plant type is asked of AccountUtils at each drawing and decides the placeholder, the heating
 * mark and the unit of the cycle time.
 */
import urgentFlag from 'assets/images/common/ic_jiaji_fill.png';
import heatingOff from 'assets/images/home/ic_jiare_off.png';
import heatingOn from 'assets/images/home/ic_jiare_on.png';
import cncMachine from 'assets/images/home/pic_cnc_shebei_white_64.png';
import cncProduct from 'assets/images/home/pic_cnc_yuanjiao_white_64.png';
import immMachine from 'assets/images/home/pic_zusu_shebei_white_64.png';
import immProduct from 'assets/images/home/pic_zusu_yuanjiao_white_64.png';
import assemblyMachine from 'assets/images/home/pic_zuzhuang_shebei_white_64.png';
import assemblyProduct from 'assets/images/home/pic_zuzhuang_yuanjiao_white_64.png';
import { AccountUtils } from '@/account/AccountUtils';
import { DvImage } from '@/core_kit/DvImage';
import { FilePreviewUtil } from '@/core_kit/FilePreviewUtil';
import { S } from '@/resources/S';
import { DvHorizontalProgressBar } from '@/ui_kit/DvHorizontalProgressBar/DvHorizontalProgressBar';
import { cardClass, type Props } from './BriefCell';
import style from './PictureCells.module.css';

/**
 * Placeholders by plant type, for a card that shows the machine.
 */
const machinePictures = { IMM: immMachine, CNC: cncMachine, ASSEMBLY: assemblyMachine };
/**
 * The same for a card that shows the product; both tables need an entry for each value of
 * getSystemType.
 */
const productPictures = { IMM: immProduct, CNC: cncProduct, ASSEMBLY: assemblyProduct };
/**
 * Only the string '1' counts as urgent; otherwise nothing is drawn.
 */
const Urgent = ({ row }: Props) => (row.urgent === '1' ? <img class={style.mark} src={urgentFlag} alt="" /> : null);

/**
 * One picture is shown on the card, but a tap may open several, hence the two separate keys.
 */
interface PictureProps {
  /**
   * The single key for the card itself; null where the row has no picture.
   */
  shownKey: string | null;
  /** What a tap shows in full: keys joined by commas. */
  keys: string | null;
  /**
   * The image handed to DvImage beside the key, chosen by plant type.
   */
  placeholder: string;
}

const Picture = ({ shownKey, keys, placeholder }: PictureProps) => {
  // The list is split only at the tap. Keys 'a,b' become two entries of type oss, in that order;
  // null is turned into an empty string first, since split needs one.
  const preview = () => FilePreviewUtil.previewImg((keys ?? '').split(',').map((imgKey) => ({ type: 'oss', imgKey })));
  return <DvImage type="oss" imgKey={shownKey} placeholder={placeholder} class={style.picture} onTap={preview} />;
};

/** How much of the plan is done, and the card's last field. */
const Progress = ({ row }: Props) => (
  <div class={style.progress}>
    <DvHorizontalProgressBar value={Number(row.finishNumber)} maxValue={Number(row.planNumber)} />
    <span class={style.blue}>{row.T3}</span>
  </div>
);

/** The machine's picture, its name and what it does. */
export const ShowCell = ({ row }: Props) => {
  // The heating mark needs three things: an injection plant, isFourG of '1' and a status that is
  // not null. A status of '1' then shows the picture for on, and another value the one for off.
  const hasHeating = AccountUtils.isImmMode() && row.isFourG === '1' && row.electricHeatStatus !== null;
  return (
    <div class={cardClass(row, style.show!)}>
      <Picture keys={row.pic} shownKey={row.pic} placeholder={machinePictures[AccountUtils.getSystemType()]} />
      <div class={style.column}>
        <div class={style.name}>
          <span class={style.oneLine}>{row.deviceName}</span>
          {hasHeating && <img class={style.mark} src={row.electricHeatStatus === '1' ? heatingOn : heatingOff} alt="" />}
          <Urgent row={row} />
        </div>
        <div class={`${style.twoLines} ${style.small}`}>{row.T2}</div>
        <Progress row={row} />
      </div>
    </div>
  );
};

/** The cycle time, as the plant type counts it. */
function Cycle({ row: { cyclePeriod, standardCycle } }: Props) {
  // Assembly plants have no cycle time on the card, so the lines below deal with the other two
  // types only.
  if (AccountUtils.isAssembleMode()) return null;
  // The period is taken as seconds; CNC plants see it in minutes.
  const inMinutes = AccountUtils.isCncMode();
  // Dividing by 0.6, rounding and dividing by 100 gives minutes with two decimals: '45' becomes 75
  // and then 0.75 min, and a negative period becomes 0. Elsewhere the period is shown as it came,
  // or '-' when empty, and injection plants add the standard cycle after a slash.
  return (
    <span class={style.cycle}>
      {S.loaded.period_time}: <b>{inMinutes ? Math.round(Math.max(Number(cyclePeriod), 0) / 0.6) / 100 : cyclePeriod || '-'}</b>
      {AccountUtils.isImmMode() && <i> / {standardCycle || '-'}</i>}
      {inMinutes ? ' min' : ' s'}
    </span>
  );
}

/** The product's picture, the plan and the cycle time. */
export const NormCell = ({ row }: Props) => (
  <div class={cardClass(row, style.norm!)}>
    <div class={style.product}>
      <Picture
        keys={row.allProductPic || row.productImg}
        shownKey={row.productImg}
        placeholder={productPictures[AccountUtils.getSystemType()]}
      />
      <span class={style.oneLine}>{row.deviceName}</span>
    </div>
    <div class={style.sheet}>
      <div class={style.name}>
        <span class={style.twoLines}>{row.T2}</span>
        <Urgent row={row} />
      </div>
      <div class={style.plan}>
        <span class={style.oneLine}>{S.loaded.pass_plan}:</span>
        <span>
          <b>{row.finishNumber || '-'}</b>
          <i> / {row.planNumber || '-'}</i>
        </span>
        <Cycle row={row} />
      </div>
      <Progress row={row} />
    </div>
  </div>
);
