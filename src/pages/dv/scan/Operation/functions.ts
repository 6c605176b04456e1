import { WorkApi } from '@/network/api/WorkApi';
import type { Questions } from '@/page_kit/Questions';

/** The functions of the workbench that the user may use, as ids. */
export interface Functions {
  workIds: string[];
  manageIds: string[];
}

/** Says what they are, and once more when a weak network has kept them away at first. */
export const readFunctions = (questions: Questions, take: (functions: Functions) => void) =>
  questions.ask('functions', WorkApi.getFunctionIds(), take, { otherwise: { workIds: [], manageIds: [] } });
