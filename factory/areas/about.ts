import { get, post, refuse } from '../area';
import { digestOf } from './account';

export default [
  get('v2/GET/getAppSynopsis', ({ params }) => ({
    logo: '',
    // It has written in Chinese only: the app speaks for itself in the other languages.
    content: params.language === 'ch' ? 'Lumetra 让注塑、机加工和装配车间的设备、计划、质量与维修都在手机上一目了然。' : '',
    link: '',
  })),
  get('v2/GET/getDiscoveryAppSort', () => ({ discoveryAppIdSort: 'material_trade' })),
  post('v2/POST/feedback', ({ need }) => void need('contentsViews')),
  post('v1/POST/onlyModifyPassword', ({ need, account, cloud }) => {
    if (need('oldPassword') !== digestOf(account, cloud)) refuse('旧密码错误');
    cloud.passwords.set(account.phone, need('password'));
  }),
];
