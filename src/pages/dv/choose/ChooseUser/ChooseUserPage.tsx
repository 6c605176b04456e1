import { DvInkWell } from '@/core_kit/DvInkWell';
import { page } from '@/core_kit/pages/page';
import { S } from '@/resources/S';
import { DvDetailsItemView } from '@/ui_kit/DvDetailsItemView/DvDetailsItemView';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvHeadButton } from '@/ui_kit/DvHeadButton/DvHeadButton';
import { DvRefreshList } from '@/ui_kit/DvRefreshList/DvRefreshList';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { DvSearchBar } from '@/ui_kit/DvSearchBar/DvSearchBar';
import { PullDownMenu } from '@/ui_kit/PullDownMenu/PullDownMenu';
import { ChooseUserController } from './ChooseUserController';
import { UserRow } from './UserRow';
import style from './ChooseUserPage.module.css';

interface Props {
  controller: ChooseUserController;
}

function Action({ controller }: Props) {
  const { not_allocation_person, confirm } = S.loaded;
  const { mode, args } = controller;
  if (mode?.asksForTime) return <DvHeadButton onTap={() => void controller.chooseTime()}>{not_allocation_person}</DvHeadButton>;
  return args.isSingleChoose ? null : <DvHeadButton onTap={() => controller.confirm()}>{confirm}</DvHeadButton>;
}

function Filters({ controller }: Props) {
  const { departments, department, roles, role } = controller.state;
  return (
    <PullDownMenu
      columns={[
        {
          title: department.title,
          options: departments,
          chosenId: department.titleId,
          onChange: (option) => controller.filter({ department: option }),
        },
        { title: role.title, options: roles, chosenId: role.titleId, onChange: (option) => controller.filter({ role: option }) },
      ]}
    />
  );
}

export const ChooseUserPage = page(ChooseUserController, ({ controller }) => {
  const { recommend_fix_person_label, wu_label } = S.loaded;
  const { args, state, shownUsers } = controller;
  const { recommendFixPerson } = args;
  const isFound = !state.search || shownUsers.length > 0;
  return (
    <DvScaffold head={<DvHeadBar title={args.title} actions={<Action controller={controller} />} />}>
      <Filters controller={controller} />
      {typeof recommendFixPerson === 'string' && (
        <DvDetailsItemView title={recommend_fix_person_label} value={recommendFixPerson} />
      )}
      <DvSearchBar value={state.search} onChange={(text) => controller.searchFor(text)} />
      <DvRefreshList
        rows={shownUsers}
        rowKey="id"
        row={UserRow}
        shared={{ hasBox: !args.isSingleChoose }}
        onTapRow={(user) => controller.tap(user)}
        onRefresh={() => controller.refresh()}
        empty={isFound && <i />}
      >
        {args.addNoneOption && isFound && (
          <DvInkWell class={style.none} onTap={controller.chooseNobody}>
            {wu_label}
          </DvInkWell>
        )}
      </DvRefreshList>
    </DvScaffold>
  );
});
