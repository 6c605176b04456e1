import type { Target } from '@/entity/Target';
import type { ApiResponse } from '@/network/ApiResponse';
import type { OuterPage } from '../list/ListController';

/** The page about all that has happened to a machine or a mould, as its tabs know it. */
export interface History extends OuterPage {
  readonly target: Target;
  readonly id: string | null;
}

/** The history of a machine shows only the first page of a list. */
export const onlyFirstPage = <T>(answer: ApiResponse<T>): ApiResponse<T> => ({ ...answer, generalPage: 1 });
