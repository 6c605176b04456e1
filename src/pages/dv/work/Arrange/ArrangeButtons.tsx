import { S } from '@/resources/S';
import { DvSmallButton } from '@/ui_kit/DvSmallButton/DvSmallButton';
import type { ArrangeController } from './ArrangeController';
import style from './Arrange.module.css';

/** Begins the arranging; then ends it, with or without a result. */
export const ArrangeButtons = ({ controller }: { controller: ArrangeController }) =>
  controller.isEdit ? (
    <>
      <DvSmallButton class={`${style.button} ${style.cancel}`} onTap={() => controller.handleCancel()}>
        {S.loaded.cancel}
      </DvSmallButton>
      <DvSmallButton class={style.button} onTap={() => controller.handleComplete()}>
        {S.loaded.complete_label}
      </DvSmallButton>
    </>
  ) : (
    <DvSmallButton class={style.button} onTap={() => controller.handleEdit()}>
      {S.loaded.edit}
    </DvSmallButton>
  );
