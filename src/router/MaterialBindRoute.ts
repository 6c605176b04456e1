import { Navigator } from '@/core_kit/pages/Navigator';
import type { MaterialTagEntity, PrintedLabel } from '@/entity/material/MaterialTagEntity';
import type { SelectMaterialEntity } from '@/entity/material/SelectMaterialEntity';
import type {
  BarrelEntity,
  BindingPlace,
  MaterialBannerDetailEntity,
  MaterialTaskDetailEntity,
} from '@/entity/materialBinding/BindingEntities';

export const goMaterialBindingHomePage = () => Navigator.push('/MaterialBindingHomePage');
export const goMaterialBindingTaskPage = () => Navigator.push('/MaterialBindingTaskPage');

export interface TaskBindingArgs {
  taskNo: string | null;
  procedureId: string | null;
  /** Tells several bindings of one task apart. */
  bucketBindingSign: string | null;
}
/** True when it was changed or deleted. */
export const goMaterialTaskDetailPage = (args: TaskBindingArgs) =>
  Navigator.push('/MaterialTaskDetailPage', args) as Promise<true | undefined>;
export interface BucketBindingArgs {
  bucketId: string | null;
  bucketBindingSign: string | null;
}
export const goMaterialBarrelDetailPage = (args: BucketBindingArgs) =>
  Navigator.push('/MaterialBarrelDetailPage', args) as Promise<true | undefined>;

/** The binding to change; without it, a new one is made. */
export interface BindingFormArgs<Binding> {
  model: Binding;
  bucketBindingSign: string | null;
}
/** True when something was bound. */
export const goAddMaterialBindingPage = (args?: BindingFormArgs<MaterialTaskDetailEntity>) =>
  Navigator.push('/AddMaterialBindingPage', args) as Promise<true | undefined>;
export const goAddBarrelBindingPage = (args?: BindingFormArgs<MaterialBannerDetailEntity>) =>
  Navigator.push('/AddBarrelBindingPage', args) as Promise<true | undefined>;

export const goBarrelListPage = () => Navigator.push('/BarrelListPage') as Promise<BarrelEntity | undefined>;
/** Lets the user choose one of the materials that can be bound to a place, or that can be inspected. */
export const goSelectMaterialPage = (place?: BindingPlace) =>
  Navigator.push('/SelectMaterialPage', { place }) as Promise<SelectMaterialEntity | undefined>;

export interface LabelArgs {
  model: MaterialTagEntity;
  /** It is among the labels of the binding already. */
  isEditor: boolean;
  place: BindingPlace;
  bucketBindingSign: string;
  /** The labels that have to be on the same material. */
  others: readonly MaterialTagEntity[];
  /** Nobody can say now which material it is on. */
  isMaterialFixed: boolean;
}
/** How much of a label is bound, and what is known of one that the system has not printed. Holds the label as it then is. */
export const goAddMaterialLabelPage = (args: LabelArgs) =>
  Navigator.push('/AddMaterialLabelPage', args) as Promise<MaterialTagEntity | undefined>;
/** Shows a label as it was printed. */
export const goMaterialTagCodePage = (model: PrintedLabel) => Navigator.push('/MaterialTagCodePage', { model });
