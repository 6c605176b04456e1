import { untilBack } from '@/core_kit/overlay/untilBack';
import { dropTrembleFromNow } from '@/core_kit/pages/tremble';
import type { RawCodeEntity } from '@/entity/trading/RawAddressEntity';
import { TradingApi } from '@/network/api/TradingApi';
import { ChoiceList } from '@/page_kit/picker/ChoiceList';
import { PickerController } from '@/page_kit/picker/PickerController';
import { S } from '@/resources/S';

/** The regions within the last one of a path; all provinces for an empty path. */
function regionsWithin([province, city]: RawCodeEntity[]) {
  if (city) return TradingApi.getDistrictList(city.id);
  return province ? TradingApi.getCityList(province.id) : TradingApi.getProvinceList();
}
const deepest = 3;

/** Leads from a province to a city and a district, as far as the partner's service has them. */
export class ChooseRegionController extends PickerController<RawCodeEntity> {
  readonly title = S.loaded.raw_choose_address;
  readonly list = new ChoiceList<RawCodeEntity>(this, { hasIndex: true, isShort: true }); // its search stands above the path
  readonly lists = [this.list];
  /** What was chosen so far, and what it was chosen from. */
  private steps: { region: RawCodeEntity; others: readonly RawCodeEntity[] }[] = [];

  get path() {
    return this.steps.map(({ region }) => region);
  }

  protected load() {
    const { steps } = this;
    const show = (regions: RawCodeEntity[]) => {
      if (steps === this.steps) this.list.offer(regions); // else the user has gone on meanwhile
    };
    return this.ask(regionsWithin(this.path), show);
  }

  protected override finish([region]: readonly RawCodeEntity[]) {
    void this.once(() => this.enter(region!));
  }
  private async enter(region: RawCodeEntity) {
    const path = [...this.path, region];
    if (path.length === deepest) return this.route.close(path);
    const answer = await untilBack(this.send(regionsWithin(path)));
    if (answer?.code !== '1') return;
    if (!answer.data?.length) return this.route.close(path);
    this.steps = [...this.steps, { region, others: this.list.rows }];
    this.show(answer.data);
  }

  private show(regions: readonly RawCodeEntity[]) {
    this.list.search('');
    this.list.offer(regions);
    dropTrembleFromNow(); // other regions lie under the finger
    this.update();
  }

  /** One step up, if there is one. */
  override onBack() {
    const last = this.steps.at(-1);
    if (!last) return true;
    this.steps = this.steps.slice(0, -1);
    this.show(last.others);
    return false;
  }
}
