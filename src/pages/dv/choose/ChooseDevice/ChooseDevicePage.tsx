import scan from 'assets/images/common/scanbtn.png';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { page } from '@/core_kit/pages/page';
import { S } from '@/resources/S';
import { DvCheckBox } from '@/ui_kit/DvCheckBox/DvCheckBox';
import { DvEmptyView } from '@/ui_kit/DvEmptyView/DvEmptyView';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvHeadButton } from '@/ui_kit/DvHeadButton/DvHeadButton';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { DvSearchBar } from '@/ui_kit/DvSearchBar/DvSearchBar';
import { DvTabBarPageView } from '@/ui_kit/DvTabBarPageView/DvTabBarPageView';
import { ChooseDeviceController, type DeviceChoice } from './ChooseDeviceController';
import { DeviceRow } from './DeviceRow';
import style from './ChooseDevicePage.module.css';

interface Props {
  controller: ChooseDeviceController;
}

const closeKeyboard = () => (document.activeElement as HTMLElement | null)?.blur();

function Devices({ controller, choice, hidden }: Props & { choice: DeviceChoice; hidden?: boolean }) {
  const { chosen_all, format_product_line_count, format_device_count } = S.loaded;
  const { shown, searchText, isAllChosen } = choice;
  const mayBeChosen = controller.whichMayBeChosen(choice);
  return (
    <div class={style.devices} hidden={hidden}>
      {choice.all.length > 0 && (
        <DvSearchBar class={style.search} value={searchText} onChange={(text) => controller.search(choice, text)} />
      )}
      {choice.canChooseAll && shown.length > 0 && (
        <DvInkWell role="checkbox" aria-checked={isAllChosen} class={style.all} onTap={() => controller.chooseAll(choice)}>
          <DvCheckBox value={isAllChosen} />
          {chosen_all}
        </DvInkWell>
      )}
      {shown.length > 0 ? (
        <div class={style.list} onTouchMove={closeKeyboard}>
          <div role="list">
            {shown.map((device, i) => (
              <DeviceRow
                key={device.machineId ?? i}
                device={device}
                controller={controller}
                disabled={!mayBeChosen(device)}
                onTap={() => controller.choose(choice, device)}
              />
            ))}
          </div>
          <p class={style.count}>{`${shown.length}${controller.isAssembly ? format_product_line_count : format_device_count}`}</p>
        </div>
      ) : (
        <DvEmptyView />
      )}
    </div>
  );
}

function Actions({ controller }: Props) {
  if (controller.forWho === 'fix') {
    return <DvHeadButton tooltip={S.loaded.scan_code} icon={scan} onTap={() => void controller.scan()} />;
  }
  return controller.canConfirm ? <DvHeadButton onTap={() => controller.confirm()}>{S.loaded.confirm}</DvHeadButton> : null;
}

/** Lets the user choose machines, other devices or assembly lines. */
export const ChooseDevicePage = page(ChooseDeviceController, ({ controller }) => {
  const { product_line, monitor_device, other_device } = S.loaded;
  const { choices, title, isLoaded, isAssembly } = controller;
  return (
    <DvScaffold head={<DvHeadBar title={title} actions={isLoaded && <Actions controller={controller} />} />}>
      {isLoaded && choices.length === 1 && <Devices controller={controller} choice={choices[0]!} />}
      {isLoaded && choices.length > 1 && (
        <DvTabBarPageView
          titles={[isAssembly ? product_line : monitor_device, other_device]}
          page={(tab, shown) => <Devices key={tab} controller={controller} choice={choices[tab]!} hidden={!shown} />}
        />
      )}
    </DvScaffold>
  );
});
