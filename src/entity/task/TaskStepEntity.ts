import { entity } from '@/core_kit/json/entity';
import { choosable } from '../fields';

/** A step of an assembly task, as one chooses it. */
export const TaskStepEntity = entity(choosable('processId', 'processName'));
