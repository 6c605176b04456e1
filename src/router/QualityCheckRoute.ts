import { Navigator } from '@/core_kit/pages/Navigator';

interface ScannedTask {
  macId?: string | null;
  macName?: string | null;
  taskNo?: string | null;
  planNo?: string | null;
  taskStatus?: string | null;
  productName?: string | null;
}
export interface QualityCheckHomeArgs extends ScannedTask {
  fromHome: '0' | '1';
  openFromScanTask: '0' | '1';
}
export const goQualityCheckHomePage = ({
  openFromScanTask = false,
  ...task
}: ScannedTask & { openFromScanTask?: boolean } = {}) => {
  const args: QualityCheckHomeArgs = { ...task, fromHome: '0', openFromScanTask: openFromScanTask ? '1' : '0' };
  return Navigator.push('/QualityCheckHomePage', args);
};
