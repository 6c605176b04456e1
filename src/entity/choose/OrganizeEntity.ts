import { entity, listOf, named, orNull, text, type RecordOf } from '@/core_kit/json/entity';
import { choosable } from '../fields';

/** A person, a role or a department. People can move into a role that is a "section". */
export const OrganizeEntity = entity({ id: named('pid', text), name: text, phone: text, picUrl: text, sectionType: text });
export type OrganizeEntity = RecordOf<typeof OrganizeEntity>;

const Organize = entity({ role: listOf(OrganizeEntity), branch: listOf(OrganizeEntity) });
const Company = entity({ id: named('pid', text), name: text, organize: orNull(Organize) });
/** What stands directly below the company. */
export const CompanyEntity = entity({ company: orNull(Company) });

/** A business type, by its code. */
export const SystemTypeEntity = entity(choosable('systemType', 'systemTypeName'));
export type SystemTypeEntity = RecordOf<typeof SystemTypeEntity>;
