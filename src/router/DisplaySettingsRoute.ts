import { Navigator } from '@/core_kit/pages/Navigator';

/** Once the choice is saved, the page that led there closes as well. */
export async function goContentShowSetPage() {
  if (await Navigator.push('/ContentShowSetPage')) Navigator.back();
}
