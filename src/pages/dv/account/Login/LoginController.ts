/*
 * Signs the user in by password or WeChat, in steps that each need the one before: find the
 * factories, choose one and its plant type, store the server address, log in, bind the factory,
 * store the user. A step that fails or is given up ends the chain with false. The loading mask is
 * shared: `signIn` takes it, `choose` drops it while a list is open, and `releaseMask` belongs to
 * the latest hold.
 */
import { AccountUtils } from '@/account/AccountUtils';
import { SwitchServerUtil } from '@/account/SwitchServerUtil';
import { DvToast } from '@/core_kit/DvToast';
import { KeyValueNativeUtil } from '@/core_kit/host/KeyValueNativeUtil';
import { md5 } from '@/core_kit/md5';
import { Loading } from '@/core_kit/overlay/Loading';
import { untilBack } from '@/core_kit/overlay/untilBack';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import type { GetCompanySystemTypesEntity } from '@/entity/account/GetCompanySystemTypesEntity';
import type { LoginEntity } from '@/entity/account/LoginEntity';
import type { ServerAddressEntity } from '@/entity/account/ServerAddressEntity';
import type { ApiRequest } from '@/network/Api';
import { LoginApi } from '@/network/api/LoginApi';
import { RegisterApi } from '@/network/api/RegisterApi';
import { askWeChat } from '@/page_kit/phone/askWeChat';
import { testModeSwitch } from '@/page_kit/phone/testModeSwitch';
import { S } from '@/resources/S';
import { goMainPage } from '@/router/HomeRoute';
import { goForgetPwdPage } from '@/router/LoginRoute';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';

interface PasswordLogin {
  phone: string;
  password: string;
}
/** By phone and password, or by a WeChat authorisation. */
type Credentials = PasswordLogin | { authCode: string };

export class LoginController extends DvPageController {
  phone = AccountUtils.getPhone() ?? '';
  password = '';
  /**
   * Initialisers run from top to bottom, so `phone` has to stand above this.
   */
  avatar = AccountUtils.getAvatar(this.phone);
  private readonly testMode = testModeSwitch();
  private releaseMask = () => {};

  showAvatar(phone: string) {
    this.avatar = AccountUtils.getAvatar(phone);
    this.update();
  }

  async login() {
    const phone = this.phone.trim();
    const password = this.password.trim();
    if (!phone || !password) {
      // With a field in focus the keyboard may cover the bottom, so the toast moves to the centre.
      const isTyping = document.activeElement instanceof HTMLInputElement;
      DvToast.showNormal(phone ? S.loaded.please_input_pwd : S.loaded.please_input_phone, isTyping ? 'center' : 'bottom');
      return;
    }
    (document.activeElement as HTMLElement | null)?.blur();
    await this.once(() => this.signIn({ phone, password }));
  }

  loginByWx() {
    // The question to WeChat is part of the guarded run. Without an authorisation code nothing
    // more happens.
    return this.once(async () => {
      const authCode = await askWeChat();
      if (authCode) await this.signIn({ authCode });
    });
  }

  forgotPassword() {
    void goForgetPwdPage(this.phone.trim());
  }

  async tapWelcome() {
    await this.testMode.tap();
    this.update();
  }

  async chooseServer() {
    const chosen = await DvDialog.showListDialog(await SwitchServerUtil.getDomainServerList(), {
      nameConvert: ({ name }) => name ?? '',
    });
    // A record without a name ends this just as a cancelled choice does.
    if (!chosen?.item.name) return;
    SwitchServerUtil.setSelectDomainServerName(chosen.item.name);
    // Redrawn before `initOSS` is awaited, so the new server shows without that wait.
    this.update();
    await SwitchServerUtil.initOSS();
  }

  private async signIn(who: Credentials) {
    this.releaseMask = Loading.hold(0);
    try {
      if (await this.enterFactory(who)) {
        DvToast.showSuccess(S.loaded.login_ok);
        void goMainPage();
      }
    } finally {
      // Read from the field at this moment, as `choose` may have put a newer hold there. After a
      // cancelled choice this releases the same hold a second time.
      this.releaseMask();
    }
  }

  /** Finds the user's factory and plant type, signs in there and stores who is signed in. False when it ends before that. */
  private async enterFactory(who: Credentials) {
    const factories = await ask(
      RegisterApi.serverAddress(
        'phone' in who ? { phone: who.phone, pwd: md5(who.password) } : { loginType: '1', thirdParams: who.authCode },
      ),
    );
    if (factories?.code !== '1') return false;
    if (!factories.data?.length) return fail(S.loaded.no_fac_to_choose_text);
    // The search field comes with ten factories or more; nine are listed without it.
    const factory = await this.choose(factories.data, ({ factoryName }) => factoryName ?? '', factories.data.length >= 10);
    if (!factory) return false;

    // A missing answer becomes an empty list, from which `choose` returns undefined, and the
    // sign-in ends.
    const types = await ask(RegisterApi.getCompanySystemTypes(factory.factoryId ?? '', 'phone' in who ? who.phone : undefined));
    const type = await this.choose(types?.data ?? [], ({ systemTypeName }) => systemTypeName ?? '');
    if (!type) return false;

    // The plant type's own address goes first; null or an empty text falls back to that of the
    // factory.
    const server = type.serverAddress || factory.serverAddress;
    if (!server) return fail(S.loaded.login_failed);
    // Has to come before the login requests, which are meant for this server.
    AccountUtils.setServerIp(server);
    const user = 'phone' in who ? await this.loginByPassword(who, type) : await this.loginByAuthorisation(who.authCode, type);
    return user && this.bindFactory(user, factory, type);
  }

  /** Offers the records in a list; a single one is taken without a question. */
  private async choose<T>(records: T[], nameConvert: (record: T) => string, searchEnable = false) {
    // An empty list gives undefined, which callers treat like a cancelled choice.
    if (records.length < 2) return records[0];
    // The mask must not lie over the list. It is taken again only after a choice, since a cancel
    // ends the sign-in.
    this.releaseMask();
    const onSearchItem = (text: string, record: T) => nameConvert(record).includes(text);
    const chosen = await DvDialog.showListDialog(records, { nameConvert, searchEnable, onSearchItem });
    if (chosen) this.releaseMask = Loading.hold(0);
    return chosen?.item;
  }

  private async loginByPassword({ phone, password }: PasswordLogin, { systemType }: GetCompanySystemTypesEntity) {
    const random = await ask(LoginApi.randomCode(phone));
    if (random?.code !== '1') return false;
    const uin = random.data?.[0]?.uin;
    if (!uin) return fail(S.loaded.login_failed);
    // The password is hashed, joined with the `uin` just fetched and hashed again, so the result
    // holds for that `uin` alone.
    const login = { LoginCode: uin, PhoneNumber: phone, PassWord: md5(md5(password) + uin) };
    const answer = await ask(LoginApi.login(systemType, login));
    return answer?.code === '1' && takeUser(answer.data?.[0], phone);
  }

  private async loginByAuthorisation(authCode: string, { systemType }: GetCompanySystemTypesEntity) {
    const answer = await ask(LoginApi.login(systemType, { loginType: '1', thirdParams: authCode }));
    // No phone was typed here, so `takeUser` files the avatar under the number in the answer.
    return answer?.code === '1' && takeUser(answer.data?.[0]);
  }

  private async bindFactory({ key }: LoginEntity, factory: ServerAddressEntity, type: GetCompanySystemTypesEntity) {
    // With '7' in the type and '3' in the factory, '7' is bound and stored as the factory id, and
    // '3' stays as the chosen one. The names follow the same rule.
    const factoryId = type.factoryId || factory.factoryId;
    AccountUtils.setToken(null); // the request is to carry the new token alone
    const answer = await ask(LoginApi.setCurrentConnectFac(factoryId, key));
    // Ending here leaves the token null, while server, phone and avatar are already stored.
    if (answer?.code !== '1') return false;
    const { data } = answer;
    AccountUtils.setSystemType(type.systemType ?? '');
    AccountUtils.setUserId(data?.userId ?? null);
    AccountUtils.setUsername(data?.userName ?? null);
    AccountUtils.setAreaCode(data?.userAreaCode ?? null);
    AccountUtils.setPhonePlace(data?.phonePlace ?? null);
    AccountUtils.setFactoryId(factoryId);
    AccountUtils.setChosenFactoryId(factory.factoryId);
    AccountUtils.setFactoryName(type.factoryName || factory.factoryName);
    AccountUtils.setChosenFactoryName(factory.factoryName);
    AccountUtils.setToken(key);
    // `takeUser` has refused any user without a key, hence the assertion.
    void KeyValueNativeUtil.setString('sp_key_of_flutter_key', key!);
    return true;
  }
}

/** Back gives up the wait, and the sign-in with it. The mask stays from one question to the next. */
const ask = <T>(request: ApiRequest<T>) => untilBack(request.send({ showLoading: false }), { delay: 0, isMasked: false });

function fail(message: string) {
  DvToast.showNormal(message);
  // The literal type lets `user &&` in `enterFactory` narrow to the entity; a plain boolean would
  // not.
  return false as const;
}

/** Stores what the login told of the user. The avatar belongs to the phone number that was typed. */
function takeUser(user: LoginEntity | undefined, typedPhone?: string) {
  if (!user?.key) return fail(S.loaded.login_failed);
  AccountUtils.setAvatar(typedPhone ?? user.phone, user.userImage ?? '');
  AccountUtils.setPhone(user.phone);
  AccountUtils.setGender(user.gender);
  // Whoever came in by WeChat is bound to it by that fact; after a typed phone the answer's flag
  // decides.
  AccountUtils.setBindWx(!typedPhone || user.isBindWx === '1');
  return user;
}
