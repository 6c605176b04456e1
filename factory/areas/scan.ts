import { get, post, refuse } from '../area';
import { buckets } from '../store/bindings';
import { plantTypes } from '../store/Plant';
import { kept } from '../store/Store';

/** The codes of web pages that a phone has read, and whether it has signed in there. */
const webLogins = kept(() => new Map<string, 'read' | 'used'>());

const expired = () => refuse('二维码已失效', '901');

export default [
  // The plant's own labels: the name on a machine, the number on a mould or a bucket.
  get('v1/GET/findByQR', ({ need, store }) => {
    const code = need('QRCodeReplacement');
    const machine = plantTypes.flatMap((type) => store.plants[type].machines).find(({ name }) => name === code);
    if (machine) return { resultId: machine.id, resultType: 1, macType: 0, systemType: machine.type };
    const mould = store.plants.IMM.moulds.find(({ no }) => no === code);
    if (mould) return { resultId: mould.id, resultType: 2 };
    const bucket = buckets(store).find(({ no }) => no === code);
    return bucket && { resultId: bucket.id, resultType: 3 };
  }),

  post('v2/POST/setWebLoginCodeStatus', ({ need, store }) => {
    const codes = webLogins(store);
    if (codes.get(need('uuid')) === 'used') expired();
    codes.set(need('uuid'), 'read');
  }),
  post('v2/POST/webLoginByCode', ({ need, store }) => {
    const codes = webLogins(store);
    if (codes.get(need('uuid')) !== 'read') expired();
    codes.set(need('uuid'), 'used');
  }),
  post('v2/POST/deleteWebLoginCodeStatus', ({ need, store }) => void webLogins(store).delete(need('uuid'))),

  post('v2/POST/onepieceSweeperLoginOrAuthorization', ({ need }) => void need('content')),
];
