/*
 * Answers who may enter which factory, signs users in and out, and changes passwords by SMS code.
 * Accounts and factories are fixed tables, while codes, new passwords and logins live in the Cloud
 * and vanish with it. A phone login first gets the factory addresses, then fetches a RandomCode
 * and sends it back hashed to Login, whose key opens the routes made with get and post.
 */
import { createHash, randomInt } from 'node:crypto';
import { type Account, accounts, factories, type FactoryEntry } from '../accounts';
import { get, open, post, refuse } from '../area';
import type { Cloud } from '../Cloud';
import type { PlantType } from '../store/Plant';
import { inLanguage } from '../words';

const md5 = (text: string) => createHash('md5').update(text).digest('hex');

export const typeNames: Record<PlantType, string> = { IMM: '注塑', CNC: '机加工', ASSEMBLY: '装配' };

const describe = ({ id, path, name }: FactoryEntry, origin: string) => ({
  factoryId: Number(id),
  factoryName: name,
  shortName: name.slice(0, 2),
  serverAddress: `${origin}/${path}/`,
  areaCode: '+86',
  areaName: '中国',
  phonePlace: '11',
});

/**
 * Keeps the order of the factories table, not that of the ids.
 */
const factoriesOf = (ids: string[], origin: string) =>
  factories.filter(({ id }) => ids.includes(id)).map((factory) => describe(factory, origin));

/**
 * An unknown factory gives an empty list, not a refusal.
 */
const typesOf = (factoryId: string) =>
  factories
    .find(({ id }) => id === factoryId)
    ?.types.map((systemType) => ({ systemType, systemTypeName: typeNames[systemType] })) ?? [];

const accountOf = (phone: string) => accounts.find((account) => account.phone === phone) ?? refuse('该手机号未注册');

/**
 * A changed password is stored as a digest already and must not be hashed again; only the one from
 * the table is plain.
 */
export const digestOf = ({ phone, password }: Account, { passwords }: Cloud) => passwords.get(phone) ?? md5(password);

const boundTo = (code: string) => accounts.find(({ wechat }) => wechat === code) ?? refuse('该微信未绑定账号');

export default [
  // The account server: who may enter which factory.
  open.get('/nimbra/v1/GET/serverAddress', ({ params, need, origin, cloud }) => {
    // Has to come before need('phone'), which would end a WeChat login that sends no phone.
    if (params.loginType === '1') return factoriesOf(boundTo(need('thirdParams')).factories, origin);
    const account = accountOf(need('phone'));
    if (need('pwd') !== digestOf(account, cloud)) refuse('手机号或密码错误');
    return factoriesOf(account.factories, origin);
  }),
  open.get('/nimbra/v2/GET/getCompanySystemTypes', (call) => inLanguage(call, typesOf(call.need('factoryId')))),
  open.get('/nimbra/v1/GET/getVerificationCode', ({ need, cloud }) => {
    const { phone } = accountOf(need('phone'));
    // The upper bound is exclusive, so the code has six digits, 100000 to 999999.
    const code = String(randomInt(100_000, 1_000_000));
    cloud.smsCodes.set(phone, code);
    console.log(`SMS to ${need('code')} ${phone}: ${code}`);
  }),
  open.post('/nimbra/v2/POST/updatePassword', ({ need, cloud }) => {
    const { phone } = accountOf(need('phone'));
    // If no code was asked for, get gives undefined, which equals no text, and the change is
    // refused.
    if (need('verifyCode') !== cloud.smsCodes.get(phone)) refuse('验证码错误或已过期');
    cloud.smsCodes.delete(phone);
    // Expects the digest, since digestOf hands it on as it is.
    cloud.passwords.set(phone, need('password'));
  }),

  // The factory's own server: the sign-in.
  open.get('v2/GET/RandomCode', ({ need, cloud }) => {
    const uin = String(100000 + Math.floor(Math.random() * 900000));
    // A newer code for the same phone replaces the older one.
    cloud.codes.set(need('PhoneNumber'), uin);
    return [{ uin: Number(uin) }];
  }),
  open.post('v2/POST/Login', ({ params, need, cloud }) => {
    const byWechat = params.loginType === '1';
    const account = byWechat ? boundTo(need('thirdParams')) : accountOf(need('PhoneNumber'));
    if (!byWechat) {
      const uin = cloud.codes.get(account.phone);
      // Deleted before the checks, so that a failed attempt uses up the code as well.
      cloud.codes.delete(account.phone);
      if (!uin || uin !== need('LoginCode')) refuse('登录码已失效，请重新登录');
      // The app has to build the same: the password's digest with the code's digits behind it,
      // hashed once more.
      if (need('PassWord') !== md5(digestOf(account, cloud) + uin)) refuse('手机号或密码错误');
    }
    const { phone, name, gender, wechat } = account;
    return [
      {
        key: cloud.signIn(account),
        phone,
        RealName: name,
        gender: Number(gender),
        UserImage: `drawn/person-${gender}/210.png`,
        isBindWx: wechat ? 1 : 0,
      },
    ];
  }),
  post('v2/POST/setCurrentConnectFac', ({ need, account, user }) => {
    // The login check covers the factory in the path; this one covers the factory in the form,
    // which may be another.
    if (!account.factories.includes(need('factoryId'))) refuse('您不属于该工厂');
    // The id is too long for a plain number without rounding, hence BigInt.
    return { userId: BigInt(user.id), userName: user.name, userAreaCode: '+86', phonePlace: 11 };
  }),

  // Once signed in.
  get('v1/GET/serverAddress', ({ account, origin }) => factoriesOf(account.factories, origin)),
  get('v2/GET/getCompanySystemTypes', (call) => inLanguage(call, typesOf(call.need('factoryId')))),
  post('v2/POST/registerPush', ({ need }) => void need('deviceId')),
  post('v2/POST/exitLogin', ({ params, cloud }) => void cloud.logins.delete(params.key!)),
];
