import { get, Page } from '../area';
import { mouldName, mouldPictures } from '../store/catalogue';
import { toMinute } from '../store/Clock';
import { type MouldTrial, mouldTrials } from '../store/mouldTrials';

const rowOf = ({ id, no, mould, shots, person, time, result, isCancelled }: MouldTrial) => ({
  recordId: id,
  moldName: mouldName(mould),
  moldNo: mould.no,
  moldImg: mould.picture,
  allMoldPic: mouldPictures(mould).join(),
  productName: mould.product.name,
  trialNo: no,
  trialNum: shots,
  trialPerson: person.name,
  trialTime: toMinute(time),
  result,
  isCancel: isCancelled ? '1' : '0',
});

/** All that a mould has been through. */
const ofMould = '6';

export default [
  get('v2/GET/getMoldTestMode', ({ store }) => mouldTrials(store).mode),
  get('moldTest/v2/GET/getMoldTrialList', ({ store, need, params }) => {
    const state = need('trialType') === ofMould ? '5' : need('trialType');
    const all = mouldTrials(store).all.filter((trial) => trial.state === state);
    const asked = params.moldId ? all.filter(({ mould }) => mould.id === params.moldId) : all;
    return new Page(asked.map(rowOf), need('pageIndex'));
  }),
];
