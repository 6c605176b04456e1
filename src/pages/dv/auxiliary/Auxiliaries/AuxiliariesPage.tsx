/*
 * Shows the auxiliary machines of one kind at a time, with tabs above a list of cards. The
 * controller holds the records and the chosen tab; the page filters them through stands() and
 * draws a LiveCard for each that remains. A card takes its picture, signals and icons from lookOf,
 * so a change to a kind is made there and not here.
 */
import off from 'assets/images/home/signalOff.svg';
import on from 'assets/images/home/signalOn.svg';
import { DvIcon } from '@/core_kit/DvIcon';
import { page } from '@/core_kit/pages/page';
import type { AuxiliaryEntity } from '@/entity/auxiliary/AuxiliaryEntity';
import { buttonsOf } from '@/page_kit/action/Action';
import { PulledRecordView } from '@/page_kit/record/PulledRecordView';
import { titled } from '@/resources/punctuation';
import { S } from '@/resources/S';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { DvTabBar } from '@/ui_kit/DvTabBar/DvTabBar';
import { AuxiliaryCard } from '../AuxiliaryCard';
import { lookOf } from '../auxiliaryKinds';
import { AuxiliariesController } from './AuxiliariesController';
import style from './AuxiliariesPage.module.css';

/** The state in which an auxiliary machine says what is wrong. */
const complains = '9';

/**
 * The controller is passed along with the record because buttonsOf needs it to work out the
 * buttons for this machine.
 */
interface Props {
  controller: AuxiliariesController;
  auxiliary: AuxiliaryEntity;
}

function LiveCard({ controller, auxiliary }: Props) {
  // Plates, manipulators and unknown kinds come without signals or icons. The empty defaults let
  // the code below map over them and leave out the signal list.
  const { picture, signals = [], icons = [] } = lookOf(auxiliary);
  const { state, faultReason } = auxiliary;
  return (
    <AuxiliaryCard
      auxiliary={auxiliary}
      picture={picture}
      tags={icons.map((icon, i) => (
        <DvIcon key={i} src={icon} />
      ))}
      foot={state === complains && titled(S.loaded.error_reason, faultReason)}
      buttons={buttonsOf(controller, [controller.set], auxiliary)}
    >
      {signals.length > 0 && (
        <ul class={style.signals}>
          {signals.map(([name, isOn]) => (
            <li key={name} aria-current={isOn}>
              {name}
              <DvIcon src={isOn ? on : off} />
            </li>
          ))}
        </ul>
      )}
    </AuxiliaryCard>
  );
}

/** The auxiliary machines beside a machine, by kind: how they run, and a way to set them. */
export const AuxiliariesPage = page(AuxiliariesController, ({ controller }) => {
  // The titles below must keep the order of kinds in AuxiliariesController, with the dryer last:
  // showTab receives just an index. Moving one title alone would put machines under the wrong
  // heading.
  const { auxiliary_machine_information, manipulator, magnetic_template, mold_temperature_machine, chiller, dryer } = S.loaded;
  return (
    <DvScaffold head={<DvHeadBar title={auxiliary_machine_information} />}>
      <DvTabBar
        rounded
        titles={[manipulator, magnetic_template, mold_temperature_machine, chiller, dryer]}
        value={controller.tab}
        onChange={(tab) => controller.showTab(tab)}
      />
      <PulledRecordView record={controller.auxiliaries}>
        {(all) => {
          // Filtering comes before numbering, so a machine without an id is keyed by its place on
          // this tab, not in the whole list.
          const cards = all
            .filter((auxiliary) => controller.stands(auxiliary))
            .map((auxiliary, i) => <LiveCard key={auxiliary.auxiliaryId ?? i} controller={controller} auxiliary={auxiliary} />);
          // With no machine on this tab the result is false rather than an empty div.
          return cards.length > 0 && <div>{cards}</div>;
        }}
      </PulledRecordView>
    </DvScaffold>
  );
});
