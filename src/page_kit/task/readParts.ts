import type { ApiRequest } from '@/network/Api';
import { convert } from '@/network/convert';
import type { SelectRow } from '@/ui_kit/DvForm/DvFormEntity';
import type { AskingPage } from '../Questions';

/**
 * Asks what a chosen product is put together from. If nobody can say, it has to be chosen once more: it would else be made as if it had no
 * parts.
 */
export function readParts<P>(page: AskingPage, product: SelectRow<any>, request: ApiRequest<P[]>, show: (parts: P[]) => unknown) {
  const asked = product.value?.id;
  const answered = convert(request, (response) => {
    if (response.code === '1') return { ...response, data: response.data ?? [] };
    if (product.value?.id === asked) product.value = null;
    page.update();
    return response;
  });
  return page.questions.askOnce('parts', answered, show);
}
