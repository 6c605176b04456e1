/*
 * Shows the folders and files of the process disk, with the folder path as a child of the list.
 * While ticks are on, a footer offers what can be done with the ticked files. The page keeps no
 * state of its own: rows and footer read the controller and hand taps and long presses back to it.
 */
import { DvInkWell } from '@/core_kit/DvInkWell';
import { page } from '@/core_kit/pages/page';
import { isFolder } from '@/entity/cloudPan/CloudFileEntities';
import { buttonsOf } from '@/page_kit/action/Action';
import { FolderPath } from '@/page_kit/list/Folders';
import { type CardProps, ListView } from '@/page_kit/list/ListView';
import { S } from '@/resources/S';
import { BackupRow } from '../BackupRow';
import { ProcessDiskController } from './ProcessDiskController';
import style from './ProcessDiskPage.module.css';

/**
 * The tap is handed to the ticks as a callback, so that they can decide between ticking the row
 * and opening it.
 */
const Row = ({ row, controller }: CardProps<ProcessDiskController>) => (
  <BackupRow
    {...controller.ticks.cardOf(row, () => controller.open(row))}
    backup={row}
    isFolder={isFolder(row)}
    onHold={() => controller.hold(row)}
  />
);

interface OperationProps {
  text: string;
  disabled?: boolean;
  onTap: () => unknown;
}
const Operation = ({ text, disabled, onTap }: OperationProps) => (
  <DvInkWell class={style.operation} disabled={disabled} onTap={() => void onTap()}>
    {text}
  </DvInkWell>
);

/** What can be done as long as files are being ticked. */
function Operations({ controller }: { controller: ProcessDiskController }) {
  const { operations, areAllTicked, tickAll, ticks } = controller;
  const { chosen_all, chosen_none, cancel } = S.loaded;
  return (
    <footer class={style.operations}>
      <Operation text={areAllTicked ? chosen_none : chosen_all} onTap={tickAll} />
      {operations.map(({ action, isReady }) => {
        // One action goes in, so the first button is the one for it. Its own disabled state counts
        // as well as the number of ticked files: renaming with two files ticked is disabled
        // whatever the button says.
        const [button] = buttonsOf(controller, [action], undefined);
        return <Operation key={action.text} {...button!} disabled={!isReady || button!.disabled} />;
      })}
      <Operation text={cancel} onTap={() => ticks.end()} />
    </footer>
  );
}

export const ProcessDiskPage = page(ProcessDiskController, ({ controller }) => (
  <>
    <ListView controller={controller} card={Row}>
      <FolderPath controller={controller} />
    </ListView>
    {controller.ticks.isOn && <Operations controller={controller} />}
  </>
));
