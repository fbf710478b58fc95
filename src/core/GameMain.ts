import type { DisplayObject } from '../engine/display/DisplayObject.ts';
import { Tween } from '../engine/time/Tween.ts';
import { early, lumo } from '../lumo.ts';
import { abandonRequests } from '../net/endings.ts';
import { ApplicationFacade } from './ApplicationFacade.ts';
import { ApplicationMediator } from './ApplicationMediator.ts';
import { debug } from './debug.ts';
import { GameInfo } from './GameInfo.ts';
import { laterRequests } from './initialRequests.ts';
import { Language } from './Language.ts';
import { lateScreens } from './lateScreens.ts';
import { logoutSteps } from './atLogout.ts';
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
  onRefusal?(): void;
  whenMapCanShow?(goOn: () => void): void;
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

  /** An error answer has come, and perhaps the login waits for what was refused. */
  static onRefusal(): void {
    this.loadControl?.onRefusal?.();
  }

  static whenMapCanShow(goOn: () => void): void {
    if (this.loadControl?.whenMapCanShow) this.loadControl.whenMapCanShow(goOn);
    else goOn();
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
    lumo.TaskGuide.isFirst = true;
    this.loadGameInfo();
  }

  static loadGameInfo(): void {
    this.setTip(Language.getLanguage('load_state'));
    // Midnight may pass while the state comes in, and much of it then tells of the old day.
    const midnight = TimerQueue.midnight();
    GameInfo.getInstance().initInfo(() => this.onInitInfo(midnight), this);
  }

  static onInitInfo(midnight = TimerQueue.midnight()): void {
    runEach('main screen', [
      () => ApplicationFacade.sendNotification(lumo.GameCommand.INITIALIZE),
      () => Sound.loadSound('Music1', true),
      () => TimerQueue.MapBoardRefresh(),
      () => TimerQueue.FakeMsgRefresh(),
      () => TimerQueue.HeartbeatRefresh(),
      () => TimerQueue.AcrossDayTimer(midnight),
      () => lumo.ActivityData.getActIconAndTitle(),
      // Each server has its own, and the logout has forgotten the last one.
      () => lumo.ActivityData.getActivityNotice(AppConfig.Server.id),
      ...laterRequests,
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
      () => lateScreens.forget(),
      () => early.TaskGuide?.clear(),
      () => lumo.CSocket.getInstance().close(),
      () => lumo.GainEffectManager.clear(),
      () => early.ChatNewsTickerView?.clearView(),
      () => lumo.UpManager.clear(),
      // What was asked without a line, or by the panels as they closed.
      abandonRequests,
      () => Tween.removeAllTweens(),
      () => Utils.getMapObject()?.destory(),
      () => lumo.MoneyEffectManager.clearAnim(),
    ]);
  }

  /** Takes down what the models are shown by, then empties them. */
  static clearCacheData(): void {
    const facade = ApplicationFacade.getInstance();
    runEach('clearing the models', [
      // The bars would draw the map's change, and celebrations may still ask the models as they go.
      () => facade.removeMediator(lumo.ToolBarMediator.NAME),
      () => facade.removeMediator(lumo.MenuPanelMediator.NAME),
      () => lumo.EffectManager.clear(),
      // No map is left, and the next one is a login's first.
      () => lumo.SceneData.changeMap(),
      () => (lumo.MapModel.isFirstEnterGame = true),
      ...logoutSteps,
    ]);
  }

  /** Without tables and texts there is no game: the player can only start again. */
  static loadCfgFail(): void {
    const reload = (): void => entry().reloadGame();
    lumo.UpManager.tell(Language.getLanguage('configFail'), reload);
  }
}

function onMenuLayer(name: string): DisplayObject | null {
  return ApplicationMediator.app().menuLevel.getChildByName(name);
}
