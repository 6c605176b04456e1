import type { ParentEntry } from '@/entity/energy/energyChoices';
import { EnergyApi } from '@/network/api/EnergyApi';
import { ChoiceList } from '@/page_kit/picker/ChoiceList';
import { PickerController } from '@/page_kit/picker/PickerController';
import { Tools } from '@/page_kit/Tools';
import { S } from '@/resources/S';

/** Shows an uppermost node with what is found below it. Below one that is found itself, only an exact name counts. */
class ParentList extends ChoiceList<ParentEntry> {
  override search(text: string) {
    super.search('');
    if (!text) return;
    this.searchText = text;
    const holds = ({ name }: ParentEntry) => Tools.search(text, [name]);
    const isFound = (entry: ParentEntry) => (entry.top && holds(entry.top) ? entry.name === text : holds(entry));
    const found = new Set(this.rows.filter(isFound).flatMap((entry) => [entry, entry.top]));
    this.sections = found.size ? [{ title: '', rows: this.rows.filter((entry) => found.has(entry)) }] : [];
  }
}

/** Lets the user choose what a meter stands below. */
export class ChooseParentController extends PickerController<ParentEntry> {
  readonly title = S.loaded.superiorMeter;
  private readonly entries = new ParentList(this);
  readonly lists = [this.entries];

  protected load() {
    return this.ask(EnergyApi.getElectCatalog(), (entries) => this.entries.offer(entries));
  }
  protected override finish([chosen]: readonly ParentEntry[]) {
    this.route.close(chosen);
  }
}
