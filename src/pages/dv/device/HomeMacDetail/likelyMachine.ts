/*
 * Builds a sample snapshot of a machine with a single task and passes it through the same read and
 * machineLights as real records. Its figures are invented and must not be taken for data.
 */
import { TempState } from '@/entity/device/TempState';
import { machineLights } from './machineLights';

const value = '1234567890';
const counts = { separator: '/', texts: ['123', '12', '135'].map((text) => ({ text, color: '#34C759', bold: 1 })) };
/**
 * The list serves twice: all six rows are shown, and the first one also forms the folded part, so
 * the group has something to unfold.
 */
const rows = [
  { title: '计划单号', value, isLink: 1 },
  { title: '订单编号', value },
  { title: '完成数量/任务数量', value },
  { title: '合格/次品/报工（当班）', richText: counts },
  { title: '合格/次品/报工（累计）', richText: counts },
  { title: '产品编号', value },
];

/** About what most machines show: the less the real one differs, the sooner it is drawn. */
export function likelyMachine() {
  const snapshot = TempState.read({
    detail: {
      isFourG: 1,
      machineStatus: '1',
      electricHeatStatus: '1',
      motorStatus: '1',
      moldAdjustStatus: '0',
      adjustStatus: '1',
      tasks: [
        {
          taskNo: '1',
          productName: '产品名称',
          curCycleTime: '12.3',
          standCycleTime: '12',
          finishQty: '1234',
          planQty: '12345',
          willFinishTime: '2000-01-01 12:34',
          willFinishLeftTime: '12小时34分',
          groups: [{ titleId: '生产信息', title: '生产信息', childs: rows, hideChilds: rows.slice(0, 1) }],
        },
      ],
    },
  });
  // The lights are written onto the snapshot itself. They depend on the plant's type and the
  // language at the time of the call.
  return Object.assign(snapshot, machineLights(snapshot.detail));
}
