/*
 * Builds the name and number rows of a production user, empty if none is given; only the name is
 * required.
 */
import { S } from '@/resources/S';
import { edit } from '@/ui_kit/DvForm/DvFormEntity';

interface Known {
  userName: string | null;
  jobNum: string | null;
}

export const productionUserRows = ({ userName, jobNum }: Known = { userName: null, jobNum: null }) => ({
  name: edit(S.loaded.name, { key: 'userName', value: userName, required: true, maxLength: 50 }),
  number: edit(S.loaded.work_num, { key: 'jobNum', value: jobNum, maxLength: 50 }),
});
