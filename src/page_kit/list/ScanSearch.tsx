/*
 * A search whose button fills the field with a scanned code and restarts the lists at once; a scan
 * that yields nothing leaves the search as it was.
 */
import scanner from 'assets/images/common/scanBlue.svg';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { S } from '@/resources/S';
import { ScanCodeUtils } from '../scan/ScanCodeUtils';
import type { ListController } from './ListController';
import { Search } from './Search';

function ScanButton({ controller }: { controller: ListController<any, any, any> & { search: Search } }) {
  const scan = async () => {
    const code = await ScanCodeUtils.scanText();
    if (!code) return;
    controller.search.text = code;
    // `query` reads what was entered, not `text`: without this the old question would go out
    // again.
    controller.search.enter();
    controller.restart();
  };
  return (
    <DvInkWell guarded aria-label={S.loaded.scan_code} onTap={() => void controller.once(scan)}>
      <DvIcon src={scanner} />
    </DvInkWell>
  );
}

/** A search for which a code can be scanned, too. */
export class ScanSearch extends Search {
  override readonly Button = ScanButton;
}
