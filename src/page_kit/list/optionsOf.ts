import type { DvPageController } from '@/core_kit/pages/DvPageController';
import type { DropDownItem } from '@/entity/DropDownItem';
import type { ApiRequest, RequestOptions } from '@/network/Api';
import type { Options } from './Filter';

/** How long until a server that has not answered is asked again; the user has been told once, and is not again. */
const patience = 10_000;

/** Options that the server knows, below one that stands for all; none of them until it has answered. */
export function optionsOf(
  page: DvPageController,
  request: ApiRequest<DropDownItem[]>,
  allTitle?: string,
  allId: string | null = null,
): Options {
  const all = allTitle === undefined ? [] : [{ title: allTitle, titleId: allId }];
  let options: DropDownItem[] = all;
  let areComing = true;
  const read = async (how?: RequestOptions) => {
    const { code, data } = await page.send(request, how);
    if (code !== '1') return;
    stop();
    options = [...all, ...(data ?? [])];
    areComing = false;
    page.update();
  };
  const stop = page.every(patience, () => void read({ showErrorMsg: false }));
  let first: Promise<void> | null = read().finally(() => (first = null));
  return Object.assign(() => options, { areComing: () => areComing, arrival: () => (areComing ? (first ?? read()) : null) });
}

/** Options that depend on another choice: the server is asked once for each. */
export function optionsBy<Choice>(choice: () => Choice, optionsFor: (chosen: Choice) => Options): Options {
  const known = new Map<Choice, Options>();
  const now = () => {
    const chosen = choice();
    const options = known.get(chosen) ?? optionsFor(chosen);
    known.set(chosen, options);
    return options;
  };
  return Object.assign(() => now()(), {
    areComing: () => now().areComing?.() ?? false,
    arrival: () => now().arrival?.() ?? null,
  });
}
