import scanner from 'assets/images/common/scan.svg';
import { S } from '@/resources/S';
import { edit, type EditRow } from '@/ui_kit/DvForm/DvFormEntity';
import type { AskingPage } from '../Questions';
import { ScanCodeUtils } from '../scan/ScanCodeUtils';

interface Options extends Partial<Omit<EditRow, 'type' | 'title' | 'onChange' | 'onLeave' | 'buttons'>> {
  /** Told the code once it is whole, and none while the user types: mostly that of a `Following`. */
  follow?: (code: string | null) => unknown;
  /** Reads it; nothing when the user changes his mind. */
  scan?: () => Promise<string | null | undefined>;
}

/** A code, typed or scanned. */
export function codeRow(
  page: AskingPage,
  title: string,
  { follow, scan = () => ScanCodeUtils.scanText({ asPrinted: true }), ...rest }: Options,
): EditRow {
  const read = async () => {
    const code = await scan();
    if (!code) return;
    Object.assign(row, { value: code, touched: true });
    void follow?.(code);
    page.update();
  };
  const row = edit(title, {
    ...rest,
    onChange: () => follow?.(null),
    onLeave: () => follow?.(row.value || null),
    buttons: [{ text: S.loaded.scan_code, icon: scanner, onTap: read }],
  });
  return row;
}
