/*
 * Draws the remote control for one auxiliary machine: its card with the figures on top and the
 * command buttons below. Tapping a button hands the whole command to give(), and the set button of
 * a figure hands that figure to set(); questions, input and sending are left to the controller.
 */
import chiller from 'assets/images/common/chiller.svg';
import dryer from 'assets/images/common/dryer.svg';
import heater from 'assets/images/common/mouldHeater.svg';
import { page } from '@/core_kit/pages/page';
import { S } from '@/resources/S';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { DvTapStatusButton } from '@/ui_kit/DvTapStatusButton/DvTapStatusButton';
import { AuxiliaryCard } from '../AuxiliaryCard';
import { Kind } from '../auxiliaryKinds';
import { AuxiliaryController } from './AuxiliaryController';
import style from './AuxiliaryPage.module.css';

/**
 * Heater and chiller have a picture of their own here. Other kinds, and a missing one, which is
 * looked up as '', get the dryer.
 */
const pictures: Record<string, string> = { [Kind.heater]: heater, [Kind.chiller]: chiller };

/** The remote control of an auxiliary machine. */
export const AuxiliaryPage = page(AuxiliaryController, ({ controller }) => {
  // Taking give and set off the controller works because they are arrow functions that keep their
  // this. commands is a getter, so the list is built afresh from the current kind at each drawing.
  const { auxiliary, commands, give, set } = controller;
  return (
    <DvScaffold head={<DvHeadBar title={S.loaded.auxiliary_machine_setting} />}>
      <AuxiliaryCard
        auxiliary={auxiliary}
        noPicture={pictures[auxiliary.kind ?? ''] ?? dryer}
        onSet={(figure) => void set(figure)}
      />
      <div class={style.commands}>
        {commands.map((command) => (
          <DvTapStatusButton key={command.text} {...command} onTap={() => void give(command)} />
        ))}
      </div>
    </DvScaffold>
  );
});
