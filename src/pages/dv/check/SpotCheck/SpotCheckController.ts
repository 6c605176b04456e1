/*
 * Runs the page on which one spot check is worked through, from saving its items to finishing,
 * approving, invalidating or removing it. CheckItems loads through read, which fetches the whole
 * task, keeps it for the card and the menu, and passes the items on. What still waits to be saved
 * must be through before the check is finished or its merged parts are opened. Target picks the
 * requests, and the id may change when parts are taken out.
 */
import { AccountUtils } from '@/account/AccountUtils';
import { int } from '@/core_kit/json/entity';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import type { CheckItemEntity } from '@/entity/check/CheckItemEntity';
import type { SpotCheckDetailEntity } from '@/entity/check/SpotCheckDetailEntity';
import type { Target } from '@/entity/Target';
import { SpotCheckApi } from '@/network/api/SpotCheckApi';
import type { ApiResponse } from '@/network/ApiResponse';
import { type Acting, type Action, renew } from '@/page_kit/action/Action';
import { Rights } from '@/page_kit/action/Rights';
import type { Check } from '@/page_kit/conclusion/Check';
import { CheckItems } from '@/page_kit/conclusion/CheckItems';
import { checkMenu, invalidate } from '@/page_kit/conclusion/checkMenu';
import { ScanLock } from '@/page_kit/conclusion/ScanLock';
import { AutoSave } from '@/page_kit/form/AutoSave';
import { ModuleDocuments } from '@/page_kit/record/ModuleDocuments';
import { S } from '@/resources/S';
import { goMergedChecksPage, type SpotCheckDetailArgs } from '@/router/MacSpotCheckRoute';
import { spotCheckTwins } from '../spotCheckTwins';

/**
 * The lists open a check with the id of their tab as its status, and '2' is the tab of the
 * completed ones.
 */
const ended = 2;

/** A spot check on which somebody works: its items save themselves, and in the end it is handed in. */
export class SpotCheckController extends DvPageController<SpotCheckDetailArgs> implements Acting {
  readonly target: Target = this.route.name.startsWith('/Mold') ? 'mold' : 'device';
  private readonly twin = spotCheckTwins[this.target];
  /**
   * Can change: openParts puts in the id of the check that is left. The requests read this.id when
   * they are made, so later ones go to the new check.
   */
  private id = this.getArgOrParams('spotCheckId') ?? null;
  private readonly status = this.getArgOrParams('checkStatus', int) ?? 0;
  readonly rights = new Rights(this, this.twin.area);
  task: SpotCheckDetailEntity | null = null;
  private readonly documents = new ModuleDocuments(this, this.twin.documents);

  /**
   * Reads target and status from above and is handed to CheckItems below, so these fields have to
   * keep their order.
   */
  private readonly check = {
    kind: `${this.target}/spotcheck`,
    readOnly: this.status === ended,
    lock: new ScanLock(this.target, this.getArg('isScanned') ?? false),
    plain: !AccountUtils.isImmMode(),
    folder: 'spotCheck',
    getItems: (groupId) => SpotCheckApi.getItems(this.target, this.id, groupId),
    getItem: (itemId) => SpotCheckApi.getItem(this.target, itemId),
    saveConclusion: (itemId, conclusionId) => SpotCheckApi.saveConclusion(this.target, itemId, conclusionId),
    submitItem: (form) => SpotCheckApi.submitItem(this.target, form),
  } satisfies Check;
  readonly autoSave = new AutoSave(this);
  /**
   * The last callback leads through reload back to this very object; as an arrow it is run later,
   * when items has been set.
   */
  readonly items = new CheckItems(
    this,
    this.check,
    () => this.read(),
    () => this.reload(),
  );

  override onBack() {
    return this.autoSave.leave();
  }

  /** Something has changed: the counts above the items have, too. */
  reload() {
    return this.items.refresh();
  }

  /**
   * Fetches the task but answers with its items alone. When the request fails, the task from the
   * last good load stays.
   */
  private async read(): Promise<ApiResponse<CheckItemEntity[]>> {
    const { data, ...response } = await this.send(SpotCheckApi.getTask(this.target, this.id));
    if (response.code === '1' && data) {
      this.task = data;
      const { lock } = this.check;
      // With several objects the lock expects the first one; with none it keeps the id it had.
      lock.expectedId = data.objects?.[0]?.id ?? lock.expectedId;
      // A lock that is open already, as after a scan, is not shut again by a later load.
      lock.isOpen ||= data.isCode === '0';
      this.update();
      // Documents belong to one machine or mould, so for a merged check with several objects none
      // are looked for.
      if (data.objects?.length === 1) void this.documents.lookFor({ [this.twin.documentsOf]: data.objects[0]!.id });
    }
    // Code and the other fields pass unchanged, so a failure reaches CheckItems as a failure.
    return { ...response, data: data && data.checkItem };
  }

  /** Shows what the check was merged from. What is left when some are taken out is another check, with other items. */
  readonly openParts = () =>
    void this.once(async () => {
      // What waits belongs to the present check, and this.id may be another one afterwards. If
      // saving fails, the parts are not opened.
      if (!(await this.isSaved())) return;
      const { objects, templateName, checkType } = this.task!;
      const left = await goMergedChecksPage(this.target, {
        spotCheckId: this.id,
        objects: objects ?? [],
        templateName,
        checkType,
      });
      // MergedChecksController closes without a value when no part lost its tick, so there is
      // nothing to load again.
      if (left === undefined) return;
      if (left === true) return this.route.close(true); // its list shows what is left
      if (left) {
        // Has to be set before the refresh below, which then loads the new check instead of the
        // former one.
        this.id = left;
        this.route.outcome = true;
      }
      void renew(this, this.reload());
    });

  /**
   * Without a loaded task, or for an ended check, there is no button, so a check can't be handed
   * in before its task is known.
   */
  get foot(): Action[] {
    const { finish_spot_check, confirm_finish_spot_check, has_complete_this_spot_check } = S.loaded;
    return this.task && !this.check.readOnly
      ? [
          {
            text: finish_spot_check,
            question: confirm_finish_spot_check,
            done: has_complete_this_spot_check,
            closes: true,
            run: () => this.finish(),
          },
        ]
      : [];
  }

  /** Saves what still waits, and says so if it can't. */
  private isSaved() {
    return this.autoSave.complete(S.loaded.spot_check_item_save_failed);
  }
  private async finish() {
    // Saving comes first, and if it fails the lock isn't even tried. Undefined means that no
    // request was sent.
    const isReady = (await this.isSaved()) && (await this.check.lock.open());
    return isReady ? this.send(SpotCheckApi.finish(this.target, this.id)) : undefined;
  }

  get menu(): Action[] {
    const { check_success_hint, confirm_delete_spot_check_hint, delete_success } = S.loaded;
    const { target, id, task, documents } = this;
    if (!task) return [];
    const hasEnded = this.check.readOnly;
    const own = checkMenu({
      approve: {
        right: 'check',
        // Type '2' is the one that can be approved; SpotCheckCard marks type '1' as passed.
        fits: () => hasEnded && !task.wasted && task.reviewType === '2',
        done: check_success_hint,
        run: () => this.send(SpotCheckApi.approve(target, id)),
      },
      invalidate: {
        // This and remove exclude each other. An ended check can be invalidated, whether manual or
        // not; a manual one still open can be removed instead, and another open one can be
        // invalidated. One that is wasted already is not offered here again.
        fits: () => !task.wasted && (hasEnded || !task.isManual),
        run: () => invalidate((reason) => this.send(SpotCheckApi.invalidate(target, id, reason))),
      },
      remove: {
        fits: () => !hasEnded && task.isManual,
        question: confirm_delete_spot_check_hint,
        done: delete_success,
        run: () => this.send(SpotCheckApi.remove(target, id)),
      },
    });
    // Documents are on offer only while the check can still be worked on.
    return hasEnded ? own : [...own, documents.action];
  }
}
