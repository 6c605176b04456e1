/*
 * Puts a button for a new folder beside the search of the process disk. The button is made by
 * buttonsOf from the controller's addFolder action, so its text, its disabled state and what a tap
 * does are settled there.
 */
import add from 'assets/images/cloudPan/addFolder.svg';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { buttonsOf } from '@/page_kit/action/Action';
import { EnteredSearch } from '@/page_kit/list/Search';
import type { ProcessDiskController } from './ProcessDiskController';
import style from './ProcessDiskPage.module.css';

function AddFolder({ controller }: { controller: ProcessDiskController }) {
  const [button] = buttonsOf(controller, [controller.addFolder], undefined);
  const { text, disabled, onTap } = button!;
  return (
    <DvInkWell aria-label={text} class={style.add} disabled={disabled} onTap={onTap}>
      <DvIcon src={add} class={style.addIcon} />
    </DvInkWell>
  );
}

/** A search, and beside it what makes a new folder. */
export class FolderSearch extends EnteredSearch {
  override readonly Button = AddFolder;
}
