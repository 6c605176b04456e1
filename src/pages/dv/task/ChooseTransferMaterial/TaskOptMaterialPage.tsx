/*
 * Shows each material as its name and no with a bar between, such as "Resin | 12"; a missing one
 * leaves its side empty.
 */
import type { TaskMaterialEntity } from '@/entity/task/TaskMaterialEntities';
import { ChoiceFace } from '@/page_kit/picker/ChoiceFace';
import { pickerPage } from '@/page_kit/picker/pickerPage';
import { TaskOptMaterialController } from './TaskOptMaterialController';

const Face = ({ row: { name, no } }: { row: TaskMaterialEntity }) => <ChoiceFace name={`${name ?? ''} | ${no ?? ''}`} />;

export const TaskOptMaterialPage = pickerPage(TaskOptMaterialController, { Face });
