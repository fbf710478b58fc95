import { AppFacade } from '../core/AppFacade.ts';
import { debug } from '../core/debug.ts';
import { lateScreens } from '../core/lateScreens.ts';
import { AppConfig } from '../core/platform/AppConfig.ts';
import type { Entry } from '../core/platform/entry.ts';
import { isWebLink, parseLink } from '../core/platform/links.ts';
import { notify } from '../core/words.ts';
import { Container } from '../engine/display/Container.ts';
import { Screen } from '../engine/platform/Screen.ts';
import { type ResourceEvent, Resources, resources } from '../engine/resource/Resources.ts';
import { report } from '../engine/report.ts';
import { useFont } from '../engine/text/layout.ts';
import { clock } from '../engine/time/Clock.ts';
import { classByName, early, lumo } from '../lumo.ts';
import { request } from '../net/request.ts';
import { useTheme } from '../ui/theme.ts';
import { LoadControl, LoadType } from './LoadControl.ts';
import { followRelease, offerCode, offerRelease } from './missingCode.ts';
import { preloading } from './preloading.ts';
import { SettingCommand } from './settings/SettingCommand.ts';

/** A font that some packages of the app bring along. */
const FONT = 'lumoFont_ttf';

type Groups = [name: string, priority: number][];

/** What share views note in `AppConfig.shareType` for this kind of share. */
const ACTIVITY_SHARE = 'ActivityShare';
/** Pictures that are fetched at one time. */
const LOADS = 5;
/** Milliseconds after which a tap that waits says so. */
const MOMENT = 400;
/** On the device: the account that was played before the last switch. */
const OTHER_ACCOUNT = 'lumo.otherOpenid';

async function takeFont(bytes: unknown): Promise<void> {
  try {
    if (bytes) await useFont(FONT, bytes as ArrayBuffer);
  } catch (error) {
    report('the font of this package cannot be used', error);
  }
}

/**
 * The entry class: the root of all that is drawn, from the first frame to the last. It loads what the login screen
 * needs, in this order, and everything else behind it; every reload of the game begins here as well.
 */
export class Client extends Container implements Entry {
  /** Until the first platform login of this run has been answered. */
  static Is_First = true;
  /** When the app last went to the background, by the wall clock, which also counts a device's sleep. */
  static DEACTIVATE_TIME = 0;
  /** One of the two things that the mini-game's login waits for is there. */
  static IS_CAN_REQ_SER = false;
  /** The loading screen was made once; later loads of its pictures make no second one. */
  static IS_CALL_LANUCH = false;

  m_pLoadControl: LoadControl | null = null;
  /** The code of all screens is there. */
  hasScreens = false;
  private isThemeAsked = false;
  private m_pisThemeLoadEnd = false;
  private hasMainPictures = false;
  /** The resource list that goes with this page and no other. */
  private ownList = '';
  /** He has been offered the page of a newer release, or is about to be. */
  private isReleaseOffered = false;

  /** `loadFeatures` brings the code of the main screen, `fetchScreens` that of all it leads to. */
  constructor(
    readonly loadFeatures: () => Promise<void> = async () => {},
    private readonly fetchScreens?: () => Promise<void>,
  ) {
    super();
    if (fetchScreens) lateScreens.expect();
  }

  protected override onEnterStage(): void {
    super.onEnterStage();
    this.createChildren();
  }

  createChildren(): void {
    if (lumo.SourceUtils.isUseHttps()) {
      AppConfig.Advertising_Report_Url = AppConfig.Advertising_Report_Url.replace(/^http:/, 'https:');
    }
    lumo.NativeHelper.initListener();
    lumo.NativeHelper.initEvent();
    AppFacade.getInstance().startUp(this);
    // A shell may answer at once.
    lumo.NativeHelper.getConfig();
    // The login screen opens some of its views already; the other commands come with the first login.
    new SettingCommand().register();
    this.m_pLoadControl = new LoadControl(this);
    this.m_pLoadControl.setStartCfg();
    resources.maxLoads = LOADS;
    resources.inFront = () => lumo.UpManager.inFront;
    AppConfig.ShareSuccess?.(() => Client.ShareSuccess());
    if (lumo.NativeHelper.isNative()) {
      this.stage?.on(Screen.ACTIVATE, this.activate, this);
      this.stage?.on(Screen.DEACTIVATE, this.deactivate, this);
    }
    this.stage?.on(Screen.DEACTIVATE, () => lumo.CSocket.onLeave());
    this.stage?.on(Screen.ACTIVATE, () => lumo.CSocket.onReturn());
    this.stage?.on(Screen.ONLINE, () => lumo.CSocket.onOnline());
    lumo.ResLoadErrEvent.register();
    resources.on(Resources.ITEM_ERROR, this.onPictureGone, this);
    void this.loadResourceList();
  }

  // ── Resource list and theme ────────────────────────────────────────────────────────────────────────────────────

  private async loadResourceList(): Promise<void> {
    const { RES_SERVER_CNF: folder, VERSION, IsWxGame } = AppConfig;
    const list = lumo.SourceUtils.getResourceCfg();
    let address = `${folder}${list}`;
    if (lumo.NativeHelper.isNative()) address = `resource/${list}`;
    else if (IsWxGame) {
      // The mini-game brings its first pictures along; the other ones lie on the server.
      if (await resources.loadList('lanuch.res.json', 'openDataContext/')) this.initTheme();
    } else {
      // The built page has a copy for itself, which lists no other release's pictures.
      const own = globalThis.document?.querySelector<HTMLMetaElement>(`meta[name="${list}"]`)?.content;
      address = `${folder}${own ?? list}?v=${VERSION}`;
      if (own) this.ownList = address;
    }
    if (await resources.loadList(address)) this.onConfigComplete();
    else preloading.fail();
  }

  /** The line is not to blame: the server has no such file. Only what the list does not name is called by its address. */
  private async onPictureGone({ key, url }: ResourceEvent): Promise<void> {
    if (!this.ownList || this.m_pLoadControl || this.isReleaseOffered || key === url) return;
    this.isReleaseOffered = true;
    this.isReleaseOffered = await offerRelease(this.ownList);
  }

  private onConfigComplete(): void {
    this.initTheme();
    if (AppConfig.IsWxGame) this.loadResByList([['LanguageCn', 0]]);
    lumo.Sound.initSoundList();
  }

  /** Skins are part of the code, so the theme is ready as soon as it is asked for. */
  private initTheme(): void {
    if (this.isThemeAsked) return;
    this.isThemeAsked = true;
    useTheme();
    resources.on(Resources.GROUP_COMPLETE, this.onResourceLoadComplete, this);
    resources.on(Resources.GROUP_ERROR, this.onResourceLoadError, this);
    resources.on(Resources.ITEM_ERROR, this.onItemLoadError, this);
    clock.callLater(this.onThemeLoadComplete, this);
  }

  private onThemeLoadComplete(): void {
    const isFirst = !this.m_pisThemeLoadEnd;
    this.m_pisThemeLoadEnd = true;
    this.m_pLoadControl?.setComplete(LoadType.Theme);
    if (!isFirst) return;
    clock.callLater(() => {
      this.loadResByList([['lanuch', 1]]);
      if (!AppConfig.IsWxGame) this.loadResByList([['LanguageCn', 0]]);
    });
  }

  // ── Resource groups ────────────────────────────────────────────────────────────────────────────────────────────

  /** Asks for every group, in this order; returns how many files they have. */
  loadResByList(groups: Groups): number {
    let files = 0;
    for (const [name, priority] of groups) {
      void resources.loadGroup(name, priority);
      files += resources.groupItems(name).length;
    }
    return files;
  }

  private onResourceLoadComplete({ group }: ResourceEvent): void {
    if (group === 'lanuch' && !Client.IS_CALL_LANUCH) {
      Client.IS_CALL_LANUCH = true;
      this.createLoading();
      if (!lumo.NativeHelper.isNative()) {
        if (AppConfig.OPEN_ID || !AppConfig.IsWxGame) this.m_pLoadControl?.reqServerData();
        else Client.IS_CAN_REQ_SER = true;
      }
    }
    if (group === 'LanguageCn') {
      lumo.Language.getInstance().loadLocalLan();
      this.loadResource();
    }
    if (group === 'FMainUI') {
      this.m_pLoadControl?.setVersionText();
      this.hasMainPictures = true;
      if (lumo.NativeHelper.isNative() && resources.knows(FONT)) resources.loadItem(FONT, takeFont);
      // The login button is there before it, and the first city after it.
      this.loadResByList([['GroundFromAfar', 3]]);
      // From now on nothing may slow the main screen's code down.
      resources.giveWayTo(this.loadFeatures());
      this.m_pLoadControl?.setComplete(LoadType.Resource);
      this.delayedLoadResource();
    }
    // The main screen's pictures can overtake those of the login.
    if (this.hasMainPictures && Client.IS_CALL_LANUCH) this.stopListening();
  }

  private stopListening(): void {
    resources.off(Resources.GROUP_COMPLETE, this.onResourceLoadComplete, this);
    resources.off(Resources.GROUP_ERROR, this.onResourceLoadError, this);
    resources.off(Resources.ITEM_ERROR, this.onItemLoadError, this);
  }

  /** The start goes on with whatever did load. */
  private onResourceLoadError(event: ResourceEvent): void {
    this.onResourceLoadComplete(event);
  }

  private onItemLoadError({ url }: ResourceEvent): void {
    console.log(`Url:${url.replace(/[?#].*/s, '')} has failed to load`);
  }

  private loadResource(): void {
    this.loadResByList([['FMainUI', 3]]);
    if (!AppConfig.IsWxGame) this.loadResByList([['proto', 4]]);
    if (AppConfig.IS_BROWSER) this.loadResByList([['MinimapColor', 0]]);
  }

  /** While the player looks at the login screen. */
  private delayedLoadResource(): void {
    clock.callLater(() => {
      // Asked for again, and waited for, when the player logs in.
      void lumo.Language.getInstance().loadWords();
      this.loadResByList([
        ['Map_chunk', 0],
        ['FTradeMap', 0],
        ['FCommon', 2],
      ]);
      void this.loadScreensAhead();
    });
  }

  /** Whoever reads the login screen long enough finds everything there. */
  private async loadScreensAhead(): Promise<void> {
    try {
      await Promise.all([this.loadFeatures(), resources.loadGroup('Map_chunk'), resources.loadGroup('FCommon')]);
      if (this.m_pLoadControl && !this.m_pLoadControl.isEntering) await this.loadScreens();
    } catch {
      // Asked for again when they are waited for.
    }
  }

  // ── Loading screen ─────────────────────────────────────────────────────────────────────────────────────────────

  private createLoading(): void {
    const { NativeHelper, SourceUtils } = lumo;
    this.m_pLoadControl?.createView();
    preloading.hide(resources.groupItems('LoginScreen')[0]?.url);
    if (NativeHelper.isNative()) {
      const { isCacheLogin } = lumo.RoleData;
      if (isCacheLogin) NativeHelper.showLogin('cache');
      // On iOS the player chooses on the login screen.
      else if (!NativeHelper.isShowLogin || SourceUtils.isAndroid()) NativeHelper.showLogin();
      return;
    }
    this.m_pLoadControl?.playLoading();
    if (AppConfig.IsWxGame && AppConfig.IS_WX_CALL) {
      AppConfig.isPHX = SourceUtils.IsLH();
      this.onLoginSuccess();
    } else {
      AppConfig.IS_WX_CALL = 1;
    }
  }

  /** The platform has named an account. */
  onLoginSuccess(): void {
    if (!this.m_pLoadControl) return;
    if (Client.IS_CAN_REQ_SER || lumo.NativeHelper.isNative()) this.m_pLoadControl.reqServerData();
    else Client.IS_CAN_REQ_SER = true;
  }

  showLoginView(): void {
    if (this.m_pLoadControl) this.m_pLoadControl.showLoginView();
    else if (lumo.SourceUtils.isIOS()) this.reloadGame();
  }

  showServer(): void {
    this.m_pLoadControl?.showServer();
  }

  setLoadTip(text: string): void {
    this.m_pLoadControl?.setTip(text);
  }

  showProgress(show: boolean): void {
    this.m_pLoadControl?.showProgress(show);
  }

  hideProgress(): void {
    this.m_pLoadControl?.hideProgress();
  }

  login_img_vis(visible: boolean): void {
    this.m_pLoadControl?.login_img_vis(visible);
  }

  onGetConfig(): void {
    this.m_pLoadControl?.onGetConfig();
  }

  /** The player's state is loaded: what is left is the game. */
  enterGame(): void {
    this.removeControl();
    this.awaitScreens();
    if (AppConfig.ts_set) clock.callLater(() => notify(SettingCommand.SETTING));
  }

  async loadScreens(): Promise<void> {
    await this.fetchScreens?.();
    this.hasScreens = true;
    // Over the loading screen none may open.
    if (!LoadControl.IS_LOADING) lateScreens.arrive();
  }

  /** Until the other screens are there, the player sees the city and may move it; taps and messages wait. */
  private awaitScreens(): void {
    if (lateScreens.areThere) return;
    const stage = this.stage!;
    const { popUpLevel } = lumo.ApplicationMediator.app();
    lateScreens.isAwaited = true;
    lateScreens.whenOver(() => (stage.tapGate = null));
    stage.tapGate = {
      holds: (pressed) => !popUpLevel.contains(pressed),
      whenOpen(tap) {
        lateScreens.whenOver(tap);
        clock.after(MOMENT, () => lateScreens.isAwaited && lumo.MessageTip.AddMessageInfo2Tag('listLoading'));
      },
    };
    void this.bringScreens();
  }

  private async bringScreens(): Promise<void> {
    const download = this.loadScreens();
    // The city needs dozens of pictures, and a tap may wait for this.
    resources.maxLoads = 1;
    try {
      await download;
    } catch (error) {
      debug('the screens did not load', (error as Error).message);
      if (lateScreens.isAwaited) void offerCode(this.fetchScreens!, () => void this.bringScreens());
    } finally {
      resources.maxLoads = LOADS;
    }
  }

  removeControl(): void {
    this.m_pLoadControl?.clearAll();
    this.m_pLoadControl = null;
  }

  // ── Starting over ──────────────────────────────────────────────────────────────────────────────────────────────

  /** Throws the session away and shows the login screen again; with `switchAccount` for another account. */
  reloadGame(switchAccount = false): void {
    this.removeControl();
    lumo.AppMediator.app().restart();
    // Only now: what closes may have something to say, and that is not for the next player.
    if (this.fetchScreens) lateScreens.expect();
    if (switchAccount) lumo.RoleData.RoleID = null;
    // The player may have chosen another language meanwhile.
    lumo.Language.getInstance().loadLocalLan();
    const control = new LoadControl(this);
    this.m_pLoadControl = control;
    control.createView();
    clock.callLater(() => control.reload(switchAccount));
    if (this.ownList) void followRelease(this.ownList, () => this.m_pLoadControl === control);
  }

  private deactivate(): void {
    Client.DEACTIVATE_TIME = clock.date();
    if (lumo.SourceUtils.isIOS()) lumo.RoleData.isCacheLogin = lumo.LocalData.getFOpenId() !== '';
    lumo.Video.myVideoView?.stop();
    // The connection will be made anew, not mended.
    lumo.CSocket.tryErrNum = lumo.CSocket.TRY_ERR_NUM;
  }

  private activate(): void {
    const hiddenAt = Client.DEACTIVATE_TIME;
    if (hiddenAt && clock.date() - hiddenAt >= lumo.SourceUtils.getReloadTime()) {
      if (!LoadControl.IS_LOADING) {
        this.reloadGame();
        lumo.CSocket.getInstance().close();
      }
      lumo.SourceUtils.getBackVersion();
    }
    Client.DEACTIVATE_TIME = 0;
  }

  // ── Hosting page ───────────────────────────────────────────────────────────────────────────────────────────────

  /** Ends the account's session where the platform can do that; false where it cannot. */
  static isLogout(): boolean {
    const { logout } = AppConfig;
    if (typeof logout === 'function') {
      logout();
      return true;
    }
    const address = logout && parseLink(logout, globalThis.location?.href)?.href;
    if (!isWebLink(address)) return false;
    globalThis.top!.location.href = address;
    return true;
  }

  isLogout(): boolean {
    return Client.isLogout();
  }

  /**
   * Leaves the account. Where no platform keeps accounts, the player is asked first, and the account stays on the
   * device: the next switch leads back to it.
   */
  static switchAccount(): void {
    if (Client.isLogout()) return;
    const { Language, LocalData, UpManager } = lumo;
    const other = LocalData.getData(OTHER_ACCOUNT);
    const leave = (isSure: boolean): void => {
      if (!isSure) return;
      LocalData.setData(OTHER_ACCOUNT, LocalData.getOpenId());
      LocalData.setOpenId(other);
      (lumo.AppMediator.app().root as Client).reloadGame(true);
    };
    UpManager.dialog(
      Language.getLanguage(other ? 'switchBack' : 'switchNew'),
      leave,
      Language.getLanguage('switchBtn'),
    );
  }

  /** The hosting page tells that the player has shared something. */
  static ShareSuccess(): void {
    const { shareType, condition } = AppConfig;
    const kinds = classByName('WanBaShareType') as Record<string, number> | undefined;
    const { ActivityData: activities, ActivityShareData: shares } = early;
    if (!activities || !shares) return;
    if (shareType && kinds && Object.hasOwn(kinds, shareType)) {
      activities.WanBaShowShare(kinds[shareType], condition, 1);
    } else if (shareType === ACTIVITY_SHARE) {
      shares.shareSucceed();
    } else {
      request(lumo.ConfigProto.GReqFriendInvite, {}, { reads: () => lumo.InviteData.getMyInvite() });
    }
  }
}
