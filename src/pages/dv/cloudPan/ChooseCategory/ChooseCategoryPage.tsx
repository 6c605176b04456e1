/*
 * Offers the categories from the server together with those typed on this page, which a button in
 * the head adds. The two kinds are kept apart, and a change to either puts the offered list
 * together again from both.
 */
import plus from 'assets/images/partner/add.svg';
import type { ProcessFileCategoryEntity } from '@/entity/cloudPan/ProcessFileDetailEntity';
import { ProcessFileApi } from '@/network/api/ProcessFileApi';
import { ChoiceList } from '@/page_kit/picker/ChoiceList';
import { PickerController } from '@/page_kit/picker/PickerController';
import { pickerPage } from '@/page_kit/picker/pickerPage';
import { S } from '@/resources/S';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import { DvHeadButton } from '@/ui_kit/DvHeadButton/DvHeadButton';

/** Lets the user choose the category of a document, or make up a new one. The server knows that once the document is saved. */
class ChooseCategoryController extends PickerController<ProcessFileCategoryEntity> {
  readonly title = S.loaded.choose_category;
  private readonly categories = new ChoiceList<ProcessFileCategoryEntity>(this, { isShort: true });
  readonly lists = [this.categories];
  /**
   * Newest first, and separate from `known`, so that loading again replaces only what came from
   * the server.
   */
  private added: ProcessFileCategoryEntity[] = [];
  private known: ProcessFileCategoryEntity[] = [];

  protected load() {
    return this.ask(ProcessFileApi.getCategories(), (known) => {
      this.known = known;
      this.offer();
    });
  }
  private offer() {
    this.categories.offer([...this.added, ...this.known]);
  }

  readonly add = async () => {
    const { add_category, category_not_null_hint } = S.loaded;
    const name = await DvDialog.showInputDialog(add_category, { emptyHint: category_not_null_hint });
    // Without a name the list stays as it is.
    if (!name) return;
    // The server has given no id yet, so the name serves as one: 'Setup' becomes { id: 'Setup',
    // name: 'Setup' }.
    this.added = [{ id: name, name }, ...this.added];
    this.offer();
  };
}

const Add = ({ controller }: { controller: ChooseCategoryController }) => (
  <DvHeadButton tooltip={S.loaded.add_category} icon={plus} onTap={() => void controller.add()} />
);

export const ChooseCategoryPage = pickerPage(ChooseCategoryController, { Head: Add });
