import type { Rolldown } from 'vite';

const known = new Map<string, Set<string>>();

/** The areas of `src/pages/` whose pages need a file; '' stands for pages outside of them. */
function areasOf(id: string, context: Rolldown.ChunkingContext) {
  const before = known.get(id);
  if (before) return before;
  const areas = new Set<string>();
  known.set(id, areas);
  const [, own] = /\/pages\/\w+\/(\w+)\//.exec(id) ?? [];
  const importers = context.getModuleInfo(id)?.importers ?? [];
  if (own || !importers.length) return areas.add(own ?? '');
  for (const importer of importers) for (const area of areasOf(importer, context)) areas.add(area);
  return areas;
}

/** They come with the first page that draws one, as does what joins them with other things. */
const charts = /\/ui_kit\/Dv(Chart|Pie)/;
const withCharts = /Chart\.tsx$/;

/**
 * What pages of several areas share comes in one file, which is there before anybody opens one: on a slow network, that is sooner than ten small
 * ones. What only the pages of one area share comes with the first of them, so that the large file doesn't grow with every area.
 */
export const sharedFiles: Rolldown.CodeSplittingGroup[] = [
  {
    debugName: 'shared',
    name: (id, context) => (areasOf(id, context).size > 1 && !charts.test(id) ? 'shared' : null),
    minShareCount: 2,
    priority: 3,
  },
  {
    debugName: 'areas',
    name: (id, context) => (charts.test(id) || withCharts.test(id) ? null : [...areasOf(id, context)][0] || null),
    minShareCount: 2,
    priority: 2,
  },
  { name: 'charts', test: charts, priority: 1 },
];
