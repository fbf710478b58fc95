import { freshAtLogout } from '../core/atLogout.ts';
import { debug } from '../core/debug.ts';
import { AppConfig } from '../core/platform/AppConfig.ts';
import { notify } from '../core/words.ts';
import { Tween } from '../engine/time/Tween.ts';
import { ConfigProto } from './ConfigProto.ts';
import { answerError } from './errorAnswers.ts';
import { entry } from '../core/platform/entry.ts';
import { early, lumo } from '../lumo.ts';
import { letGo } from './holds.ts';
import type { BagItem } from './messages.ts';
import { activityPushes } from './pushes/activityPushes.ts';
import { contestPushes } from './pushes/contestPushes.ts';
import type { PushHandlers } from './pushes/handlers.ts';
import { playerPushes } from './pushes/playerPushes.ts';
import { refuseOldestRequest } from './endings.ts';

const handlers: PushHandlers = {
  [ConfigProto.PRO_RES_ERROR]: (message) => {
    lumo.GameMain.onRefusal();
    refuseOldestRequest();
    answerError(message);
  },
  ...playerPushes,
  ...activityPushes,
  ...contestPushes,
};

/** Takes every message that no request waits for, and holds back gains while a feature plays its animation. */
export class PushNotify {
  /** The money is counted at once, but its display waits. */
  static IsStopPlayCoin = false;
  /** Items wait here instead of entering the bag. */
  static IsStopPlayItem = false;
  static receiverItemList: BagItem[] = [];

  static nofify(id: number, message: object): void {
    // Names only: messages carry what players write to each other.
    debug(`PushNotify parseProtocol:${id}`, ConfigProto.getProtocol(id));
    const handler = (handlers as Record<number, ((message: object) => void) | undefined>)[id];
    if (handler) handler(message);
    else lumo.EffectsNotify.getInstance().nofify(id, message);
  }

  static stopPlayCoin(): void {
    this.IsStopPlayCoin = true;
  }

  static startPlayCoin(): void {
    this.IsStopPlayCoin = false;
    notify(lumo.MenuCommand.UPDATEINFO);
  }

  /** What still waits from an earlier stop goes to the bag first. */
  static stopPlayItem(): void {
    this.releaseItems();
    this.IsStopPlayItem = true;
  }

  static startPlayItem(): void {
    this.IsStopPlayItem = false;
    this.releaseItems();
  }

  /** Adds the oldest waiting item; the callback runs when it has flown into the bag. */
  static playOneItem(callback?: () => void): void {
    this.playItem(this.receiverItemList.shift(), callback);
  }

  /** Adds the newest waiting item. */
  static playLastOneItem(callback?: () => void): void {
    this.playItem(this.receiverItemList.pop(), callback);
  }

  static receiveItems(items: BagItem[]): void {
    if (this.IsStopPlayItem) {
      this.receiverItemList.push(...items);
      return;
    }
    lumo.BagData.AddListProp(items);
    if (lumo.SecretaryModule.secretary_receive_item) lumo.MessageTip.AddMessageInfo2Tag(10000009);
  }

  /** Shows at once whatever is held back. */
  static openGates(): void {
    if (this.IsStopPlayCoin) this.startPlayCoin();
    if (this.IsStopPlayItem) this.startPlayItem();
    letGo('labels');
  }

  /** For a new session, which loads money and items afresh. */
  static readonly clear = freshAtLogout(this);

  /** The signature may have expired: without a chosen server the login screen asks the platform for a new one. */
  static endLogin(text: string): void {
    AppConfig.Server.id = 0;
    this.showDisconnect(text);
  }

  /** Ends the session on the screen: one dialog is left, and its one button leads back to the login. */
  static showDisconnect(text: string): void {
    debug('showDisconnect');
    // The server closes the line next, and "connection lost" would take the place of the reason.
    lumo.CSocket.getInstance().close();
    Tween.removeAllTweens();
    lumo.EffectManager.removeAllEffect();
    lumo.TimerQueue.clear();
    early.TaskGuide?.endGuide();
    lumo.UpManager.closeAll(false);
    lumo.UpManager.lastWord(text, () => {
      if (lumo.H5SDKConfig.relogin) lumo.H5SDKConfig.relogin();
      else entry().reloadGame();
    });
  }

  private static playItem(item: BagItem | undefined, callback?: () => void): void {
    this.IsStopPlayItem = false;
    if (item) lumo.BagData.AddListProp([item], callback);
  }

  private static releaseItems(): void {
    const items = this.receiverItemList;
    this.receiverItemList = [];
    if (items.length > 0) lumo.BagData.AddListProp(items);
  }
}
