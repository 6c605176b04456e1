/*
 * Lays out the use-rate ranking: a title that opens the choice of type, the plant's figures, the
 * ranking's heading and the list itself. The controller supplies all content, and `ListView` draws
 * each of its lines with `ReportLineView`. Choosing a type goes through the controller, which then
 * starts the list again.
 */
import { page } from '@/core_kit/pages/page';
import { buttonsOf } from '@/page_kit/action/Action';
import { ActionMenu } from '@/page_kit/action/ActionMenu';
import { ListView } from '@/page_kit/list/ListView';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { DvTabView } from '@/ui_kit/DvTabView/DvTabView';
import { Headline } from '../Headline';
import { RankingHead } from '../RankingHead';
import { ReportLineView } from '../ReportLineView';
import { UseRateController } from './UseRateController';

export const UseRatePage = page(UseRateController, ({ controller }) => {
  // `figures` and `period` are getters that belong together: read in the same render, they
  // describe the same days. The tapped title is handed to `chooseType`, which passes it to the
  // drop-down menu.
  const { title, menu, foot, figures, period } = controller;
  return (
    <DvScaffold
      head={
        <DvHeadBar
          title={title}
          showDropIcon
          onTapTitle={(button) => void controller.chooseType(button)}
          actions={<ActionMenu page={controller} actions={menu} />}
        />
      }
      foot={<DvTabView buttons={buttonsOf(controller, foot, undefined)} />}
    >
      <ListView controller={controller} card={ReportLineView} between={<RankingHead controller={controller} />}>
        <Headline figures={figures} period={period} />
      </ListView>
    </DvScaffold>
  );
});
