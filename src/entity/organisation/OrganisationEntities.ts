import { entity, flagOrFalse, listOf, named, text, type RecordOf } from '@/core_kit/json/entity';
import { OrganizeEntity } from '../choose/OrganizeEntity';
import { choosable } from '../fields';

/** Somebody without a login, whom the plant only knows by name and job number. */
export const OrgProductEntity = entity({ ...choosable('id', 'userName'), jobNum: text });
export type OrgProductEntity = RecordOf<typeof OrgProductEntity>;

/** What was found, by kind. */
export const OrgSearchEntity = entity({
  persons: listOf(OrganizeEntity),
  roles: listOf(OrganizeEntity),
  departments: named('branches', listOf(OrganizeEntity)),
  productionUsers: listOf(OrgProductEntity),
});

/** All that the firm knows of a person. */
export const PersonEntity = entity({
  name: text,
  workNum: text,
  phone: text,
  branch: text,
  /** Codes with commas between, like their names. */
  systemTypes: text,
  systemTypeNames: text,
  roles: named('role', listOf(entity(choosable('roleId', 'roleName')))),
  permit: text,
  birthday: text,
  gender: text,
  QQ: text,
  contactPhone: text,
  email: text,
  effect: text,
  loginNum: text,
  loginTime: text,
  operateTime: text,
});
export type PersonEntity = RecordOf<typeof PersonEntity>;

/** Something that a person can be allowed to do in the app: one right, or all those of a module or of a group. */
const permit = (id: string, name: string) => ({ ...choosable(id, name), isOn: named('on', flagOrFalse) });

export const AppPermitResult = entity({
  ...permit('sectionId', 'section'),
  /** `permits` names what is allowed in a module. */
  modules: listOf(entity({ ...choosable('moduleId', 'moduleName'), permits: named('permitName', text) })),
});
export type AppPermitResult = RecordOf<typeof AppPermitResult>;

export const ModulePermitResult = entity({
  ...permit('moduleId', 'moduleName'),
  permits: listOf(entity(permit('permitId', 'name'))),
});
export type ModulePermitResult = RecordOf<typeof ModulePermitResult>;
