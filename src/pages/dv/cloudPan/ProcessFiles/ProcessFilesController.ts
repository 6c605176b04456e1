/*
 * Lists the documents of the plant, grouped in the way the user chose last. The chosen grouping is
 * what the parts share: the request sends its id, the group headings depend on it, and the choice
 * is stored for the next visit. Groups from the server are flattened into single rows that carry
 * their group name, by which Groups puts them together again.
 */
import add from 'assets/images/partner/add.svg';
import { AccountUtils } from '@/account/AccountUtils';
import { DvSpUtil } from '@/core_kit/DvSpUtil';
import { ProcessFileEntity } from '@/entity/cloudPan/CloudFileEntities';
import { ProcessFileApi } from '@/network/api/ProcessFileApi';
import type { Action } from '@/page_kit/action/Action';
import { Rights } from '@/page_kit/action/Rights';
import { Groups } from '@/page_kit/list/Groups';
import { ListController } from '@/page_kit/list/ListController';
import { RecordLists } from '@/page_kit/list/RecordLists';
import { PhoneSearch } from '@/page_kit/list/Search';
import { S } from '@/resources/S';
import { goAddProcessFilePage, goProcessFileDetailPage } from '@/router/CloudPanRoute';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';

type ListedFile = ProcessFileEntity & { groupName: string };

/** By what the documents stand in groups, as the server knows it. In the order of time, they stand in none. */
const byTime = 4;
function groupings() {
  const t = S.loaded;
  const all = [
    { id: byTime, name: t.sort_by_time_desc_label },
    { id: 0, name: t.sort_by_category_label },
    { id: 1, name: AccountUtils.isAssembleMode() ? t.sort_by_product_line_label : t.sort_by_device_label },
    { id: 2, name: t.sort_by_product_label },
  ];
  // Grouping by mould is offered in Imm mode only.
  return AccountUtils.isImmMode() ? [...all, { id: 3, name: t.sort_by_mold_label }] : all;
}
/**
 * Each system type stores its choice under its own key, so a choice made in one does not carry
 * over to another.
 */
const keys = { IMM: 'keyOfSortType', CNC: 'keyOfSortTypeCNC', ASSEMBLY: 'keyOfSortTypeASSY' };

/** All documents of the plant. */
export class ProcessFilesController extends ListController<ListedFile> {
  readonly title = S.loaded.document_management;
  override readonly rights = new Rights(this, 'workArtFile');
  private readonly groupings = groupings();
  private readonly groupingKey = keys[AccountUtils.getSystemType()];
  /**
   * Needs the two fields above it. The stored text is compared with the ids as text, and when
   * nothing is stored or the stored one is not offered here, the first entry, by time, is taken.
   */
  grouping = this.groupings.find(({ id }) => String(id) === DvSpUtil.getString(this.groupingKey)) ?? this.groupings[0]!;
  /**
   * The grouping is looked up at each call, so a new choice takes effect without making Groups
   * anew. Null means that a file stands in no group.
   */
  override readonly groups = new Groups<ListedFile>(this, ({ groupName }) => (this.grouping.id === byTime ? null : groupName));
  override readonly search = new PhoneSearch<ListedFile>(({ groupName, fileName, productName, person }) => [
    groupName,
    fileName,
    productName,
    person,
  ]);
  readonly lists = new RecordLists<ListedFile>(this, () => this.ask());

  override get menu(): Action[] {
    return [{ text: S.loaded.new_file, icon: add, right: 'add', open: () => goAddProcessFilePage() }];
  }
  readonly open: Action<ListedFile> = { text: '', open: ({ fileId }) => goProcessFileDetailPage(fileId) };

  private async ask() {
    const { id } = this.grouping;
    const response = await this.send(ProcessFileApi.getGroups(id));
    const nothing = id === byTime ? [] : [ProcessFileEntity.read({})]; // a group shows, though there is nothing in it
    // Group A with two files and an empty group B give three rows, the last a blank file named
    // after B. In the order of time an empty group adds no row.
    const data = response.data?.flatMap(({ groupName, group }) =>
      (group?.length ? group : nothing).map((file) => ({ ...file, groupName: groupName ?? '' })),
    );
    return { ...response, data: data ?? null };
  }

  readonly chooseGrouping = async () => {
    const chosen = await DvDialog.showListDialog(this.groupings, { nameConvert: ({ name }) => name });
    if (!chosen) return;
    // Must be set before restart(), because ask() reads the grouping to know what to request.
    this.grouping = chosen.item;
    DvSpUtil.setString(this.groupingKey, String(chosen.item.id));
    this.restart();
  };
}
