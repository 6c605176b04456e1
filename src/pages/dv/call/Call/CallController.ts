/*
 * Holds the tabs, filters, counts and steps of a list of calls, which serves either all machines
 * or one machine's page. The filters feed the query, and that same query goes both to the paged
 * lists and to the count shown on the tabs. When outer is set, its machine replaces the machine
 * filter. The steps come from callActions, which sends its requests back through this controller.
 */
import type { CallListEntity } from '@/entity/call/CallListEntity';
import { CallQtyEntity } from '@/entity/call/CallQtyEntity';
import { CallApi, type CallState } from '@/network/api/CallApi';
import { DropDownApi, DropType } from '@/network/api/DropDownApi';
import type { Action } from '@/page_kit/action/Action';
import { Rights } from '@/page_kit/action/Rights';
import { ListController } from '@/page_kit/list/ListController';
import { OneOf } from '@/page_kit/list/OneOf';
import { optionsOf } from '@/page_kit/list/optionsOf';
import { RecordLists, type Tab } from '@/page_kit/list/RecordLists';
import { SomeOf } from '@/page_kit/list/SomeOf';
import type { MachinePage } from '@/page_kit/machine/MachinePage';
import { whoseRecords } from '@/page_kit/record/whoseRecords';
import { S } from '@/resources/S';
import { goAddCall } from '@/router/CallRoute';
import { callActions } from './callActions';

/** The calls for help by their state: those of all machines, or of the one whose page this is a part of. */
export class CallController extends ListController<CallListEntity, object, MachinePage> {
  readonly title = S.loaded.call;
  override readonly rights = new Rights(this, 'call');
  readonly actions = callActions(this);
  private counts = CallQtyEntity.read({});

  /**
   * Made by a function so that the machine options are set up only when there is no outer page to
   * fix the machine.
   */
  private readonly machine = () =>
    new OneOf('machineId', optionsOf(this, DropDownApi.getNumberedOptions(DropType.machines), S.loaded.all_devices));
  private readonly kinds = new SomeOf(
    'callTypeId',
    S.loaded.all_class,
    optionsOf(this, DropDownApi.getNormalDropdownOption(DropType.callTypes)),
    { nameKey: 'callType', saveKey: 'call_fragment' },
  );
  private readonly whose = new OneOf('myCall', whoseRecords, { saveKey: 'call_fragment_my_type' });
  /**
   * Field initialisers run from top to bottom, so machine, kinds and whose have to stay above this
   * line.
   */
  override readonly filters = [...(this.outer ? [] : [this.machine()]), this.kinds, this.whose];
  readonly lists = new RecordLists<CallListEntity>(
    this,
    (page, tab, query) => this.send(CallApi.getCalls(tab as CallState, { ...query, page })),
    () => this.tabs,
  );

  override readonly add: Action = {
    text: S.loaded.add_call,
    right: 'startCall',
    changes: ['pending'],
    // The new call takes the outer machine, or null for both id and name when there is none. The
    // list turns to 'pending' only if a call was really made, and the result is handed back to
    // whoever runs the action.
    open: async () => {
      const called = await goAddCall({ id: this.outer?.machineId ?? null, name: this.outer?.machineName ?? null });
      if (called) this.lists.turnTo('pending');
      return called;
    },
  };

  /**
   * The outer machineId is spread last, so it wins over whatever the filters put under that key.
   */
  override get query() {
    return this.outer ? { ...super.query, machineId: this.outer.machineId } : super.query;
  }
  private get tabs(): Tab[] {
    const { wait_dispose, disposing, pre_confirm, disposed } = S.loaded;
    const { qtyToPending, qtyToProcessing, confirmCount } = this.counts;
    return [
      { id: 'pending', title: wait_dispose, count: qtyToPending },
      { id: 'processing', title: disposing, count: qtyToProcessing },
      { id: 'confirming', title: pre_confirm, count: confirmCount },
      { id: 'finished', title: disposed },
    ];
  }

  /**
   * Counts use the filtered query too, so the numbers on the tabs agree with the lists below them.
   */
  override readAround() {
    return this.questions.ask('count', CallApi.getCallQty(this.query), (counts) => {
      this.counts = counts;
      this.update();
    });
  }
}
