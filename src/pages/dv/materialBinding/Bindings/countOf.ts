import { S } from '@/resources/S';

/** How many labels a binding has, in words. */
export const countOf = ({ count }: { count: number | null }) =>
  `${S.loaded.binded} ${count ?? 0} ${S.loaded.material_code_number}`;
