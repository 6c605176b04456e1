/*
 * Builds a form row that asks the partner's file service for previews as soon as it is made. The
 * row draws from the shared record each time, so it shows what has arrived by then, and a failure
 * with a retry below it.
 */
import type { DvPageController } from '@/core_kit/pages/DvPageController';
import { PartnerFileApi } from '@/network/api/PartnerFileApi';
import { ListFailure } from '@/page_kit/ListFailure';
import { OneRecord } from '@/page_kit/record/OneRecord';
import { own } from '@/ui_kit/DvForm/DvFormEntity';
import { DvImageBoxItemView } from '@/ui_kit/DvImageBox/DvImageBoxItemView';

/** The pictures of a record that the partner's file service keeps under these paths. */
export function previewsRow(page: DvPageController, title: string, all: (string | null | undefined)[] | null) {
  // Empty entries drop out: ['a', null, ''] becomes ['a'].
  const paths = (all ?? []).flatMap((path) => path || []);
  const previews = new OneRecord(page, () => PartnerFileApi.getPreviews(paths));
  // A record without pictures costs no request.
  if (paths.length) void previews.refresh();
  return own(() => {
    const { data, failure, read } = previews;
    const pictures = (data?.preViewList ?? []).flatMap((imgKey) => (imgKey ? { type: 'http' as const, imgKey } : []));
    return (
      <div>
        <DvImageBoxItemView readOnly hideCount title={title} value={pictures} />
        {failure !== undefined && <ListFailure reason={failure} onRetry={() => void read()} />}
      </div>
    );
  });
}
