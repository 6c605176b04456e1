import type { DvPageController } from '@/core_kit/pages/DvPageController';
import type { DropDownItem } from '@/entity/DropDownItem';
import type { ApiRequest } from '@/network/Api';
import { orNone } from '@/network/convert';
import { Questions } from '../Questions';
import type { Options } from './Filter';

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
  const questions = new Questions(page);
  void questions.ask('options', orNone(request), (others) => {
    options = [...all, ...others];
    areComing = false;
    page.update();
  });
  return Object.assign(() => options, {
    areComing: () => areComing,
    arrival: () => (areComing ? questions.settled() : null),
  });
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
