import { untilBack } from '@/core_kit/overlay/untilBack';
import type { DvPageController } from '@/core_kit/pages/DvPageController';
import type { ApiRequest, RequestOptions } from '@/network/Api';
import { isRefusal } from '@/network/ApiResponse';
import { catchUp } from './action/Action';

/** What has to be known before something can go on. Without an answer it does not, and Back gives up the wait. */
export async function lookUp<T>(page: DvPageController, request: ApiRequest<T>, options?: RequestOptions) {
  const answer = await untilBack(page.send(request, { ...options, showLoading: false }));
  if (answer?.code === '1') return answer;
  if (answer && isRefusal(answer)) catchUp(page);
  return undefined;
}
