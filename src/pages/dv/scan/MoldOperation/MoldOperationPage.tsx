/*
 * Shows a scanned mould with its state tag, shots and place, the move buttons and the operations.
 * The controller decides which buttons appear and handles their taps; this code only draws. A
 * finished move updates the controller, which draws the page anew without the move buttons until
 * the mould has been read again.
 */
import defaultPicture from 'assets/images/home/mould.svg';
import numberIcon from 'assets/images/marks/mouldNumber.svg';
import placeIcon from 'assets/images/marks/place.svg';
import shotsIcon from 'assets/images/marks/shots.svg';
import { page } from '@/core_kit/pages/page';
import { S } from '@/resources/S';
import { DvIconTagView } from '@/ui_kit/DvIconTagView/DvIconTagView';
import { DvOutlineButton } from '@/ui_kit/DvOutlineButton/DvOutlineButton';
import { DvTagView } from '@/ui_kit/DvTagView/DvTagView';
import { OperationHead } from '../Operation/OperationHead';
import { OperationScaffold } from '../Operation/OperationScaffold';
import { MoldOperationController } from './MoldOperationController';
import style from './MoldOperationPage.module.css';

/** The colours of the states, and which of them fill the tag. */
const statusTags: Record<string, { color: string; filled?: boolean }> = {
  0: { color: '#0a84ff' },
  1: { color: '#73d13d' },
  2: { color: '#faad14' },
  3: { color: '#ec403b' },
  4: { color: '#ec403b' },
  5: { color: '#ec403b', filled: true },
  6: { color: '#bfbfbf', filled: true },
  7: { color: '#0a84ff' },
  8: { color: '#73d13d', filled: true },
};

const Mold = ({ controller }: { controller: MoldOperationController }) => {
  const { detail, pictures, isShowOutLib, isShowInLib } = controller;
  // `detail!` holds because the page renders `Mold` only when `detail` is set.
  const { mouldName, mouldNo, status, statusStr, combinedNumber, lifecycle, position } = detail!;
  // An unknown or missing status finds no entry, and no tag is drawn. Status 5 gives a filled tag
  // in '#ec403b', while 3 and 4 have that colour without the filling.
  const tag = statusTags[status ?? ''];
  // Worn out means that `combinedNumber` is above `lifecycle`: 1200 against 1000 is marked, 1000
  // against 1000 is not. A missing number counts as 0.
  const isWornOut = (lifecycle ?? 0) < (combinedNumber ?? 0);
  return (
    <OperationHead
      pictures={pictures}
      defaultPicture={defaultPicture}
      name={mouldName}
      tags={tag && <DvTagView text={statusStr} {...tag} />}
      details={
        <>
          <DvIconTagView class={style.number} icon={numberIcon} text={mouldNo} />
          <DvIconTagView class={`${style.half} ${isWornOut ? style.wornOut : ''}`} icon={shotsIcon} text={combinedNumber} />
          <DvIconTagView class={style.half} icon={placeIcon} text={position} />
        </>
      }
    >
      {(isShowOutLib || isShowInLib) && (
        <div class={style.moves}>
          {isShowOutLib && (
            <DvOutlineButton class={style.move} onTap={() => controller.onTapOutLib()}>
              {S.loaded.out_lib_text}
            </DvOutlineButton>
          )}
          {isShowInLib && (
            <DvOutlineButton class={style.move} onTap={() => controller.onTapInLib()}>
              {S.loaded.in_lib_text}
            </DvOutlineButton>
          )}
        </div>
      )}
    </OperationHead>
  );
};

/** What a scanned mould is, and what the user may do with it. */
export const MoldOperationPage = page(MoldOperationController, ({ controller }) => {
  // After a failed first reading `detail` is null, so `OperationScaffold` gets no head and offers
  // `load` as the retry.
  const { detail, failure, operations } = controller;
  return (
    <OperationScaffold title={S.loaded.mold} operations={operations} failure={failure} onRetry={controller.load}>
      {detail && <Mold controller={controller} />}
    </OperationScaffold>
  );
});
