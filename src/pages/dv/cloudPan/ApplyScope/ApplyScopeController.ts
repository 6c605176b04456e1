import { ScopeEntity } from '@/entity/cloudPan/ProcessFileDetailEntity';
import { partsOf } from '@/page_kit/form/choose';
import { FormController } from '@/page_kit/form/FormController';
import { S } from '@/resources/S';
import type { ApplyScopeArgs } from '@/router/CloudPanRoute';
import { groups, type GroupsRow } from '@/ui_kit/DvForm/DvFormEntity';
import { type ApplicabilityRow, applicabilityRows } from '../applicability';
import { scopeRule } from '../ApplyModules/applyModules';

/** What a document is for, by kind. */
type ScopeRows = Record<string, ApplicabilityRow>;
const none = ScopeEntity.read({});
/** What alone a document for work on machines, or on moulds, can be for. */
const offered: Record<string, string[] | undefined> = { machine: ['machine'], mould: ['mould', 'procedure'] };

function scopeOf(rows: ScopeRows): ScopeEntity {
  const chosen = Object.entries(rows).filter(([, { value }]) => value?.id);
  const fields = chosen.flatMap(([kind, { value }]) => [
    [`${kind}Id`, value!.id],
    [`${kind}Name`, value!.name],
  ]);
  return { ...none, ...Object.fromEntries(fields) };
}

/** Lets the user say what a document is for. No button confirms that: the page is closed with what it shows. */
export class ApplyScopeController extends FormController<ApplyScopeArgs> {
  readonly title = S.loaded.applicable_scope_label;
  readonly actions = [];
  /** Which kinds of work it is offered in decides what it can be for. */
  readonly rule = scopeRule(this.getArg('applyModule') ?? null);
  private readonly given = this.getArg('chosenData') ?? [];
  private readonly scopes: GroupsRow<ScopeRows> = groups(
    this.title,
    (this.given.length ? this.given : [none]).map((scope) => this.rowsOf(scope)),
    {
      required: true,
      make: () => this.rowsOf(none),
      nameOf: (rows) => `${this.title}(${this.scopes.value.indexOf(rows) + 1})`,
    },
  );
  readonly form = { scopes: this.scopes };

  private rowsOf(scope: ScopeEntity) {
    const rows: ScopeRows = applicabilityRows(
      (kind) => (scope[`${kind}Id`] ? { id: scope[`${kind}Id`], name: scope[`${kind}Name`] } : null),
      {
        // What stands in one scope is not offered in another.
        ignored: (kind) => this.scopes.value.filter((one) => one !== rows).flatMap((one) => partsOf(one[kind]!.value)),
        machines: { isOnlyChooseMonitor: this.rule !== 'machine' },
      },
    );
    const kinds = offered[this.rule ?? ''];
    for (const [kind, row] of Object.entries(rows)) row.hidden = kinds && !kinds.includes(kind);
    return rows;
  }

  override onBack() {
    this.route.outcome = this.scopes.value.map(scopeOf).filter((scope) => Object.values(scope).some(Boolean));
    return true;
  }
}
