import { entity, listOf, orNull, text } from '@/core_kit/json/entity';
import { settings } from '@/core_kit/settings';
import { Api, type ApiRequest, parameters } from '../Api';
import { fileAt } from '../bodies';
import { convert } from '../convert';
import { upload } from '../upload';

const addressOf = async (operation: string) => `${(await settings()).partnerFiles}fileForSF/${operation}`;

/** It says "20000" when all went well, and nothing else means so. */
const wellDone = '20000';
const inUsualCodes = <T>(request: ApiRequest<T>) =>
  convert(request, (response) => ({ ...response, code: response.code === wellDone ? '1' : '0' }));
/** Its "2" says nothing about the login at the factory's server, which would end by that. */
const options = { expected: [wellDone, '2'], showErrorMsg: false };

const Uploaded = entity({ resultForSF: orNull(entity({ path: text })) });
const Previews = entity({ preViewList: listOf(text) });

async function formOf(filePath: string) {
  const form = new FormData();
  const file = await fileAt(filePath);
  const fields = { file, workSpace: 'Bkcontract', personCase: 'DomesticTrade', serviceOrder: '8801' };
  for (const [name, value] of Object.entries(fields)) form.append(name, value);
  return form;
}

/** The partner firm's file service, which keeps pictures and files by their paths. Whoever asks it says himself what went wrong. */
export const PartnerFileApi = {
  /** Brings a picture there that the phone's picker or camera gave. Who asks stands in the headers. */
  bring: (filePath: string) =>
    inUsualCodes(
      upload(addressOf('uploadLayUiFile'), formOf(filePath), Uploaded, {
        ...options,
        headers: Object.fromEntries(parameters()),
      }),
    ),
  /** The addresses at which files can be seen. */
  getPreviews: (paths: string[]) =>
    inUsualCodes(Api.post(addressOf('preViewForSF'), Previews, { ...options, form: { path: paths.join(';') }, onlyAsks: true })),
};
