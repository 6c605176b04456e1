/*
 * Puts the frame around a list of messages: a head bar, the list itself and, in the batch mode, a
 * foot with buttons. The controller's isBatchMode alone decides which head action and which foot
 * appear, so the two change together at the next drawing.
 */
import more from 'assets/images/common/ic_more.png';
import readIcon from 'assets/images/home/ic_all_read_28_black.png';
import chooseIcon from 'assets/images/home/ic_multiple_choice_28_black.png';
import type { ComponentChildren } from 'preact';
import { NavigateNativeUtil } from '@/core_kit/host/NavigateNativeUtil';
import { S } from '@/resources/S';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvHeadButton } from '@/ui_kit/DvHeadButton/DvHeadButton';
import { DvHeadMenuButton } from '@/ui_kit/DvHeadMenuButton/DvHeadMenuButton';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { DvTabView } from '@/ui_kit/DvTabView/DvTabView';
import type { MsgBatchController } from './MsgBatchController';

interface Props {
  /**
   * The type of the rows is left open, because the frame never touches them; they arrive already
   * drawn as children.
   */
  controller: MsgBatchController<any>;
  title?: string;
  children: ComponentChildren;
}

export const MsgBatchScaffold = ({ controller, title, children }: Props) => {
  // Each entry carries its own choose, so onSelected just calls it and needs no lookup by title or
  // position.
  const menu = [
    { title: S.loaded.all_flag_read, icon: readIcon, choose: () => controller.setAllHasRead() },
    { title: S.loaded.multi_choose_label, icon: chooseIcon, choose: () => controller.batchOpt() },
  ];
  // The batch mode swaps the whole menu for a cancel button, so multiple choice cannot be started
  // twice.
  const actions = controller.isBatchMode ? (
    <DvHeadButton onTap={() => controller.cancelBatchMode()}>{S.loaded.cancel}</DvHeadButton>
  ) : (
    <DvHeadMenuButton icon={more} tooltip={S.loaded.more} items={menu} onSelected={({ choose }) => void choose()} />
  );
  // Back closes the native page in either mode; leaving only the batch mode is what cancel is for.
  return (
    <DvScaffold
      head={<DvHeadBar title={title} onBack={NavigateNativeUtil.closeNativePage} actions={actions} />}
      foot={
        controller.isBatchMode && (
          <DvTabView
            buttons={[
              { text: S.loaded.delete, color: 'lineGrey', onTap: () => controller.deleteChosenData() },
              { text: S.loaded.flag_read_label, onTap: () => controller.readChosenData() },
            ]}
          />
        )
      }
    >
      {children}
    </DvScaffold>
  );
};
