/*
 * Opens one process by its id, with isRoot false on each call.
 */
import { Navigator } from '@/core_kit/pages/Navigator';

export const goProcessConsultDetailPage = (processId: string | null) =>
  Navigator.push('/ProcessConsultDetailPage', { processId, isRoot: false });
