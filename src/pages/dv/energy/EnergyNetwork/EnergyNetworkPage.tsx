/*
 * Draws the chosen tab of the energy network as a tree of lines, below a menu that switches tabs.
 * The tab turns the loaded network into lines, so this page needs no knowledge of the single
 * kinds, apart from the first tab, above which the meter counts stand.
 */
import { page } from '@/core_kit/pages/page';
import { ActionMenu } from '@/page_kit/action/ActionMenu';
import { FigureRow } from '@/page_kit/record/FigureRow';
import { PulledRecordView } from '@/page_kit/record/PulledRecordView';
import { S } from '@/resources/S';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { PullDownMenu } from '@/ui_kit/PullDownMenu/PullDownMenu';
import { EnergyLines } from './EnergyLines';
import { EnergyNetworkController } from './EnergyNetworkController';
import style from './EnergyNetworkPage.module.css';

/** How many meters there are, and how many of them are heard. */
function MeterCounts({ controller }: { controller: EnergyNetworkController }) {
  const { total_ammeters, number_of_online, offline_number } = S.loaded;
  // Until the network is there, all three figures are undefined. After that a missing count adds
  // nothing to the total: 5 online with no offline count gives 5 + 0 = 5, though the offline
  // figure itself stays empty.
  const known = controller.network.data?.smartElectMeter;
  return (
    <div class={style.counts}>
      <FigureRow
        figures={[
          [total_ammeters, known && (known.onlineCount ?? 0) + (known.offlineCount ?? 0), 'var(--title)'],
          [number_of_online, known?.onlineCount, 'var(--work)'],
          [offline_number, known?.offlineCount, 'var(--fault)'],
        ]}
      />
    </div>
  );
}

/** The meters and supply systems of a plant, by kind: what they measure, and a way to add, change and delete them. */
export const EnergyNetworkPage = page(EnergyNetworkController, ({ controller }) => {
  const { tab, tabs, network, add } = controller;
  const column = {
    title: tab.title,
    chosenId: tab.id,
    options: tabs.map(({ id, title }) => ({ titleId: id, title })),
    // The options are made from the tabs' own ids, so showTab finds a tab for each of them.
    onChange: ({ titleId }: { titleId: string | null }) => controller.showTab(titleId!),
  };
  return (
    <DvScaffold head={<DvHeadBar title={S.loaded.energy} actions={<ActionMenu page={controller} actions={[add]} />} />}>
      <PullDownMenu columns={[column]} />
      {tab === tabs[0] && <MeterCounts controller={controller} />}
      <PulledRecordView record={network}>
        {(data) => {
          // A network without this kind of equipment gives undefined, which is treated like an
          // empty list.
          const lines = tab.linesOf(data) ?? [];
          // The key makes a new tree for each tab, so lines opened in one tab do not stay open in
          // another. Reading the network anew keeps the key, and with it the open lines.
          return lines.length > 0 && <EnergyLines key={tab.id} lines={lines} />;
        }}
      </PulledRecordView>
    </DvScaffold>
  );
});
