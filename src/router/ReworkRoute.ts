import { Navigator } from '@/core_kit/pages/Navigator';
import type { ReworkedProduct } from '@/entity/rework/ReworkEntities';

/** How far a rework has come, as the server numbers it. */
export const ReworkState = { waiting: '0', running: '1', finished: '2' } as const;
/** What a rework is about: one product with its code, or a number of them. */
export const ReworkWay = { byCode: '1', byQuantity: '0' } as const;

export const pushRemake = () => Navigator.push('/Remake');
/** True when a rework was registered. */
export const addRemake = () => Navigator.push('/RemakeAddManage') as Promise<true | undefined>;

const pages: Record<string, { detail: string; edit: string }> = {
  [ReworkWay.byCode]: { detail: '/RemakeDetailCode', edit: '/RemakeEditCode' },
  [ReworkWay.byQuantity]: { detail: '/RemakeDetailNumber', edit: '/RemakeEditNumber' },
};
interface Rework {
  reworkId: string | null;
  inputMode: string | null;
}
export interface ReworkDetailArgs {
  reworkId: string | null;
  /** One of `ReworkState`. */
  repairStatus: string;
}
/** True when something was done with it. A rework that is about something else has no page. */
export async function pushRemakeDetail({ reworkId, inputMode }: Rework, repairStatus: string) {
  const page = pages[inputMode ?? ''];
  const args: ReworkDetailArgs = { reworkId, repairStatus };
  return page && (Navigator.push(page.detail, args) as Promise<true | undefined>);
}
/** Where a rework is finished; true when it was. */
export async function pushRemakeEdit({ reworkId, inputMode }: Rework) {
  const page = pages[inputMode ?? ''];
  return page && (Navigator.push(page.edit, { reworkId }) as Promise<true | undefined>);
}
/** The same in place of the page that has started it. */
export const pushRemakeEditAndClose = ({ reworkId, inputMode }: { reworkId: string; inputMode: string }) =>
  Navigator.replace(pages[inputMode]!.edit, { reworkId });

/** What the product has gone through. */
export const pushProductDetail = (product: ReworkedProduct) => Navigator.push('/ProductDetail', product);
/** Which material is in it: to read, or to change where some was replaced. */
export const pushRemakeMaterialInfo = (product: ReworkedProduct, editMode: boolean) =>
  Navigator.push('/MaterialInfoEdit', { ...product, editMode });
