/*
 * Shows the address choice in two stages: first whether the address is inland or overseas, then
 * the areas to choose from. The controller holds the whole state, and the view hands taps, crumbs
 * and search text back to it. Choosing an area either goes one step deeper or closes the page with
 * the names.
 */
import { page } from '@/core_kit/pages/page';
import { S } from '@/resources/S';
import { DvBreadCrumbs } from '@/ui_kit/DvBreadCrumbs/DvBreadCrumbs';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { DvSearchBar } from '@/ui_kit/DvSearchBar/DvSearchBar';
import { DvSectionListView } from '@/ui_kit/DvSectionListView/DvSectionListView';
import { sectionsByName } from '@/ui_kit/DvSectionListView/sectionsByName';
import { DvSelectItemView } from '@/ui_kit/DvSelectItemView/DvSelectItemView';
import { AddressPickController } from './AddressPickController';
import { pathTo, type Area } from './areas';
import style from './AddressPickPage.module.css';

/** Many districts share a name: what lies around them tells them apart. */
const Row = ({ row, isFound }: { row: Area; isFound: boolean }) => (
  <div class={style.row}>
    {row.name}
    {isFound && (
      <small>
        {pathTo(row)
          .slice(0, -1)
          .map(({ name }) => name)
          .join(' ')}
      </small>
    )}
  </div>
);

const Start = ({ controller }: { controller: AddressPickController }) => (
  <>
    <DvSelectItemView title={S.loaded.address_inland} onTap={() => controller.start(true)} />
    <DvSelectItemView title={S.loaded.address_overseas} onTap={() => controller.start(false)} />
  </>
);

/**
 * The key changes with depth and search text, so another set of areas gets a fresh list instead of
 * keeping the old one's state. Found areas form one untitled section without an index.
 */
function Areas({ controller }: { controller: AddressPickController }) {
  const { isInland, path, searchText, areas } = controller;
  // With one province chosen the crumbs are inland, the province, and the prompt. Place 1 keeps
  // path.slice(0, 1), the province; place 0 empties the path and leads back to all provinces.
  const steps = [S.loaded.address_inland, ...path.map(({ name }) => name), S.loaded.please_choose];
  return (
    <>
      <DvSearchBar value={searchText} onChange={(text) => controller.search(text)} />
      {isInland && <DvBreadCrumbs titles={steps} onTap={(place) => controller.goTo(path.slice(0, place))} />}
      <DvSectionListView
        key={`${path.length} ${searchText}`}
        hasIndex={!searchText}
        rowHeight={44}
        sections={searchText ? [{ title: '', rows: areas }] : sectionsByName(areas, ({ name }) => name)}
        row={Row}
        shared={{ isFound: Boolean(searchText) }}
        onTapRow={controller.choose}
      />
    </>
  );
}

/**
 * Compared with undefined because false is an answer too: it means overseas and must show the
 * countries.
 */
export const AddressPickPage = page(AddressPickController, ({ controller }) => (
  <DvScaffold head={<DvHeadBar title={S.loaded.select_hint(S.loaded.maintain_enterprise_address)} />}>
    {controller.isInland === undefined ? <Start controller={controller} /> : <Areas controller={controller} />}
  </DvScaffold>
));
