/*
 * Draws the steps towards a new inspection as a picker page. The rows carry no mark of their type,
 * so `Picture` and `Face` tell machines, tasks, processes and templates apart by the fields they
 * have. `Bar` shows how far the user is and leads back through `goBack`, and `Foot` offers
 * `create` at the last step. What is chosen lives in the controller, not in these components.
 */
import checked from 'assets/images/common/chosen.svg';
import plan from 'assets/images/marks/number.svg';
import workCentre from 'assets/images/marks/productionLine.svg';
import { DvIcon } from '@/core_kit/DvIcon';
import { buttonsOf } from '@/page_kit/action/Action';
import { ChoiceFace } from '@/page_kit/picker/ChoiceFace';
import { ChoicePicture } from '@/page_kit/picker/ChoicePicture';
import { pickerPage } from '@/page_kit/picker/pickerPage';
import { DefaultPicUtil } from '@/page_kit/record/DefaultPicUtil';
import { S } from '@/resources/S';
import { inspectionTabs } from '@/router/InspectionRoute';
import { DvHorizontalSteps } from '@/ui_kit/DvHorizontalSteps/DvHorizontalSteps';
import { DvIconTagView } from '@/ui_kit/DvIconTagView/DvIconTagView';
import { DvTabView } from '@/ui_kit/DvTabView/DvTabView';
import { DvTagView } from '@/ui_kit/DvTagView/DvTagView';
import { NewInspectionController, type StepRow } from './NewInspectionController';

interface Props {
  controller: NewInspectionController;
}

function StateOfTask({ state }: { state: string | null }) {
  const { in_product, wait_product, produced } = S.loaded;
  // A state of `null` or one outside the table, such as '7', finds no entry; the empty array then
  // leaves `text` undefined and no tag is drawn.
  const [text, color] =
    { '0': [wait_product, '#ff9f0a'], '1': [in_product, '#34c759'], '2': [produced, '#b4baca'] }[state ?? ''] ?? [];
  return text ? <DvTagView text={text} color={color!} /> : null;
}

function Picture({ row }: { row: StepRow }) {
  // `in` tests for the field, not its value: a machine that came with the route has `devicePic`
  // null and is still drawn as a machine.
  if ('devicePic' in row) return <ChoicePicture imgKey={row.devicePic} noPicture={DefaultPicUtil.getDefaultMacPic()} />;
  // Processes and templates have no picture.
  if (!('taskStatus' in row)) return null;
  const { productPic, allProductPic } = row;
  return <ChoicePicture imgKey={productPic} pictures={allProductPic} noPicture={DefaultPicUtil.getDefaultProductPic()} />;
}

function Face({ row, controller }: Props & { row: StepRow }) {
  if ('devicePic' in row) return <ChoiceFace name={row.name} />;
  if ('taskStatus' in row) {
    return (
      <ChoiceFace name={row.name} text={<DvIconTagView icon={plan} text={row.planNo} />}>
        <StateOfTask state={row.taskStatus} />
      </ChoiceFace>
    );
  }
  if ('procedureNo' in row) {
    return (
      <ChoiceFace
        name={[row.name, row.procedureNo].filter(Boolean).join(' | ')}
        text={<DvIconTagView icon={workCentre} text={row.workCenterName} />}
      >
        {row.processType}
      </ChoiceFace>
    );
  }
  // The other three types have returned above, so this row is a template. It is compared by id,
  // which also holds for rows that were loaded again.
  const isChosen = controller.chosenBy.template?.id === row.id;
  // Only the tab `other` marks the templates that belong to the product.
  const isRelated = controller.kind.tab === inspectionTabs.other && row.owner === '1';
  return (
    <ChoiceFace name={row.name} isRelated={isRelated} isCurrent={isChosen}>
      {isChosen && <DvIcon src={checked} />}
    </ChoiceFace>
  );
}

const Bar = ({ controller: { titles, place, goBack } }: Props) => (
  <DvHorizontalSteps titles={titles} value={place} onTap={goBack} />
);

/**
 * The earlier steps need no button, because a tap on a row already leads on.
 */
const Foot = ({ controller }: Props) =>
  controller.step === 'template' ? <DvTabView buttons={buttonsOf(controller, [controller.create], undefined)} /> : null;

/** The steps towards a new inspection. */
export const NewInspectionPage = pickerPage(NewInspectionController, { Picture, Face, Above: Bar, Foot });
