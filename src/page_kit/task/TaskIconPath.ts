/*
 * Turns the type of a piece of task information into the picture shown beside it. Most types are
 * looked up in a fixed table; the machine's picture is chosen by the plant type of the account
 * instead. A type that is null or not in the table ends as an empty text, so callers get a string
 * for it too.
 */
import amount from 'assets/images/marks/amount.svg';
import assigned from 'assets/images/marks/assigned.svg';
import cavities from 'assets/images/marks/cavities.svg';
import cncMachine from 'assets/images/marks/cncMachine.svg';
import tonerNumber from 'assets/images/marks/colour.svg';
import first from 'assets/images/marks/custom1.svg';
import second from 'assets/images/marks/custom2.svg';
import third from 'assets/images/marks/custom3.svg';
import fourth from 'assets/images/marks/custom4.svg';
import fifth from 'assets/images/marks/custom5.svg';
import sixth from 'assets/images/marks/custom6.svg';
import customer from 'assets/images/marks/customer.svg';
import mouldingMachine from 'assets/images/marks/machine.svg';
import material from 'assets/images/marks/material.svg';
import materialNumber from 'assets/images/marks/materialNumber.svg';
import mould from 'assets/images/marks/mould.svg';
import mouldNumber from 'assets/images/marks/mouldNumber.svg';
import planNumber from 'assets/images/marks/number.svg';
import orderNumber from 'assets/images/marks/orderNumber.svg';
import person from 'assets/images/marks/person.svg';
import process from 'assets/images/marks/process.svg';
import productionLine from 'assets/images/marks/productionLine.svg';
import program from 'assets/images/marks/program.svg';
import note from 'assets/images/marks/remark.svg';
import size from 'assets/images/marks/size.svg';
import startTime from 'assets/images/marks/time.svg';
import toner from 'assets/images/marks/toner.svg';
import unassigned from 'assets/images/marks/unassigned.svg';
import weight from 'assets/images/marks/weight.svg';
import { AccountUtils } from '@/account/AccountUtils';

/**
 * The keys are compared exactly with the icon types that come with a task, so they cannot be
 * renamed freely, even where the picture is called something else: qty shows unassigned, allot
 * shows assigned. For weight the import's name is also the key, so importing it under another name
 * means writing the key out.
 */
const icons: Record<string, string> = {
  taskQty: amount,
  planNo: planNumber,
  moldName: mould,
  taskStartTime: startTime,
  matName: material,
  matNo: materialNumber,
  orderNo: orderNumber,
  moldNo: mouldNumber,
  output: cavities,
  rule: size,
  tonerNo: tonerNumber,
  tonerName: toner,
  weight,
  cutMan: person,
  customerName: customer,
  taskNote: note,
  workOrderType: process,
  programName: program,
  qty: unassigned,
  allot: assigned,
  icon1: first,
  icon2: second,
  icon3: third,
  icon4: fourth,
  icon5: fifth,
  icon6: sixth,
};
/**
 * One picture for each plant type, keyed by what getSystemType returns; this lookup has no
 * fallback, unlike the one in icons.
 */
const machines = { IMM: mouldingMachine, CNC: cncMachine, ASSEMBLY: productionLine };

/**
 * The plant type is read at each call, not at import, so macName follows the account's current
 * type: in a CNC plant it gives cncMachine.
 */
export const TaskIconPath = {
  /** The icon beside a piece of information about a task; empty for a type that has none. */
  getTaskIconPath: (iconType: string | null) =>
    iconType === 'macName' ? machines[AccountUtils.getSystemType()] : (icons[iconType ?? ''] ?? ''),
};
