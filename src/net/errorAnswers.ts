import { atLogout } from '../core/atLogout.ts';
import { clock } from '../engine/time/Clock.ts';
import { AppConfig } from '../core/platform/AppConfig.ts';
import { entry } from '../core/platform/entry.ts';
import { notify, text } from '../core/words.ts';
import { lumo } from '../lumo.ts';
import type { GResError } from './messages.ts';

type Reaction = (msg: string, error: GResError) => void;

/** The code is also the key of its text. */
export function answerError(message: GResError): void {
  const { error, msg } = message;
  if (AppConfig.PLATFORM === 'temp') console.log('ERROR', message);
  lumo.TradeData.map_state = 0;
  // Over a new line a session asks for nothing before the login: the player reads why he is not let in any more.
  if (lumo.CSocket.isMending && error !== EXPIRED) {
    return lumo.PushNotify.endLogin(text(error, msg ?? '') || text('refused.unknown', error));
  }
  const instead = INSTEAD_OF_TOAST[error];
  if (instead) {
    instead(msg ?? '', message);
    return;
  }
  if (error === 23011 || error === 15008) forgetPoachTarget();
  lumo.MessageTip.AddMessageError2Tag(error);
  AFTER_TOAST[error]?.(msg ?? '', message);
}

const silent = (): void => {};

/** The login's signature is too old. */
const EXPIRED = 11035;

/** Codes that the player should not, or not only, read as a red toast. */
const INSTEAD_OF_TOAST: Record<number, Reaction | undefined> = {
  [EXPIRED]: () => {
    // Every further line would hear the same.
    if (lumo.CSocket.isMending) lumo.CSocket.getInstance().close();
    if (!entry().isLogout()) lumo.PushNotify.endLogin(text(EXPIRED));
  },
  35001: silent,
  11019: () => lumo.PushNotify.showDisconnect(text(11019)),
  27005: () => {
    lumo.SecretaryModule.secretary_receive_item = false;
    lumo.UpManager.offer(text(730199), text(598950), () => notify(lumo.BagCommand.BAG));
  },
  15001: silent,
  18003: info(719024),
  18034: numbered(18034, 312214, 312100),
  18082: numbered(18082, 321785, 311000),
  11002: () => lumo.MessageTip.AddMessageError2Tag(719014),
  14011: () =>
    lumo.UpManager.dialog(text(402295), (yes) => yes && notify(lumo.SSecretaryCommand.SSECRETARY_OPEN_EMAIL)),
  14012: () => lumo.UpManager.dialog(text(402294), (yes) => yes && notify(lumo.FinanceCenterCommand.FINANCE_CENTER)),
  17017: info(599505),
  20007: () => {
    lumo.MessageTip.AddMessageError2Tag(741096);
    lumo.OfficialModule.ReqOfficialInfo();
  },
  37003: silent,
  37004: info(740735),
  18074: searchingArena,
  18073: searchingArena,
  15058: protectedStaff(292269, 'Poach_Protect_For_All'),
  15059: protectedStaff(292270, 'Poach_Protect_For_Role'),
  36015: () => lumo.MessageTip.AddMessageError2Tag(598552),
  34004: () => {
    lumo.UpManager.offer(text(10000013), text(720255), () => notify(lumo.RoleCommand.ROLE_CARINFO), text(720152));
  },
  44002: treeIsWatered,
  44005: treeIsWatered,
  53003: () => {
    const { SceneData } = lumo;
    lumo.MessageTip.AddMessageInfo2Tag(719010);
    // Whatever else was asked for is refused as well: the first has led out of the map.
    if (!SceneData.inBcMap || SceneData.IsChanging) return;
    lumo.UpManager.close(false);
    lumo.ActivityBcModule.BackToLastMap();
  },
  16041: () => {
    lumo.UpManager.close();
    lumo.MessageTip.AddMessageInfo2Tag(16041);
  },
  24011: () => {
    lumo.PushNotify.startPlayCoin();
    lumo.MessageTip.AddMessageInfo2Tag(740500);
  },
  51019: (msg) => lumo.UpManager.dialog(text(723654, msg), (yes) => yes && notify(lumo.GVECommand.GVEMyTeam)),
  51011: () => {
    lumo.MessageTip.AddMessageInfo2Tag(723775);
    lumo.GVEModule.askChangedTeam();
  },
  55006: () => {
    lumo.UpManager.close(false);
    lumo.MessageTip.AddMessageInfo2Tag(717269);
    lumo.MenuBtnData.RemoveBtn('PersonalCrossWar');
  },
  10001: (msg) => lumo.MessageTip.AddMessageError(text(10001, msg) || text('refused.unknown', 10001)),
  19001: () => notify(lumo.AuctionCommand.LUXURY_AUCTION_WAITTING),
  58008: () => leaveIsland(() => lumo.MessageTip.AddMessageError2Tag(58008)),
};

/** What else follows once the toast is shown. */
const AFTER_TOAST: Record<number, Reaction | undefined> = {
  17007: () => lumo.UpManager.close(false),
  17001: () => lumo.UpManager.close(false),
  42002: info(732096),
  17020: askPressure,
  16044: askPressure,
  59005: () => {
    lumo.UpManager.closeAll(false);
    notify(lumo.ActivityCommand.DailyActivityList);
  },
};

function info(key: number): Reaction {
  return () => lumo.MessageTip.AddMessageInfo2Tag(key);
}

/** He is on his way and will read why: whatever else he has asked for there is refused as well. */
let isTold = false;
atLogout(() => (isTold = false));

/**
 * Somebody else has its place by now. Clouds cover all that is said before the player has arrived at the overview, or
 * wherever he was on his way to.
 */
export function leaveIsland(sayWhy: () => void): void {
  if (isTold && lumo.SceneData.IsChanging) return;
  isTold = true;
  const say = (): void => {
    isTold = false;
    sayWhy();
  };
  const leave = (): void => lumo.Utils.jumpArea(AppConfig.MAP_SCALE_ISLAND, 0, 0, 0, { done: say });
  const onArrival = (): void => {
    const { inIsland, IsChanging, MapType } = lumo.SceneData;
    if (IsChanging) clock.after(500, onArrival);
    else if (inIsland) leave();
    // After a logout there is no map.
    else if (MapType !== -1) say();
  };
  if (lumo.SceneData.IsChanging) onArrival();
  else leave();
}

/** The message names something by number: its name is the text that many keys after the first one. */
function numbered(plain: number, sentence: number, firstName: number): Reaction {
  return (msg) => {
    const number = msg.replace(/\D/g, '');
    lumo.MessageTip.AddMessageError(msg ? text(sentence, text(firstName + Number(number))) : text(plain));
  };
}

function protectedStaff(sentence: number, key: string): Reaction {
  return () => {
    const value = lumo.GameConfig.selectOne('StaffSystem', { Key: key })?.Value;
    lumo.MessageTip.AddMessageError(text(sentence, value ?? ''));
  };
}

function searchingArena(): void {
  lumo.EffectManager.startupEffect(lumo.IEffectType.ClanAreanSearch);
  clock.after(2000, () => lumo.MessageTip.AddMessageInfo2Tag(322581));
}

function treeIsWatered(_: string, error: GResError): void {
  notify(lumo.ActivityCommand.ChristmasWater_Refresh, Object.assign(error, { changeRemainCount: 0 }));
  lumo.MessageTip.AddMessageInfo2Tag(710784);
}

function forgetPoachTarget(): void {
  const { HeadhuntingModule } = lumo;
  const { poach_staff_info: target, panel_type } = HeadhuntingModule;
  if (target) HeadhuntingModule.RemoveStaffInWnd(panel_type, target.staff_id);
}

function askPressure(): void {
  lumo.DevelopmentData.refreshCampaign();
}
