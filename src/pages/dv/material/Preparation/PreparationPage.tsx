/*
 * Lists the materials of a requisition with the amounts asked for and prepared, and saves the
 * preparation as a whole. Each material has a button that opens the form for its shares, and that
 * form gets the full list so that it can go on from one to the next. The controller reads the
 * materials at the start and can read them again through `reload`. What is shown here is never
 * edited in place.
 */
import { flagOrFalse } from '@/core_kit/json/entity';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { page } from '@/core_kit/pages/page';
import type { GetReceiveInfoByReceiveIdEntity } from '@/entity/material/RequisitionEntities';
import { MaterialReceiveApi } from '@/network/api/MaterialReceiveApi';
import { type Acting, type Action, buttonsOf } from '@/page_kit/action/Action';
import { isShort } from '@/page_kit/amount/decimals';
import { OneRecord } from '@/page_kit/record/OneRecord';
import { RecordView } from '@/page_kit/record/RecordView';
import { S } from '@/resources/S';
import { goMaterialReceiveForPrepareInfoAddPage } from '@/router/MaterialReceiveRoute';
import { DvEmptyView } from '@/ui_kit/DvEmptyView/DvEmptyView';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { DvSmallButton } from '@/ui_kit/DvSmallButton/DvSmallButton';
import { DvTabView } from '@/ui_kit/DvTabView/DvTabView';
import { MaterialLine } from '../MaterialLine';
import { said } from '../words';
import style from '../lines.module.css';

class PreparationController extends DvPageController<{ id: string | null; isScan: boolean }> implements Acting {
  private readonly id = this.getArgOrParams('id') ?? null;
  /**
   * Taken from the arguments or the page's parameters; if neither has it, labels are not scanned.
   */
  readonly isScan = this.getArgOrParams('isScan', flagOrFalse) ?? false;
  /**
   * Handed over as a function, so the request can be built again for a later read.
   */
  readonly materials = new OneRecord(this, () => MaterialReceiveApi.getReceiveInfoByReceiveId(this.id));

  override onInit() {
    void this.materials.read();
  }

  /** Prepares a material, and the others after it. */
  readonly open: Action<string | null> = {
    text: S.loaded.ming_xi_text,
    // The form finds the next material by looking up the current one in `list`. The list is the
    // one at hand when the button is tapped, or an empty one if nothing has been read.
    open: (materialId) =>
      goMaterialReceiveForPrepareInfoAddPage({
        id: this.id,
        materialId,
        isScan: this.isScan,
        list: this.materials.data ?? [],
      }),
  };
  readonly save: Action = {
    text: S.loaded.save_label,
    closes: true,
    done: S.loaded.save_success,
    // Carries the requisition's id and no amounts; those are sent from the form, material by
    // material.
    run: () => this.send(MaterialReceiveApi.saveReceiveResult(this.id)),
  };

  /**
   * Reads the list once more, with the loading sign, so that changed amounts show up.
   */
  reload() {
    return this.materials.refresh({ showLoading: true });
  }
  /**
   * The actions here don't hang on a state the requisition might have left, so the answer is the
   * same in all cases.
   */
  stillOffers() {
    return true;
  }
}

interface Props {
  material: GetReceiveInfoByReceiveIdEntity;
  controller: PreparationController;
}
/**
 * One material with its prepared amount, in red when that falls short of what was asked for, and
 * the button to its shares.
 */
function Material({ material, controller }: Props) {
  // With 10 asked for and `prepared` null, the amount shown is 10, or 0 when labels are scanned. A
  // stored '0' is kept as it is, since `??` gives way just to null and undefined.
  const { materialId, quantity, prepared, unit } = material;
  const { material_receive_num_label, material_for_prepare_num_label } = S.loaded;
  // What nobody has said counts as asked for, or as nothing where labels have to be scanned.
  const actual = prepared ?? (controller.isScan ? '0' : quantity);
  // One action goes in, so one button is expected back, and it is used below without a check.
  // Giving `open` a right or a condition could leave this empty and break the line.
  const [button] = buttonsOf(controller, [controller.open], materialId);
  return (
    <section class={style.block}>
      <MaterialLine material={material} note={said(material_receive_num_label, quantity, unit)} />
      <div class={style.line}>
        <span class={style.name}>{material_for_prepare_num_label}</span>
        <b class={isShort(actual, quantity) ? style.red : ''}>{said(actual, actual && unit)}</b>
        <DvSmallButton onTap={button!.onTap}>{button!.text}</DvSmallButton>
      </div>
    </section>
  );
}

/** The materials of a requisition, to prepare one after the other. */
export const PreparationPage = page(PreparationController, ({ controller }) => {
  // The save button waits for the data, not for materials: a requisition that was read and has
  // none shows the empty view with the button still below it.
  const { materials, save } = controller;
  return (
    <DvScaffold
      head={<DvHeadBar title={S.loaded.prepare_material_label} />}
      foot={materials.data !== undefined && <DvTabView buttons={buttonsOf(controller, [save], undefined)} />}
    >
      <RecordView record={materials}>
        {(all) =>
          all.length ? (
            all.map((material) => <Material key={material.materialId} material={material} controller={controller} />)
          ) : (
            <DvEmptyView />
          )
        }
      </RecordView>
    </DvScaffold>
  );
});
