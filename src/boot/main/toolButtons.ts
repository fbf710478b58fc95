/*
 * Decides which buttons the tool bar offers at its foot, left and right, as plain data with a
 * name, a picture, a text key and an action. The lists are built at each call from the current map
 * and the edition's flags, so after a change of map they have to be asked for again. Taps raise a
 * command through `notify`, call into the game's modules, or do both. The competition map replaces
 * all three lists with short ones of its own.
 */
import { notify, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';

/** One button of the tool bar. Its name is also the function whose company level shows it. */
export interface ToolButton {
  name: string;
  /**
   * Name of an image resource, mostly made by `picture`, with its ending `_png`.
   */
  icon: string;
  /** Text key of its label. */
  lan: number;
  tap: () => void;
  size?: number;
}

/** The edition that the stores review has pictures of its own. */
const picture = (name: string, hasTwo = true): string =>
  `FMainUI${hasTwo && lumo.AppConfig.IsChecking ? '1' : ''}_${name}_png`;

/** Of the rest they differ by the map they open. */
export function bottomButtons(): ToolButton[] {
  const { DotUtils, RoleDot } = lumo;
  if (lumo.SceneData.inBcMap) {
    return [
      {
        name: 'BcShopBtn',
        icon: picture('ShopBtn'),
        lan: 204,
        tap: () => notify(lumo.ActivityBcCommand.BC_CREATE_SHOP_LIST),
      },
      {
        name: 'BcBuildingBtn',
        icon: picture('Building', false),
        lan: 290105,
        tap: () => notify(lumo.ActivityBcCommand.BC_CREATE_PUBLISH_LIST),
      },
    ];
  }
  // While `IsChecking` is set, `picture('StockBtn')` gives `FMainUI1_StockBtn_png`, otherwise
  // `FMainUI_StockBtn_png`.
  return [
    { name: 'StockBtn', icon: picture('StockBtn'), lan: 221, tap: () => notify(lumo.StockCommand.StockListAll) },
    {
      name: 'CompanyBtn',
      icon: picture('CompanyBtn'),
      lan: 203,
      tap: () => {
        DotUtils.sendTPUpCompanyDot(RoleDot.D_BTN_COMPANY);
        notify(lumo.CompanyCommand.COMPANY);
      },
    },
    {
      name: 'ShopBtn',
      icon: picture('ShopBtn'),
      lan: 204,
      tap: () => {
        DotUtils.sendTPPublicDot(RoleDot.D_BTN_SHOP);
        notify(lumo.BuildingCommand.BUILDING_VIEW);
      },
    },
    {
      name: 'StaffBtn',
      icon: picture('StaffBtn'),
      lan: 205,
      tap: () => {
        DotUtils.sendStaffBtnDot();
        notify(lumo.StaffCommand.STAFF_CENTER);
      },
    },
    { name: 'ClanBtn', icon: picture('ClanBtn'), lan: 206, tap: joinClan },
    { name: 'TradeBtn', icon: picture('TradeBtn'), lan: 222, tap: () => notify(lumo.TradeCommand.TRADE_MAP) },
  ];
}

function joinClan(): void {
  lumo.ClanMudule.CheckJoinClan();
}

/** From top to bottom; which of them are made now the tool bar decides. */
export function leftButtons(): ToolButton[] {
  const { AppConfig } = lumo;
  const scene = lumo.SceneData;
  // Asked before the map type, so in the competition the way back is the one button here, whatever
  // `MapType` says.
  if (scene.inBcMap) return [small.BcBackBtn()];
  const { NoticeBtn, ScaleIslandBtn, IslandBackBtn, BackBtn, MapBtn, SecretaryBtn, ChatBtn } = small;
  const reviewing = Boolean(AppConfig.Reviewing);
  switch (scene.MapType) {
    case AppConfig.MAP_ISLAND:
      return [NoticeBtn(), ScaleIslandBtn(), MapBtn(), ...(reviewing ? [] : [SecretaryBtn()])];
    case AppConfig.MAP_SCALE_ISLAND:
      return [NoticeBtn(), IslandBackBtn(), ...(reviewing ? [] : [SecretaryBtn()])];
    default:
      // Under `Reviewing` the chat takes the secretary's place, so there are four buttons either
      // way. On the islands above she is left out without a substitute.
      return [NoticeBtn(), BackBtn(), MapBtn(), reviewing ? ChatBtn() : SecretaryBtn()];
  }
}

export function rightButtons(): ToolButton[] {
  if (lumo.SceneData.inBcMap) return [small.BcMiniMapBtn()];
  return [small.AthleticsBtn(), small.BusinessBtn(), small.Daily()];
}

/**
 * Functions and not finished objects, because pictures depend on flags and the map at the time of
 * the call. The lists above may use this constant although it stands below them, as long as none
 * is called while the module still loads.
 */
const small = {
  NoticeBtn: () => ({
    name: 'NoticeBtn',
    icon: picture('NoticeBtn', false),
    lan: 202,
    tap: () => notify(lumo.OnlineMessageCommand.MAIN),
  }),
  // Shares its picture with `MapBtn`, which stands next to it in the same list; label and action
  // tell them apart.
  BackBtn: () => ({ name: 'BackBtn', icon: picture('MapBtn'), lan: 731450, tap: goHome }),
  MapBtn: () => ({ name: 'MapBtn', icon: picture('MapBtn'), lan: 202, tap: () => notify(lumo.MapCommand.MAP_AREA) }),
  SecretaryBtn: () => ({
    name: 'SecretaryBtn',
    icon: secretary(),
    lan: 207,
    tap: () => notify(lumo.SSecretaryCommand.SSECRETARY_MAIN),
  }),
  ChatBtn: () => ({ name: 'ChatBtn', icon: picture('ChatBtn'), lan: 742001, tap: () => notify(lumo.ChatCommand.CHAT) }),
  ScaleIslandBtn: () => ({
    name: 'ScaleIslandBtn',
    icon: 'ScaleIslandBtn_png',
    lan: 726001,
    tap: () => lumo.Utils.jumpArea(lumo.AppConfig.MAP_SCALE_ISLAND, 0, 0, 0),
  }),
  IslandBackBtn: () => ({ name: 'IslandBackBtn', icon: picture('MapBtn'), lan: 731450, tap: goToOwnIsland }),
  BcBackBtn: () => ({ name: 'BcBackBtn', icon: picture('MapBtn'), lan: 370302, size: 22, tap: leaveCompetition }),
  BcMiniMapBtn: () => ({
    name: 'BcMiniMapBtn',
    icon: picture('MapBtn'),
    lan: 370301,
    size: 22,
    tap: () => notify(lumo.ActivityBcCommand.BC_MINI_MAP),
  }),
  AthleticsBtn: () => ({
    name: 'AthleticsBtn',
    icon: picture('AthleticsBtn', false),
    lan: 508441,
    tap: openAthletics,
  }),
  BusinessBtn: () => ({
    name: 'BusinessBtn',
    icon: picture('BussinessBtn'),
    lan: 209,
    tap: () => notify(lumo.DepartmentCommand.DEPARTMENT_BUSINESS),
  }),
  Daily: () => ({ name: 'Daily', icon: picture('Daily'), lan: 219, tap: () => notify(lumo.TaskCommand.TASK_DAILY) }),
};

function secretary(): string {
  if (lumo.RoleData.GetSecretarySex() === 1) return picture('SecretaryBtn1', false);
  const { MAP_ISLAND, MAP_SCALE_ISLAND } = lumo.AppConfig;
  const onIslands = [MAP_ISLAND, MAP_SCALE_ISLAND].includes(lumo.SceneData.MapType);
  // On the islands the plain picture serves even while `IsChecking` is set; elsewhere that flag
  // gives `FMainUI1_SecretaryBtn0_png`.
  return picture('SecretaryBtn0', !onIslands);
}

/** From a visit back to the own map, else to the town. */
function goHome(): void {
  if (lumo.SceneData.isOnlyLook) lumo.MapModel.initMapWithGame();
  else lumo.MapModel.gotoMapTown();
}

function goToOwnIsland(): void {
  lumo.Utils.jumpArea(lumo.AppConfig.MAP_ISLAND, 3, 3, 0, { offsetX: 520, offsetY: -80 });
}

function leaveCompetition(): void {
  // Goes out before the map is left, and the way back does not wait for an answer.
  lumo.ActivityBcModule.GReqSaveFileData(lumo.ActivityBcData.curVisitFile);
  lumo.ActivityBcModule.BackToLastMap();
}

function openAthletics(): void {
  // Without a clan the tap ends here: a message, then the same path as the clan button.
  if (!lumo.ClanInfo.ClanId) {
    lumo.MessageTip.AddMessageInfo2Tag('clan.negotiators');
    return joinClan();
  }
  // Names the view of the first tab, which the 0 in the last call opens. Titles and views there
  // are paired by position, so both arrays must keep the same order and length.
  lumo.ClanData.curr_activity = 'AthleticsSubView';
  lumo.ClanUtil.showTeamCheck(1);
  const { UpManager } = lumo;
  const titles = UpManager.tabTitles(['308100', '307900']);
  UpManager.tabView(text(307100), titles, ['AthleticsSubView', 'EditTeamSubView'], 0);
}
