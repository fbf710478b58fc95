import { ResourceEvent, Resources, resources } from '../../engine/resource/Resources.ts';
import { clock } from '../../engine/time/Clock.ts';
import { classByName, lumo } from '../../lumo.ts';
import { debug } from '../debug.ts';
import { runEach } from '../runEach.ts';
import { text } from '../words.ts';
import { AppConfig } from './AppConfig.ts';
import { type Archive, openArchive } from './archive.ts';
import { entry } from './entry.ts';
import { isWebLink, openInNewWindow, updateLink } from './links.ts';
import { takeArchive } from './published.ts';
import { queryValue } from './query.ts';
import { shell } from './shell.ts';

// oxlint-disable-next-line no-explicit-any
type Callback = (reply: any) => void;
type Failed = () => void;

const SECURE_PLATFORMS = ['wanba', 'weixin', 'bmvexo', 'brint2', 'carrowwx', 'carrowapk'];
const PELAGO_PLATFORMS = ['pelago', 'pelago2', 'pelago4', 'pelago5', 'pelago6'];

/** Milliseconds for which the login buttons give way to the question whether there is newer content. */
const PATIENCE = 5000;

/** Who waits for the archive at an address. */
const downloads = new Map<string, unknown>();

/** What every feature asks about the channel the client runs in, and the talks with its platform server. */
export class SourceUtils {
  /** The account belongs to the platform that combines several channels. */
  static IsNewPlatform = false;
  static isIpad10Following = false;

  static isIOS(): boolean {
    return shell() ? shell()?.os === 'iOS' : AppConfig.System.includes('iOS');
  }

  static isAndroid(): boolean {
    return shell() ? shell()?.os === 'Android' : AppConfig.System.includes('Android');
  }

  static isApk(): boolean {
    return !AppConfig.IS_BROWSER;
  }

  /** Whether the login screen may stand before the platform login has answered. */
  static isShowLoginPre(): boolean {
    return lumo.NativeHelper.isNative();
  }

  static isWanBa(): boolean {
    return AppConfig.PLATFORM === 'wanba';
  }

  static isWanBaOrWeiXin(): boolean {
    return ['wanba', 'weixin'].includes(AppConfig.PLATFORM);
  }

  static isUseHttps(): boolean {
    return SECURE_PLATFORMS.includes(AppConfig.PLATFORM) || AppConfig.IsWxGame || AppConfig.isHttps;
  }

  /** Whether the login screen offers QQ and WeChat. */
  static isWxQQ(): boolean {
    if (!lumo.NativeHelper.isNative()) return false;
    if (AppConfig.IS_PRAMM || AppConfig.IS_OFFICIALLOGIN) return false;
    if (['ubx', 'tosku', 'znrios'].includes(AppConfig.PLATFORM)) return false;
    return AppConfig.PLATFORM === 'ysdkandroid' || SourceUtils.isIOS() || AppConfig.IS_WxQQ;
  }

  static isOrvant(): boolean {
    return AppConfig.PLATFORM === 'orvant';
  }

  static isPelago(code: string): boolean {
    return PELAGO_PLATFORMS.includes(code);
  }

  static isOrvantIos(code: string): boolean {
    return code === 'orvantios2' || code === 'orvantios5';
  }

  static isPramm(): boolean {
    return AppConfig.IS_PRAMM;
  }

  static isFocus(): boolean {
    return !lumo.NativeHelper.isNative() && AppConfig.is_focus !== 1;
  }

  static isShowKefu(): boolean {
    return AppConfig.IS_Kefu;
  }

  /** Whether the more-menu offers to bind the account. */
  static isShowBuild(): boolean {
    const { PLATFORM, os, account_type, VERSION } = AppConfig;
    if (PLATFORM === 'ubx') return false;
    const ownChannel = SourceUtils.isOrvantIos(PLATFORM) || SourceUtils.isPelago(PLATFORM);
    if (!ownChannel && os === 'ios' && account_type === 4) return true;
    return SourceUtils.isIOS() && Number(VERSION) >= 20170510;
  }

  static isBmVexo(): boolean {
    const { PLATFORM, Server } = AppConfig;
    return PLATFORM === 'bmvexo' || (PLATFORM === 'temp' && Number(Server.id) === 9997);
  }

  /** 3 English, 1 Chinese. */
  static defaultLanguageType(): number {
    return SourceUtils.isBmVexo() ? 3 : AppConfig.DefaultLanguage;
  }

  static needStaffSound(): boolean {
    return !SourceUtils.isBmVexo();
  }

  static needGuidanceSound(): boolean {
    return !SourceUtils.isBmVexo();
  }

  static isSarnet(): boolean {
    return ['sarnet', 'tovrin'].includes(AppConfig.PLATFORM);
  }

  static isGonglue(): boolean {
    return false;
  }

  static isReViewing(): number {
    return AppConfig.Reviewing;
  }

  /** Whether nothing may be sold here. */
  static isWechatLimit(): boolean {
    return (AppConfig.Reviewing === 1 && SourceUtils.isIOS()) || AppConfig.IsShowPay === 0;
  }

  static isSuper(): boolean {
    return AppConfig.SOURCE_TYPE === AppConfig.ST_SUPER;
  }

  static getResourceCfg(): string {
    return AppConfig.SOURCE_TYPE === AppConfig.ST_GENERAL ? 'default.res.json' : 'default_super.res.json';
  }

  static themeBase(): string {
    return SourceUtils.isSuper() ? 'resource/superSkin/' : 'resource/skin/';
  }

  /** A new object of the game class with that name. */
  static newClass(name: string): unknown {
    const found = classByName(name);
    if (typeof found !== 'function') throw new Error(`no class ${name}`);
    return new (found as new () => unknown)();
  }

  static getSecName(id: number): string {
    return lumo.Language.getLanguage(112100 + 10 * id);
  }

  /** Whether the screen is tall and has a notch. */
  static IsLH(): boolean {
    const { stageWidth, stageHeight } = lumo.ApplicationMediator.app();
    return stageHeight / stageWidth > 2.035;
  }

  /** Whether the chosen server is under maintenance. */
  static isServerUpdate(): boolean {
    return Number(AppConfig.Server.is_update) > lumo.Utils.getServerTime();
  }

  /** Milliseconds in the background after which the game is loaded anew. */
  static getReloadTime(): number {
    return AppConfig.PLATFORM === 'apkpelago' ? 150000 : 45000;
  }

  static setIpadFollowing(device?: string, sysver?: string): void {
    if (!device) return;
    debug('device', device, sysver);
    if (device.includes('iPad')) SourceUtils.isIpad10Following = true;
  }

  static isComposePlatform(): boolean {
    const alone = ['temp', 'ubx', 'ubxandroid', 'quickyyb2'].includes(AppConfig.PLATFORM);
    return lumo.NativeHelper.isNative() && !alone && AppConfig.isCompose;
  }

  static getComposeServerConfig(): string {
    return AppConfig.NO_ComposePlatform ? AppConfig.SERVER_CONFIG : AppConfig.COMPOSE_SERVER_CONFIG;
  }

  /** Base address of the platform server; it ends in "/". */
  static getServerConfig(): string {
    const compose = SourceUtils.isComposePlatform() && SourceUtils.IsNewPlatform;
    return compose ? SourceUtils.getComposeServerConfig() : AppConfig.SERVER_CONFIG;
  }

  static getMplist(): string {
    return `mplatform|${mplatformCode()}`;
  }

  /** Asks the platform server for the account, its signature and its game server. */
  static loginGame(callback: Callback, target?: unknown, failed?: Failed): void {
    const prefix = `${AppConfig.PLATFORM}.`;
    requestLogin(lumo.LocalData.getOpenId().replace(prefix, ''), '', callback, target, failed);
  }

  static loginWxGame(callback: Callback, target?: unknown, failed?: Failed): void {
    let openId = lumo.LocalData.getOpenId();
    for (const prefix of [AppConfig.PLATFORM, 'wxminiios', 'wxminiandroid']) openId = openId.replace(`${prefix}.`, '');
    const os = SourceUtils.isIOS() ? 'ios' : SourceUtils.isAndroid() ? 'android' : 'other';
    requestLogin(openId, `&os=${os}`, callback, target, failed);
  }

  /** Asks which content version the platform server offers for the chosen game server. */
  static normalVersion(callback: Callback, target?: unknown, failed?: Failed): void {
    const query = `action=user.normalVersion&server_id=${AppConfig.Server.id || 1}`;
    lumo.HttpClient.getByUrl(SourceUtils.getServerConfig(), callback, target, query, 'JSON', failed);
  }

  /** Looks for newer content after a long pause in the background. */
  static getBackVersion(): void {
    if (!lumo.NativeHelper.IsLoginSuccess) return;
    const root = entry();
    const shown = !lumo.Client.Is_First;
    if (shown) {
      root.setLoadTip(text('shell.loading'));
      root.showProgress(true);
    }
    // Nobody has to wait for this: without a network the player may try to log in all the same.
    const goOn = (): void => {
      stopClock();
      if (shown) root.hideProgress();
    };
    const stopClock = clock.after(PATIENCE, goOn);
    const answered = (reply: VersionReply): void => {
      goOn();
      const { normal_version, status, is_update_msg, is_update } = reply;
      AppConfig.Back_Version = normal_version;
      Object.assign(AppConfig.Server, { status, msg: is_update_msg, is_update });
      SourceUtils.checkContentUpdate();
    };
    SourceUtils.normalVersion(answered, null, goOn);
  }

  /** Tells the player of newer content; true when it did. The app must start anew to take it. */
  static checkContentUpdate(): boolean {
    const { PLATFORM, InWhite, IsChecking, Back_Version, Packaged_Version, Apk_Version } = AppConfig;
    if (!lumo.NativeHelper.isNative() || PLATFORM === 'temp') return false;
    if (InWhite || SourceUtils.isServerUpdate() || IsChecking) return false;
    if (!Back_Version || Back_Version === Packaged_Version) return false;
    const byHand = Apk_Version === '1.1.0' || SourceUtils.isIOS();
    const news = text(byHand ? 'shell.restartByHand' : 'shell.restart');
    lumo.UpManager.tell(news, () => lumo.NativeHelper.quitGame(), text('sureBtn'), text('versionUpdateTitle'));
    return true;
  }

  /** The app is too old to go on: the dialog comes back until the player has updated it. */
  static verUpdate(url: string): void {
    if (!classByName('UpManager')) return;
    lumo.NativeHelper.destroyNativeSplash();
    const link = updateLink(url);
    const update = (): void => {
      if (link) shell()?.call('versionUpdate', link);
      else debug('update address refused');
      SourceUtils.verUpdate(url);
    };
    lumo.UpManager.tell(text('shell.newApp'), update, text('shell.update'), text('versionUpdateTitle'));
  }

  /** Opens a page or a store entry: natively through the shell, else in a new window. */
  static openURL(url: string): void {
    const byShell = lumo.NativeHelper.isNative() && ['ios', 'android'].includes(AppConfig.os ?? '');
    const link = isWebLink(url) ? url : updateLink(url);
    if (byShell && link) shell()?.call('versionUpdate', link);
    else if (byShell || !openInNewWindow(url)) debug('address refused');
  }

  /** Downloads a zip archive. Nothing is called back when it fails: the listener of failed loads tells the player. */
  static getZipResByUrl(url: string, callback: (archive: Archive) => void, target?: unknown): void {
    debug('archive', archiveName(url));
    const done = (bytes: unknown): void => {
      if (downloads.get(url) !== done) return;
      downloads.delete(url);
      // Its content changes without its address, so the next login must ask again.
      resources.destroy(url);
      const archive = bytes ? openOrReport(bytes as ArrayBuffer, url) : null;
      if (archive) callback.call(target, archive);
      else if (lumo.NativeHelper.isNative()) lumo.PushNotify.showDisconnect(lumo.Language.getLanguage('netTip'));
    };
    // One that still hangs from an earlier try is given up, not joined.
    const isHanging = downloads.has(url);
    downloads.set(url, done);
    if (isHanging) resources.destroy(url);
    void takeArchive(url).then((bytes) => {
      if (downloads.get(url) !== done) return;
      if (bytes) runEach('an archive that came early', [() => done(bytes)]);
      else resources.loadItem(url, done, { type: 'binary' });
    });
  }
}

interface VersionReply {
  normal_version: string;
  status: number;
  is_update_msg: string;
  is_update: number;
}

function requestLogin(openId: string, tail: string, callback: Callback, target: unknown, failed?: Failed): void {
  const compose = SourceUtils.isComposePlatform();
  const action = compose ? `action=mplogin.login&mplist=${SourceUtils.getMplist()}` : 'action=user.login';
  const version = AppConfig.VERSION.slice(0, 8);
  const account = `ver=${version}&open_id=${queryValue(openId)}&platform=${queryValue(AppConfig.PLATFORM)}`;
  const address = compose ? SourceUtils.getComposeServerConfig() : AppConfig.SERVER_CONFIG;
  const query = `${action}&${account}${AppConfig.HTTP_QUERY}${tail}`;
  lumo.HttpClient.getByUrl(address, callback, target, query, 'JSON', failed);
}

function mplatformCode(): string {
  const { SERVER_CONFIG, IOS_SERVER_CONFIG, YYB_SERVER_CONFIG, NO_ComposePlatform } = AppConfig;
  if (!lumo.NativeHelper.isNative()) return '248';
  if (SERVER_CONFIG === IOS_SERVER_CONFIG) return 'ipa-ios';
  if (SERVER_CONFIG === YYB_SERVER_CONFIG) return 'apk-yyb';
  return NO_ComposePlatform ? '248' : 'apk-hf';
}

/** The archive an address asks for, without the rest of its query. */
function archiveName(url: string): string {
  return /[?&]file=([\w-]+)/.exec(url)?.[1] ?? url.replace(/\?.*/, '');
}

/** Bytes that are no archive count as a load that failed. */
function openOrReport(bytes: ArrayBuffer, url: string): Archive | null {
  try {
    return openArchive(bytes);
  } catch (error) {
    debug(`no archive: ${archiveName(url)}`, (error as Error).message);
    resources.dispatch(new ResourceEvent(Resources.ITEM_ERROR, '', url, url));
    return null;
  }
}
