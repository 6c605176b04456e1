import { later } from '@/core_kit/pages/later';

/** Says, in the middle of the room it gets, that there is nothing to show. Where there is something, its picture is not loaded. */
export const DvEmptyView = later(() => import('./EmptyView'));
