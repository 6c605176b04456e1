import type { DvPageController } from '@/core_kit/pages/DvPageController';
import type { Target } from '@/entity/Target';
import { askForName } from '../machine/askForName';
import { Questions } from '../Questions';
import type { Options } from './Filter';

/** The machine or mould that a list was opened for. One that a link has chosen comes without a name: the server knows it. */
export function onlyOption(page: DvPageController, target: Target, id: string | null = null, name?: string | null): Options {
  const only = { titleId: id, title: name ?? null };
  if (id && !name) {
    void new Questions(page).ask('name', askForName(target, id), (known) => {
      only.title = known;
      page.update();
    });
  }
  return () => [only];
}
