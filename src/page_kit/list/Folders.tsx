import { NavigateNativeUtil } from '@/core_kit/host/NavigateNativeUtil';
import type { DvPageController } from '@/core_kit/pages/DvPageController';
import { Navigator } from '@/core_kit/pages/Navigator';
import { dropTrembleFromNow } from '@/core_kit/pages/tremble';
import { DvBreadCrumbs } from '@/ui_kit/DvBreadCrumbs/DvBreadCrumbs';
import type { ListController } from './ListController';
import { HeldTicks } from './Ticks';

export interface Folder {
  id: string;
  name: string;
}

/** The folder whose files a list holds, and the way to it. A search goes on in each folder that is opened. */
export class Folders {
  private path: Folder[];

  constructor(
    root: Folder,
    /** Another folder is to show: mostly the `restart` of a list. */
    private readonly onChange: () => void,
  ) {
    this.path = [root];
  }

  get here() {
    return this.path.at(-1)!;
  }
  get titles() {
    return this.path.map(({ name }) => name);
  }

  open(id: string | null, name: string | null) {
    this.path = [...this.path, { id: id ?? '', name: name ?? '' }];
    dropTrembleFromNow(); // other files lie under the finger
    this.onChange();
  }

  readonly goTo = (place: number) => {
    this.path = this.path.slice(0, place + 1);
    this.onChange();
  };

  /** For Back: whether there was a folder around this one to return to. */
  climb() {
    const isInside = this.path.length > 1;
    if (isInside) this.goTo(this.path.length - 2);
    return isInside;
  }
}

interface Props {
  controller: ListController<any, any, any> & { folders: Folders };
}

/** The way to the folder that shows. As long as files are being ticked, the user stays in it. */
export const FolderPath = ({ controller: { folders, ticks } }: Props) => (
  <DvBreadCrumbs titles={folders.titles} disabled={ticks instanceof HeldTicks && ticks.isOn} onTap={folders.goTo} />
);

/** For the arrow in the head bar of a page with folders: unlike the back key, it leaves the page from any of them. */
export function leaveFolders(page: DvPageController) {
  if (!Navigator.canGoBack()) void NavigateNativeUtil.closeNativePage();
  else if (!page.isWorking) page.route.close();
}
