import { listOf, text } from '@/core_kit/json/entity';
import { Api } from '../Api';

export const ReportWorkApi = {
  /** How the plant counts what is reported: "0" by quantity, "1" by weight, "2" by package. */
  getProduceReportEntryMode: () =>
    Api.get(
      { imm: 'v2/GET/getProduceReportEntryMode', other: 'nimbra_cnc_produce_task/v1/{type}/GET/getProduceReportEntryMode' },
      listOf(text),
    ),
};
