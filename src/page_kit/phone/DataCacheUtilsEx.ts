import { AccountUtils } from '@/account/AccountUtils';
import { DataCacheUtils } from '@/core_kit/DataCacheUtils';

const { getFactoryId, getUserId, getSystemType, getLanguage, getServerIp } = AccountUtils;

export const DataCacheUtilsEx = {
  /** A key in the response cache for what this user sees here, in this language. */
  newCacheKey: (...parts: unknown[]) =>
    DataCacheUtils.createCacheKey(...parts, getFactoryId(), getUserId(), getSystemType(), getLanguage(), getServerIp()),
};
