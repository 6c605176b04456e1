import type { DvPageController } from '@/core_kit/pages/DvPageController';
import type { DropDownItem } from '@/entity/DropDownItem';
import type { ApiRequest } from '@/network/Api';
import type { Options } from './Filter';

/** Options that the server knows, below one that stands for all; none of them until it has answered. */
export function optionsOf(page: DvPageController, request: ApiRequest<DropDownItem[]>, allTitle?: string): Options {
  const all = allTitle === undefined ? [] : [{ title: allTitle, titleId: null }];
  let options: DropDownItem[] = all;
  const read = async () => {
    const { data } = await page.send(request);
    options = [...all, ...(data ?? [])];
    page.update();
  };
  void read();
  return () => options;
}

/** Options that depend on another choice: the server is asked once for each. */
export function optionsBy<Choice>(choice: () => Choice, optionsFor: (chosen: Choice) => Options): Options {
  const known = new Map<Choice, Options>();
  return () => {
    const chosen = choice();
    const options = known.get(chosen) ?? optionsFor(chosen);
    known.set(chosen, options);
    return options();
  };
}
