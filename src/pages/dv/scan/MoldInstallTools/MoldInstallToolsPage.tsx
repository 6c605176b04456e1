/*
 * Lists the tools for installing a mould, each as a numbered section of titles and values. The
 * page loads nothing: the tools come with the route argument `data`, and the base controller is
 * enough to read it.
 */
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { page } from '@/core_kit/pages/page';
import type { MoldInstallToolsEntity } from '@/entity/scan/MoldInstallToolsEntity';
import { S } from '@/resources/S';
import { DvEmptyView } from '@/ui_kit/DvEmptyView/DvEmptyView';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import style from './MoldInstallToolsPage.module.css';

const Tool = ({ tool, number }: { tool: MoldInstallToolsEntity; number: number }) => {
  const { mold_tools, name_label, mold_spec, material_info_num, unit, remarks } = S.loaded;
  // The title is also the key of its row, so the five labels must differ from one another.
  const rows = [
    [name_label, tool.name],
    [mold_spec, tool.spec],
    [material_info_num, tool.num],
    [unit, tool.unit],
    [remarks, tool.remark],
  ];
  return (
    <section>
      <h2 class={style.number}>
        {mold_tools}
        {number}
      </h2>
      <dl class={style.rows}>
        {rows.map(([title, value]) => (
          <div key={title} class={style.row}>
            <dt>{title}</dt>
            <dd>{value}</dd>
          </div>
        ))}
      </dl>
    </section>
  );
};

export const MoldInstallToolsPage = page(DvPageController<{ data: MoldInstallToolsEntity[] | null }>, ({ controller }) => {
  // Null and an empty list both end in the empty view. Numbers start at 1, so the tool at index 0
  // is headed with 1.
  const tools = controller.getArg('data');
  return (
    <DvScaffold head={<DvHeadBar title={S.loaded.mold_install_tools} />}>
      {tools?.length ? tools.map((tool, i) => <Tool key={i} tool={tool} number={i + 1} />) : <DvEmptyView />}
    </DvScaffold>
  );
});
