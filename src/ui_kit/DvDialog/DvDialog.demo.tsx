/*
 * Opens the dialogs of `DvDialog` from buttons, from a plain question to lists and tiles. No
 * example passes `accept`, so no work of a caller keeps a dialog open after an answer.
 */
import { S } from '@/resources/S';
import { DemoOpener } from '../DemoOpener';
import { DvDialog } from './DvDialog';

/**
 * Objects, not strings: without a `nameConvert`, the tiles get their text through `titleOf`. One
 * name is much longer than the rest, to show how a tile copes with it.
 */
const reasons = ['缩水', '飞边', '气泡', '划伤', '色差', '变形（超出图纸公差）', '缺胶', '熔接痕', '顶白', '黑点'].map(
  (title) => ({ title }),
);
/**
 * Built once when the module loads, and numbered from 1. The same array serves both list examples,
 * cut to its first three entries or whole.
 */
const customers = Array.from({ length: 5000 }, (_, i) => `澄湖电器 ${i + 1}`);

/**
 * Each example is a function, so its texts are read from `S.loaded` when it is drawn, not when the
 * module loads.
 */
export default {
  'asks, tells': () => (
    <>
      <DemoOpener
        text={S.loaded.cancel}
        open={() =>
          DvDialog.showConfirmDialog(S.loaded.sure_to_delete_the_apply_of_unqualified_product, { title: S.loaded.delete })
        }
      />
      <DemoOpener text={S.loaded.me_is_know} open={() => DvDialog.showMsgDialog(S.loaded.qrcode_refresh_again_hint)} />
    </>
  ),
  'a text': () => (
    <DemoOpener
      text={S.loaded.suspend_reason}
      open={() =>
        DvDialog.showInputDialog(S.loaded.suspend_reason, { multiline: true, emptyHint: S.loaded.reason_can_not_be_null })
      }
    />
  ),
  'a text and a decision': () => (
    <DemoOpener
      text={S.loaded.check_label}
      open={() =>
        DvDialog.showDecisionDialog(S.loaded.check_label, [S.loaded.fix_no_pass, S.loaded.pass_text], {
          leaveText: S.loaded.cancel,
          hint: S.loaded.input_pass_or_not_pass_reason_hint,
        })
      }
    />
  ),
  'a number': () => (
    <DemoOpener
      text={S.loaded.inspection_quantity}
      open={() => DvDialog.showStepNumberDialog(S.loaded.inspection_quantity, 12)}
    />
  ),
  'one of a few, one of thousands': () => (
    <>
      <DemoOpener text="3" open={() => DvDialog.showListDialog(customers.slice(0, 3))} />
      <DemoOpener text="5000" open={() => DvDialog.showListDialog(customers)} />
    </>
  ),
  'one tile, several tiles': () => (
    <>
      <DemoOpener text={S.loaded.bad_reason} open={() => DvDialog.showReasonDialog(S.loaded.bad_reason, reasons)} />
      <DemoOpener
        text={S.loaded.reject_detail}
        open={() => DvDialog.showChooseDialog(S.loaded.reject_detail, reasons, { isChosen: ({ title }) => title === '飞边' })}
      />
    </>
  ),
};
