import { clock } from '../engine/time/Clock.ts';
import { AppConfig } from '../core/platform/AppConfig.ts';
import { entry } from '../core/platform/entry.ts';
import { neighbours } from '../neighbours.ts';
import type { GResError } from './messages.ts';
import { notify } from './pushes/handlers.ts';

type Reaction = (msg: string, error: GResError) => void;

/** The code is also the key of its text. */
export function answerError(message: GResError): void {
  const { error, msg } = message;
  if (AppConfig.PLATFORM === 'temp') console.log('ERROR', message);
  neighbours.TradeData.map_state = 0;
  const instead = INSTEAD_OF_TOAST[error];
  if (instead) {
    instead(msg ?? '', message);
    return;
  }
  if (error === 23011 || error === 15008) forgetPoachTarget();
  neighbours.MessageTip.AddMessageError2Tag(error);
  AFTER_TOAST[error]?.(msg ?? '', message);
}

const silent = (): void => {};

/** Codes that the player should not, or not only, read as a red toast. */
const INSTEAD_OF_TOAST: Record<number, Reaction | undefined> = {
  11035: () => entry().isLogout(),
  35001: silent,
  11019: () => neighbours.PushNotify.showDisconnect(text(11019)),
  27005: () => {
    neighbours.SecretaryModule.secretary_receive_item = false;
    const openBag = onOk(() => notify(neighbours.BagCommand.BAG));
    neighbours.UpManager.dialog(text(730199), openBag, '', true, text(598950), true);
  },
  15001: silent,
  18003: info(719024),
  18034: numbered(18034, 312214, 312100),
  18082: numbered(18082, 321785, 311000),
  11002: () => neighbours.MessageTip.AddMessageError2Tag(719014),
  14011: () =>
    neighbours.UpManager.dialog(
      text(402295),
      onOk(() => notify(neighbours.SSecretaryCommand.SSECRETARY_OPEN_EMAIL)),
    ),
  14012: () =>
    neighbours.UpManager.dialog(
      text(402294),
      onOk(() => notify(neighbours.FinanceCenterCommand.FINANCE_CENTER)),
    ),
  17017: info(599505),
  20007: () => {
    neighbours.MessageTip.AddMessageError2Tag(741096);
    neighbours.OfficialModule.ReqOfficialInfo();
  },
  37003: silent,
  37004: info(740735),
  18074: searchingArena,
  18073: searchingArena,
  15058: protectedStaff(292269, 'Poach_Protect_For_All'),
  15059: protectedStaff(292270, 'Poach_Protect_For_Role'),
  36015: () => neighbours.MessageTip.AddMessageError2Tag(598552),
  34004: () => {
    const openCars = onOk(() => notify(neighbours.RoleCommand.ROLE_CARINFO));
    neighbours.UpManager.dialog(text(10000013), openCars, text(720152), true, text(720255), true);
  },
  44002: treeIsWatered,
  44005: treeIsWatered,
  53003: () => {
    neighbours.MessageTip.AddMessageInfo2Tag(719010);
    neighbours.UpManager.close(false);
    neighbours.ActivityBcModule.BackToLastMap();
  },
  16041: () => {
    neighbours.UpManager.close();
    neighbours.MessageTip.AddMessageInfo2Tag(16041);
  },
  24011: () => {
    neighbours.PushNotify.startPlayCoin();
    neighbours.MessageTip.AddMessageInfo2Tag(740500);
  },
  51019: (msg) =>
    neighbours.UpManager.dialog(
      text(723654, msg),
      onOk(() => notify(neighbours.GVECommand.GVEMyTeam)),
      '',
      false,
      text(720251),
    ),
  51011: () => {
    neighbours.MessageTip.AddMessageInfo2Tag(723775);
    neighbours.GVEModule.GReqGveMyTeam();
  },
  55006: () => {
    neighbours.UpManager.close(false);
    neighbours.MessageTip.AddMessageInfo2Tag(717269);
    neighbours.MenuBtnData.RemoveBtn('PersonalCrossWar');
  },
  10001: (msg) => neighbours.MessageTip.AddMessageError(text(10001, msg)),
  19001: () => notify(neighbours.AuctionCommand.LUXURY_AUCTION_WAITTING),
};

/** What else follows once the toast is shown. */
const AFTER_TOAST: Record<number, Reaction | undefined> = {
  17007: () => neighbours.UpManager.close(false),
  17001: () => neighbours.UpManager.close(false),
  16002: allowBuilding,
  43001: allowBuilding,
  43002: allowBuilding,
  43003: allowBuilding,
  43004: allowBuilding,
  43005: allowBuilding,
  43006: allowBuilding,
  43007: allowBuilding,
  43008: allowBuilding,
  42002: info(732096),
  58008: () => neighbours.Utils.jumpArea(neighbours.AppConfig.MAP_SCALE_ISLAND, 0, 0, 0),
  17020: askPressure,
  16044: askPressure,
  59005: () => {
    neighbours.UpManager.closeAll(false);
    notify(neighbours.ActivityCommand.DailyActivityList);
  },
};

function text(key: number, ...values: unknown[]): string {
  const found = neighbours.Language.getLanguage(key);
  return values.length > 0 ? neighbours.Utils.stringFormat(found, ...values) : found;
}

function info(key: number): Reaction {
  return () => neighbours.MessageTip.AddMessageInfo2Tag(key);
}

/** Dialogs also report "no". */
function onOk(call: () => void): (yes: boolean) => void {
  return (yes) => {
    if (yes) call();
  };
}

/** The message names something by number: its name is the text that many keys after the first one. */
function numbered(plain: number, sentence: number, firstName: number): Reaction {
  return (msg) => {
    const number = msg.replace(/\D/g, '');
    neighbours.MessageTip.AddMessageError(msg ? text(sentence, text(firstName + Number(number))) : text(plain));
  };
}

function protectedStaff(sentence: number, key: string): Reaction {
  return () => {
    const value = neighbours.GameConfig.selectOne('StaffSystem', { Key: key })?.Value;
    neighbours.MessageTip.AddMessageError(text(sentence, value));
  };
}

function searchingArena(): void {
  neighbours.EffectManager.startupEffect(neighbours.IEffectType.ClanAreanSearch);
  clock.after(2000, () => neighbours.MessageTip.AddMessageInfo2Tag(322581));
}

function treeIsWatered(_: string, error: GResError): void {
  notify(neighbours.ActivityCommand.ChristmasWater_Refresh, Object.assign(error, { changeRemainCount: 0 }));
  neighbours.MessageTip.AddMessageInfo2Tag(710784);
}

function forgetPoachTarget(): void {
  const { poach_staff_info, panel_type, RemoveStaffInWnd } = neighbours.HeadhuntingModule;
  if (poach_staff_info) RemoveStaffInWnd.call(neighbours.HeadhuntingModule, panel_type, poach_staff_info.staff_id);
}

function allowBuilding(): void {
  neighbours.SceneOperModel.is_req_add_building = false;
}

function askPressure(): void {
  neighbours.DevelopmentData.GReqPublicPressureInfo(neighbours.PublicData.building_id, neighbours.PublicData.rid);
}
