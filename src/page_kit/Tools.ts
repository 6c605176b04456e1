import { AccountUtils } from '@/account/AccountUtils';
import { finds } from '@/core_kit/finds';
import type { OssUploadResult } from '@/core_kit/host/OssNativeUtil';
import { PackageInfo } from '@/core_kit/PackageInfo';
import { uuid } from '@/core_kit/uuid';

export const Tools = {
  search: finds,

  /** 6 to 16 letters and digits, with at least one of each. */
  isValidPwd: (text: string) => /^(?=.*[a-z])(?=.*\d)[a-z\d]{6,16}$/i.test(text),

  /** A new key for the object store. The folder says what the file is for. */
  createOssKey(folder: string, fileName: string) {
    const extension = /\.\w+$/.exec(fileName)?.[0] ?? '.png';
    return `${AccountUtils.getFactoryId()}/${folder}/${uuid()}&${PackageInfo.version}${extension}`;
  },

  /** How records name the files that they keep in the object store. */
  ossResultToJson: (results: OssUploadResult[] | null) =>
    results?.length
      ? JSON.stringify(results.map(({ ossKey, fileName, fileSize }) => ({ objectKey: ossKey, ossKey, fileName, fileSize })))
      : null,
};
