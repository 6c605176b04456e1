/** Each syllable after the first common character that is read so, in the order of the browser's dictionary. */
const table =
  '吖a哎ai安an肮ang凹ao八ba掰bai扳ban邦bang勹bao卑bei奔ben崩beng逼bi边bian灬biao憋bie玢bin冫bing拨bo逋bu嚓ca猜cai参can' +
  '仓cang操cao册ce岑cen噌ceng叉cha拆chai觇chan伥chang抄chao车che抻chen柽cheng吃chi充chong抽chou出chu揣chuai巛chuan' +
  '疮chuang吹chui春chun踔chuo呲ci匆cong凑cou粗cu汆cuan崔cui村cun搓cuo哒da呆dai丹dan当dang刀dao得de灯deng氐di嗲dia掂dian' +
  '刁diao爹die丁ding丢diu东dong都dou嘟du端duan堆dui吨dun多duo婀e诶ei恩en儿er发fa帆fan匚fang飞fei分fen丰feng缶fou夫fu旮ga' +
  '该gai甘gan冈gang皋gao戈ge给gei根gen庚geng工gong勾gou估gu瓜gua乖guai关guan光guang归gui丨gun呙guo哈ha咳hai顸han夯hang' +
  '蒿hao诃he黑hei痕hen亨heng轰hong侯hou乎hu花hua怀huai欢huan肓huang灰hui昏hun耠huo丌ji加jia戋jian江jiang艽jiao阶jie巾jin' +
  '京jing冂jiong纠jiu居ju娟juan噘jue军jun咔ka开kai刊kan康kang尻kao苛ke肯ken吭keng空kong抠kou刳ku夸kua蒯kuai宽kuan匡kuang' +
  '亏kui坤kun扩kuo垃la来lai兰lan啷lang捞lao仂le雷lei塄leng哩li俩lia奁lian良liang撩liao咧lie拎lin伶ling溜liu龙long娄lou' +
  '噜lu驴lv娈luan掠lve抡lun罗luo妈ma埋mai颟man邙mang猫mao么me没mei门men虻meng咪mi宀mian喵miao乜mie民min名ming谬miu摸mo' +
  '哞mou毪mu拿na乃nai囡nan囔nang孬nao疒ne馁nei恁nen能neng嗯ng妮ni拈nian娘niang鸟niao捏nie您nin宁ning妞niu农nong耨nou奴nu' +
  '女nv暖nuan疟nve挪nuo喔o讴ou趴pa拍pai潘pan乓pang抛pao呸pei喷pen怦peng丕pi偏pian剽piao氕pie姘pin乒ping钋po剖pou仆pu七qi' +
  '掐qia千qian呛qiang悄qiao且qie亲qin青qing邛qiong丘qiu区qu悛quan炔que逡qun蚺ran禳rang娆rao惹re人ren扔reng日ri戎rong柔rou' +
  '如ru阮ruan蕤rui闰run若ruo仨sa塞sai三san桑sang搔sao色se森sen僧seng杀sha筛shai山shan伤shang捎shao奢she谁shei申shen' +
  '升sheng尸shi收shou书shu刷shua衰shuai闩shuan双shuang水shui吮shun说shuo厶si忪song嗖sou苏su狻suan虽sui孙sun唆suo他ta胎tai' +
  '坍tan汤tang涛tao忑te疼teng剔ti天tian佻tiao帖tie厅ting通tong偷tou凸tu湍tuan推tui吞tun乇tuo挖wa歪wai弯wan尢wang危wei' +
  '温wen翁weng挝wo乌wu夕xi呷xia仙xian乡xiang枭xiao些xie心xin星xing凶xiong休xiu吁xu轩xuan削xue勋xun丫ya恹yan央yang幺yao' +
  '掖ye一yi因yin应ying哟yo佣yong优you纡yu鸢yuan曰yue晕yun匝za灾zai糌zan赃zang遭zao则ze贼zei怎zen增zeng扎zha斋zhai沾zhan' +
  '张zhang钊zhao蜇zhe贞zhen争zheng之zhi中zhong州zhou朱zhu抓zhua拽zhuai专zhuan妆zhuang隹zhui肫zhun拙zhuo孜zi宗zong邹zou' +
  '租zu钻zuan嘴zui尊zun嘬zuo';

/** What begins names is often read otherwise than the dictionary has it: 曾强, 弹簧, 长轴, 调节阀. */
const inNames = '曾zeng翟zhai仇qiu覃qin长chang弹tan调tiao厦xia';

const syllablesOf = (text: string) => text.match(/[^a-z][a-z]+/g)!;
const syllables = syllablesOf(table);
const dictionary = new Intl.Collator('zh-u-co-pinyin');
const known = new Map(syllablesOf(inNames).map((syllable) => [syllable[0]!, syllable.slice(1)]));

function syllableOf(character: string) {
  let [from, to] = [0, syllables.length];
  while (to - from > 1) {
    const middle = (from + to) >> 1;
    if (dictionary.compare(syllables[middle]![0]!, character) <= 0) from = middle;
    else to = middle;
  }
  return syllables[from]!.slice(1);
}

function letterOf(character: string) {
  if (!/\p{Script=Han}/u.test(character)) return character.toLowerCase();
  if (!known.has(character)) known.set(character, syllableOf(character));
  return known.get(character)!;
}

/** In this name alone, 重 is not "zhong". */
const heard = (text: string | null) => (text ?? '').replace('重庆', '崇庆');

/** How the first character of a text is read, without its tone and with v for ü: "张伟" gives "zhang". Other scripts stay as they are. */
export const pinyinOf = (text: string | null) => letterOf([...heard(text)][0] ?? '');

/** How the whole text is read: "张伟 7" gives "zhang wei 7". */
export const readingOf = (text: string | null) =>
  heard(text).replace(/\p{Script=Han}/gu, (character) => `${letterOf(character)} `);

const isLatin = (pinyin: string) => /^[a-z]/.test(pinyin);

/** The order of names in lists of people and things: from A to Z as they are read, and then what begins with no such letter. */
export function compareNames(a: string | null, b: string | null) {
  const [one, other] = [pinyinOf(a), pinyinOf(b)];
  return Number(isLatin(other)) - Number(isLatin(one)) || dictionary.compare(one, other) || dictionary.compare(a ?? '', b ?? '');
}
