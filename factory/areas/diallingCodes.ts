/*
 * Offers the countries with their dialling codes to screens that need no login-bound plant data,
 * with the country names put into the language of the call.
 */
import { open } from '../area';
import { inLanguage } from '../words';

/**
 * The lengths are text, a single number or two joined by a comma, and go out unchanged as
 * phonePlace. The code cannot serve as a key, because two entries share +1.
 */
const areas: [country: string, code: string, lengths: string][] = [
  ['中国', '+86', '11'],
  ['中国香港', '+852', '8'],
  ['中国澳门', '+853', '8'],
  ['中国台湾', '+886', '9,10'],
  ['越南', '+84', '9,10'],
  ['泰国', '+66', '9'],
  ['马来西亚', '+60', '9,10'],
  ['印度尼西亚', '+62', '9,12'],
  ['新加坡', '+65', '8'],
  ['日本', '+81', '10,11'],
  ['韩国', '+82', '9,11'],
  ['印度', '+91', '10'],
  ['俄罗斯', '+7', '10'],
  ['德国', '+49', '10,11'],
  ['波兰', '+48', '9'],
  ['土耳其', '+90', '10'],
  ['墨西哥', '+52', '10'],
  ['巴西', '+55', '10,11'],
  ['美国', '+1', '10'],
  ['加拿大', '+1', '10'],
];

export default [
  open.get('/nimbra/v2/GET/getAreaCodeSmsSupport', (call) =>
    areas.map(([country, code, phonePlace]) => ({ country: inLanguage(call, country), code, phonePlace })),
  ),
];
