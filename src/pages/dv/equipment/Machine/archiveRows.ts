/*
 * Supplies the rows that the forms of several kinds of machines share, and small builders for rows
 * of the same make. `archiveRows` gives those for any device and `monitoredRows` adds those of
 * monitored machines; both return named rows, which a kind picks from and puts in its own order.
 * The keys are the names under which the values are sent, and they must match the record for
 * `fill` to find them.
 */
import type { MachineRecordEntity } from '@/entity/equipment/MachineArchiveEntities';
import { choose, untilNow } from '@/page_kit/form/choose';
import { DefaultPicUtil } from '@/page_kit/record/DefaultPicUtil';
import { S } from '@/resources/S';
import { goDeviceClassificationPage } from '@/router/EquipmentRoute';
import { type Choice, edit, type EditRow, pictures, radio, select, type SelectRow } from '@/ui_kit/DvForm/DvFormEntity';
import { decimal, integer } from '@/ui_kit/DvTextFiled/TextInputFormatUtils';
import type { MachineForm, MachineKind } from './MachineKind';

/**
 * A group id of '0' means that the machine is in no group, just as a missing id does.
 */
const noGroup = '0';

/**
 * A function, so that the labels are read from `S.loaded` when a form is built and not when the
 * module is loaded.
 */
export const yesAndNo = () => [
  { id: '1', name: S.loaded.yes },
  { id: '0', name: S.loaded.no },
];

/** A choice of which only the id is sent, under this key. */
export const chosen = <T extends Choice>(
  title: string,
  key: string,
  value: T | null,
  pick: SelectRow<T>['choose'],
  rest: Partial<SelectRow<T>> = {},
) => select<T>(title, pick, { value, send: (choice) => ({ [key]: choice?.id }), ...rest });

/** What the archive says by itself. */
export const reported = (title: string, value: string | null | undefined, rest: Partial<EditRow> = {}) =>
  edit(title, { value: value ?? null, readOnly: true, ...rest });

/** The rows that all kinds of machines have. */
export function archiveRows(
  page: MachineForm,
  { of, isLine = false }: Pick<MachineKind, 'of' | 'isLine'>,
  machine?: MachineRecordEntity,
) {
  const t = S.loaded;
  const { groupId, groupName } = machine ?? {};
  // With a `groupId` of '0' the row shows the name for all devices, yet '0' stays its id and is
  // sent back. With '7' it shows `groupName`, or nothing if that is null.
  const isInGroup = groupId && groupId !== noGroup;
  // Only a new line starts with the name for all product lines.
  const all = isLine && !machine ? t.all_product_line : t.all_devices;
  // `whereabouts` and `purchase` are sets of rows and not rows themselves, so a kind has to spread
  // them into its form. `inUse` looks up the right each time it is asked, so it follows rights
  // that become known later.
  return {
    picture: pictures(t.public_upload, 'device', {
      key: 'images',
      maxCount: 1,
      headPicture: DefaultPicUtil.getDefaultDetailMacPic(),
    }),
    name: edit(isLine ? t.produce_name : t.mac_name, { key: 'machineName', required: true }),
    no: edit(isLine ? t.productionLineNo : t.equipment_number, { key: 'machineSN', required: of === 'other' }),
    group: chosen(t.device_class_label, 'groupId', { id: groupId ?? null, name: isInGroup ? (groupName ?? null) : all }, () =>
      goDeviceClassificationPage({ isOther: of === 'other', isLine }),
    ),
    whereabouts: {
      site: edit(t.field, { key: 'site' }),
      workshop: edit(t.workshop, { key: 'workShop' }),
    },
    purchase: {
      supplier: edit(t.supplier, { key: 'supplier' }),
      supplierContact: edit(t.supplierContact, { key: 'supplierContact' }),
      madeOn: select(t.leave_factory_date_label, choose.day(untilNow), { key: 'produceDate' }),
      boughtOn: select(t.buy_date_label, choose.day(untilNow), { key: 'purchaseDate' }),
    },
    inUse: radio(
      t.stop_flag_label,
      [
        { id: '1', name: t.enable_use_label },
        { id: '0', name: t.stop_use_label },
      ],
      { key: 'stopSign', value: '1', readOnly: () => of === 'monitored' && !page.rights.granted.has('add') },
    ),
    note: edit(t.remarks, { key: 'comments', multiline: true }),
  };
}

/** What is known only of monitored machines. What they report by themselves, nobody can change. */
export function monitoredRows(machine?: MachineRecordEntity) {
  // The serial number is locked once the machine has reported one, and the version once `version`
  // is filled. A version that comes from `handVersion` stays open to change.
  const t = S.loaded;
  return {
    serial: edit(t.factory_no, { key: 'serialNumber', readOnly: Boolean(machine?.autoSerialNumber) }),
    version: edit(t.version_no, { key: 'version', readOnly: Boolean(machine?.version) }),
    cutsOrders: radio(t.auto_cut_order_label, yesAndNo(), { key: 'cutSheet' }),
    excess: edit(t.over_differ_percent_label, { key: 'ratio', input: 'decimal', formatter: decimal() }),
    sequence: edit(t.show_order_label, { key: 'showOrder', input: 'numeric', formatter: integer() }),
  };
}
