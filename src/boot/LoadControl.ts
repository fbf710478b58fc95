import { debug } from '../core/debug.ts';
import { hostPlatform } from '../core/hostPlatform.ts';
import { AppConfig, type ListedServer } from '../core/platform/AppConfig.ts';
import { isWebLink } from '../core/platform/links.ts';
import { fetchArchivesAhead } from '../core/platform/published.ts';
import { RoleDot } from '../core/RoleDot.ts';
import type { Notification } from '../engine/notify.ts';
import { report } from '../engine/report.ts';
import { resources } from '../engine/resource/Resources.ts';
import { MOMENT } from '../engine/resource/showWhenWhole.ts';
import { whenWhole } from '../engine/resource/whenWhole.ts';
import { clock } from '../engine/time/Clock.ts';
import { lumo } from '../lumo.ts';
import { BaseMediator } from '../ui/panel/BaseMediator.ts';
import { offerRetry } from '../ui/windows/offerRetry.ts';
import type { Client } from './Client.ts';
import { LoadingUI } from './login/LoadingUI.ts';
import { LoginWatch } from './login/LoginWatch.ts';
import { behindButtons } from './main/behindButtons.ts';
import { GameCommand } from './main/GameCommand.ts';
import { type Notice, SystemAnnouncement } from './login/SystemAnnouncement.ts';
import { offerCode } from './missingCode.ts';

/** What must be done before the login button may be shown. */
export enum LoadType {
  ReqServer = 1,
  Theme,
  Language,
  Resource,
}

/** The platform server's answer to a login, as far as it is read. */
interface LoginReply {
  error: number;
  msg?: string;
  update_link?: string;
  sign?: string;
  time?: number;
  create_time?: number;
  rdzx_url?: string;
  normal_version?: string;
  reviewing?: number;
  in_white?: boolean;
  wechat_account?: (typeof AppConfig)['wechat_account'];
  qqgroup?: (typeof AppConfig)['qqgroup'];
  user?: {
    open_id: string;
    focus?: number;
    account_type?: number;
    is_follow?: number;
    head_img?: string;
    sdk_data?: unknown;
    extmsg?: string;
  };
  server?: ListedServer;
  /** Combined platforms answer for several at once; `tjpf` names the one to take. */
  pfdata?: Record<string, LoginReply>;
  tjpf?: string;
}

/** With a code when there is nothing to say. */
interface NoticeReply {
  code?: number;
  data?: Notice;
}

/** Text keys of what is still waited for. */
const TIPS: Partial<Record<LoadType, string>> = {
  [LoadType.Theme]: 'load_theme',
  [LoadType.Resource]: 'load_resource',
  [LoadType.ReqServer]: 'reqServer',
};

/** What the player waits for. When it is nothing, it is the player's turn. */
type Awaited =
  /** The first pictures, and in a browser the platform server too. */
  | 'start'
  /** The platform server, to see the login again. */
  | 'account'
  /** The platform server, to go on into the game. */
  | 'entry'
  /** Tables, texts, the program itself and the player's state. */
  | 'game'
  | null;

/** A platform server that says nothing for so many milliseconds is taken to be out of reach. */
const PATIENCE = 15_000;
/** Milliseconds in which a button is painted. */
const GLIMPSE = 100;
/** Milliseconds. Where the map's signs take longer, the line is slow. */
const SIGNS_PATIENCE = 500;
/** After the login button: tables, texts, the program itself, the player's state. */
const STAGES = 4;
/** Whatever the player waits for now goes before what loads in the background. */
const AT_ONCE = 100;
/** Above what loads for later, below what somebody waits for. */
const SOON = 3;
/** What a company's bars show beside their own pictures: a player's portrait, and the buttons of the events. */
const ON_BARS = ['FNewcomer_json', 'FActivity_json'];

/**
 * Leads from the first frame to the main screen: counts what the login screen still needs, logs in at the platform
 * server, and has tables and texts downloaded when the player wants to play. Every reload of the game makes a new one.
 */
export class LoadControl {
  static readonly NAME = 'LoadControl';
  /** Whether a loading screen is up, rather than the game. */
  static IS_LOADING = true;
  /** Milliseconds for which the main screen's bars may wait for their pictures. */
  static barPatience = MOMENT;

  m_pLoadView: LoadingUI | null = null;
  /** Which kind of login the player chose on this screen. */
  m_pLoginType: '' | 'qq' | 'wx' = '';
  /** Tables, texts, messages and features are in. */
  m_pisLoaded = false;
  private awaited: Awaited = 'start';
  /** Only the first controller of a run has steps to wait for. */
  private m_pLoadCfg: Map<LoadType, boolean> | null = null;
  private stopWaiting: (() => void) | null = null;
  private hasMapSigns = false;
  private onMapSigns: (() => void) | null = null;
  /** Lets the background pictures go on. */
  private freeLine: (() => void) | null = null;
  /** All is in but the map; this calls the end of the loading screen off. */
  private stay: (() => void) | null = null;
  private readonly watch = new LoginWatch(() => this.tryAgain());

  constructor(readonly m_pMain: Client) {}

  // ── What the login screen waits for ────────────────────────────────────────────────────────────────────────────

  setStartCfg(): void {
    const steps = [LoadType.Theme, LoadType.Resource];
    if (!lumo.SourceUtils.isShowLoginPre()) steps.unshift(LoadType.ReqServer);
    this.m_pLoadCfg = new Map(steps.map((step) => [step, false]));
  }

  setComplete(step: LoadType): void {
    if (!this.m_pLoadCfg || this.isEntering) return;
    this.m_pLoadCfg.set(step, true);
    this.showSteps();
  }

  /** Shows what is still waited for, and the login once there is nothing. */
  private showSteps(): void {
    if (!this.m_pLoadCfg || !this.m_pLoadView) return;
    const pending = [...this.m_pLoadCfg].filter(([, isDone]) => !isDone);
    this.m_pLoadView.showDone(this.m_pLoadCfg.size - pending.length, this.m_pLoadCfg.size);
    for (const [step] of pending) this.setTip(lumo.Language.getLanguage(TIPS[step] ?? ''));
    if (pending.length > 0) return;
    this.waitFor(null);
    if (lumo.SourceUtils.isWxQQ() && this.m_pLoginType) this.loginClick();
  }

  // ── The screen ─────────────────────────────────────────────────────────────────────────────────────────────────

  /** All that the screen shows follows from this: a bar, or the login buttons. */
  private waitFor(awaited: Awaited): void {
    this.awaited = awaited;
    if (awaited) {
      this.m_pLoadView?.showProgress(true);
      return;
    }
    this.m_pLoadView?.showLogin();
    // The button is seen first. Whoever has pressed it by then has asked for them himself.
    clock.after(GLIMPSE, () => this.awaited || this.fetchTables());
    this.fetchFirstSight(SOON);
  }

  /** Tables and texts come together, and while the player reads the login screen. */
  private fetchTables(archives = [lumo.GameConfig.ARCHIVE, ...lumo.Language.archives]): void {
    // A server that rests may come back with others.
    if (!Number(AppConfig.Server.id) || lumo.SourceUtils.isServerUpdate()) return;
    fetchArchivesAhead(archives);
  }

  /** What the player sees after this screen: the city as he left it, or the people of whom a new one chooses. */
  private fetchFirstSight(priority: number): void {
    if (!Number(AppConfig.Server.id)) return;
    const sight = lumo.LocalData.getLastSight().filter((picture) => resources.knows(picture));
    for (const picture of sight) {
      // What stands on it comes in a few sheets, and until then the ground can be seen from afar.
      resources.loadItem(picture, undefined, { priority: picture.endsWith('_json') ? priority + 1 : priority });
    }
    if (sight.length) return;
    if (!AppConfig.Server.role) lumo.RoleCreate.prepare(priority);
    else if (priority === AT_ONCE) this.fetchBars(priority);
    // The map cannot be shown without its signs: they come first.
    else void resources.loadGroup('Map_chunk').then(() => this.isEntering || this.fetchBars(priority));
  }

  private fetchBars(priority: number): void {
    if (LoadControl.barPatience) for (const sheet of ON_BARS) resources.loadItem(sheet, undefined, { priority });
  }

  /** The player wanted to enter before a server was known: he goes on as soon as it is. */
  get m_bIsEnterGame(): boolean {
    return this.awaited === 'entry';
  }

  /** The player has pressed the button. */
  get isEntering(): boolean {
    return this.m_bIsEnterGame || this.awaited === 'game';
  }

  createView(): void {
    if (this.m_pLoadView) return;
    const app = lumo.ApplicationMediator.app();
    // Whoever was in the game has let the screen's pictures go.
    this.m_pLoadView = new LoadingUI(this, !this.m_pLoadCfg);
    lumo.ApplicationFacade.getInstance().registerMediator(this.mediator());
    LoadControl.IS_LOADING = true;
    this.m_pLoadView.height = app.stageHeight;
    app.popUpLevel.addChild(this.m_pLoadView);
    this.m_pLoadView.changeLoadingStyle();
    this.showSteps();
  }

  playLoading(): void {
    this.m_pLoadView?.simulationLoad(200);
  }

  onGetConfig(): void {
    this.m_pLoadView?.changeLoadingStyle();
  }

  setTip(text: string): void {
    this.watch.progress();
    this.m_pLoadView?.setTip(text);
  }

  /** How much of the player's state is in, from 0 to 1. */
  setProgress(share: number): void {
    this.showStage(STAGES - 1 + share);
  }

  private showStage(done: number): void {
    this.watch.progress();
    this.m_pLoadView?.showDone(done, STAGES);
  }

  /** For the shell and the host, who have something of their own to wait for. */
  showProgress(show: boolean): void {
    this.m_pLoadView?.showProgress(show || this.awaited !== null);
  }

  hideProgress(): void {
    this.showProgress(false);
  }

  login_img_vis(visible: boolean): void {
    this.m_pLoadView?.login_img_vis(visible);
  }

  showServer(): void {
    this.m_pLoadView?.showServer();
    // The player has chosen another one.
    if (!this.awaited) this.fetchTables();
  }

  setVersionText(): void {
    this.m_pLoadView?.setVersionText();
  }

  // ── Login at the platform server ───────────────────────────────────────────────────────────────────────────────

  reqServerData(): void {
    const { SourceUtils } = lumo;
    AppConfig.Server.id = 0;
    if (SourceUtils.isIOS()) clock.callLater(() => this.m_pLoadView?.showLogo());
    this.stopWaiting?.();
    const stopClock = clock.after(PATIENCE, () => failed());
    const stop = (): boolean => {
      if (this.stopWaiting !== stop) return false;
      this.stopWaiting = null;
      stopClock();
      return true;
    };
    const failed = (): void => {
      if (stop()) this.onLoginFailed(lumo.Language.getLanguage('netTip'));
    };
    this.stopWaiting = stop;
    const request = AppConfig.IsWxGame ? SourceUtils.loginWxGame : SourceUtils.loginGame;
    const answered = (reply: LoginReply): void => {
      if (!stop()) return;
      try {
        this.onServerResData(reply);
      } catch (error) {
        report('the answer to the login could not be handled', error);
        this.onLoginFailed(lumo.Language.getLanguage('loginFail'));
      }
    };
    request(answered, this, failed);
  }

  onServerResData(answer: LoginReply): void {
    const { SourceUtils, NativeHelper } = lumo;
    const reply = answer.pfdata ? answer.pfdata[answer.tjpf ?? ''] : answer;
    if (!reply) {
      lumo.MessageTip.AddMessageError(lumo.Language.getLanguage('platformFault'));
      this.waitFor(null);
      return;
    }
    SourceUtils.IsNewPlatform = Boolean(answer.pfdata) && answer.tjpf === 'mplatform';
    if (reply.update_link && NativeHelper.isNative()) {
      SourceUtils.verUpdate(reply.update_link);
      return;
    }
    if (Number(reply.error) !== 0) {
      this.onRefused(reply);
      return;
    }
    const { user, server } = reply;
    if (!user || !server?.id) {
      this.onLoginFailed(lumo.Language.getLanguage('loginFail'));
      return;
    }
    const version = answer.pfdata?.mplatform?.normal_version || reply.normal_version;
    if (version) AppConfig.Back_Version = version;
    this.takeAccount(reply, user);
    this.m_pLoadView?.setServerData(server);
    // The last pictures that the button waits for leave some of a slow line free: the texts take longest.
    this.fetchTables(lumo.Language.archives);
    if (lumo.Client.Is_First) this.requestNotice();
    SourceUtils.checkContentUpdate();
    this.goOn();
    NativeHelper.setSdkInfo(user.sdk_data);
    if (user.extmsg) NativeHelper.againLogin(user.extmsg);
    if (SourceUtils.isWanBaOrWeiXin()) AppConfig.reportLogin?.();
  }

  private takeAccount(reply: LoginReply, user: NonNullable<LoginReply['user']>): void {
    const { SourceUtils, LocalData } = lumo;
    lumo.NativeHelper.IsLoginSuccess = true;
    AppConfig.sign = reply.sign;
    AppConfig.time = reply.time;
    AppConfig.CompanyCreateTime = Number(reply.create_time) || 0;
    if (isWebLink(reply.rdzx_url)) AppConfig.GAME_HELP_CONFIG = reply.rdzx_url;
    if (reply.reviewing) AppConfig.Reviewing = reply.reviewing;
    if (reply.in_white) AppConfig.InWhite = true;
    AppConfig.wechat_account = reply.wechat_account;
    AppConfig.qqgroup = reply.qqgroup;
    AppConfig.is_focus = user.focus ?? 0;
    AppConfig.account_type = Number(user.account_type) || 0;
    AppConfig.is_follow = user.is_follow ?? 0;
    AppConfig.Head_img = lumo.RoleData.Head_img = user.head_img ?? '';
    LocalData.setOpenId(user.open_id);
    // A guest's account dies with the app: only others may log in from the cache.
    LocalData.setFOpenId(SourceUtils.isIOS() && AppConfig.account_type !== 4 ? user.open_id : '');
  }

  /** Whoever chose an account in the shell enters; everybody else sees the login screen. */
  private goOn(): void {
    const { NativeHelper, SourceUtils, Client } = lumo;
    if (NativeHelper.isNative() && NativeHelper.isShowLogin) {
      this.waitFor(null);
      return;
    }
    const chose = this.awaited !== 'account' && (!SourceUtils.isWxQQ() || this.m_pLoginType !== '');
    if (NativeHelper.isNative() && !Client.Is_First && chose) {
      this.loginClick();
      return;
    }
    this.setReqServerComplete();
    Client.Is_First = false;
  }

  setReqServerComplete(): void {
    if (this.m_bIsEnterGame) {
      if (this.m_pLoadView?.checkLogin()) this.loadConfig();
      else this.waitFor(null);
    } else if (this.m_pLoadCfg) {
      this.setComplete(LoadType.ReqServer);
    } else {
      this.waitFor(null);
    }
  }

  private onRefused({ error, msg }: LoginReply): void {
    // 30001: the platform is busy with this account, and says so itself.
    if (Number(error) === 10005) lumo.MessageTip.AddMessageError(msg ?? '');
    else if (Number(error) !== 30001 && !lumo.Client.isLogout()) {
      this.onLoginFailed(msg || lumo.Language.getLanguage('loginFail'));
      return;
    }
    this.waitFor(null);
  }

  /** Says what happened, and leaves the player a button to try again. */
  private onLoginFailed(text: string): void {
    this.waitFor(null);
    offerRetry(text, () => this.askAgain());
  }

  /** Logs in at the platform server once more, and lets the player see that. */
  private askAgain(): void {
    this.waitFor('account');
    this.playLoading();
    this.setTip(lumo.Language.getLanguage('reqServer'));
    this.reqServerData();
  }

  /** What the publisher has to say about the chosen server. */
  private requestNotice(): void {
    const query = `action=game.getNotice&sid=${AppConfig.Server.id}&type=2&ver=${AppConfig.VERSION.slice(0, 8)}`;
    lumo.HttpClient.get((reply: NoticeReply) => this.showNotice(reply), this, query);
  }

  private showNotice({ code, data }: NoticeReply): void {
    // Whoever is on the way into the game may have a screen of his own by now.
    if (code || !this.m_pLoadView || this.isEntering) return;
    if (lumo.UpManager.havePanel) lumo.UpManager.history(false, false);
    if (data) lumo.UpManager.popSmallView(new SystemAnnouncement(data), data.title ?? '');
    this.m_pLoadView.showVersionUpdateView();
  }

  // ── Login buttons ──────────────────────────────────────────────────────────────────────────────────────────────

  loginClick(): void {
    if (lumo.NativeHelper.isNative() && AppConfig.IS_OFFICIALLOGIN && !lumo.NativeHelper.IsLoginSuccess) {
      this.showLoginView();
      return;
    }
    AppConfig.OPEN_ID = lumo.LocalData.getOpenId();
    if (!AppConfig.OPEN_ID) {
      this.showLoginView();
      return;
    }
    lumo.DotUtils.sendDot(RoleDot.D_BTN_LOGIN);
    if (Number(AppConfig.Server.id) === 0) {
      this.waitFor('entry');
      if (!this.stopWaiting) this.reqServerData();
      return;
    }
    this.loadConfig();
    lumo.Utils.sendRoleStatusReport(1, -1, '0');
  }

  loginByQQClick(): void {
    this.m_pLoginType = 'qq';
    lumo.NativeHelper.showLogin('qq');
  }

  loginByWeichatClick(): void {
    this.m_pLoginType = 'wx';
    lumo.NativeHelper.showLogin('wx');
  }

  loginByOther(): void {
    this.m_pLoginType = '';
    if (!lumo.NativeHelper.isShowLogin) this.loginClick();
    else if (AppConfig.PLATFORM.includes('kivoios')) lumo.NativeHelper.fastLoginGame();
    else lumo.NativeHelper.showLogin();
  }

  switchClick(): void {
    if (!lumo.NativeHelper.isNative() && !AppConfig.IsWxGame) lumo.Client.switchAccount();
    else if (!lumo.Client.isLogout()) this.showLoginView();
  }

  showLoginView(): void {
    if (AppConfig.IsWxGame) {
      this.showProgress(true);
      hostPlatform().login?.();
      return;
    }
    this.waitFor(null);
    if (lumo.NativeHelper.isNative()) lumo.NativeHelper.showloginView();
  }

  /** The platform has named another account, and the game has been thrown away for it. */
  onLoginSuccess(): void {
    const { NativeHelper, SourceUtils, Client } = lumo;
    if (SourceUtils.isWxQQ() && NativeHelper.isShowLogin && !Client.Is_First) this.waitFor('account');
    this.reqServerData();
  }

  /** The first thing after the game was thrown away. */
  reload(switchAccount: boolean): void {
    this.waitFor(null);
    const isHosted = lumo.NativeHelper.isNative() || AppConfig.IsWxGame;
    if (isHosted && !lumo.LocalData.getOpenId()) this.showLoginView();
    else if (isHosted && switchAccount) this.onLoginSuccess();
    // In a browser the platform server itself knows the player, or makes a guest.
    else if (switchAccount || !Number(AppConfig.Server.id)) this.askAgain();
  }

  // ── Into the game ──────────────────────────────────────────────────────────────────────────────────────────────

  loadConfig(): void {
    lumo.DotUtils.sendDot(RoleDot.D_CONFIG);
    this.watch.start();
    if (!this.freeLine) resources.giveWayTo(new Promise<void>((free) => (this.freeLine = free)));
    this.waitFor('game');
    this.showStage(0);
    this.playLoading();
    this.setTip(lumo.Language.getLanguage('load_config'));
    this.fetchTables();
    lumo.GameConfig.getInstance().loadConfig(this.onTables, this);
  }

  private onTables(): void {
    if (!this.m_pLoadView) return;
    this.showStage(1);
    lumo.SettingData.setCurLanguageType();
    lumo.Language.getInstance().loadConfig(this.onTexts, this);
  }

  private onTexts(): void {
    if (!this.m_pLoadView) return;
    this.showStage(2);
    this.setTip(lumo.Language.getLanguage('load_language'));
    void this.loadProgram();
  }

  /** The message schema, the features and their words were asked for behind the login screen. */
  private async loadProgram(): Promise<void> {
    const { loadFeatures } = this.m_pMain;
    const [hasSchema, hasWords, hasFeatures] = await Promise.all([
      resources.loadGroup('proto', AT_ONCE).then((hasCome) => hasCome && lumo.ProtoBuilder.prepare()),
      lumo.Language.getInstance().loadWords(),
      loadFeatures().then(
        () => true,
        () => false,
      ),
    ]);
    // The game may have been reloaded meanwhile.
    if (!this.m_pLoadView) return;
    if (!hasSchema || !hasWords || !hasFeatures) {
      debug('the program is not complete', { hasSchema, hasWords, hasFeatures });
      const goOn = (): void => void this.loadProgram();
      if (hasFeatures) offerRetry(lumo.Language.getLanguage('netTip'), goOn);
      else void offerCode(loadFeatures, goOn);
      return;
    }
    this.m_pisLoaded = true;
    this.showStage(3);
    void this.loadMapSigns();
    this.m_pLoadView.doEnterGame();
  }

  /** They come while the game server is asked for the player's state, which takes time and hardly any of the line. */
  private async loadMapSigns(): Promise<void> {
    const since = clock.now();
    const signs = resources.loadGroup('Map_chunk', AT_ONCE);
    LoadControl.barPatience = MOMENT;
    // A new player chooses who to be before there is a map.
    if (AppConfig.Server.role) {
      await signs;
      // A busy page hears of them late, and before the press they may have shared the line.
      const took = Math.min(clock.now() - since, resources.travelTime('Map_chunk'));
      // The bars' sheets are several times as large: over such a line nobody waits for them in vain.
      if (took > SIGNS_PATIENCE) LoadControl.barPatience = 0;
    }
    this.fetchFirstSight(AT_ONCE);
    await signs;
    this.hasMapSigns = true;
    this.onMapSigns?.();
  }

  /** The map takes its signs without asking whether they are there. Of several who wait, the last one goes on. */
  whenMapCanShow(goOn: () => void): void {
    if (this.hasMapSigns) goOn();
    else this.onMapSigns = goOn;
  }

  /** The game server has sent an error answer. */
  onRefusal(): void {
    this.watch.refused();
  }

  /** Half a state is of no use: the session is thrown away, and the next one begins without another press. */
  private tryAgain(): void {
    const client = this.m_pMain;
    // Whatever still hangs would hold the next one up as well.
    fetchArchivesAhead([]);
    client.reloadGame();
    clock.callLater(() => client.m_pLoadControl?.loginClick());
  }

  isLoadedFinished(): boolean {
    return this.m_pisLoaded;
  }

  /** The map's answer may come last of all, and without it there is nothing to be seen. */
  enterGame(): void {
    this.stay = whenWhole(
      () => lumo.Utils.getMapObject() !== null,
      MOMENT,
      () => this.m_pMain.enterGame(),
    );
  }

  clearAll(): void {
    lumo.ApplicationFacade.getInstance().removeMediator(LoadControl.NAME);
    LoadControl.IS_LOADING = false;
    this.onMapSigns = null;
    this.stay?.();
    this.freeLine?.();
    // The edition that the stores review has buttons with pictures of their own.
    resources.fetchAhead(AppConfig.IsChecking ? {} : behindButtons);
    this.stopWaiting?.();
    this.watch.stop();
    this.m_pLoadView?.onDestroy();
    this.m_pLoadView = null;
    this.m_pLoginType = '';
  }

  // ── Notifications ──────────────────────────────────────────────────────────────────────────────────────────────

  mediator(): BaseMediator<LoadControl> {
    return new BaseMediator(this, LoadControl.NAME);
  }

  regNotification(): string[] {
    return [GameCommand.GAME_LOADING, GameCommand.MainSubPackage];
  }

  /** The line was lost and found during the state load: ask for what is missing, or what is new since. */
  handleNotification({ name }: Notification): void {
    if (name !== GameCommand.GAME_LOADING) return;
    if (this.stay) lumo.GameInfo.catchUp();
    else lumo.GameInfo.getInstance().startRequest();
  }
}
