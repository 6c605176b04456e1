import type { Names } from '../names/Names';
import type { Ledger } from './Ledger';
import type { Machine } from './Machine';
import type { Task } from './Task';

export const plantTypes = ['IMM', 'CNC', 'ASSEMBLY'] as const;
export type PlantType = (typeof plantTypes)[number];

export interface Group {
  id: string;
  name: string;
}

export interface Person {
  id: string;
  name: string;
  phone: string;
  department: string;
  job: string;
  /** "0" is a woman. */
  gender: '0' | '1';
  picture: string;
  /** What his form has written down beside that, under the names that it sends; none until it was changed. */
  written?: Record<string, string>;
}

export interface Product {
  id: string;
  no: string;
  name: string;
  material: string;
  color: string;
  /** Seconds that one cycle should take, and the pieces that it gives. */
  cycle: number;
  pieces: number;
  /** That of its plant. */
  type: PlantType;
  /** Grams of a piece, until its form says otherwise. */
  weight: number;
  /** How many pieces a box holds. */
  perBox: number;
  /** The first one stands for the product. */
  pictures: string[];
  /** One of the plant's classes of products. */
  groupId: string;
  /** Other products that it is put together from, … */
  parts: Part[];
  /** … and what an assembly line buys for it. */
  bought: [name: string, each: number][];
  /** What its plant calls all that belongs to it. */
  names: Names;
  /** What its form has written down beside that, under the names that it sends; none until it was changed. */
  written?: Record<string, string>;
}
/** So many of one product go into another. */
export interface Part {
  part: Product;
  each: number;
}

/** What is needed to install a mould in a machine. */
export interface MouldTool {
  name: string;
  spec: string;
  num: number;
  unit: string;
  remark: string;
}

export interface Mould {
  id: string;
  no: string;
  product: Product;
  /** Which one it is of those that make the same. */
  copy: number;
  picture: string;
  /** Shots made before the plant's ledger begins (`shotsOf` counts all), and how many it is good for. */
  shotsBefore: number;
  life: number;
  tools: MouldTool[];
  /** Its place in the store. */
  position: string;
  /** A code that the app reads: what somebody has said of it. One that is free may be on a machine, or in repair. */
  status: string;
  /** What its form has written down, under the names that it sends. */
  written: Record<string, string>;
}

/** A step of a product's way through a CNC or assembly plant. */
export interface Procedure {
  id: string;
  no: string;
  name: string;
  kind: string;
}

/** Where some steps are done one after the other: a production line, or in CNC plants a single step. */
export interface WorkCentre {
  id: string;
  name: string;
  procedures: Procedure[];
}

/** The way that a product takes; some products can take several. */
export interface Route {
  id: string;
  name: string;
  product: Product;
  workCentres: WorkCentre[];
}

/** The part of a plan that one work centre does. */
export interface ProcessTask {
  id: string;
  no: string;
  workCentre: WorkCentre;
  quantity: number;
  /** What forms have written down of it, under the names that they send. */
  written: Record<string, string>;
}

/** What a customer ordered: a quantity of one product until a day. */
export interface Plan {
  id: string;
  no: string;
  /** The plan of the product that this one is a part of. */
  parent?: Plan;
  /** How it is made in a CNC or assembly plant. */
  route?: Route;
  processTasks: ProcessTask[];
  urgent: boolean;
  createdAt: number;
  start: number;
  /** What forms have written down beside that, under the names that they send. */
  written: Record<string, string>;
  orderNo: string;
  customer: string;
  product: Product;
  quantity: number;
  due: number;
}

/** What a plant has beside its machines: nothing collects data from it. */
export interface OtherMachine {
  id: string;
  no: string;
  name: string;
  model: string;
  group: Group;
  picture: string | undefined;
  /** In moulding plants, what kind of device it is, as the app reads it. */
  kind?: string;
  /** What the archive's form has written down beside that, under the names that it sends; none until it was changed. */
  written?: Record<string, string>;
}

/** All that belongs to one plant type. */
export interface Plant {
  names: Names;
  groups: Group[];
  machines: Machine[];
  /** These come in groups of their own. */
  otherGroups: Group[];
  otherMachines: OtherMachine[];
  products: Product[];
  moulds: Mould[];
  routes: Route[];
  plans: Plan[];
  tasks: Task[];
  /** What has happened here. */
  ledger: Ledger;
}
