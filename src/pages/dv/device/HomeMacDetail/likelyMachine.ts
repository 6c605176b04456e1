import { TempState } from '@/entity/device/TempState';

const rows = ['计划单号', '订单编号', '产品编号', '产品名称', '模具编号', '模具名称', '任务开工时间', '目前合模数'];

/** About what most machines show. */
export const likelyMachine = () =>
  TempState.read({
    detail: {
      tasks: [
        {
          taskNo: '1',
          productName: '产品名称',
          planQty: '1234567890',
          willFinishTime: '2000-01-01 12:34',
          groups: [
            { titleId: '生产信息', title: '生产信息', childs: rows.map((id) => ({ id, title: id, value: '1234567890' })) },
          ],
        },
      ],
    },
  });
