/*
 * Draws each mark a single time, as a line icon in the ink colour, for other picture lists to use
 * under their own keys; a change here reaches all of those copies. Names go to the icon helper as
 * written, some with the prefix tabler: and four of them with their shapes in glyphs.ts.
 */
import { ink, line } from './styles.ts';

// The small marks before the facts on cards. Many areas have a copy of each under names of their own.
const mark = (name: string) => line(name, ink);

export const amount = mark('list-numbers');
export const batch = mark('layers');
export const bound = mark('link-one');
export const bucket = mark('tabler:bucket');
export const cavities = mark('grid-four');
/**
 * A small icon, whereas drawings.ts exports a 64 by 64 machine under the same name. The same holds
 * for bucket and mould, so the import path decides which one you get.
 */
export const cncMachine = mark('milling-machine');
export const colour = mark('platte');
export const customer = mark('building-one');
export const defect = mark('bad-two');
export const defectKind = mark('caution');
export const duration = mark('tabler:hourglass');
export const end = mark('tabler:clock-stop');
export const initiator = mark('people-speak');
export const machine = mark('injection-machine');
export const machineNumber = mark('id-card-h');
export const machineType = mark('tabler:category');
export const material = mark('three-hexagons');
export const materialNumber = mark('tabler:hexagon-number-1');
export const mould = mark('mould');
export const mouldNumber = mark('hashtag-key');
export const number = mark('transaction-order');
export const orderNumber = mark('bill');
export const person = mark('user');
export const place = mark('local-two');
export const process = mark('branch');
export const product = mark('box');
export const productNumber = mark('tabler:barcode');
export const productionLine = mark('assembly-belt');
export const program = mark('code');
export const reason = mark('help');
export const remark = mark('notes');
export const repairer = mark('worker');
export const schedule = mark('calendar');
export const shots = mark('tabler:repeat');
export const size = mark('ruler-one');
/**
 * Shares its clock with end and differs only in the sign, so change the two as a pair.
 */
export const start = mark('tabler:clock-play');
export const state = mark('tabler:progress');
export const supplier = mark('truck');
export const template = mark('page-template');
export const time = mark('time');
export const toner = mark('color-filter');
export const unassigned = mark('tabler:clipboard-x');
export const weight = mark('weight');
/**
 * The counterpart of unassigned: one clipboard, with a check here and a cross there.
 */
export const assigned = mark('tabler:clipboard-check');
export const result = mark('check-correct');
export const fault = mark('tool');
export const faultKind = mark('tag-one');

/** The marks of fields that a plant names itself, by their position. */
export const customMarks = ['file-text', 'bookmark', 'pin', 'cube-three', 'puzzle', 'tabler:triangle'].map(mark);
