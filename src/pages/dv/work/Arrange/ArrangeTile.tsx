import show from 'assets/images/common/add.svg';
import hide from 'assets/images/common/remove.svg';
import type { ComponentChildren } from 'preact';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import type { ReportSortEntity } from '@/entity/work/ReportSortEntity';
import type { ArrangeController } from './ArrangeController';
import style from './Arrange.module.css';

interface Props {
  controller: ArrangeController;
  entry: ReportSortEntity;
  title: string;
  class?: string;
  /** Where the mark stands that hides the tile or shows it again. */
  markClass?: string;
  onTap: () => void;
  children: ComponentChildren;
}

/** A tile to tap, or while the user arranges them one to drag and to hide. */
export const ArrangeTile = ({ controller, entry, title, class: own = '', markClass = '', onTap, children }: Props) =>
  controller.isEdit ? (
    <div class={own}>
      {children}
      <DvInkWell
        role="switch"
        aria-checked={entry.tempEnable}
        aria-label={title}
        class={markClass}
        onTap={() => controller.toggle(entry)}
      >
        <DvIcon src={entry.tempEnable ? hide : show} class={style.mark} />
      </DvInkWell>
    </div>
  ) : (
    <DvInkWell guarded class={own} onTap={onTap}>
      {children}
    </DvInkWell>
  );
