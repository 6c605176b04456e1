/*
 * Lists what can be picked for a process: spare parts, and the programs on the program disk. The
 * programs are not stored but worked out from the plant's products and procedures on each call,
 * and their ids are what the other requests refer to. The same step of a product also leads to the
 * machines that run it, through their tasks.
 */
import { type Call, get, Page } from '../area';
import { proceduresOf } from '../store/catalogue';
import { minute, toMinute } from '../store/Clock';
import { dice } from '../store/dice';
import type { Plant } from '../store/Plant';
import { spareParts } from '../store/spareParts';

/** The machines that do its step of its product. */
export const machinesRunning = ({ tasks }: Plant, { parent, procedureId }: { parent: string; procedureId: string }) => [
  ...new Set(
    tasks
      .filter(({ product, processTask }) => product.id === parent && processTask?.workCentre.procedures[0]?.id === procedureId)
      .map(({ machine }) => machine),
  ),
];

export const programsOf = (plant: Plant) =>
  plant.products.flatMap((product) =>
    proceduresOf(plant).map((procedure, n) => {
      // The id joins product and procedure, so it stays the same from call to call and can be
      // looked up again later.
      const programId = product.id + procedure.id;
      // The draw is keyed by the program's id. It puts the time at up to 30 days, that is 43,200
      // minutes, before the clock's first day.
      const { whole } = dice('program', programId);
      return {
        parent: product.id,
        procedureId: procedure.id,
        programId,
        type: '0',
        name: `O${product.id.slice(1)}${n} ${procedure.name}.NC`,
        /** When somebody has brought it from a machine. */
        at: plant.ledger.clock.firstDay - whole(0, 30 * 24 * 60) * minute,
      };
    }),
  );

/** The program disk: a folder for each product, and in it a program for each step. Asked for one step of a product, it gives that one. */
function filesOf({ plant, params, need }: Call) {
  const folders = plant.products.map(({ id, name }) => ({ programId: id, type: '1', name }));
  // The raw time is taken out of the row and goes back in as text.
  const programs = programsOf(plant).map(({ at, ...program }) => ({ ...program, lastUpdateTime: toMinute(at) }));
  const { partId, procedureId } = params;
  // A partId decides alone: programId is then not asked for, and neither search nor folder counts.
  if (partId) return programs.filter((one) => one.parent === partId && one.procedureId === procedureId);
  const folder = need('programId');
  const inside = folder === '0' ? folders : programs.filter(({ parent }) => parent === folder);
  const wanted = params.searchContent ?? '';
  // Folder '0' is the top and holds just the product folders, so a search there takes in the
  // programs of every product as well. Within a product's folder it stays among that product's
  // programs.
  return wanted ? [...inside, ...(folder === '0' ? programs : [])].filter(({ name }) => name.includes(wanted)) : inside;
}

/**
 * Spare parts are those for moulds if the id is that of a mould in the IMM plant; another id, or
 * none, gives those for devices.
 */
export default [
  get('v1/GET/getSparePartChooseList', ({ store, params }) =>
    spareParts(store)[store.plants.IMM.moulds.some(({ id }) => id === params.macOrMoldId) ? 'mold' : 'device'].map(
      (category) => ({
        categoryId: category.id,
        categoryName: category.name,
        sparePartDetailModelList: category.parts.map(({ id, no, name, spec, unit, quantity, safe }) => ({
          id,
          spareNum: no,
          spareName: name,
          spec,
          unit,
          quantity,
          safeQuantity: safe,
        })),
      }),
    ),
  ),

  get('nimbra_cnc_info_manage/v1/cnc/GET/programDiskList', (call) => new Page(filesOf(call), call.params.pageIndex)),
];
