import { S } from '@/resources/S';

interface Tag {
  text: string;
  color: string;
}

const orange = '#ff9f0a';
const green = '#34c759';
const grey = '#8c8c8c';

/** How far a plan has been given to machines, or what they have made of it. */
export function planTag(state: string | null): Tag | undefined {
  const { wait_scheduling, scheduling_end, finish_maintenance, scheduling_in } = S.loaded;
  const tags: Record<string, Tag> = {
    '0': { text: wait_scheduling, color: orange },
    '1': { text: scheduling_end, color: '#0a84ff' },
    '2': { text: finish_maintenance, color: grey },
    '3': { text: scheduling_in, color: green },
  };
  return tags[state ?? '0'];
}

/** The same of a plan for a part of a product, whose states the server counts in another way. */
export function partPlanTag(state: string | null): Tag | undefined {
  const { wait_scheduling, scheduling_in, scheduling_end, in_product, finish_maintenance } = S.loaded;
  const tags: Record<string, Tag> = {
    '0': { text: wait_scheduling, color: orange },
    '1': { text: scheduling_in, color: orange },
    '2': { text: scheduling_end, color: orange },
    '3': { text: in_product, color: green },
    '4': { text: finish_maintenance, color: grey },
  };
  return tags[state ?? ''];
}
