/*
 * Writes the G-code for one procedure of a product and tells which tool, spindle speed and feed it
 * asks for. A table gives each procedure id its tool and cutting path. Speed and part size are
 * drawn by the product's number, and programText takes its speeds from programmed, so the text and
 * the figures agree.
 */
import { dice } from './dice';
import type { Product } from './Plant';
import type { Task } from './Task';

interface Step {
  tool: number;
  toolName: string;
  /** How far the tool goes in a turn, in millimetres. */
  perTurn: number;
  path: (half: number) => string[];
}

/**
 * The minus signs and dots are glued on as text, so `half` has to be a positive whole number: 45
 * starts at X45. Y-45. and comes back there.
 */
const around = (half: number) => [`X${half}. Y-${half}.`, `Y${half}.`, `X-${half}.`, `Y-${half}.`, `X${half}.`];
const holes = (half: number) => [-half, half].flatMap((y) => [-half, 0, half].map((x) => `X${x}. Y${y}.`));

const facing: Step = {
  tool: 1,
  toolName: 'FACE MILL D50',
  perTurn: 0.6,
  path: (half) => ['G1 Z-0.5', ...[-1, 0, 1].flatMap((line, n) => [`Y${line * 40}.`, `X${n % 2 ? -half - 30 : half + 30}.`])],
};
/** By the id of the procedure. */
const steps: Record<string, Step | undefined> = {
  CG11: facing,
  CG21: {
    tool: 2,
    toolName: 'ROUGHING MILL D16',
    perTurn: 0.5,
    // There is no cutter compensation here: 9 is the mill's radius of 8 plus 1 mm left for the end
    // mill, so a half of 45 puts its centre at 54.
    path: (half) => [3, 6, 9, 12].flatMap((depth) => [`G1 Z-${depth}.`, ...around(half + 9)]),
  },
  CG31: {
    tool: 3,
    toolName: 'END MILL D10',
    perTurn: 0.25,
    path: (half) => ['G1 Z-12.', 'G41 D3', ...around(half), 'G40'],
  },
  CG41: {
    tool: 5,
    toolName: 'DRILL D8.5',
    perTurn: 0.15,
    // Each cycle repeats at every position until G80, which therefore comes before the tool
    // change. The tapping feed is turns times thread pitch, 300 × 1.5 = 450, so S and F have to
    // change together.
    path: (half) => [
      'G98 G83 Z-22. R2. Q4.',
      ...holes(half - 12),
      'G80 M9',
      '(T6 TAP M10)',
      'T6 M6',
      'S300 M3',
      'G43 H6 Z50. M8',
      'G98 G84 Z-18. R5. F450',
      ...holes(half - 12),
      'G80',
    ],
  },
  CG51: {
    tool: 8,
    toolName: 'CHAMFER MILL D10 90DEG',
    perTurn: 0.3,
    path: (half) => ['G1 Z-3.', 'G41 D8', ...around(half), 'G40'],
  },
};

/** What the program of a step asks for: its first tool, and turns and millimetres a minute. */
export function programmed({ no }: Product, procedureId?: string) {
  // A missing or unlisted procedure falls back to facing.
  const { tool, perTurn } = steps[procedureId ?? ''] ?? facing;
  const spindle = dice(no, 'cutting').whole(18, 30) * 100;
  return { tool, spindle, feed: Math.round(spindle * perTurn) };
}
/** The turns that a machine makes of that. */
export const spindleSpeed = ({ machine, product }: Task) => (programmed(product).spindle * machine.override) / 100;

export function programText(file: string, product: Product, procedureId: string) {
  const { tool, toolName, path } = steps[procedureId] ?? facing;
  const { spindle, feed } = programmed(product, procedureId);
  const half = dice(product.no, 'program').whole(30, 60);
  return [
    '%',
    `${file.split(' ')[0]} (${product.name} / ${product.material})`,
    'G17 G21 G40 G49 G80 G90',
    `(T${tool} ${toolName})`,
    `T${tool} M6`,
    `S${spindle} M3`,
    `G0 G54 X-${half + 30}. Y-${half + 30}.`,
    `G43 H${tool} Z50. M8`,
    `Z5. F${feed}`,
    ...path(half),
    'G0 Z50. M9',
    'G91 G28 Z0. M5',
    'M30',
    '%',
    '',
  ].join('\n');
}
