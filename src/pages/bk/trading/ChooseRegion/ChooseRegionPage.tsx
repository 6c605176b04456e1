/*
 * Puts a search bar and the path chosen so far above the list of regions. Both are read from the
 * controller at each draw.
 */
import { pickerPage } from '@/page_kit/picker/pickerPage';
import { S } from '@/resources/S';
import { DvBreadCrumbs } from '@/ui_kit/DvBreadCrumbs/DvBreadCrumbs';
import { DvSearchBar } from '@/ui_kit/DvSearchBar/DvSearchBar';
import { ChooseRegionController } from './ChooseRegionController';

const SearchAndPath = ({ controller }: { controller: ChooseRegionController }) => {
  const { list, path } = controller;
  // The last crumb asks for the next choice: one chosen province gives two titles.
  const titles = [...path.map(({ name }) => name ?? ''), S.loaded.please_choose];
  return (
    <>
      <DvSearchBar value={list.searchText} onChange={(text) => controller.search(list, text)} />
      <DvBreadCrumbs disabled titles={titles} onTap={() => {}} />
    </>
  );
};

export const ChooseRegionPage = pickerPage(ChooseRegionController, { Above: SearchAndPath });
