import type { DisplayObject } from '../engine/display/DisplayObject.ts';
import { Tween } from '../engine/time/Tween.ts';
import { lumo } from '../lumo.ts';
import { abandonRequests } from '../net/request.ts';
import { neighbours } from '../neighbours.ts';
import { ApplicationFacade } from './ApplicationFacade.ts';
import { ApplicationMediator } from './ApplicationMediator.ts';
import { debug } from './debug.ts';
import { GameInfo } from './GameInfo.ts';
import { Language } from './Language.ts';
import { AppConfig } from './platform/AppConfig.ts';
import { entry } from './platform/entry.ts';
import { runEach } from './runEach.ts';
import { Sound } from './Sound.ts';
import { TimerQueue } from './TimerQueue.ts';
import { Utils } from './Utils.ts';

/** The loading screen's controller, as far as a login needs it. */
interface LoadControl {
  setTip(text: string): void;
  setProgress?(share: number): void;
  enterGame(): void;
}

/** Leads one login from the connection to the main screen, and takes everything of it down again. */
export class GameMain {
  /** Commands, protocol registry and effect tables are made once and outlive every reload of the game. */
  private static isPrepared = false;
  private static loadControl: LoadControl | null = null;

  static startup(loadControl: LoadControl): void {
    this.loadControl = loadControl;
    if (!this.isPrepared) {
      ApplicationFacade.getInstance().startupCommand(lumo.StartupCommand);
      this.isPrepared = true;
      if (lumo.Client.Is_First) neighbours.ActivityData.getActivityNotice(AppConfig.Server.id);
      lumo.ConfigProto.getInstance().registerProto();
      lumo.ImageEffect.loadConfig();
    }
    this.connectServer();
  }

  static setTip(text: string): void {
    this.loadControl?.setTip(text);
  }

  static setProgress(share: number): void {
    this.loadControl?.setProgress?.(share);
  }

  static connectServer(): void {
    this.setTip(Language.getLanguage('connectServer'));
    lumo.CSocket.getInstance().close();
    // A closed connection is thrown away, so this is a new one.
    const socket = lumo.CSocket.getInstance();
    socket.setConnectInfo(AppConfig.Server.host, AppConfig.Server.http_port);
    socket.connect(this.onConnect, this);
  }

  static onConnect(): void {
    debug('CSocket connect on');
    lumo.DotUtils.sendDot(lumo.RoleDot.D_SERVER);
    this.loginGame();
  }

  /** To whatever the account still lacks on this server, else into the game. */
  static loginGame(): void {
    const login = lumo.CSocket.getInstance().getRspLogin();
    const facade = ApplicationFacade.getInstance();
    if (!Number(login?.rid)) facade.sendNotification(lumo.RoleCommand.ROLE_CREATE);
    else if (!Number(login?.secretary_id)) facade.sendNotification(lumo.SecretaryCommand.SECRETARY_CREATE);
    else this.loadGameInfo();
  }

  /** For the player who has just chosen a secretary: the guide starts from its beginning. */
  static enterGame(): void {
    neighbours.TaskGuide.isFirst = true;
    this.loadGameInfo();
  }

  static loadGameInfo(): void {
    this.setTip('数据交互中...');
    GameInfo.getInstance().initInfo(this.onInitInfo, this);
  }

  static onInitInfo(): void {
    runEach('main screen', [
      () => ApplicationFacade.sendNotification(lumo.GameCommand.INITIALIZE),
      () => Sound.loadSound('Music1', true),
      () => TimerQueue.MapBoardRefresh(),
      () => TimerQueue.FakeMsgRefresh(),
      () => TimerQueue.HeartbeatRefresh(),
      () => TimerQueue.AcrossDayTimer(),
      // What the main screen shows later, or at once where it is there in time.
      () => neighbours.ActivityData.getActIconAndTitle(),
      () => neighbours.DailyFeastData.GReqDailyFeastInfo(),
      () => neighbours.MallData.boughtWeekLimitTimes(),
      () => neighbours.ActivityData.getSignInInfoData(),
      () => neighbours.DevelopmentData.getSynthesisRateList(),
      () => neighbours.OfficialModule2.GReqIndustryDepartment(),
      () => neighbours.CrossWarModule.GReqCSWStageInfo(),
      () => neighbours.CrossWarModule.getTeamInfo(),
      () => neighbours.WorldBossData.getRewardInfo(),
      () => neighbours.ChatModel.GReqChatLog(),
      () => neighbours.ConfigBuyGift.requestGifList(),
      () => neighbours.PreferentialGiftData.GReqPreferentialGiftInfos(),
    ]);
    this.enterGame2();
  }

  static enterGame2(): void {
    this.loadControl?.enterGame();
  }

  static getToolBar(): DisplayObject | null {
    return onMenuLayer('ToolBarPanel');
  }

  static getMenuPanel(): DisplayObject | null {
    return onMenuLayer('MenuPanel');
  }

  /** Forgets the player who was logged in; called before the login screen comes back. */
  static clearClientData(): void {
    this.removeClientAll();
    // Before the first login there are no features yet, and nothing to forget.
    if (this.isPrepared) this.clearCacheData();
  }

  /** Stops what is running. */
  static removeClientAll(): void {
    runEach('leaving the game', [
      () => neighbours.TaskGuide.clear(),
      () => lumo.CSocket.getInstance().close(),
      () => lumo.GainEffectManager.clear(),
      () => neighbours.ChatNewsTickerView.clearView(),
      () => lumo.UpManager.close(false, true),
      () => (lumo.UpManager.m_pMask = null),
      // What was asked without a line, or by the panels as they closed.
      abandonRequests,
      () => Tween.removeAllTweens(),
      () => Utils.getMapObject()?.destory(),
      () => lumo.MoneyEffectManager.clearAnim(),
    ]);
  }

  /** Empties the models. The order counts: several of them set the current map, and the last one must win. */
  static clearCacheData(): void {
    const facade = ApplicationFacade.getInstance();
    runEach('clearing the models', [
      // A change of map that was cut off would hold up the first map of the next login.
      () => (lumo.SceneData.IsChanging = false),
      () => facade.removeMediator(lumo.ToolBarMediator.NAME),
      () => facade.removeMediator(lumo.MenuPanelMediator.NAME),
      () => lumo.PushNotify.clear(),
      () => lumo.GameData.clear(),
      () => neighbours.BlackMarketData.clear(),
      () => lumo.RoleData.clear(),
      () => neighbours.StaffData.clear(),
      () => neighbours.CrossWarData.clear(),
      () => neighbours.GuideCfg.clear(),
      () => neighbours.ShopData.clear(),
      () => neighbours.SecretaryData.clear(),
      () => TimerQueue.clear(),
      () => neighbours.TradeCenterData.clear(),
      () => neighbours.CharityData.onClear(),
      () => neighbours.OnlineMessageModule.clear(),
      () => neighbours.ChatModel.clear(),
      () => neighbours.HeadhuntingModule.clear(),
      () => (lumo.SceneData.MapType = -1),
      () => lumo.ImageQLoader.clean(),
      () => neighbours.OfficialModule2.clear(),
      () => (lumo.MapModel.isFirstEnterGame = true),
      () => lumo.ImageManager.removeAll(),
      () => (neighbours.ClanMudule.show_info_view = false),
      () => lumo.SceneData.changeMap(),
      () => lumo.SceneData.clear(),
      () => neighbours.BankData.clear(),
      () => neighbours.SingleRechargeData.clear(),
      () => neighbours.ChristmasData.clear(),
      () => neighbours.ActivityData.clear(),
      () => lumo.WorldWealthCache.clear(),
      () => lumo.MenuBtnData.clear(),
      () => neighbours.ActivityShareData.clear(),
      () => lumo.SuperFundModule.clear(),
      () => lumo.GroupBuyMudule.clear(),
      () => neighbours.TimelimitIndianaData.clear(),
      () => neighbours.MallData.clear(),
      () => neighbours.CumulativeLoginData.clear(),
      () => neighbours.ActivityBcData.clear(),
      () => neighbours.ActivityRechargeData.clear(),
      () => neighbours.PCWData.clear(),
      () => neighbours.ConfigBuyGift.claerPack(),
      () => neighbours.GrowthFundData.clear(),
      () => lumo.IslandsModel.clear(),
      () => neighbours.RedPacketData.clear(),
    ]);
  }

  /** Without tables and texts there is no game: the player can only start again. */
  static loadCfgFail(): void {
    const reload = (): void => entry().reloadGame();
    lumo.UpManager.dialog('下载配置失败', reload, '', true);
  }
}

function onMenuLayer(name: string): DisplayObject | null {
  return ApplicationMediator.app().menuLevel.getChildByName(name);
}
