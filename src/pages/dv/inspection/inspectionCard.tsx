/*
 * Turns an inspection, from a list or from its own sheet, into the props of a card and into the
 * tags that go with it. `inspectionCard` collects the facts in a fixed order and hands them over
 * in pairs, while `InspectionTags` shows the verdict, the origin and the kind. Both only read what
 * they are given, the loaded texts and the settings of the account.
 */
import first from 'assets/images/marks/custom1.svg';
import second from 'assets/images/marks/custom2.svg';
import third from 'assets/images/marks/custom3.svg';
import fourth from 'assets/images/marks/custom4.svg';
import fifth from 'assets/images/marks/custom5.svg';
import sixth from 'assets/images/marks/custom6.svg';
import plan from 'assets/images/marks/number.svg';
import step from 'assets/images/marks/process.svg';
import product from 'assets/images/marks/productNumber.svg';
import type { ComponentProps } from 'preact';
import { AccountUtils } from '@/account/AccountUtils';
import type { InspectionEntity } from '@/entity/inspection/InspectionEntity';
import type { InspectionSheetEntity } from '@/entity/inspection/InspectionSheetEntity';
import { DefaultPicUtil } from '@/page_kit/record/DefaultPicUtil';
import { inPairs } from '@/page_kit/task/factLines';
import { S } from '@/resources/S';
import type { DvCard } from '@/ui_kit/DvCard/DvCard';
import { DvTagView } from '@/ui_kit/DvTagView/DvTagView';
import { kindOfSheet } from './inspectionKinds';

/**
 * Code below can read only the fields that both types have.
 */
type Inspected = InspectionEntity | InspectionSheetEntity;
type CardProps = ComponentProps<typeof DvCard>;
type Facts = NonNullable<CardProps['facts']>;

/**
 * The position decides which icon a field gets, and the length also limits how many fields a card
 * shows.
 */
const fieldIcons = [first, second, third, fourth, fifth, sixth];

/** What a card says of an inspection, in the lists and above its sheet. `when` is the fact beside the plan. */
export function inspectionCard(inspected: Inspected, when: Facts[number][number], note?: Facts[number][number]): CardProps {
  const { machineName, productColor, productName, productNo, planNo, procedureName, contentList } = inspected;
  // Of eight entries the first six are kept. Cutting before `map` matters, since a seventh would
  // find no icon. An entry without content keeps its place with an empty text.
  const fields = (contentList ?? [])
    .slice(0, fieldIcons.length)
    .map(({ content }, n) => [fieldIcons[n]!, content ?? ''] as const);
  // The order decides which facts become neighbours, so `when` has to stay second to stand beside
  // the plan. In assembly mode the process moves the fields and the note one place on.
  const facts = [
    [plan, planNo ?? ''],
    when,
    ...(AccountUtils.isAssembleMode() ? [[step, procedureName ?? '']] : []),
    ...fields,
    ...(note ? [note] : []),
  ] as Facts[number];
  // Colour 'Red', name 'Cap' and number '12' make '[Red]Cap | 12'; without a colour it is 'Cap |
  // 12', with no empty brackets.
  const color = productColor ? `[${productColor}]` : '';
  return {
    title: machineName,
    number: [product, `${color}${productName ?? ''} | ${productNo ?? ''}`],
    picture: inspected.productPic,
    pictures: inspected.allProductPic,
    noPicture: DefaultPicUtil.getDefaultProductPic(),
    facts: inPairs(facts),
  };
}

/** What was decided about it, whether somebody has added it by hand, and its kind where the list has several. */
export function InspectionTags({
  inspected: { reviewType, addType, checkType },
  kind,
}: {
  inspected: Inspected;
  /**
   * Anything falsy leaves the tag out, so a caller can pass a condition directly.
   */
  kind?: string | false;
}) {
  // Only '0' and '1' are verdicts here: a sheet with '2' or without a `reviewType` gets no tag for
  // it.
  const { fix_no_pass, pass_text, by_hand } = S.loaded;
  return (
    <>
      {reviewType === '0' && <DvTagView text={fix_no_pass} color="#ff453a" />}
      {reviewType === '1' && <DvTagView text={pass_text} color="#34c759" />}
      {addType === 'Customer' && <DvTagView text={by_hand} color="#0a84ff" />}
      {kind && <DvTagView text={kind} color={kindOfSheet(checkType).color} />}
    </>
  );
}
