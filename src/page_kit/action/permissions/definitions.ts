import { AccountUtils, type SystemType } from '@/account/AccountUtils';
import assembly from './permission_data_assy.json?raw';
import cnc from './permission_data_cnc.json?raw';
import imm from './permission_data_imm.json?raw';

type Definition<File extends { function: object }> = File['function'];
type All = Definition<typeof import('./permission_data_imm.json')> &
  Definition<typeof import('./permission_data_cnc.json')> &
  Definition<typeof import('./permission_data_assy.json')>;

/** What a user may be allowed to do, in any area, by its name in the permission files. */
export type Right = { [Area in keyof All]: keyof All[Area] }[keyof All];

/** Which operation of the server is behind a button, by area. A plant type that lacks the area, or the button, lacks its path. */
export type FunctionEntity = { [Area in keyof All]?: { [Name in keyof All[Area]]?: string } };

const texts: Record<SystemType, string> = { IMM: imm, CNC: cnc, ASSEMBLY: assembly };

/** The paths to ask about, for the account's plant type. */
export const getDefinePermission = (): FunctionEntity => JSON.parse(texts[AccountUtils.getSystemType()]).function;
