import { get, post } from '../area';
import { kept } from '../store/Store';

/** What has been written down about products that were not as they should be. */
export const measures = kept(() => ({ reason: '模具磨损', measures: '' }));

export default [
  get('v1/GET/conclusionsDetail', ({ store }) => ({
    checkInfo: {
      resultContent: '返工',
      resultRemark: '飞边明显',
      linkFile: [{ fileType: '0', fileName: '现场.png', imgKey: 'P1/现场.png' }],
    },
    analyseInfo: measures(store),
    unqualifiedDefectiveDetailModels: [{ defective: '飞边', defectiveNum: 20, standNum: 5 }],
    customs: [{ key: 'custom1', value: '甲班' }],
  })),
  post('v1/POST/saveMeasure', ({ store, params, need }) => {
    Object.assign(measures(store), { reason: need('reason'), measures: need('measures'), customs: params.customs });
  }),
];
