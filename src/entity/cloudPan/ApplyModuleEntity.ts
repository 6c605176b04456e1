import { entity, flagOrFalse, listOf, text, type RecordOf } from '@/core_kit/json/entity';

const module = { moduleCode: text, moduleName: text, selectFlag: flagOrFalse };

/** Kinds of work in which documents are offered, in groups. A group without any is one itself. */
export const ApplyModuleEntity = entity({ ...module, sonModules: listOf(entity(module)) });
export type ApplyModuleEntity = RecordOf<typeof ApplyModuleEntity>;
