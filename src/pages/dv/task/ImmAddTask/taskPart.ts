import type { ImmBOMChildProductEntity } from '@/entity/task/ImmBOMChildProductEntity';
import type { AskingPage } from '@/page_kit/Questions';
import { materialRows } from '@/page_kit/task/materialRows';
import { mouldAndMachine } from '@/page_kit/task/mouldAndMachine';
import { assignedPiecesRow, piecesOf } from '@/page_kit/task/piecesRow';
import { S } from '@/resources/S';
import type { ChosenDevice } from '@/router/ChooseRoute';
import { choiceOf, clear, select, type Choice } from '@/ui_kit/DvForm/DvFormEntity';
import { sameMouldRow } from './sameMouldRow';

interface Options {
  /** The part of a product that the task makes, unless it makes the product itself. */
  child?: ImmBOMChildProductEntity;
  /** What the form asks for. */
  whole: () => { product: Choice | null; pieces: number | null };
  onMould: () => unknown;
  onMachine: (machine: ChosenDevice) => unknown;
  /** Its end is to be reckoned anew. */
  onQuantity: () => unknown;
}

/** What one task makes, with which mould, on which machine and of what. */
export type TaskPart = ReturnType<typeof taskPart>;
export function taskPart(page: AskingPage, { child, whole, onMould, onMachine, onQuantity }: Options) {
  const name = choiceOf(child?.productName, child?.productId);
  const getProduct = () => (child ? name : whole().product);
  const productId = () => getProduct()?.id;

  const product = select(S.loaded.son_product, null, { key: 'productId', required: true, absent: !child, value: name });
  const quantity = assignedPiecesRow({
    key: 'taskQty',
    absent: !child,
    onChange() {
      weigh();
      onQuantity();
    },
  });
  const pieces = () => (child ? piecesOf(quantity) : whole().pieces);

  const made = mouldAndMachine(page, {
    productId,
    record: child,
    onMould() {
      clear(sameMould.row);
      sameMould.check();
      onMould();
    },
    onMachine(machine) {
      sameMould.check();
      onMachine(machine);
    },
    onOutput() {
      sameMould.check();
      onQuantity();
    },
  });
  const { mould, output, machine, position, insert, models } = made.rows;
  const sameMould = sameMouldRow(page, () => ({
    product: child ? null : whole().product,
    mould: mould.value,
    output: output.value,
  }));
  const { rows: material, forget, read, weigh, readColor } = materialRows(page, { productId, pieces });

  return {
    child,
    product,
    quantity,
    mould,
    output,
    machine,
    /** The rows that stand above those that are the same for all parts, and below them. */
    upper: { product, quantity, mould, output, machine, sameMould: sameMould.row },
    lower: { ...material, position, insert, models },
    getProduct,
    weigh,
    /** Another product takes the place of the one that the rows speak of. */
    forgetProduct: forget,
    /** Reads what the server knows of the product. */
    readProduct() {
      void read();
      readColor();
    },
    /** For a product that was chosen: its only mould, or what the chosen mould gives of it. */
    readMouldOfProduct() {
      clear(sameMould.row);
      if (!mould.value) return made.readOnlyMould();
      void page.questions.after([made.readOutput()], sameMould.check);
    },
    readMould: () => void made.readMould(),
  };
}
