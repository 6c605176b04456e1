import type { Account } from '../accounts';
import type { Draft } from '../store/checkItems';
import type { MaterialKind } from '../store/materials';
import type { MouldTool, PlantType } from '../store/Plant';

/** The departments whose people have a part of their own in the records. */
export type Department = 'moulding' | 'machining' | 'assembly' | 'quality' | 'moulds' | 'machines' | 'planning' | 'store';

/** What somebody can call for help about: who comes, and what people write when they call, when they come and when they are done. */
export interface CallType {
  id: string;
  name: string;
  department: Department;
  notes: string[];
  found: string;
  done: string;
}

type Message = [title: string, text: string];
/** What breaks, how, what people write of it, how they mend it, and with which spare part. */
export type Fault = [part: string, problem: string, words: string, cure: string, sparePart?: string];
export type SparePartLine = [name: string, spec: string, unit: string, quantity: number];

/** What is checked by the plant's templates, and done by its plans for maintenance. */
export interface Checks extends Record<MaterialKind, Draft[]> {
  machine: Record<PlantType, Draft[]>;
  machineCare: Record<PlantType, Draft[]>;
  mould: Draft[];
  mouldCare: Draft[];
  /** Hundreds of items, as once a year. */
  whole: Draft[];
  product: Record<PlantType, Draft[]>;
  /** The machine's parameters, which have a page of their own. */
  craft: Draft[];
  /** The trial of a mould: what came of it as a whole, and of all that is looked at. */
  trial: Draft[];
  /** What the plant has added to the sheets of its inspections, and of what suppliers bring. */
  sheet: Draft[];
  deliverySheet: Draft[];
}

/** All that a plant has written down in its own language: its records are made from it. `zh.ts` and `en.ts` are the two that there are. */
export interface Names {
  surnames: string[];
  women: string[];
  men: string[];
  person: (surname: string, given: string) => string;
  /** How somebody with a login of his own is called here. */
  user: (account: Account) => string;
  /** Where those with a login of their own belong, and what they do. */
  head: { department: string; job: string };
  /** The jobs are taken by turns. */
  departments: Record<Department, { name: string; jobs: string[]; people: number }>;
  /** The jobs of those who work at a machine or a line. */
  operators: string[];
  firm: string;
  works: string;
  site: string;
  announcement: string;
  /** Of a country, a province, a city, a district and a street. */
  address: (parts: string[]) => string;
  shifts: [day: string, night: string];
  /** Against which time the efficiency of machines is reckoned. */
  oeeKinds: string[];

  /** Groups with the letter of their machines, how many there are, and their models. */
  groups: Record<PlantType, [name: string, letter: string, machines: number, models: string[]][]>;
  line: (group: string, n: number) => string;
  /** What the archive knows beside them: name, model, the icon of its picture, and in moulding plants what kind of device it is. */
  otherMachines: Record<PlantType, [name: string, model: string, icon: string, kind?: string][]>;
  otherGroups: [common: string, beside: string];
  /** Who has made the controllers, and what can be chosen for a machine: by kind, by brand and by model. */
  controllers: [name: string, types: string[]][];
  machineModels: Record<string, Record<string, string[]>>;
  machineMakers: string[];
  manual: { title: (model: string) => string; machine: string; chapters: [title: string, steps: string[]][] };
  mainStations: string[];
  mainStationNote: string;
  bucket: (n: number) => string;

  /** Products with the icon of their picture, material, standard cycle in seconds, pieces a cycle, and grams of a piece. */
  products: Record<PlantType, [name: string, icon: string, material: string, cycle: number, pieces: number, weight: number][]>;
  /** What some products are put together from: others of their plant, or what an assembly line buys, of which the first goes in once. */
  partsLists: Record<string, [part: string, each: number][]>;
  productGroups: Record<PlantType, string[]>;
  colors: string[];
  customers: string[];
  /** The work centres of CNC and assembly plants, with the steps that each does and what kind they are. */
  workCentres: Record<PlantType, [name: string, kind: string, procedures: string[]][]>;
  route: (product: string, isShort: boolean) => string;
  planNote: string;
  programNote: string;

  pigment: (color: string) => string;
  /** How material comes: parts in boxes, metal in bars, plastic in bags, and colour in small packs. */
  packages: Record<'box' | 'bar' | 'bag' | 'pack' | 'packUnit' | 'barUnit' | 'boxUnit' | 'perBox', string>;
  /** Metals that come in the shape of the product. */
  castings: { materials: string[]; spec: string };
  /** What parts are counted in. */
  pieceUnit: string;
  suppliers: Record<MaterialKind, string[]>;
  place: (area: string, rack: string, shelf?: number) => string;
  deliveryNote: string;
  requisitionNotes: [string, string];
  returnNotes: { packed: string; fine: string };

  mould: (product: string, copy: number) => string;
  /** Why a task waits whose mould another machine needs. */
  mouldTaken: (machine: string) => string;
  /** Why a task waits in whose place another one began. */
  replaced: string;
  mouldTools: MouldTool[];
  mouldMakers: string[];
  mouldFiles: string[];
  mouldParameterNote: string;
  /** What is said of a trial. */
  trials: { good: string; bad: string };

  /** What can be wrong with a product, and why one goes back from an assembly line. */
  defectReasons: Record<PlantType, string[]>;
  reworkNote: string;
  unqualified: {
    /** What people write of products with each of these defects, in the same order. */
    findings: Record<PlantType, [remark: string, reason: string, measures: string][]>;
    questions: [step: string, hours: string];
    /** Moulding plants have no work centres that could be named. */
    mouldingSteps: string[];
  };
  inspectionTemplates: string[];

  /** What is to be checked: see `Checks`. `fine` is written where there is nothing to choose, and `standard` holds for the rest. */
  checks: Checks;
  fine: string;
  standard: string;
  /** What the machines of a plant are called in the names of its checks and plans. */
  machineKinds: Record<PlantType, string>;
  spotChecks: {
    machine: (kind: string) => [daily: string, handover: string, yearly: string, energy: string];
    mould: [beforeUse: string, monthly: string];
  };
  always: string;
  carePlans: {
    machine: (kind: string) => [quarterly: string, yearly: string, energy: string];
    mould: [service: string, beforeStorage: string];
  };

  /** What breaks in the machines of each plant, in what stands beside them, and in moulds. */
  faults: Record<PlantType | 'other' | 'mould', Fault[]>;
  urgencies: [usual: string, urgent: string];
  repairResults: string[];
  repairPauses: [name: string, text: string][];
  spareParts: Record<'machine' | 'mould', [category: string, parts: SparePartLine[]][]>;
  /** Those that each maintenance uses up. */
  careParts: Record<PlantType | 'mould', string>;
  sparePartPlace: (rack: string) => string;
  calls: CallType[];
  /** In this order: no material, change of mould, machine and mould out of order, setup, quality, planned, nobody there, power, maintenance, sampling. */
  /** What machines need for another product, when it is changed and when it has a fault. */
  tools: Record<PlantType, [change: string, trouble: string]>;
  stopReasons: (change: string, trouble: string) => string[];
  alarms: Record<PlantType | 'packing', string[]>;

  /** Questions to the service, and what it has answered. */
  questions: [content: string, solution?: string][];
  questionNote: string;
  messages: {
    alarm: (machine: string, group: string, time: string, minutes: number) => Message;
    taskDone: (task: string, machine: string, product: string, finished: number, quantity: number) => Message;
    bad: (product: string, productNo: string, machine: string, fault: string, pieces: number) => Message;
    answered: Message;
    accepted: Message;
    care: (mouldNo: string, mould: string, shots: number) => Message;
    upgrade: Message;
  };

  /** What the partner firm's service knows: whom its customers are, and what they have asked, bought and said. */
  service: {
    agency: string;
    sales: string;
    engineer: string;
    companies: [name: string, address: string][];
    /** Where the first of them is, in two parts. */
    place: [region: string, street: string];
    contacts: [name: string, duty: string, address?: Record<'country' | 'province' | 'city' | 'district' | 'address', string>][];
    problems: string[];
    feedback: [text: string, reply: string][];
    needs: string[];
    parts: string[];
    terms: { valid: string; payment: string; seller: string; bank: string; address: string };
  };
  /** Who makes the raw material that is traded, and where it is delivered. */
  resinMakers: string[];
  deliveryPlaces: [receiver: string, street: string, regions: string[]][];
  /** Provinces, cities and districts by their codes; that of a part begins like that of the whole. */
  regions: Record<'provinces' | 'cities' | 'districts', Record<string, string>>;

  documents: { kinds: [title: string, category: string][]; categories: string[]; drawing: string; note: string };
  backup: (product: string, machine: string, n: number) => string;
  recommended: (product: string, machine: string) => string;
  folders: string[][];
  energy: {
    store: string;
    office: string;
    meter: (of: string) => string;
    /** Supply systems by their kind, with their units in the order in which they are known. */
    systems: [name: string, units: string[]][];
  };
  /** What the machines of one kind report under names that the plant has given: groups of stages, and single values. */
  machineTree: {
    barrel: string;
    zone: (n: number) => string;
    phases: string[];
    stage: (phase: string, n: number) => string;
    values: string[];
    mould: string;
    halves: string[];
  };
  /** What a parameter of a machine is called, which the sheets know by its Chinese name, and by the stage if it has several. */
  parameter: (group: string, name: string, stage: number | '') => string;
  /** The fields that the plant has added to its forms. */
  fields: Record<
    | 'asset'
    | 'mouldAsset'
    | 'stopMinutes'
    | 'photo'
    | 'power'
    | 'pressure'
    | 'wish'
    | 'grade'
    | 'partNo'
    | 'lostOutput'
    | 'shelfLife'
    | 'dryingTemperature'
    | 'resin'
    | 'dryingWay'
    | 'hotAir'
    | 'dryAir'
    | 'team'
    | 'drawing'
    | 'packing',
    string
  >;
}
