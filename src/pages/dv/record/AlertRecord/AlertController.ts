import { daysAgo } from '@/core_kit/dates';
import type { AlertRecordEntity } from '@/entity/record/AlertRecordEntity';
import { AlertApi } from '@/network/api/AlertApi';
import { DropDownApi, DropType } from '@/network/api/DropDownApi';
import { ListController } from '@/page_kit/list/ListController';
import { Moments } from '@/page_kit/list/Moments';
import { OneOf } from '@/page_kit/list/OneOf';
import { optionsOf } from '@/page_kit/list/optionsOf';
import { RecordLists } from '@/page_kit/list/RecordLists';
import { S } from '@/resources/S';

export class AlertController extends ListController<AlertRecordEntity> {
  readonly title = S.loaded.device_alert;
  private readonly period = new Moments({ start: 'startTime', end: 'endTime' }, daysAgo(7));
  override readonly filters = [
    new OneOf('machineId', optionsOf(this, DropDownApi.getNumberedOptions(DropType.machinesByGroup), S.loaded.all_devices)),
    ...this.period.ends,
  ];
  readonly lists = new RecordLists<AlertRecordEntity>(this, (page) =>
    this.send(AlertApi.getMachineAlertList({ ...this.query, page })),
  );
}
