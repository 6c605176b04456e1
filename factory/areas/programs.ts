/*
 * Answers two requests about CNC programs: the newest first, and the contents of a cloud disk with
 * its folders. Both take their rows from programs, rename the fields for their own reply and give
 * the list to Page with the page asked for.
 */
import { get, Page } from '../area';
import { toMinute } from '../store/Clock';
import { dice } from '../store/dice';
import type { Plant } from '../store/Plant';
import type { Store } from '../store/Store';
import { machinesRunning, programsOf } from './chooseProcess';

/** The programs of the disk, with who has brought each from which machine. */
const programs = (plant: Plant, store: Store) =>
  programsOf(plant).map((program) => {
    // The dice are made anew for each program, from its id. A machine is picked only when none is
    // running the program.
    const { pick } = dice('program', program.programId, 'from');
    return {
      ...program,
      machineName: (machinesRunning(plant, program)[0] ?? pick(plant.machines)).name,
      by: pick(store.staff('machining')).name,
    };
  });

export default [
  get('nimbra_cnc_info_manage/v1/cnc/GET/getRecentUploadProgram', ({ plant, store, need }) => {
    const newest = programs(plant, store).toSorted((a, b) => b.at - a.at);
    return new Page(
      newest.map(({ programId, name, machineName, by, at }) => ({
        backupId: programId,
        fileName: name,
        machineName,
        backupPerson: by,
        backupDate: toMinute(at),
      })),
      need('page'),
    );
  }),

  get('nimbra_cnc_info_manage/v1/cnc/GET/getProgramCloudDisk', ({ plant, store, need, params }) => {
    const [parent, wanted] = [need('parentId'), params.searchContent ?? ''];
    // Inside a folder, only its own programs are listed. At the top, an empty search is falsy and
    // lets no program through, while 'A1' lets them all through to the name filter at the end.
    const all = programs(plant, store).filter((program) => (parent ? program.parent === parent : wanted));
    // Products act as folders and appear only at the top, under the same name filter as the
    // programs.
    const folders = parent ? [] : plant.products;
    return new Page(
      [
        ...folders.map(({ id, name }) => ({
          fileId: id,
          fileName: name,
          fileType: '1',
          fileNum: programsOf(plant).filter((program) => program.parent === id).length,
        })),
        ...all.map(({ programId, name, machineName, by, at }) => ({
          fileId: programId,
          fileName: name,
          fileType: '0',
          createPerson: by,
          createTime: toMinute(at),
          machineName,
        })),
      ].filter(({ fileName }) => fileName.includes(wanted)),
      need('page'),
    );
  }),
];
