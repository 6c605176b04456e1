/*
 * Builds the form rows that say which products, machines, moulds or procedures something is for.
 * `kindsHere` picks the kinds for the plant type, `pickers` knows the page on which each is
 * chosen, and `applicabilityRows` joins them. The rows watch one another: before a picker opens,
 * the values of the other rows decide whether it may return several things.
 */
import { AccountUtils } from '@/account/AccountUtils';
import { partsOf, several, type Several } from '@/page_kit/form/choose';
import { S } from '@/resources/S';
import {
  type ChooseDeviceArgs,
  goChooseDevicePage,
  goChooseMoldPage,
  goChooseProcedurePage,
  goChooseProductPage,
} from '@/router/ChooseRoute';
import { goSelectProductPage } from '@/router/ProductRoute';
import { type Choice, select, type SelectRow } from '@/ui_kit/DvForm/DvFormEntity';

/** What documents and backups can be for. */
type Kind = 'product' | 'machine' | 'mould' | 'procedure';
export type ApplicabilityRow = SelectRow<Several<Choice>>;

/** Those of this plant type, in the order in which they show, and what they are called. */
export function kindsHere(): [kind: Kind, title: string][] {
  const t = S.loaded;
  // There are three kinds at a time: moulding plants get moulds in the place where others get
  // procedures.
  return [
    ['product', t.suit_product],
    ['machine', AccountUtils.isAssembleMode() ? t.applicable_production_line_label : t.spare_device],
    AccountUtils.isImmMode() ? ['mould', t.spare_mold] : ['procedure', t.suit_procedure],
  ];
}

interface Picker {
  title: () => string;
  open: (args: {
    title: string;
    isSingleChoose: boolean;
    chosenData: Choice[];
    ignoreData?: Choice[];
  }) => Promise<Choice[] | undefined>;
}
const pickers: Record<Kind, Picker> = {
  product: {
    title: () => S.loaded.choose_apply_product,
    async open({ isSingleChoose, ...args }) {
      // Several products and a single one are chosen on different pages. The second gives back one
      // product, which is wrapped to fit the common type; undefined is passed on as it is.
      if (!isSingleChoose) return goChooseProductPage(args);
      const product = await goSelectProductPage(args);
      return product && [product];
    },
  },
  machine: {
    title: () => (AccountUtils.isAssembleMode() ? S.loaded.choose_apply_product_line_label : S.loaded.choose_apply_device_label),
    open: (args) => goChooseDevicePage({ ...args, isShowUnderRepair: false }),
  },
  mould: {
    title: () => S.loaded.choose_apply_mold_text,
    open: (args) => goChooseMoldPage({ ...args, isShowUnderRepair: false, isShowAllSelectBtn: true }),
  },
  procedure: { title: () => S.loaded.choose_apply_procedure, open: goChooseProcedurePage },
};

interface Rules {
  /** What is not offered. */
  ignored?: (kind: Kind) => Choice[];
  /** Which machines are offered. */
  machines?: ChooseDeviceArgs;
}

/** Rows that say what something is for, by kind. Only one of them can hold several things. */
export function applicabilityRows(valueOf: (kind: Kind) => Several<Choice> | null, { ignored, machines }: Rules = {}) {
  const rows = kindsHere().map(([kind, title]): [Kind, ApplicabilityRow] => {
    // Runs only on a tap, when `rows` is complete, and so may refer to the list it is itself part
    // of.
    const choose: ApplicabilityRow['choose'] = async ({ value }) => {
      const others = rows.filter(([other]) => other !== kind);
      // Spreading `false` or undefined adds nothing, so `machines` counts for the machine row
      // only. The keys after it win over equal ones in it, and the picker then sets
      // `isShowUnderRepair` itself.
      const chosen = await pickers[kind].open({
        ...(kind === 'machine' && machines),
        title: pickers[kind].title(),
        isSingleChoose: others.some(([, row]) => partsOf(row.value).length > 1),
        chosenData: partsOf(value),
        ignoreData: ignored?.(kind),
      });
      // Undefined is handed on, while an empty list is truthy and becomes a value.
      return chosen && several(chosen);
    };
    return [kind, select(title, choose, { value: valueOf(kind) })];
  });
  // Holds only the kinds of this plant, although the type admits any key: a moulding plant has no
  // `procedure` entry, the others no `mould`.
  return Object.fromEntries(rows) as Record<string, ApplicabilityRow>;
}
