import type { DvPageController } from '@/core_kit/pages/DvPageController';
import type { DropDownItem } from '@/entity/DropDownItem';
import { DropDownApi, DropType } from '@/network/api/DropDownApi';
import { OneOf } from '@/page_kit/list/OneOf';
import { onlyOption } from '@/page_kit/list/onlyOption';
import {
  allWorkshops,
  getMachines,
  ownWorkshop,
  seesAllWorkshops,
  workshopFor,
  workshopOptions,
} from '@/page_kit/list/workshops';
import { S } from '@/resources/S';
import type { FixListArgs } from '@/router/RepairRoute';
import type { FixScope } from './FixScope';

/** The repairs of what the user chooses, or of the machine or mould that was scanned before the page opened. */
export function chosenScope(page: DvPageController<FixListArgs>): FixScope {
  const isLinkToMoulds = page.getParams('fixType') === '0';
  const target = page.getArg('fixType') ?? (isLinkToMoulds ? 'mold' : 'device');
  const all = { title: target === 'mold' ? S.loaded.all_mold : S.loaded.all_devices, titleId: '' };
  const isScanned = page.getArgOrParams('fromScan') === '1';
  const locked = () => isScanned;

  const workshops: OneOf = new OneOf('searchType', workshopOptions, {
    locked,
    clears: () => (workshop() === allWorkshops ? [] : [objects]),
  });
  const workshop = () => workshops.value?.titleId ?? allWorkshops;
  /** The machines of each workshop, or the moulds. */
  const known = new Map<string, DropDownItem[]>();
  const options = isScanned
    ? onlyOption(page, target, page.getArgOrParams('objId'), page.getArg('objName'))
    : () => [all, ...(known.get(workshop()) ?? [])];
  const objects = new OneOf('objId', options, { locked });
  workshops.choose(isLinkToMoulds ? workshopFor('IMM') : ownWorkshop());

  /** What could not be read is asked for again with the next list. */
  async function readObjects(code: string) {
    const request = target === 'mold' ? DropDownApi.getNumberedOptions(DropType.moulds) : getMachines(code);
    const { data } = await page.send(request);
    if (data) known.set(code, data);
    page.update();
  }
  return {
    target,
    columns: target === 'device' && (isScanned || seesAllWorkshops()) ? [workshops, objects] : [objects],
    isForOne: isScanned,
    get workshop() {
      return workshop();
    },
    get object() {
      const { titleId: id, title, name }: DropDownItem = objects.value!;
      return { id, name: name ?? title };
    },
    read() {
      if (!isScanned && !known.has(workshop())) void readObjects(workshop());
    },
  };
}
