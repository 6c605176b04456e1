/*
 * Shows a scanned machine: picture, name, state tag, number and type, with its operations below.
 * The controller holds the data; until `detail` is there no head is passed on, and
 * `OperationScaffold` then shows the failure with a retry, if there is one.
 */
import number from 'assets/images/marks/machineNumber.svg';
import model from 'assets/images/marks/machineType.svg';
import { page } from '@/core_kit/pages/page';
import { DefaultPicUtil } from '@/page_kit/record/DefaultPicUtil';
import { S } from '@/resources/S';
import { DvIconTagView } from '@/ui_kit/DvIconTagView/DvIconTagView';
import { DvTagView } from '@/ui_kit/DvTagView/DvTagView';
import { OperationHead } from '../Operation/OperationHead';
import { OperationScaffold } from '../Operation/OperationScaffold';
import { DeviceOperationController } from './DeviceOperationController';

/** By the code of the machine's state; another state shows no tag. */
const colors: Record<string, string> = { 0: '#bfbfbf', 1: '#faad14', 2: '#73d13d', 3: '#faad14' };

/**
 * The assembly plant matters only for a monitored machine: type '0' there is titled as a
 * production line, while another type is an other device in both kinds of plant.
 */
function titleOf({ isMonitored, isAssembly }: DeviceOperationController) {
  if (!isMonitored) return S.loaded.other_device;
  return isAssembly ? S.loaded.product_line : S.loaded.monitor_device;
}

export const DeviceOperationPage = page(DeviceOperationController, ({ controller }) => {
  const { detail, failure, operations } = controller;
  // Before the machine is read there is no matching colour, and so no tag; code 2 gives '#73d13d'.
  const color = colors[detail?.statusInt ?? ''];
  return (
    <OperationScaffold title={titleOf(controller)} operations={operations} failure={failure} onRetry={controller.load}>
      {detail && (
        <OperationHead
          pictures={[{ type: 'oss', imgKey: detail.pic ?? '' }]}
          defaultPicture={DefaultPicUtil.getDefaultDetailMacPic(controller.systemType)}
          name={detail.machineName}
          tags={color && <DvTagView text={detail.status} color={color} />}
          details={
            <>
              <DvIconTagView icon={number} text={detail.machineNo} />
              <DvIconTagView icon={model} text={detail.machineType} />
            </>
          }
        />
      )}
    </OperationScaffold>
  );
});
