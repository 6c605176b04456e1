/*
 * Draws a strip that opens an overlay with the details of a program and closes it again. The state
 * `isOpen` picks the label and the arrow, while a ref keeps the function that ends the overlay, so
 * that a second tap on the strip can reach it.
 */
import down from 'assets/images/cloudPan/toBottom.svg';
import up from 'assets/images/cloudPan/toTop.svg';
import { useRef, useState } from 'preact/hooks';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { showOverlay } from '@/core_kit/overlay/overlay';
import type { ProgramFileDetailEntity } from '@/entity/cloudPan/ProgramFileDetailEntity';
import { S } from '@/resources/S';
import { DvDetailsItemView } from '@/ui_kit/DvDetailsItemView/DvDetailsItemView';
import style from './ProgramFacts.module.css';

/**
 * The size stands with the file name: 12 shows as 12KB, and a missing size leaves out the unit
 * too.
 */
function Facts({ program }: { program: ProgramFileDetailEntity }) {
  const t = S.loaded;
  const { programFileName, fileSize } = program;
  return (
    <div class={style.facts}>
      <DvDetailsItemView title={t.program_file_name} value={programFileName}>
        {fileSize && `${fileSize}KB`}
      </DvDetailsItemView>
      <DvDetailsItemView title={t.suit_product} value={program.product} />
      <DvDetailsItemView title={t.spare_device} value={program.machine} />
      <DvDetailsItemView title={t.suit_procedure} value={program.procedure} />
      <DvDetailsItemView title={t.version_label} value={program.version} />
      <DvDetailsItemView title={t.remarks} value={program.remark} />
    </div>
  );
}

/** What is known of a program drops down over its text. */
export function ProgramFacts({ program }: { program: ProgramFileDetailEntity }) {
  const { detail_label, collapse_label } = S.loaded;
  const bar = useRef<HTMLDivElement>(null);
  // Holds a function that does nothing until the overlay hands over its own. A ref fits because a
  // new value need not draw the strip again.
  const close = useRef(() => {});
  const [isOpen, setOpen] = useState(false);

  // The first tap sets `isOpen` and then waits at the overlay. The second only calls
  // `close.current`; it is the first call, going on after its wait, that sets `isOpen` back. An
  // overlay that ends in another way thus resets the strip as well.
  async function turn() {
    if (isOpen) return close.current();
    setOpen(true);
    await showOverlay(
      (end) => {
        close.current = end;
        return <Facts program={program} />;
      },
      { label: detail_label, under: bar.current! },
    );
    setOpen(false);
  }
  return (
    <div ref={bar}>
      <DvInkWell class={style.strip} aria-expanded={isOpen} onTap={() => void turn()}>
        {isOpen ? collapse_label : detail_label}
        <DvIcon src={isOpen ? up : down} class={style.arrow} />
      </DvInkWell>
    </div>
  );
}
