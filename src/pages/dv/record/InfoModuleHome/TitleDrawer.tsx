/*
 * Shows the values of a table as boxes to tick and answers with what is to be done: save, reset,
 * or neither. A tap changes the given record in place and the drawer draws itself again. The
 * promise carries only the choice, so the caller finds the ticks in the array it passed in. They
 * stay changed there after a cancel as well.
 */
import close from 'assets/images/common/ic_guanbi.png';
import tip from 'assets/images/common/ic_module_tip.png';
import { Component } from 'preact';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { DvToast } from '@/core_kit/DvToast';
import type { InfoModuleEntity } from '@/entity/record/InfoModuleEntity';
import { S } from '@/resources/S';
import { DvCheckBox } from '@/ui_kit/DvCheckBox/DvCheckBox';
import { showDrawer } from '@/ui_kit/DvDrawer/DvDrawer';
import { DvTabView } from '@/ui_kit/DvTabView/DvTabView';
import style from './TitleDrawer.module.css';

/**
 * Closing with the cross passes no choice at all, which is how a cancel differs from these two.
 */
type Choice = 'save' | 'reset';

class TitleDrawer extends Component<{ titles: InfoModuleEntity[]; onClose: (choice?: Choice) => void }> {
  private flip(title: InfoModuleEntity) {
    // Anything but '1' counts as off, so a title without a value goes to '1' first and to '0' with
    // the next tap.
    title.enable = title.enable === '1' ? '0' : '1';
    // The records are not state of the component, so changing one would not redraw the drawer by
    // itself.
    this.forceUpdate();
  }

  override render({ titles, onClose }: this['props']) {
    const { cancel, confirm, filter_and_sort, only_brennik_label, reset } = S.loaded;
    return (
      <>
        <header class={style.head}>
          <DvInkWell class={style.icon} aria-label={cancel} onTap={() => onClose()}>
            <DvIcon src={close} />
          </DvInkWell>
          <h2 class={style.title}>{filter_and_sort}</h2>
          <DvInkWell class={style.icon} aria-label={only_brennik_label} onTap={() => DvToast.showNormal(only_brennik_label)}>
            <DvIcon src={tip} />
          </DvInkWell>
        </header>
        <div class={style.rows}>
          {titles.map((title) => {
            const isOn = title.enable === '1';
            // The whole row takes the tap and acts as the checkbox for screen readers; the box
            // inside only shows the tick.
            return (
              <DvInkWell key={title.titleId} role="checkbox" aria-checked={isOn} class={style.row} onTap={() => this.flip(title)}>
                <DvCheckBox value={isOn} />
                {title.title}
              </DvInkWell>
            );
          })}
        </div>
        <DvTabView
          buttons={[
            { text: reset, color: 'lineGrey', onTap: () => onClose('reset') },
            { text: confirm, onTap: () => onClose('save') },
          ]}
        />
      </>
    );
  }
}

/** Lets the user switch the values of the table on and off, in their records. The promise holds what the server is to do. */
export const showTitleDrawer = (titles: InfoModuleEntity[]) =>
  showDrawer<Choice>((onClose) => <TitleDrawer titles={titles} onClose={onClose} />, { label: S.loaded.filter_and_sort });
