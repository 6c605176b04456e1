/*
 * Fetches the factories, then the plant types of the chosen one, stores what came and tells the
 * home shell whether there is a choice.
 */
import { AccountUtils } from '@/account/AccountUtils';
import { FactoryApi } from '@/network/api/FactoryApi';
import type { HomeController } from './HomeController';
import { storeChosenFactory, storeSystemTypes } from './storeFactory';

const quietly = { showErrorMsg: false };

/** Reads again which factories and plant types the user may enter. */
export async function checkFactories(home: HomeController) {
  const phone = AccountUtils.getPhone();
  const { code, data } = await home.send(FactoryApi.serverAddress(phone), quietly);
  if (code !== '1') return;
  const factories = data ?? [];
  home.canSwitch = factories.length > 1;
  // A chosen factory that is no longer listed leaves the stored values as they are.
  const factory = factories.find(({ factoryId }) => factoryId === AccountUtils.getChosenFactoryId());
  if (factory) {
    storeChosenFactory(factory);
    const types = await home.send(FactoryApi.getCompanySystemTypes(factory.factoryId ?? '', phone), quietly);
    if (types.code === '1' && types.data) {
      storeSystemTypes(types.data);
      // One factory with two plant types turns false into true; several factories keep it true
      // whatever comes here.
      home.canSwitch ||= types.data.length > 1;
    }
  }
  home.update();
}
