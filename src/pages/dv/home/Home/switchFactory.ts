import { AccountUtils } from '@/account/AccountUtils';
import { DvToast } from '@/core_kit/DvToast';
import { untilBack } from '@/core_kit/overlay/untilBack';
import type { GetCompanySystemTypesEntity } from '@/entity/account/GetCompanySystemTypesEntity';
import type { ServerAddressEntity } from '@/entity/account/ServerAddressEntity';
import { FactoryApi } from '@/network/api/FactoryApi';
import { LoginApi } from '@/network/api/LoginApi';
import { type ApiResponse, isRefusal, patience } from '@/network/ApiResponse';
import { loadAllTexts } from '@/resources/laterTexts';
import { S } from '@/resources/S';
import { DvDropDownMenu } from '@/ui_kit/DvDropDownMenu/DvDropDownMenu';
import { storeChosenFactory, storeSystemTypes } from './storeFactory';

/** Nothing else says that the title has been tapped: the mask shows at once, until Back gives up the wait. */
const wait = <T>(answer: Promise<T>) => untilBack(answer, { delay: 0 });

/** Offers the records in a menu below `anchor`; a single one is taken without a question. */
async function choose<T>(
  anchor: HTMLElement,
  records: T[],
  entry: (record: T) => { title: string | null; titleId: string | null },
  chosenId: string | null,
) {
  if (records.length < 2) return records[0];
  const entries = records.map((record) => {
    const { title, titleId } = entry(record);
    return { title: title ?? '', titleId: titleId ?? '', isChosen: titleId === chosenId, record };
  });
  return (await DvDropDownMenu.showFullWidthMenu(anchor, entries))?.record;
}

/** Lets the user choose a factory, then one of its plant types, and connects there. Nothing comes back when it ends before that. */
export async function switchFactory(anchor: HTMLElement): Promise<'changed' | 'same' | undefined> {
  const phone = AccountUtils.getPhone() ?? '';
  // The title can be tapped before the texts beyond the first screen have come.
  const [factories] = (await wait(Promise.all([FactoryApi.serverAddress(phone).send(), loadAllTexts()]))) ?? [];
  if (factories?.code !== '1') return;
  if (!factories.data?.length) return void DvToast.showNormal(S.loaded.no_fac_to_choose_text);
  const factory = await choose(
    anchor,
    factories.data,
    ({ factoryId, factoryName }) => ({ titleId: factoryId, title: factoryName }),
    AccountUtils.getChosenFactoryId(),
  );
  if (!factory) return;

  const types = await wait(FactoryApi.getCompanySystemTypes(factory.factoryId ?? '', phone).send());
  if (types?.code !== '1') return;
  const type = await choose(
    anchor,
    types.data ?? [],
    ({ systemType, systemTypeName }) => ({ titleId: systemType, title: systemTypeName }),
    AccountUtils.getSystemType(),
  );
  if (type) return connect(factory, type, types.data!);
}

const quietly = { showErrorMsg: false, showLoading: false };
/** How often the user has tried to change. */
let tries = 0;

/**
 * The user has given up the change, or its answer was lost, and the phone stays where it is. The server may have changed all the same: it is
 * called back, until it has heard.
 */
async function stay(connecting: Promise<ApiResponse<unknown>>) {
  const own = tries;
  const [server, factoryId, key] = [AccountUtils.getServerIp(), AccountUtils.getFactoryId(), AccountUtils.getToken()];
  let answer = await connecting;
  if (isRefusal(answer)) return;
  do {
    if (own !== tries || key !== AccountUtils.getToken()) return; // he has tried again since, or has signed out
    answer = await LoginApi.setCurrentConnectFac(factoryId, key, server).send(quietly);
    if (answer.isUnanswered) await new Promise((done) => setTimeout(done, patience));
  } while (answer.isUnanswered);
}

async function connect(factory: ServerAddressEntity, type: GetCompanySystemTypesEntity, types: GetCompanySystemTypesEntity[]) {
  const server = type.serverAddress || factory.serverAddress || AccountUtils.getServerIp();
  const factoryId = type.factoryId || factory.factoryId;
  const request = LoginApi.setCurrentConnectFac(factoryId, AccountUtils.getToken(), server);
  tries++;
  const connecting = request.send(quietly);
  const answer = await wait(connecting);
  if (answer?.code !== '1') {
    void stay(connecting);
    return answer && void DvToast.showNormal(S.loaded.switch_factory_failed);
  }
  const { data } = answer;

  const changed = factory.factoryId !== AccountUtils.getChosenFactoryId() || type.systemType !== AccountUtils.getSystemType();
  AccountUtils.setSystemType(type.systemType);
  storeSystemTypes(types);
  AccountUtils.setFactoryId(factoryId);
  AccountUtils.setFactoryName(type.factoryName || factory.factoryName);
  AccountUtils.setUserId(data?.userId ?? null);
  AccountUtils.setUsername(data?.userName ?? null);
  AccountUtils.setServerIp(server);
  storeChosenFactory(factory);
  return changed ? 'changed' : 'same';
}
