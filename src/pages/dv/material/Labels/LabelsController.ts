/*
 * Holds the labels bound to one material of a task while the user scans, edits and removes them.
 * Each of these ends in `change`, which swaps the list, notes that there are edits and redraws.
 * The list goes to the server as a whole, and only when `save` runs. A page opened for scanning
 * starts the scanner by itself.
 */
import { afterPaint } from '@/core_kit/afterPaint';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { type MaterialLabelListEntity, SavedLabelEntity } from '@/entity/material/RequisitionEntities';
import { MaterialReceiveApi } from '@/network/api/MaterialReceiveApi';
import type { Acting, Action } from '@/page_kit/action/Action';
import { mayDropEdits } from '@/page_kit/form/mayDropEdits';
import { scanLabels } from '@/page_kit/material/scanLabels';
import { S } from '@/resources/S';
import { goMaterialReceiveBarCodeInfoPage, type LabelsArgs } from '@/router/MaterialReceiveRoute';
import { readLabel } from './readLabel';

/** The labels of what was prepared for a task. They are saved together. */
export class LabelsController extends DvPageController<LabelsArgs> implements Acting {
  /**
   * Never altered in place: adding, editing and removing each make a new array, so the list that
   * the opener passed in stays as it was.
   */
  labels = this.getArg('data') ?? [];
  readonly canEdit = this.getArg('canEdit') ?? false;
  private readonly materialId = this.getArg('materialId') ?? null;
  private readonly taskNo = this.getArg('taskNo') ?? null;
  /**
   * Set with the first change and not reset, even if a label is added and removed again. The
   * scanner's hint, the closing after scanning and the question on leaving depend on it.
   */
  private isChanged = false;
  /** Where the next label will stand. */
  end?: HTMLElement | null;

  override onInit() {
    if (this.getArg('isScanning')) void this.scanAtOnce();
  }
  /** Whoever leaves the scanner without a label wants none. */
  private async scanAtOnce() {
    // Lets the page be painted before the scanner is opened.
    await afterPaint();
    await this.scan();
    if (!this.isChanged) this.route.close();
  }

  readonly scan = () =>
    this.once(() =>
      scanLabels(this, {
        take: this.take,
        // A function, so that the count is current after each scan: with three labels it gives the
        // 3 between its two words. Before the first change there is no hint.
        hint: () => {
          const { binded, product_unit } = S.loaded;
          return this.isChanged ? `${binded} ${this.labels.length} ${product_unit}` : undefined;
        },
      }),
    );

  private readonly take = async (code: string) => {
    const { materialId } = this;
    // The new label is compared with those here and those of the other tasks. `describe` is passed
    // as a function because only a label that the system has not printed needs it.
    const label = await readLabel(this, code, { materialId, taken: this.othersThan(), describe: () => this.describe(code) });
    // A refusal, false or nothing goes back to the scanner unchanged, and the list stays as it is;
    // true reports that the label was taken.
    if (typeof label !== 'object') return label;
    this.change([...this.labels, label]);
    // The new row is there only after the redraw, so scrolling waits for the paint.
    void afterPaint().then(() => this.end?.scrollIntoView());
    return true;
  };

  /** All other labels that some task of the requisition has. */
  private othersThan(label?: MaterialLabelListEntity) {
    // The label is told apart by identity, so it has to be the very object from the list. Without
    // one, the whole list counts.
    return [...this.labels.filter((other) => other !== label), ...(this.getArg('others') ?? [])];
  }

  /** What the user says of a label that the system has not printed; `listed` is that label when it is here already. */
  private describe(scanningContent: string | null, listed?: MaterialLabelListEntity) {
    const { materialId, taskNo } = this;
    const materialNo = this.getArg('materialNo') ?? null;
    const materialName = this.getArg('materialName') ?? null;
    const unit = this.getArg('unit') ?? null;
    const material = { taskNo, materialId, materialNo, materialName, unit };
    const others = this.othersThan(listed);
    return goMaterialReceiveBarCodeInfoPage({ ...material, scanningContent, others, isEdit: Boolean(listed) });
  }

  async edit(label: MaterialLabelListEntity) {
    // Leaving the form without saving gives nothing, and the list stays unchanged. An edited label
    // takes the place of the old one, so the order is kept.
    const edited = await this.describe(label.scanningContent, label);
    if (edited) this.change(this.labels.map((other) => (other === label ? edited : other)));
  }
  readonly remove = (label: MaterialLabelListEntity) => this.change(this.labels.filter((other) => other !== label));

  private change(labels: MaterialLabelListEntity[]) {
    this.labels = labels;
    this.isChanged = true;
    this.update();
  }

  readonly save: Action = {
    text: S.loaded.save_label,
    closes: true,
    run: () => {
      const { taskNo, materialId } = this;
      // The whole list is written, so a removed label is simply absent from it, and an empty list
      // is sent as "[]".
      const materialLabelJson = JSON.stringify(SavedLabelEntity.list.write(this.labels));
      return this.send(
        MaterialReceiveApi.saveMaterialLabel({ receiveId: this.getArg('receiveId'), taskNo, materialId, materialLabelJson }),
      );
    },
  };

  /**
   * There is nothing to read again, since the labels came with the arguments and live here.
   */
  async reload() {
    return true;
  }

  override async onBack() {
    // Without changes the page may be left at once; otherwise mayDropEdits decides.
    return !this.isChanged || mayDropEdits();
  }
}
