import { pickerPage } from '@/page_kit/picker/pickerPage';
import { MouldStatusesController } from './MouldStatusesController';

export const MouldStatusesPage = pickerPage(MouldStatusesController, {
  // What nobody can change is there to be read.
  Face: ({ row }) => <span style={{ color: 'var(--title)' }}>{row.name}</span>,
  Foot: () => null,
});
