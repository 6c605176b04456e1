/*
 * Builds a row for choosing further products of one mould, together with the check that decides
 * whether the row shows. The caller runs check after its product, mould or output has changed.
 * Both parts call made anew, so they work on the values of that moment. The answer ends up in
 * isAllowed, which the row reads to know whether it is absent.
 */
import { DvToast } from '@/core_kit/DvToast';
import { TaskFormApi } from '@/network/api/TaskFormApi';
import { several, type Several } from '@/page_kit/form/choose';
import type { AskingPage } from '@/page_kit/Questions';
import { S } from '@/resources/S';
import { goChooseProductPage } from '@/router/ChooseRoute';
import { clear, select, type Choice } from '@/ui_kit/DvForm/DvFormEntity';

interface Made {
  product: Choice | null;
  mould: Choice | null;
  output: string | null;
}

/** The other products that come out of the mould: each of them gets a task as well. Shows where the server allows it. */
export function sameMouldRow(page: AskingPage, made: () => Made) {
  const { same_mold_product_create_task_label, same_mold_product_create_task_tips_label, public_choose_hint, mold_name } =
    S.loaded;
  let isAllowed = false;

  const choose = async ({ value }: { value: Several<Choice> | null }) => {
    const { product, mould } = made();
    // The products are looked up by the mould's id, so without a mould the user gets a hint
    // instead of a page.
    if (!mould) {
      DvToast.showNormal(public_choose_hint(mold_name));
      return undefined;
    }
    const chosen = await goChooseProductPage({ chosenData: value?.all, mouldId: mould.id, ignoreData: product ? [product] : [] });
    return chosen && several<Choice>(chosen);
  };
  const row = select<Several<Choice>>(same_mold_product_create_task_label, choose, {
    key: 'sameMoldPartId',
    tip: same_mold_product_create_task_tips_label,
    absent: () => !isAllowed,
    onChange(chosen) {
      if (!chosen?.id) clear(row); // he has taken all of them off again
    },
  });
  const allow = (allowed: boolean) => {
    isAllowed = allowed;
    // Products picked while the row was shown must not stay behind in a hidden row.
    if (!allowed) clear(row);
    page.update();
  };

  /** After a change of product, mould or output. */
  function check() {
    const { product, mould, output } = made();
    // Comes before the early returns, so that an earlier question is given up even where no new
    // one follows.
    page.questions.drop(row);
    if (!product || !mould) return allow(false);
    if (!output) return;
    const request = TaskFormApi.isSameMoldTask({ productId: product.id, mouldId: mould.id, output });
    const otherwise = { isSameMoldTask: false };
    // Anything but a plain true, such as null or a missing field, hides the row.
    void page.questions.ask(row, request, ({ isSameMoldTask }) => allow(isSameMoldTask === true), { otherwise });
  }
  return { row, check };
}
