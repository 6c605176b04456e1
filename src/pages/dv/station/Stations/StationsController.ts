/*
 * Lists a plant's main stations, either to manage them or to choose one. The list comes from the
 * server with virtualStation added at its end, and shows then decides whether that last row is
 * visible. That row is one shared object, recognised by identity here and in the page, so it must
 * not be copied on the way. A tap opens a page in the archive, but closes the route with the
 * choice when choosing.
 */
import add from 'assets/images/partner/add.svg';
import { flagOrFalse } from '@/core_kit/json/entity';
import { MainStationListEntity } from '@/entity/station/MainStationEntities';
import { StationApi } from '@/network/api/StationApi';
import { type Action, perform } from '@/page_kit/action/Action';
import { Rights } from '@/page_kit/action/Rights';
import { ListController } from '@/page_kit/list/ListController';
import { RecordLists } from '@/page_kit/list/RecordLists';
import { S } from '@/resources/S';
import { type MainStationArgs, pushAddMainStation, pushMainStationDetail, pushVisualMainStation } from '@/router/StationRoute';

/** Stands below the others for all boxes that report by 4G, without a main station. */
export const virtualStation = MainStationListEntity.read({});

/** The main stations of a plant: an archive, or a choice for a machine whose box is to report to one. */
export class StationsController extends ListController<MainStationListEntity, MainStationArgs> {
  readonly title = S.loaded.main_station_manage;
  override readonly rights = new Rights(this, 'mainStationManage');
  private readonly isChoosing = this.getArgOrParams('isChoosing', flagOrFalse) ?? false;
  /**
   * In the archive the row is visible until the server says otherwise. When choosing it stays
   * hidden, as readAround then never asks.
   */
  private has4G = !this.isChoosing;
  readonly lists = new RecordLists<MainStationListEntity>(this, async () => {
    const { data, ...answer } = await this.send(StationApi.getMainStations());
    // A missing list is passed on as it is, so that an answer without data does not look like a
    // list with one row.
    return { ...answer, data: data && [...data, virtualStation] };
  });

  override shows(station: MainStationListEntity) {
    // Hides the row at display and leaves it in the list, so a later answer about 4G needs no new
    // read of the stations.
    return station !== virtualStation || this.has4G;
  }
  override async readAround() {
    if (this.isChoosing) return;
    await this.questions.ask('4G', StationApi.existFourGMainStation(), ({ isFourG }) => {
      this.has4G = isFourG;
      this.update();
    });
  }

  override get menu(): Action[] {
    return [{ text: S.loaded.add_main_station, icon: add, right: 'add', open: pushAddMainStation }];
  }
  readonly remove: Action<MainStationListEntity> = {
    text: S.loaded.delete,
    right: 'delete',
    // Identifies the station by stationId, whereas a choice is returned with stationCode as its
    // id.
    run: ({ stationId }) => this.send(StationApi.deleteMainStation(stationId)),
    done: '',
  };

  readonly tap = (station: MainStationListEntity) => {
    const { stationCode: id, stationName: name } = station;
    // Has to come first: virtualStation was read from an empty object and has no station's data to
    // open a detail page with.
    if (station === virtualStation) void pushVisualMainStation();
    else if (this.isChoosing) this.route.close({ id, name });
    else perform(this, { text: S.loaded.main_station_detail, open: pushMainStationDetail }, station);
  };
}
