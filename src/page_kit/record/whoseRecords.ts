import { S } from '@/resources/S';

/** For the menu above a list: everybody's records, those that the user is to handle, or those that he has made. */
export const whoseRecords = () => [
  { title: S.loaded.all_data, titleId: '0' },
  { title: S.loaded.my_handle, titleId: '2' },
  { title: S.loaded.my_apply, titleId: '1' },
];
