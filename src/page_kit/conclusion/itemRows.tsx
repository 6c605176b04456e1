/*
 * Turns one check item into the rows of a form: what it asks and should be, its conclusion, note,
 * the plant's own fields and pictures. Most rows only read the item, while the plant's fields
 * write what is typed back into `item.customContent`. Conclusions are chosen in `ConclusionRow`,
 * with the `conclusions` handed on to it. On sending, the conclusion row works out its part from
 * what the item and its places hold by then.
 */
import type { CheckItemDetailEntity } from '@/entity/check/CheckItemEntity';
import { withUnit } from '@/resources/punctuation';
import { S } from '@/resources/S';
import { detail, edit, header, own, pictures, type EditRow, type Rows } from '@/ui_kit/DvForm/DvFormEntity';
import { decimal } from '@/ui_kit/DvTextFiled/TextInputFormatUtils';
import { BoxUploadUtil } from '../form/BoxUploadUtil';
import { AttachmentPictures } from '../record/AttachmentPictures';
import type { Check } from './Check';
import { ConclusionRow } from './ConclusionRow';
import { getSubmitValueFormat, isMeasured, kindOf, placesOf } from './conclusionRules';
import type { Conclusions } from './Conclusions';
import { wordsOf } from './wordsOf';

const numbers = decimal();

/** What a number should be, and between what it may lie. */
function limitsOf({ standardValues, lowerValues, upValues, conclusionUnit }: CheckItemDetailEntity) {
  const { standard_value, available_range } = S.loaded;
  // One bound is enough: 1 and 5 give "1~5", and 5 alone as the upper one gives "~5". With
  // neither, the text stays empty, so that `withUnit` is not called and no unit stands there by
  // itself.
  const limits = lowerValues || upValues ? `${lowerValues ?? ''}~${upValues ?? ''}` : '';
  return {
    standardValue: detail(standard_value, standardValues && withUnit(standardValues, conclusionUnit)),
    limits: detail(available_range, limits && withUnit(limits, conclusionUnit)),
  };
}

/** One item with all that is noted of it. The plant may have added fields of its own. */
export function itemRows(
  item: CheckItemDetailEntity,
  conclusions: Conclusions<CheckItemDetailEntity>,
  { kind, folder, namesAuthors, readOnly }: Check,
): Rows {
  const { result_text, remarks, picture, write_people, write_time } = S.loaded;
  const words = wordsOf(kind);
  const fields = (item.customContent ?? []).map((field, n): [string, EditRow] => {
    const isNumber = field.type === '1' || field.type === '2';
    const row = edit(field.title ?? '', {
      value: field.value,
      multiline: field.type === '0',
      ...(isNumber && { input: 'decimal', formatter: numbers }),
      // These rows have no key of their own. The value goes into the same object that
      // `item.customContent` holds, and the `fields` row below, which shows nothing, sends that
      // list whole.
      onChange: (value) => (field.value = value),
    });
    // Named by position, since titles may be missing or alike. With two fields the names are
    // `field0` and `field1`, which don't clash with the other rows, `fields` included.
    return [`field${n}`, row];
  });
  // Left undefined when the item has one conclusion for itself: then there is no header for the
  // results, and the item stands in as the only row.
  const places = kindOf(item) === 'results' ? placesOf(item) : undefined;
  // A function, so that the conclusions of the places are read when the form is sent and not when
  // the rows are built. Without places, the item's own `conclusionList` counts.
  const results = () =>
    places?.map(({ result, row }) => ({
      ...result,
      conclusionResult: getSubmitValueFormat(row, row.conclusionId ?? ''),
    })) ?? item.conclusionList;
  return {
    content: detail(words.item, item.checkContent),
    ...(words.standard && { standard: detail(words.standard, item.describe) }),
    ...(item.standardPic && { standardPictures: own(() => <AttachmentPictures title={null} ids={item.standardPic} />) }),
    ...(words.standard && isMeasured(item) && limitsOf(item)),
    ...(places && { results: header(result_text, { required: item.mustInput }) }),
    conclusion: own(
      (readOnly) => (
        <div>
          {(places ?? [{ row: item, title: result_text }]).map(({ row, title }) => (
            <ConclusionRow key={row} title={title} row={row} conclusions={conclusions} readOnly={readOnly} />
          ))}
        </div>
      ),
      {
        // An item without a conclusion passes its empty `conclusionId` on unformatted. Results are
        // added only if there is a rule for samples and there are at least two of them; otherwise
        // `false` or `undefined` is spread, which adds nothing.
        send: () => ({
          pointConclusionId: item.conclusionId && getSubmitValueFormat(item, item.conclusionId),
          ...(conclusions.rules.sample && (results()?.length ?? 0) > 1 && conclusions.rules.sample.write(results()!)),
        }),
      },
    ),
    note: edit(remarks, { key: 'note', value: item.note, multiline: true, maxLength: 200 }),
    ...(namesAuthors && {
      person: detail(write_people, item.completedBy),
      time: detail(write_time, item.fillInTime),
    }),
    ...Object.fromEntries(fields),
    fields: own(() => null, { send: () => ({ customContent: item.customContent }) }),
    pictures: pictures(picture, folder, {
      key: 'images',
      required: item.isRequirePic,
      hidden: namesAuthors && readOnly && !item.pics?.length,
      value: BoxUploadUtil.stored(item.pics?.map(({ ossKey }) => ossKey).join()),
    }),
  };
}
