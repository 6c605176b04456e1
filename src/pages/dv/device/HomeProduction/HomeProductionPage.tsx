import filter from 'assets/images/rawMaterial/ic_shuaixuan.png';
import { useState } from 'preact/hooks';
import { LmtTable } from '@/page_kit/record/LmtTable';
import { S } from '@/resources/S';
import { DvSearchBar } from '@/ui_kit/DvSearchBar/DvSearchBar';
import { PullDownMenu } from '@/ui_kit/PullDownMenu/PullDownMenu';
import { HomeProductionController } from './HomeProductionController';

function ProductSearch({ onSubmit }: { onSubmit: (text: string) => void }) {
  const [text, setText] = useState('');
  return (
    <DvSearchBar
      hint={S.loaded.search_product_record}
      value={text}
      onChange={setText}
      onSubmit={onSubmit}
      onCancel={() => onSubmit('')}
    />
  );
}

function View({ controller }: { controller: HomeProductionController }) {
  const { shift, shiftOptions } = controller.state;
  return (
    <>
      <PullDownMenu
        columns={[
          {
            title: shift?.title ?? S.loaded.all_shifts,
            options: shiftOptions,
            chosenId: shift?.titleId ?? null,
            onChange: (option) => controller.chooseShift(option),
          },
          { title: S.loaded.time_label, onOpen: () => controller.choosePeriod() },
          { title: S.loaded.screen, icon: filter, onOpen: () => controller.arrangeColumns() },
        ]}
      />
      <ProductSearch onSubmit={(text) => void controller.searchFor(text)} />
      <LmtTable
        report={controller.report}
        onRefresh={controller.pages.refresh}
        onLoad={controller.pages.loadMore}
        hasMore={controller.pages.hasMore}
      />
    </>
  );
}

/** The tab with the production records of a machine. */
export const HomeProductionPage = { Controller: HomeProductionController, View };
