import automaticEn from 'assets/images/home/automatic.svg';
import automatic from 'assets/images/home/automaticChinese.svg';
import cncHall from 'assets/images/home/cncHall.svg';
import heatOff from 'assets/images/home/heatingOff.svg';
import heatOn from 'assets/images/home/heatingOn.svg';
import immHall from 'assets/images/home/injectionHall.svg';
import motorOff from 'assets/images/home/motorOff.svg';
import motorOn from 'assets/images/home/motorOn.svg';
import adjustOff from 'assets/images/home/mouldAdjustmentOff.svg';
import adjustOn from 'assets/images/home/mouldAdjustmentOn.svg';
import noPicture from 'assets/images/home/picture.svg';
import semiAutomaticEn from 'assets/images/home/semiAutomatic.svg';
import semiAutomatic from 'assets/images/home/semiAutomaticChinese.svg';
import { AccountUtils } from '@/account/AccountUtils';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvImage } from '@/core_kit/DvImage';
import { DvInkWell } from '@/core_kit/DvInkWell';
import type { TempState } from '@/entity/device/TempState';
import { helpMacCondition } from '@/page_kit/record/helpMacCondition';
import { goHelpMacDetailPage } from '@/router/HelpMacRoute';
import type { HomeMacDetailController } from './HomeMacDetailController';
import style from './MachineHead.module.css';

/** By the names under which a snapshot keeps them. */
const runTypes: Record<string, string> = {
  'assets/images/home/ic_banzidong.png': semiAutomatic,
  'assets/images/home/ic_banzidong_en.png': semiAutomaticEn,
  'assets/images/home/ic_quanzidong.png': automatic,
  'assets/images/home/ic_quanzidong_en.png': automaticEn,
};

function Lights({ snapshot }: { snapshot: TempState }) {
  // The `show…` flags decide whether a light is there at all, the statuses only which icon it
  // gets.
  const { detail, showHotStatus, showMotorStatus, showMoldAdjustStatus, runPicture } = snapshot;
  // Three codes count as adjusting. A missing status becomes '' and so counts as not adjusting.
  const isAdjusting = ['1', '2', '3'].includes(detail?.moldAdjustStatus ?? '');
  // Each entry is an icon, or a falsy value that draws nothing. With `showMotorStatus` true and
  // `motorStatus` '0' the result is `motorOff`; with `showMotorStatus` false there is no motor
  // light, whatever the status. A `runPicture` that `runTypes` does not know gives undefined, so
  // no light either.
  const lights = [
    showHotStatus && (detail?.electricHeatStatus === '1' ? heatOn : heatOff),
    showMotorStatus && (detail?.motorStatus === '1' ? motorOn : motorOff),
    showMoldAdjustStatus && (isAdjusting ? adjustOn : adjustOff),
    runTypes[runPicture ?? ''],
  ];
  // The icon serves as key, which works because no two entries can yield the same one.
  return <div class={style.lights}>{lights.map((light) => light && <DvIcon key={light} src={light} class={style.light} />)}</div>;
}

/** The machine's picture, with its auxiliary machines and its lights. */
export function MachineHead({ machine }: { machine: HomeMacDetailController }) {
  const { machineId, tempState, auxiliaries } = machine;
  // Until there is a detail, `macPicUrl` is undefined and the placeholder has to fit the kind of
  // hall. Auxiliary machines without an id are left out, since the id is the key of their button.
  return (
    <div class={style.head}>
      <DvImage
        imgKey={tempState.detail?.macPicUrl}
        fit="fill"
        placeholder={AccountUtils.isImmMode() ? immHall : cncHall}
        class={style.picture}
      />
      {auxiliaries && auxiliaries.length > 0 && (
        <div class={style.helpers}>
          {auxiliaries
            .filter(({ auxiliaryId }) => auxiliaryId)
            .map(({ auxiliaryId, auxiliaryName, auxiliaryCondition, auxiliaryTypeIcon }) => {
              // The condition shows only as a background colour, so its text goes into the label
              // for those who cannot see it.
              const { text, color } = helpMacCondition(auxiliaryCondition);
              // The tap passes on the id of the machine, not of the auxiliary one, so all these
              // buttons lead to the same page.
              return (
                <DvInkWell
                  key={auxiliaryId}
                  guarded
                  class={style.helper}
                  style={{ background: color }}
                  aria-label={`${auxiliaryName ?? ''} ${text}`}
                  onTap={() => goHelpMacDetailPage(machineId)}
                >
                  <DvImage imgKey={auxiliaryTypeIcon} placeholder={noPicture} class={style.helperPicture} />
                </DvInkWell>
              );
            })}
        </div>
      )}
      <Lights snapshot={tempState} />
    </div>
  );
}
