/*
 * Shows a person's details and keeps track of which WeChat ids are bound to which phone numbers.
 * The map starts from the accounts; bindWx adds to it, and the other two handlers read it, so a
 * new binding shows at once.
 */
import { accounts } from '../accounts';
import { get, post, refuse } from '../area';
import { kept } from '../store/Store';
import { inLanguage } from '../words';
import { profileOf } from './organisation';

/** Whose WeChat accounts were bound on the phone: the account's phone number by the authorisation. */
const bindings = kept(() => new Map(accounts.flatMap(({ wechat, phone }) => (wechat ? [[wechat, phone]] : []))));

export default [
  get('v3/GET/getPersonDetail', ({ need, params, store, origin }) => {
    const id = need('pid');
    const person = store.people.find((one) => one.id === id) ?? refuse('用户不存在');
    const { name, phone, gender, picture } = person;
    // The map runs from WeChat id to phone, so the person's phone is sought among its values.
    return {
      ...inLanguage({ params }, profileOf(store, person)),
      isBindWx: [...bindings(store).values()].includes(phone) ? 1 : 0,
      baseInfo: { name, phone, gender: Number(gender), picUrl: `${origin}/oss/quorvanta/${picture}` },
    };
  }),
  post('v2/POST/checkBindWx', ({ need, store }) => ({ isBind: bindings(store).has(need('wxId')) ? 1 : 0 })),
  post('v2/POST/bindWx', ({ need, store, user }) => void bindings(store).set(need('wxId'), user.phone)),
];
