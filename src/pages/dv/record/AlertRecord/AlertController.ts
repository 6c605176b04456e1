/*
 * Gives the shared list of machine records its title and the request for alarms; filters and
 * loading come from the base class.
 */
import type { AlertRecordEntity } from '@/entity/record/AlertRecordEntity';
import { AlertApi } from '@/network/api/AlertApi';
import { S } from '@/resources/S';
import { MachineRecordsController } from '../MachineRecordsController';

export class AlertController extends MachineRecordsController<AlertRecordEntity> {
  readonly title = S.loaded.device_alert;
  protected readonly ask = AlertApi.getMachineAlertList;
}
