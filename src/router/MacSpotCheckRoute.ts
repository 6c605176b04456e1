import { Navigator } from '@/core_kit/pages/Navigator';
import type { CheckTemplateEntity } from '@/entity/check/CheckTemplateEntity';
import type { CheckedObject } from '@/entity/check/SpotCheckDetailEntity';
import type { Target } from '@/entity/Target';

// The pages of machines and of moulds are the same, under two names.

export const pushMacSpotCheckList = (machineId?: string | null, machineName?: string | null) =>
  Navigator.push('/MacSpotCheckTaskListPage', { machineId, machineName });

export interface SpotCheckDetailArgs {
  spotCheckId: string | null;
  /** 0 waits, 1 has begun, 2 has ended: then it only shows. */
  checkStatus: number;
  /** The machine or mould has been scanned already. */
  isScanned?: boolean;
}
const detailPage = { device: '/MacSpotCheckTaskDetail', mold: '/MoldSpotCheckDetailPage' };
/** Closed with true when the check has changed. */
export const goSpotCheckDetailPage = (target: Target, args: SpotCheckDetailArgs) =>
  Navigator.push(detailPage[target], args) as Promise<true | undefined>;
/** The same in place of the form that has made the check. */
export const showNewSpotCheck = (target: Target, args: SpotCheckDetailArgs) => Navigator.replace(detailPage[target], args);

export interface MergedChecksArgs extends Pick<SpotCheckDetailArgs, 'spotCheckId'> {
  objects: CheckedObject[];
  templateName: string | null;
  checkType: string | null;
}
/**
 * The checks that one was merged from. Closed with the id of what is left after some have been taken out: true when nobody knows it, false when
 * only others may have done that.
 */
export const goMergedChecksPage = (target: Target, args: MergedChecksArgs) =>
  Navigator.push(target === 'device' ? '/MacSpotCheckChildTaskPage' : '/MoldSpotCheckChildTaskPage', args) as Promise<
    string | boolean | undefined
  >;

export interface AddSpotCheckArgs {
  /** The machine or mould that the list is about. */
  chosen?: { id: string | null; name: string | null };
  /** The user can't choose another one. */
  isLocked?: boolean;
  /** The machine whose mould is to be checked. */
  machineId?: string | null;
}
/** Starts a check beside those that the plant's calendar starts. */
export const goAddSpotCheckPage = (target: Target, args: AddSpotCheckArgs) =>
  Navigator.push(target === 'device' ? '/AddMacSpotCheckPage' : '/AddMoldSpotCheckPage', args) as Promise<true | undefined>;

export interface ChooseCheckTemplateArgs {
  target: Target;
  /** The machines or moulds, joined by commas. */
  id: string;
}
export const goChooseCheckTemplatePage = (args: ChooseCheckTemplateArgs) =>
  Navigator.push('/SelectSpotCheckTemplate', args) as Promise<CheckTemplateEntity | undefined>;
