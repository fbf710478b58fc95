/*
 * Connects the client with the app shell: operations go out as a name with one text, and reports
 * come back to listeners that update AppConfig, the role and the account data. A start runs from
 * getConfig to onGetConfig, which may begin a look-up of the platform server's address, and then
 * to onLoginSuccess. That login enters the game at once or is parked in #waiting until the look-up
 * answers or the timeout passes. All state is static, so it lasts for the whole run. Without a
 * shell, sending and listening do nothing.
 */
import { Screen } from '../../engine/platform/Screen.ts';
import { clock } from '../../engine/time/Clock.ts';
import { early, lumo } from '../../lumo.ts';
import { debug } from '../debug.ts';
import { AppConfig, type PayOrder } from './AppConfig.ts';
import { entry } from './entry.ts';
import { isWebLink } from './links.ts';
import { queryTail, queryValue } from './query.ts';
import { shell } from './shell.ts';

/** What the shell reports; it decides the forms, so every value is tested where it is used. */
// oxlint-disable-next-line no-explicit-any
type Report = Record<string, any>;

/** Reports also carry tokens, account ids and people's names: only these members reach the log. */
const LOGGED = ['platform', 'os', 'device', 'sysver', 'VERSION', 'Packaged_Version', 'ret', 'type', 'lanId', 'later'];

/** Phones whose sound driver crashes on effects. */
const NO_EFFECTS = ['Redmi Note 4', 'vivo X6D', 'vivo Y67', 'vivo X6L'];

/** Settings that the shell's configuration can switch on, never off. */
const SWITCHED_ON = [
  ...(['IS_OFFICIALLOGIN', 'IS_PRAMM', 'IS_Kefu', 'isWXAppInstalled', 'NO_ComposePlatform'] as const),
  ...(['isHttps', 'isPHX', 'hideCopyrightInfo'] as const),
];

/** Members of the login report that are for the client alone; all others go on to the platform server. */
const NOT_FORWARDED = [
  ...['isShowLogin', 'IS_WxQQ', 'IS_SWITCH', 'Packaged_Version', 'pushId', 'DEBUG', 'isHttps', 'switch', 'userName'],
  ...['IsApkTest', 'platform', 'serverCfg', 'VERSION', 'account', 'isTemp', 'IsProto', 'isCacheLogin'],
];

/**
 * Codes with the id of the text to show. 10014 is absent because onErrorShow opens the account
 * binding for it instead.
 */
const ERROR_TEXTS: Record<string, number> = { 10104: 740231, 10105: 740232, 10106: 740233, 10011: 740234 };

/** "quickhunfu" sells the same goods under other ids: [on channel 29, on channel 353]. */
const GOODS: Record<string, [number, number]> = {
  231: [184071, 35],
  232: [184072, 36],
  233: [184073, 37],
  244: [121967, 32],
  245: [121968, 33],
  246: [121969, 34],
  247: [121963, 28],
  248: [121964, 29],
  249: [121965, 30],
  250: [121966, 31],
  260: [116032, 21],
  281: [121923, 25],
  282: [121924, 26],
  283: [121925, 27],
  284: [121921, 23],
  285: [121922, 24],
  286: [121920, 22],
};

/** How long a login waits for the address of its platform server before it takes the known one. */
const HOST_TIMEOUT = 8000;

/** The client's side of the app shell: its operations, its reports, and the hooks it supplies. */
export class NativeHelper {
  /**
   * Reports can switch this and isNewSDK on; nothing in this class switches them off again.
   */
  static isShowLogin = false;
  static isNewSDK = false;
  /** The platform login has succeeded in this run. */
  static IsLoginSuccess = false;
  /** The look-up of the platform server's address has answered. */
  static IsGetserverDomain = false;
  /** The order that waits for the player's way to pay. */
  static pay_data: PayOrder | null = null;
  /**
   * Change it through onKefuMsgCountChange, which also refreshes the buttons that depend on it.
   */
  static Kefu_Msg_Count = 0;
  static LogoName = '';
  static LoadingBgName = '';

  /** The login that waits for the platform server's address. */
  static #waiting: { reload: boolean; stop: () => void } | null = null;

  static isNative(): boolean {
    return shell() !== undefined;
  }

  static getConfig(): void {
    tell('getConfig');
  }

  static destroyNativeSplash(): void {
    tell('destroySplash');
  }

  static showLogin(kind: '' | 'cache' | 'qq' | 'wx' = ''): void {
    tell('showlogin', kind);
  }

  static fastLoginGame(): void {
    tell('fastLoginGame');
  }

  static showloginView(): void {
    tell('showloginView');
  }

  static switchServer(): void {
    tell('switchServer');
  }

  static againLogin(extmsg: string): void {
    tell('againLogin', extmsg);
  }

  static setSdkInfo(data: unknown): void {
    // Empty data is dropped here, so the shell never receives the text "null".
    if (data) tell('setSdkInfo', JSON.stringify(data));
  }

  /** Reports the role: event 1 created, 2 game entered, 3 company level up. */
  static setGameRoleInfo(
    eventType: number,
    serverId: number,
    serverName: string,
    roleName: string,
    roleId: number | string,
    balance: number | string,
    vipLevel: number,
    roleLevel: number,
    head: number,
    clanId: number,
    clanName: string,
    createTime: number | string = '',
    isCreate = false,
    curTime: number | string = '',
  ): void {
    // These two are read from the role data, not passed in, so they show its state at the moment
    // of the call.
    const { Gold, CumulativeRecharge } = lumo.RoleData;
    // Ids, names, levels and times go out as text, while the event, isCreate, the gold and the
    // recharge total keep their own types. The sex is derived from the head: an even number such
    // as 4, and also 0, gives 女, an odd one such as 5 gives 男.
    const role = {
      eventType,
      serverID: String(serverId),
      serverName: String(serverName),
      gameRoleName: String(roleName),
      gameRoleID: String(roleId),
      gameRoleBalance: String(balance),
      vipLevel: String(vipLevel),
      gameRoleLevel: String(roleLevel),
      sex: head % 2 === 0 ? '女' : '男',
      partyId: String(clanId),
      partyName: String(clanName),
      roleCreateTime: String(createTime),
      isCreate,
      gold: Gold,
      cumulativeRecharge: CumulativeRecharge,
      curTime: String(curTime),
    };
    debug('role report', eventType);
    tell('setGameRoleInfo', JSON.stringify(role));
  }

  static pay(order: PayOrder): void {
    const goods = AppConfig.PLATFORM === 'quickhunfu' ? GOODS[String(order.goodsId)] : undefined;
    // Picks the column of GOODS: goods 231 become 184071 on channel 29 and 35 on channel 353. Any
    // other channel gives -1 and keeps the id. The order itself is changed, but no replacement id
    // is a key of the table, so passing the same order again does not translate it twice.
    const column = [29, 353].indexOf(Number(AppConfig.channel));
    if (goods && column >= 0) order.goodsId = goods[column];
    debug('payment', order.goodsId);
    tell('payment', JSON.stringify(order));
  }

  static logout(): void {
    // The remembered login is dropped before the shell is told. The rest of the logout, clearing
    // the open id and reloading, waits for the report onLogoutSuccess.
    lumo.RoleData.isCacheLogin = false;
    lumo.LocalData.setFOpenId('');
    tell('logout');
  }

  static setLoadTip(text: string): void {
    tell('setLoadTip', text);
  }

  static copyContent(text: string): void {
    tell('copyContent', text);
  }

  static bindAccount(kind: 'qq' | 'wx'): void {
    tell('bindAccout', kind);
  }

  static authRealName(name: string, idNum: string): void {
    tell('realAuthen', JSON.stringify({ name, idNum }));
  }

  static onRealNameVerification(kind: number = 0): void {
    tell('realNameVerification', String(kind));
  }

  static shareGame(title: string, desc: string, image: string, url: string): void {
    tell('gameShare', JSON.stringify({ title, desc, image, url, shareType: 12 }));
  }

  static openSiteHelp(url: string, x: number, y: number, width: number, height: number): void {
    tell('openWebSite', JSON.stringify({ url, x, y, width, height }));
  }

  static closeSiteHelp(): void {
    tell('closeWebSite');
  }

  static showVideo(): void {
    tell('showVideo');
  }

  static endVideo(): void {
    tell('endVideo');
  }

  static quitGame(): void {
    // `tell` alone would do nothing in a browser, but the sound would stop although the game goes
    // on.
    if (!NativeHelper.isNative()) return;
    lumo.Sound.stop();
    tell('quitGame', lumo.SourceUtils.isIOS() ? '' : 'aaa');
  }

  static sendMessage(text: string): void {
    tell('recieveMessage', text);
  }

  /** Listens to the shell's reports; once, and before the configuration is asked for. */
  static initListener(): void {
    // `listen` is for reports that carry a JSON record, `hear` for plain text. The methods are
    // passed without their class, so they must name NativeHelper and not use `this`.
    listen('onGetConfig', NativeHelper.onGetConfig);
    listen('onLoginSuccess', NativeHelper.onLoginSuccess);
    listen('onBindCallback', NativeHelper.onBindCallback);
    listen('onAuthenCallback', NativeHelper.onAuthenCallback);
    // Success is the boolean true here, unlike the binding and real-name reports, where it is 0.
    // With `later` the share counts only after a delay, and if the share data does not exist by
    // then, it is not counted.
    listen('onGameShareCallback', ({ ret, later }) => {
      if (ret !== true) return;
      const shared = (): void => early.ActivityShareData?.shareSucceed();
      if (later === true) clock.after(5000, shared);
      else shared();
    });
    listen('onGetPushId', ({ pushId, appName }) => {
      AppConfig.PUSH_ID = pushId;
      AppConfig.APP_NAME = appName;
    });
    // The whole result is turned into query parameters and stored before the purchase is taken up
    // again with the last chosen goods.
    listen('onPayResult', (result) => {
      AppConfig.HTTP_PAYRESULT = queryTail(Object.entries(result));
      const recharge = early.BuyGoldData;
      recharge?.rechargeAgain(recharge.good_id);
    });
    hear('onErrorShow', NativeHelper.onErrorShow);
    // An empty or unreadable count is taken as 0.
    hear('onKefuMsg', (count) => NativeHelper.onKefuMsgCountChange(Number(count) || 0));
    hear('onLogoutSuccess', () => {
      lumo.LocalData.setOpenId('');
      entry().reloadGame(true);
    });
    hear('onResetLogin', () => entry().showLoginView());
    hear('onRealNameResult', () => lumo.AppFacade.sendNotification('name_ver_success'));
    hear('onSkipVideo', () => lumo.AppFacade.sendNotification(lumo.Video.VideoSkipNotifi));
  }

  /** Puts the shell behind the hooks that a hosting page supplies in a browser. */
  static initEvent(): void {
    // In a browser the hooks stay as the hosting page set them.
    if (!NativeHelper.isNative()) return;
    AppConfig.logout = NativeHelper.logout;
    // Fills only what the order leaves empty, so values from the platform server win; a server id
    // of 0 counts as empty. Role and server are read when the payment is made, not when the hook
    // is set, and therefore fit the current account.
    AppConfig.Pay = (order) => {
      const role = lumo.RoleData;
      const { id, name } = AppConfig.Server;
      order.goodsId ||= lumo.BuyGoldData.good_id;
      order.serverId ||= id;
      order.serverName ||= name;
      order.roleName ||= role.Nick;
      order.roleLevel ||= role.CompanyLevel;
      order.roleId ||= role.RoleID;
      // On this platform the order is kept in pay_data and the payment panel opens; nothing goes
      // to the shell yet.
      if (AppConfig.PLATFORM === 'orvantandroid') {
        NativeHelper.pay_data = order;
        lumo.AppFacade.sendNotification(lumo.PayCommand.PAYMENT_PANEL);
      } else {
        NativeHelper.pay(order);
      }
    };
  }

  static onGetConfig(config: Report): void {
    // Only the boolean true counts: 1 or the text "true" changes nothing.
    for (const flag of SWITCHED_ON) if (config[flag] === true) AppConfig[flag] = true;
    // The game then keeps clear of the notch by itself, and paints behind it.
    if (AppConfig.isPHX) Screen.current?.holder.classList.add('notched');
    if (config.DEBUG === true) AppConfig.LOG_DEBUG = true;
    if (config.isShowLogin === true) NativeHelper.isShowLogin = true;
    if (config.isNewSDK === true) NativeHelper.isNewSDK = true;
    if (config.isCacheLogin === true) lumo.RoleData.isCacheLogin = true;
    if (NO_EFFECTS.includes(config.device)) lumo.SettingData.IsCloseEffect = true;
    // Unlike the flags above, this one follows each report, so a report without it switches it
    // off.
    AppConfig.IS_WxQQ = Boolean(config.IS_WxQQ);
    // `??` lets a reported false through, while the names below use `||` and keep their old value
    // when an empty text comes.
    AppConfig.isCompose = config.isCompose ?? AppConfig.isCompose;
    NativeHelper.LogoName = config.logo_name || NativeHelper.LogoName;
    NativeHelper.LoadingBgName = config.LoadingBg_Name || NativeHelper.LoadingBgName;
    // Without a platform the settings above still hold, but neither the look-up nor the entry's
    // next step is started.
    if (!config.platform) return;
    AppConfig.PLATFORM = config.platform;
    AppConfig.VERSION = config.VERSION || AppConfig.VERSION;
    // Platform and version must be set by now, because the look-up sends both. It answers later;
    // the entry goes on meanwhile.
    if (config.serverDomain) lookUpHost(config.serverDomain);
    entry().onGetConfig();
  }

  static onLoginSuccess(login: Report): void {
    // Rewritten before anything reads the channel, so the query, AppConfig.channel and the table
    // of goods all see 353.
    if (Number(login.channel) === 445) Object.assign(login, { channel: '353', IS_SWITCH: false });
    lumo.LocalData.setOpenId(login.uid ?? '');
    AppConfig.os = login.os;
    if (login.isTemp === true) AppConfig.account_type = 4;
    if (login.isWXAppInstalled === true) AppConfig.isWXAppInstalled = true;
    AppConfig.PLATFORM = login.platform || AppConfig.PLATFORM;
    // platformAddress reads AppConfig.PLATFORM, so the platform of this login has to be stored
    // first.
    if (login.serverCfg) AppConfig.SERVER_CONFIG = platformAddress(login.serverCfg);
    AppConfig.VERSION = login.VERSION || AppConfig.VERSION;
    AppConfig.Apk_Version = login.Packaged_Version || AppConfig.Apk_Version;
    if (login.DEBUG === true) AppConfig.LOG_DEBUG = true;
    if (login.isShowLogin === true) NativeHelper.isShowLogin = true;
    lumo.SourceUtils.setIpadFollowing(login.device, login.sysver);
    AppConfig.IS_WxQQ = Boolean(login.IS_WxQQ);
    // Channel 23 gets 0 whatever the report says; elsewhere a missing value means false, not the
    // default 1 of AppConfig.
    AppConfig.IS_SWITCH = Number(login.channel) === 23 ? 0 : (login.IS_SWITCH ?? false);
    AppConfig.IsProto = login.IsProto ?? AppConfig.IsProto;
    if (login.isCacheLogin === true) {
      // On iOS a cached login without a stored FOpenId is not accepted, unless the shell has
      // announced the new SDK.
      const lost = !lumo.LocalData.getFOpenId() && lumo.SourceUtils.isIOS() && !NativeHelper.isNewSDK;
      lumo.RoleData.isCacheLogin = !lost;
    }
    // Whatever is not listed in NOT_FORWARDED is sent on. A new member of the report that only the
    // client needs must be added there, or it ends up in the platform's parameters.
    AppConfig.HTTP_QUERY = queryTail(Object.entries(login).filter(([key]) => !NOT_FORWARDED.includes(key)));
    AppConfig.channel = login.channel || AppConfig.channel;
    const reload = login.switch === true;
    // Waits only if the shell promises an address and the look-up has not answered yet; once it
    // has, later logins enter directly.
    if (login.isServerDomain === true && !NativeHelper.IsGetserverDomain) {
      // A newer login replaces the one that waits. The old timer has to stop, or it would resume
      // the new login too early.
      NativeHelper.#waiting?.stop();
      NativeHelper.#waiting = { reload, stop: clock.after(HOST_TIMEOUT, NativeHelper.resumeLogin) };
    } else {
      enterWithAccount(reload);
    }
  }

  /** Goes on with a login that waited for the platform server's address; true when one did. */
  static resumeLogin(): boolean {
    // Both the timer and the look-up come here, and the first one wins: it clears #waiting before
    // entering, so the other finds nothing and gets false. This keeps one login from entering
    // twice by this way.
    const waiting = NativeHelper.#waiting;
    if (!waiting) return false;
    waiting.stop();
    NativeHelper.#waiting = null;
    enterWithAccount(waiting.reload);
    return true;
  }

  /** Tells of a failed login at the shell, one frame later. */
  static onErrorShow(code: string): void {
    // hasOwn keeps a code such as "toString" from finding an inherited member. "10104" gives text
    // 740231; a code that is neither listed nor 10014 shows nothing.
    const text = Object.hasOwn(ERROR_TEXTS, code) && ERROR_TEXTS[code];
    lumo.Utils.callLater(() => {
      if (text) lumo.MessageTip.AddMessageError2Tag(text);
      else if (code === '10014') lumo.AppFacade.sendNotification(lumo.SettingCommand.Binding_Account);
    }, NativeHelper);
  }

  static onBindCallback({ ret, type }: Report): void {
    // 0 is success. For a failure, every type other than "qq" gets the second text.
    if (ret !== 0) {
      lumo.UpManager.tell(lumo.Language.getLanguage(type === 'qq' ? 710062 : 710063));
      return;
    }
    // The account now in use becomes the remembered one, and its type 3 replaces the 4 that a
    // temporary login was given.
    lumo.LocalData.setFOpenId(AppConfig.OPEN_ID);
    AppConfig.account_type = 3;
    closeWithSuccess();
  }

  static onAuthenCallback({ ret, lanId }: Report): void {
    // On iOS a success only closes the windows and a failure is passed over in silence. Elsewhere
    // both are told: lanId 10012 gives text 710130, and an unknown or missing one falls back to
    // 710132.
    if (lumo.SourceUtils.isIOS()) {
      if (ret === 0) lumo.UpManager.closeAll(false);
    } else if (ret === 0) {
      closeWithSuccess();
    } else {
      lumo.UpManager.tell(lumo.Language.getLanguage({ 10012: 710130, 10013: 710131 }[Number(lanId)] ?? 710132));
    }
  }

  static onKefuMsgCountChange(count: number): void {
    // Stored before the notifications, so that their listeners already read the new count. They
    // are sent for 0 as well, which lets the buttons drop their mark.
    NativeHelper.Kefu_Msg_Count = count;
    if (count <= 0) lumo.UpManager.hideTagTips('RemindView', 3);
    lumo.AppFacade.sendNotification(lumo.ExpandMediator.NotifyUpdateBtn);
    lumo.AppFacade.sendNotification(lumo.ToolBarCommand.SecretaryPop);
  }
}

function tell(operation: string, text = ''): void {
  shell()?.call(operation, text);
}

function hear(report: string, listener: (text: string) => void): void {
  shell()?.on(report, (text) => {
    // Only the name of the report is logged, since its text may be private.
    debug(report);
    listener(text);
  });
}

/** Listens to a report that is a record; one that cannot be read changes nothing. */
function listen(report: string, listener: (record: Report) => void): void {
  shell()?.on(report, (text) => {
    let record: Report | null = null;
    try {
      record = JSON.parse(text);
    } catch {
      // Told below: the text itself may hold a token.
    }
    // Valid JSON is not enough: "5", "null" and "[1]" can be parsed but are no records, and the
    // listeners take members from what they get.
    if (typeof record !== 'object' || record === null || Array.isArray(record)) {
      debug(`${report}: not readable`);
      return;
    }
    // The filter concerns the log alone; the listener receives the full record.
    debug(report, Object.fromEntries(Object.entries(record).filter(([key]) => LOGGED.includes(key))));
    listener(record);
  });
}

function lookUpHost(domain: string): void {
  // The domain is joined directly to the path below, so it has to end with a slash.
  const query = `platform=${queryValue(AppConfig.PLATFORM)}&ver=${AppConfig.VERSION}`;
  lumo.HttpClient.getByUrl(
    `${domain}user/get_host`,
    ({ host, status }: Report) => {
      // A host that is no web link leaves the known address in place. An accepted one gets its
      // closing slash, because paths are appended to it as they are.
      if (isWebLink(host)) AppConfig.SERVER_CONFIG = host.endsWith('/') ? host : `${host}/`;
      else debug('address of the platform server refused');
      // A missing, zero or unreadable status sets the flag; only a number other than 0 clears it,
      // even if the configuration had switched it on.
      AppConfig.NO_ComposePlatform = !Number(status);
      NativeHelper.IsGetserverDomain = true;
      // The flag above is set first, so that logins from now on do not wait. If none is waiting
      // but the platform login has already succeeded, for instance after the timeout, the entry
      // repeats its step with the address that now holds.
      if (!NativeHelper.resumeLogin() && NativeHelper.IsLoginSuccess) entry().onLoginSuccess();
    },
    NativeHelper,
    query,
  );
}

/** Two channels have a platform server of their own, whatever their shell says. */
function platformAddress(reported: string): string {
  // This channel falls back to the reported address when it has none of its own; the next one has
  // no such fallback.
  if (AppConfig.PLATFORM === 'kivoios24') return AppConfig.IOS_SERVER_CONFIG || reported;
  if (AppConfig.PLATFORM === 'quickyyb2') return AppConfig.COMPOSE_SERVER_CONFIG;
  return reported;
}

function enterWithAccount(reload: boolean): void {
  const root = entry();
  // An account switch restarts a running game. While the game is still loading, it is treated like
  // a first login instead.
  if (reload && !lumo.LoadControl.IS_LOADING) root.reloadGame(true);
  else root.onLoginSuccess();
}

function closeWithSuccess(): void {
  // The windows close at once and the message is added through callLater, so it appears after they
  // are gone.
  lumo.UpManager.closeAll(false);
  lumo.Utils.callLater(() => lumo.MessageTip.AddMessageInfo2Tag(710068), NativeHelper);
}
