/*
 * Lays out a sheet whose sections, groups and names come with its data instead of a known grid.
 * View walks dataList and gives each group to Row or Block, as showType says, together with the
 * path to it. tapOn adds the parameter's index to that path and, in edit mode, hands it to the
 * controller.
 */
import { DvInkWell } from '@/core_kit/DvInkWell';
import { type DynamicProcessEntity, DynamicProcessResultEntity, parameterGroups } from '@/entity/craftSheet/DynamicProcessEntity';
import { S } from '@/resources/S';
import { DvCellGrid, type GridCell } from '@/ui_kit/DvCellGrid/DvCellGrid';
import { DvEmptyView } from '@/ui_kit/DvEmptyView/DvEmptyView';
import type { CraftSheetController } from '../CraftSheetController';
import { SectionTabs } from '../SectionTabs/SectionTabs';
import type { SheetLayout } from './SheetLayout';
import style from './dynamic.module.css';

interface GroupProps {
  group: DynamicProcessEntity;
  /**
   * Leads to the group by index, so it has to follow the order of the sheet's own lists: sorting
   * or filtering them for display would make a tap edit another parameter.
   */
  path: string;
  page: CraftSheetController;
  /**
   * Set where the group is the section itself. Row then draws the title as a heading; Block leaves
   * it out, as View has already written it.
   */
  isHeading?: boolean;
}

/** Hands out what a tap on a parameter does, where it can be changed. */
const tapOn = ({ page, path }: GroupProps, i: number) =>
  page.isEditMode ? () => void page.edit(`${path}.paramList.${i}`) : undefined;

/** The parameters of a group side by side, each value below its name. */
function Row(props: GroupProps) {
  const { group, isHeading } = props;
  const parameters = group.paramList ?? [];
  // Names and values count `at` alike, which puts each value in the column of its name.
  const names = parameters.map(({ name }, at): GridCell => ({ kind: 'title', at, text: name }));
  const values = parameters.map(({ name, value }, at): GridCell => {
    return { kind: 'value', at, text: value, label: name, onTap: tapOn(props, at) };
  });
  return <DvCellGrid rows={[{ title: { text: group.title, isHeading }, cells: names }, { cells: values }]} />;
}

/** The same one below the other. */
function Block(props: GroupProps) {
  const { group, isHeading } = props;
  return (
    <div class={style.block}>
      {!isHeading && <h4 class={style.group}>{group.title}</h4>}
      {group.paramList?.map(({ name, value }, i) => {
        const content = (
          <>
            <span class={style.name}>{name}</span>
            <span class={style.value}>{value}</span>
          </>
        );
        const onTap = tapOn(props, i);
        // Outside edit mode there is no handler, and the line is a plain div that does not respond
        // to taps.
        return onTap ? (
          <DvInkWell key={i} large class={style.line} onTap={onTap}>
            {content}
          </DvInkWell>
        ) : (
          <div key={i} class={style.line}>
            {content}
          </div>
        );
      })}
    </div>
  );
}

/** A sheet that the plant has arranged itself: sections of parameters, or of groups of them. */
export const dynamic: SheetLayout<DynamicProcessResultEntity> = {
  machineType: '4',
  operation: 'getCurrentProcessOPC',
  itemKey: 'opc',
  record: DynamicProcessResultEntity,
  toBackup: ({ dataList }) => parameterGroups.write(dataList),
  connectWay: '5',
  // Only the sections count: one that has no parameters still makes the sheet non-empty.
  isEmpty: ({ dataList }) => !dataList?.length,
  Empty: () => (
    <DvEmptyView text={S.loaded.no_parameters_configured}>
      <span class={style.hint}>{S.loaded.dynamic_process_empty_hint}</span>
    </DvEmptyView>
  ),
  View({ sheet: { dataList, showType }, controller, top }) {
    // Any other showType gives rows, a missing one too.
    const isInBlocks = showType === '1';
    const Group = isInBlocks ? Block : Row;
    const sections = dataList ?? [];
    return (
      <>
        <SectionTabs titles={sections.map(({ title }) => title ?? '')}>{top}</SectionTabs>
        {sections.map((section, i) => {
          // The third parameter in the first group of the second section ends up as
          // dataList.1.childList.0.paramList.2.
          const path = `dataList.${i}`;
          // Without groups the section is drawn as a group of its own, with its own paramList and
          // the shorter path.
          const groups = section.childList ?? [];
          return (
            <section key={i} data-section>
              {isInBlocks && <h3 class={style.heading}>{section.title}</h3>}
              {!isInBlocks && groups.length > 0 && (
                <DvCellGrid rows={[{ title: { text: section.title, isHeading: true }, cells: [] }]} />
              )}
              {groups.map((group, n) => (
                <Group key={n} group={group} path={`${path}.childList.${n}`} page={controller} />
              ))}
              {!groups.length && <Group group={section} path={path} page={controller} isHeading />}
            </section>
          );
        })}
      </>
    );
  },
};
