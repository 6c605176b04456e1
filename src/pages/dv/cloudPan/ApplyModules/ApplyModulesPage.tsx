/*
 * Shows groups of kinds of work as tick boxes and, on confirming, closes the route with all the
 * groups and their flags. The groups come from the caller or, if he gave none, from the server. A
 * tap goes through the controller, which lets the shared `toggle` change the flags in place and
 * then calls update so that the page shows them. Which groups are unfolded is kept apart and is
 * not given back.
 */
import folded from 'assets/images/common/folded.svg';
import open from 'assets/images/common/unfolded.svg';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { page } from '@/core_kit/pages/page';
import type { ApplyModuleEntity } from '@/entity/cloudPan/ApplyModuleEntity';
import { ProcessFileApi } from '@/network/api/ProcessFileApi';
import { OneRecord } from '@/page_kit/record/OneRecord';
import { RecordView } from '@/page_kit/record/RecordView';
import { S } from '@/resources/S';
import { DvCheckBox } from '@/ui_kit/DvCheckBox/DvCheckBox';
import { DvEmptyView } from '@/ui_kit/DvEmptyView/DvEmptyView';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvHeadButton } from '@/ui_kit/DvHeadButton/DvHeadButton';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { toggle, worksOf } from './applyModules';
import style from './ApplyModulesPage.module.css';

/** Lets the user choose in which kinds of work a document is offered. */
class ApplyModulesController extends DvPageController<{ chosenData: ApplyModuleEntity[] | null }> {
  readonly groups = new OneRecord<ApplyModuleEntity[]>(this, ProcessFileApi.getModules);
  /**
   * Holds the group objects themselves, so a group counts as open only as long as the same object
   * is in use.
   */
  private readonly opened = new Set<ApplyModuleEntity>();

  override onInit() {
    const given = this.getArg('chosenData');
    // Toggling changes the groups in place. Without the copy, the caller's own list would change
    // even if the user left without confirming. An empty list is treated like none and read from
    // the server.
    if (given?.length) this.groups.take(structuredClone(given));
    else void this.groups.read();
  }

  isOpen(group: ApplyModuleEntity) {
    return this.opened.has(group);
  }
  open(group: ApplyModuleEntity) {
    // `delete` tells whether the group was in the set: if so it is now closed, and if not it is
    // added.
    if (!this.opened.delete(group)) this.opened.add(group);
    this.update();
  }
  readonly toggle: typeof toggle = (...choice) => {
    toggle(...choice);
    // The flags are changed inside plain objects, so the page has to be told.
    this.update();
  };
}

interface WorkProps {
  name: string | null;
  chosen: boolean;
  /** Only a part of what it stands for is chosen. */
  partly?: boolean;
  isInner?: boolean;
  onTap: () => void;
}
const Work = ({ name, chosen, partly, isInner, onTap }: WorkProps) => (
  <DvInkWell
    role="checkbox"
    aria-checked={partly ? 'mixed' : chosen}
    class={`${style.work} ${isInner ? style.inner : ''}`}
    onTap={onTap}
  >
    <DvCheckBox shape="square" value={chosen} indeterminate={partly} />
    <span class={style.name}>{name}</span>
  </DvInkWell>
);

function Group({ group, controller }: { group: ApplyModuleEntity; controller: ApplyModulesController }) {
  // Groups are drawn only from loaded data, so it can't be missing here.
  const groups = controller.groups.data!;
  // A group can be its own single work. Then works[0] is the group itself, and there is nothing to
  // unfold.
  const works = worksOf(group);
  // With one of three works chosen this is false and `partly` is true, so the box of the group
  // shows the mixed state.
  const chosen = works.every(({ selectFlag }) => selectFlag);
  const isOpen = controller.isOpen(group);
  return (
    <>
      <div class={style.group}>
        <Work
          name={group.moduleName}
          chosen={chosen}
          partly={!chosen && works.some(({ selectFlag }) => selectFlag)}
          onTap={() => controller.toggle(groups, group)}
        />
        {works[0] !== group && (
          <DvInkWell
            class={style.fold}
            aria-label={group.moduleName ?? ''}
            aria-expanded={isOpen}
            onTap={() => controller.open(group)}
          >
            <DvIcon src={isOpen ? open : folded} />
          </DvInkWell>
        )}
      </div>
      {isOpen &&
        works.map((work) => (
          <Work
            key={work.moduleCode}
            isInner
            name={work.moduleName}
            chosen={work.selectFlag}
            onTap={() => controller.toggle(groups, group, [work])}
          />
        ))}
    </>
  );
}

export const ApplyModulesPage = page(ApplyModulesController, ({ controller }) => {
  const { applicable_module, confirm } = S.loaded;
  const { data } = controller.groups;
  // There is no button until the groups are there. What is given back includes the groups that are
  // not chosen.
  const done = data && <DvHeadButton onTap={() => controller.route.close(data)}>{confirm}</DvHeadButton>;
  return (
    <DvScaffold head={<DvHeadBar title={applicable_module} actions={done} />}>
      <RecordView record={controller.groups}>
        {(groups) =>
          groups.length ? groups.map((group) => <Group key={group} group={group} controller={controller} />) : <DvEmptyView />
        }
      </RecordView>
    </DvScaffold>
  );
});
