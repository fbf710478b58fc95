import { notify } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { MenuButton } from './MenuBtnData.ts';

type Look = Partial<Pick<MenuButton, 'visible' | 'point' | 'effct' | 'actTid'>>;

const always = (): boolean => true;
const never = (): boolean => false;
const onlyFirst = (first: boolean): boolean => first;

function button(name: string, icon: string, lan: number | string, command: () => void, look: Look = {}): MenuButton {
  return { name, icon, lan, command, visible: always, point: never, effct: never, ...look };
}

/** The edition that the stores review has pictures of its own. */
const reviewed = (picture: string): string => `FActivity${lumo.AppConfig.IsChecking ? '1' : ''}_${picture}_png`;

const system = (key: string): number => Number(lumo.Config.System[key]?.Value ?? 0);
const isOneOf = (...platforms: string[]): boolean => platforms.includes(lumo.AppConfig.PLATFORM);

/** What the menu bar refreshes of a button: its red spot, its glow, or both and its look. */
export const refreshes = { spot: 0, glow: 1, all: 2 } as const;

const refresh = (name: string, what: keyof typeof refreshes): void =>
  lumo.MenuBtnData.RefreshBtn(name, refreshes[what]);

/** Opens the view while the activity runs; afterwards says that it is over, and takes the button away. */
function openWhile(isOpen: () => boolean, name: string, open: () => void, over: number): void {
  if (isOpen()) {
    open();
    return;
  }
  if (over === ACTIVITY_OVER) lumo.MessageTip.AddMessageError2Tag(over);
  else lumo.MessageTip.AddMessageInfo2Tag(over);
  lumo.MenuBtnData.RemoveBtn(name);
}
const ACTIVITY_OVER = 722499;

/** Whether any activity of a hub asks for a red spot; `mark` works that out for one. */
const listNeedsNotice = <Entry extends { type: number }>(
  list: () => Entry[],
  mark: (entry: Entry) => unknown,
): boolean => Boolean(lumo.ActivityData.GetActivityListNotice(list, mark, true));

/** An activity whose view opens only while it runs; the button is there only then, or always. */
function timed(
  name: string,
  icon: string,
  lan: number,
  model: { isOpen(): boolean },
  open: () => void,
  { point, over = 41001, always: isAlwaysThere = false }: TimedLook = {},
): MenuButton {
  const isOpen = (): boolean => model.isOpen();
  return button(name, icon, lan, () => openWhile(isOpen, name, open, over), {
    visible: isAlwaysThere ? always : isOpen,
    point: point ?? never,
  });
}
interface TimedLook {
  point?: () => boolean;
  over?: number;
  always?: boolean;
}

/** Buttons that come by their key, whenever their feature asks for them. */
export const builtInButtons: Record<string, () => MenuButton> = {
  ActBtn: () =>
    button(
      'ActBtn',
      reviewed('activitiesIcon'),
      235,
      () => {
        refresh('ActBtn', 'glow');
        notify(lumo.ActivityCommand.Act_Activities);
      },
      {
        visible: () => lumo.ActivityData.openActList().length > 0,
        point: () =>
          listNeedsNotice(
            () => lumo.ActivityData.openActList(),
            (entry) => lumo.ActivityData.UpdataActivityBtnNotice(entry),
          ),
        effct: (first) => first && lumo.ActivityData.hasActivityEffect(),
      },
    ),
  DailyActivityBtn: () =>
    button('DailyActivityBtn', reviewed('DailyActivity'), 249, () => notify(lumo.ActivityCommand.DailyActivityList), {
      visible: () => lumo.ActivityData.IsShowDailyActivity(),
      point: () => lumo.DailyFeastData.checkIsHaveRedPoint(),
    }),
  ActivityRecharge: () =>
    button(
      'ActivityRecharge',
      'FRecharge_Icon_png',
      711222,
      () => {
        refresh('ActivityRecharge', 'spot');
        notify(lumo.ActivityCommand.ActivityRecharge);
      },
      {
        visible: () => lumo.ActivityRechargeData.isOpen(),
        point: (first) => first || lumo.ActivityRechargeData.canGetReward(),
      },
    ),
  ActivityBcBtn: () => {
    const isOpen = (): boolean => lumo.ActivityBcData.BcIsOpen();
    const command = (): void =>
      openWhile(isOpen, 'ActivityBcBtn', () => notify(lumo.ActivityBcCommand.BC_CREATE_MAIN_VIEW), ACTIVITY_OVER);
    return button('ActivityBcBtn', 'FActivity_Bc_png', 370000, command, { visible: isOpen });
  },
  JonSendGiftBtn: () =>
    button('JonSendGiftBtn', 'FActivity_JonSendGiftIcon_png', 715300, () => notify(lumo.ActivityCommand.JonSendGift)),
  LuckyShopBtn: () =>
    button('LuckyShop', reviewed('LuckyShop'), 724401, () => notify(lumo.ActivityCommand.LuckyShopView), {
      visible: () => lumo.RoleData.CompanyLevel >= system('Lucky_Store_Open_Level'),
    }),
  CollectWordBtn: () =>
    timed(
      'CollectWord',
      'FActivity_CollectWordIcon_png',
      734001,
      lumo.CollectWordData,
      () => notify(lumo.ActivityCommand.CollectWordView_Open),
      {
        always: true,
        over: 744599,
        point: () => lumo.CollectWordData.hasTaskReward() || lumo.CollectWordData.hasExchange(),
      },
    ),
  RenewGiftBtn: () =>
    button('RenewGiftBtn', 'RenewGift_icon_png', 269, () => notify(lumo.ActivityCommand.RenewGiftView), {
      visible: () => {
        const gifts = Object.keys(lumo.Config.RechargeGift).length;
        return lumo.RoleData.FirstRechargeGifted === 3 && lumo.RoleData.recharge_gift_id <= gifts;
      },
      point: () => lumo.ActivityData.hasRenewGiftReward(),
    }),
  CollectItemBtn: () =>
    timed(
      'CollectItem',
      'FActivity_Icon77_png',
      734101,
      lumo.CollectItemModule,
      () => notify(lumo.ActivityCommand.CollectItemView),
      {
        always: true,
        over: 744599,
        point: () => lumo.CollectItemModule.redspot(),
      },
    ),
  QuickRechargeBtn: () =>
    button('QuickRechargeBtn', 'QuickRecharge_icon_png', 270, openRechargePage, {
      visible: () => isOneOf('orvantios', 'kivoios8', 'kivoios14', 'orvantios2'),
    }),
  RedPacketBtn: () =>
    button(
      'RedPacketBtn',
      'RedPacket_icon_png',
      717900,
      () => {
        const isOpen = (): boolean => lumo.RedPacketData.isOpen();
        if (isOpen()) refresh('RedPacketBtn', 'spot');
        openWhile(isOpen, 'RedPacketBtn', () => notify(lumo.ActivityCommand.RedPacketView_Open), 744599);
      },
      {
        point: (first) => lumo.RedPacketData.hasRedPacketReward() || (first && lumo.RedPacketData.canGetRedPacket()),
      },
    ),
  ChnValentine: () =>
    timed(
      'ChnValentine',
      'FActivity_NationalDayIcon_png',
      734301,
      lumo.ChnValentineData,
      () => notify(lumo.ActivityCommand.ChnValentineView),
      {
        point: () => lumo.ChnValentineData.redspot(),
      },
    ),
  DecodeBtn: () =>
    timed(
      'DecodeBtn',
      'FActivity_Icon84_png',
      718500,
      lumo.DecodeModule,
      () => notify(lumo.ActivityCommand.DecodeView, false),
      {
        point: () => lumo.DecodeModule.redSpot(),
      },
    ),
  DoubleEleven: () =>
    timed(
      'DoubleEleven',
      'FActivity_DoubleEleven_png',
      734401,
      lumo.DoubleElevenData,
      () => notify(lumo.ActivityCommand.DoubleEleven),
      {
        point: () =>
          lumo.DoubleElevenData.redspot() || lumo.DoubleElevenData.koi_red_dot || lumo.DoubleElevenData.gift_red(),
      },
    ),
  DelimitLandBtn: () =>
    timed(
      'DelimitLandBtn',
      'FActivity_DelimitLand_png',
      718570,
      lumo.DelimitLandData,
      () => notify(lumo.ActivityCommand.DelimitLandView),
      {
        point: () => lumo.DelimitLandData.redSpot(),
      },
    ),
  NewYearPigBtn: () =>
    button('NewYearPigBtn', 'FActivity_DelimitLand_png', 'collect.pigTitle', () =>
      notify(lumo.ActivityCommand.NewYearPigView),
    ),
};

function openRechargePage(): void {
  const { RECHARGE_SITE, Server } = lumo.AppConfig;
  if (RECHARGE_SITE) lumo.SourceUtils.openURL(`${RECHARGE_SITE}/api/pay?rid=${lumo.RoleData.RoleID}&sid=${Server.id}`);
}

/** Servers that opened before know neither the seven days nor the ranking of new servers. */
const FIRST_NEW_SERVER = 1505232000;

/** Buttons that the menu bar offers to the registry each time it is refreshed, in this order. */
export function barButtons(): MenuButton[] {
  const { AppConfig, SourceUtils, RoleData, DotUtils } = lumo;
  const buttons = [
    button(
      'FirstBtn',
      reviewed('firstChargeIcon'),
      236,
      () => {
        refresh('FirstBtn', 'spot');
        notify(lumo.ActivityCommand.Act_First);
      },
      {
        visible: () =>
          lumo.ActivityData.FirstChargeData?.switch_state === 1 &&
          RoleData.FirstRechargeGifted !== 3 &&
          !SourceUtils.isWechatLimit(),
        point: (first) => first || lumo.ActivityData.isShowActFirstNotice(),
      },
    ),
    button(
      'PresellBtn',
      'FActivity_Presell_Icon_png',
      718401,
      () => {
        refresh('PresellBtn', 'all');
        notify(lumo.ActivityCommand.PresellView);
      },
      {
        visible: () => Boolean(lumo.ActivityData.presellData),
        point: onlyFirst,
        effct: onlyFirst,
      },
    ),
    button('ConcernBtn', 'FActivity_Concern_png', 242, () => AppConfig.Focus?.(), {
      visible: () => SourceUtils.isFocus(),
    }),
    button('WeiDuanBtn', 'FActivity_WeiDuanIcon_png', 260, () => notify(lumo.ActivityCommand.ActivityWeiduan), {
      visible: () => {
        const state = RoleData.RoleDetail?.micro_reward_state ?? 0;
        const fromQQ = (SourceUtils.isWanBa() && AppConfig.OPEN_DATA) || AppConfig.QQ_BROWSER_DATA;
        return state === 1 || (state === 0 && Boolean(fromQQ));
      },
    }),
    button('BindingBtn', 'FActivity_BindingIcon_png', 247, () => AppConfig.binding?.(), {
      visible: () => AppConfig.CLIENT_TYPE === 'yk',
    }),
    button(
      'SevenDayGoalBtn',
      reviewed('SevenDayGoal_Icon'),
      718200,
      () => {
        DotUtils.sendActivityDot(1001, 2);
        notify(lumo.ActivityCommand.SevenDayGoalCenter);
      },
      {
        visible: () => {
          const opened = lumo.ActivityData.ServerStartTime;
          const runs = opened >= FIRST_NEW_SERVER && system('Activity_SevenGoal_Open') === 1;
          const isNew = (RoleData.RoleDetail?.total_login_day ?? 0) <= 7;
          if (!runs || !isNew || SourceUtils.isWechatLimit()) return false;
          DotUtils.sendActivityDot(1000, 1);
          return true;
        },
        point: () => lumo.ActivityData.IsShowSevenDayGoalRedPoint(),
      },
    ),
    button('ChristmasBtn', 'FActivity_ChristmasIcon_png', 710701, () => notify(lumo.ActivityCommand.ChristmasPoster), {
      visible: () => lumo.ChristmasData.isOpen,
      point: () => lumo.ChristmasData.haveExchange(),
    }),
    button('NoticeBtn', 'FActivity_Notice_png', 722200, () => notify(lumo.ActivityCommand.NSActivityNotice), {
      visible: () => lumo.ActivityData.hasNewServerNotice(),
      point: () => lumo.ActivityData.isNSActivityShowRedPoint(),
    }),
    button(
      'LanternAndLoverBtn',
      'FActivity_LanternAndLover_png',
      713000,
      () => {
        refresh('LanternAndLoverBtn', 'glow');
        notify(lumo.ActivityCommand.LanternAndLover);
      },
      {
        visible: () => lumo.LanternAndLoverData.openActList().length > 0,
        point: () =>
          listNeedsNotice(
            () => lumo.LanternAndLoverData.openActList(),
            (entry) => lumo.LanternAndLoverData.updataNotice(entry),
          ) || lumo.LanternAndLoverData.checkF3Pop(),
        effct: onlyFirst,
        actTid: 1,
      },
    ),
    button('RedWarsBtn', 'FActivity_RedWarsIcon_png', 760006, () => notify(lumo.ActivityCommand.RedWars), {
      visible: () => lumo.RedWarsData.isOpen(),
    }),
    button('LimitShopBtn', 'FActivity_LimitShopIcon_png', 744462, () => notify(lumo.MallCommand.MALL_TOOLS), {
      visible: () => lumo.MallData.isOpenLimitShop(),
    }),
    button('OLAwardBtn', 'FActivity_Icon33_png', 722500, () => notify(lumo.ActivityCommand.OnlineAward), {
      visible: () => lumo.OnlineAwardData.isOpen(),
      point: () => lumo.OnlineAwardData.canReceive(),
    }),
    button('SuperFundBtn', 'FActivity_Superfund_png', 716600, () => notify(lumo.ActivityCommand.Open_SuperFundPanle), {
      visible: () => lumo.SuperFundModule.isOpenSuperFundActivity(),
      actTid: 5,
    }),
    button(
      'TimeLimitGroupBuy',
      'F_ActivityGroupBuyIcon_png',
      716700,
      () => notify(lumo.ActivityCommand.TimeLimeiGroupBuy),
      {
        visible: () => lumo.GroupBuyMudule.checkGrouponActivityIsOpen(),
        actTid: 3,
      },
    ),
    button(
      'ActivityRankBtn',
      'FActivity_NewServerRank_png',
      724200,
      () => {
        DotUtils.sendActivityDot(2001, 2);
        notify(lumo.ActivityCommand.ActivityRank);
      },
      { visible: () => lumo.ActivityData.hesNewServerRankNotice() },
    ),
    button(
      'ActivityNoticePanel',
      'FActivity_NoticePanelIcon_png',
      724300,
      () => notify(lumo.ActivityCommand.ActivityNoticePanel),
      {
        visible: () => {
          const hasNone =
            SourceUtils.isPramm() || SourceUtils.isPelago(AppConfig.PLATFORM) || isOneOf('ubx', 'ubxandroid');
          return !hasNone && lumo.NativeHelper.isNative() && system('Activity_Notice_Board_Open') === 1;
        },
      },
    ),
  ];
  if (SourceUtils.isWanBaOrWeiXin()) {
    buttons.push(
      button(
        'InviteBtn',
        'FActivity_Invite_png',
        237,
        () => {
          refresh('InviteBtn', 'glow');
          notify(lumo.ActivityCommand.Invite_Friends);
        },
        { effct: onlyFirst },
      ),
      button('WanBaTribal', 'FActivity_Tribal_png', 271, () => AppConfig.gotoTribal?.()),
    );
  }
  buttons.push(
    button(
      'CertificationOfGiftPanel',
      'FActivity_CertificationOfGift_png',
      743920,
      () => notify(lumo.ActivityCommand.CertificationOfGiftPanel),
      {
        visible: () => isOneOf('quillon') && !RoleData.RoleDetail?.quillon_certification,
        point: () => lumo.CertificationOfGiftData.iscanReceive(),
        effct: onlyFirst,
      },
    ),
    limitedGift(),
  );
  return buttons;
}

function limitedGift(): MenuButton {
  const isOpen = (): boolean => lumo.LimitTimeGiftData.isOpenLimitTimeGift();
  const command = (): void =>
    openWhile(isOpen, 'LimitTimeGift', () => notify(lumo.ActivityCommand.LimitTimeGift), 41001);
  return button('LimitTimeGift', 'FActivity_LimitTimeGift_png', 745550, command, { visible: isOpen });
}
