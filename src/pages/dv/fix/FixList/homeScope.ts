/*
 * Describes to a FixListController which repairs belong to one machine's page. The returned scope
 * is a live object: the kind filter changes its of, then page.begin starts the list over, and read
 * looks up the mould when that kind needs it. mould and scope are shared through closures, so
 * callers should keep using the same scope and not a copy.
 */
import { AccountUtils } from '@/account/AccountUtils';
import { UserChoices } from '@/account/UserChoices';
import { ChooseMoldApi } from '@/network/api/ChooseMoldApi';
import type { Filter } from '@/page_kit/list/Filter';
import { ownWorkshop } from '@/page_kit/list/workshops';
import type { DeviceHome } from '@/pages/dv/device/HomeDetail/DeviceHome';
import type { FixType } from '@/router/DeviceFixRoute';
import type { Choice } from '@/ui_kit/DvForm/DvFormEntity';
import type { FixListController } from './FixListController';
import { titleOf, type FixScope } from './FixScope';

/** The repairs of the machine whose page the list is a part of; in moulding plants also those of the mould that it works with. */
export function homeScope(page: FixListController, { macId, macName }: DeviceHome): FixScope {
  const granted: FixType[] = [];
  if (UserChoices.isMacFixFunctionEnable()) granted.push('device');
  if (UserChoices.isMoldFixFunctionEnable()) granted.push('mold');
  // Outside moulding mode the mould is dropped from the options, even if it was granted.
  const kinds = AccountUtils.isImmMode() ? granted : granted.filter((of) => of === 'device');
  let mould: Choice = { id: null, name: null };

  // Mentions scope before it is declared; that works because column runs later, once scope exists.
  const kind: Filter = {
    query: {},
    column: (changed) => ({
      title: titleOf(scope.of),
      chosenId: scope.of,
      options: kinds.map((of) => ({ titleId: of, title: titleOf(of) })),
      onChange: ({ titleId }) => {
        // The kind has to change before begin, so that the page starts over with the new one.
        scope.of = titleId as FixType;
        page.begin();
        changed();
      },
    }),
  };
  const scope: FixScope = {
    of: granted[0] ?? 'device',
    columns: kinds.length ? [kind] : [],
    workshop: ownWorkshop().titleId,
    isForOne: true,
    // A getter, because both the kind and the mould change after the scope has been built.
    get object() {
      return scope.of === 'mold' ? mould : { id: macId, name: macName };
    },
    async read() {
      // Machines need no lookup, and a mould that was found is kept. An empty answer leaves the id
      // null, so the next read asks again.
      if (scope.of === 'device' || mould.id) return;
      const { data } = await page.send(ChooseMoldApi.getMoldListForDevice(macId ?? ''));
      mould = data?.find(({ status }) => status === '1') ?? data?.[0] ?? mould;
    },
  };
  return scope;
}
