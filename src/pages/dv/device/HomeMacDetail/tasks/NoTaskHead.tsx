import { S } from '@/resources/S';
import { DvEmptyView } from '@/ui_kit/DvEmptyView/DvEmptyView';
import { DvOutlineButton } from '@/ui_kit/DvOutlineButton/DvOutlineButton';
import type { HomeMacDetailController } from '../HomeMacDetailController';
import { Caption } from './Caption';
import { ProcessLink } from './ProcessLink';
import { jumpCutOrderPage } from './taskLinks';
import style from './NoTaskHead.module.css';

/** Says that the machine has no task, and leads to those that wait. */
export const NoTaskHead = ({ controller }: { controller: HomeMacDetailController }) => (
  <section class={style.head}>
    <Caption text={S.loaded.production_information}>
      <ProcessLink controller={controller} />
    </Caption>
    <div class={style.empty}>
      <DvEmptyView text={S.loaded.no_task_list_in_production}>
        <DvOutlineButton class={style.button} onTap={() => jumpCutOrderPage(controller)}>
          {S.loaded.cut_order}
        </DvOutlineButton>
      </DvEmptyView>
    </div>
  </section>
);
