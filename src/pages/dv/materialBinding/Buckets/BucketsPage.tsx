/*
 * Makes the page for choosing a bucket; each row shows just its name.
 */
import { ChoiceFace } from '@/page_kit/picker/ChoiceFace';
import { pickerPage } from '@/page_kit/picker/pickerPage';
import { BucketsController } from './BucketsController';

export const BucketsPage = pickerPage(BucketsController, { Face: ({ row }) => <ChoiceFace name={row.name} /> });
