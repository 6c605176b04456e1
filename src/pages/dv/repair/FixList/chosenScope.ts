/*
 * Builds the scope from up to two menu columns, workshop and object, using the page's arguments
 * and parameters. After a scan both are locked. The getters read the columns' current values, so
 * the scope follows what the user chooses.
 */
import type { DvPageController } from '@/core_kit/pages/DvPageController';
import type { DropDownItem } from '@/entity/DropDownItem';
import { DropDownApi, DropType } from '@/network/api/DropDownApi';
import { OneOf } from '@/page_kit/list/OneOf';
import { onlyOption } from '@/page_kit/list/onlyOption';
import { optionsOf } from '@/page_kit/list/optionsOf';
import { allWorkshops, machinesOf, ownWorkshop, seesAllWorkshops, workshopFor, workshopOptions } from '@/page_kit/list/workshops';
import { S } from '@/resources/S';
import type { FixListArgs } from '@/router/RepairRoute';
import type { FixScope } from './FixScope';

/** The repairs of what the user chooses, or of the machine or mould that was scanned before the page opened. */
export function chosenScope(page: DvPageController<FixListArgs>): FixScope {
  const isLinkToMoulds = page.getParams('fixType') === '0';
  // The argument goes before the parameter, of which just '0' means moulds.
  const target = page.getArg('fixType') ?? (isLinkToMoulds ? 'mold' : 'device');
  const isScanned = page.getArgOrParams('fromScan') === '1';
  const locked = () => isScanned;

  // The callbacks name workshop and objects, which are declared further down, so nothing may
  // choose a workshop before both exist.
  const workshops: OneOf = new OneOf('searchType', workshopOptions, {
    locked,
    // A machine chosen earlier still belongs to all workshops, but perhaps not to a particular
    // one, so it is cleared then.
    clears: () => (workshop() === allWorkshops ? [] : [objects]),
  });
  const workshop = () => workshops.value?.titleId ?? allWorkshops;
  const all = () =>
    target === 'device'
      ? machinesOf(page, workshop)
      : optionsOf(page, DropDownApi.getNumberedOptions(DropType.moulds), S.loaded.all_mold);
  const options = isScanned ? onlyOption(page, target, page.getArgOrParams('objId'), page.getArg('objName')) : all();
  const objects = new OneOf('objId', options, { locked });
  // Has to stay below objects, which clears may need.
  workshops.choose(isLinkToMoulds ? workshopFor('IMM') : ownWorkshop());

  return {
    target,
    columns: target === 'device' && (isScanned || seesAllWorkshops()) ? [workshops, objects] : [objects],
    isForOne: isScanned,
    get workshop() {
      return workshop();
    },
    get object() {
      const { titleId: id, title, name }: DropDownItem = objects.value!;
      return { id: id ?? '', name: name ?? title };
    },
  };
}
