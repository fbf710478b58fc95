/*
 * Maps each activity type to the class that shows it and to its title, and tells whether this
 * client can show it. The hubs look up a row by a tab's type, take the name of the panel from it
 * and read the title when they need it. `hasPage` goes from a type through the table to
 * `hasScreen`, which looks for a class of that name. Until the late screens are there, `hasScreen`
 * accepts any name that is not empty, because a missing class proves nothing yet.
 */
import { lateScreens } from '../../core/lateScreens.ts';
import { ActivityTyps as Type } from '../../core/shared/activityTypes.ts';
import { text } from '../../core/words.ts';
import { classByName, lumo } from '../../lumo.ts';

interface PanelRow {
  /** The class that a hub makes by this name. */
  readonly panel: string;
  /**
   * Computed at each read; a spread copy of the row would keep the text of that moment.
   */
  readonly title: string;
}

/** A title is read when it is asked for: some come from the server, and late. */
function page(panel: string, title: number | (() => string)): PanelRow {
  // A number is the key of a text and is looked up by `text`; a function is called and gives the
  // title itself.
  return {
    panel,
    get title() {
      return typeof title === 'number' ? text(title) : title();
    },
  };
}

/**
 * Gives an empty title while the festival hub has no entry for the type.
 */
const remarkOf = (type: Type): string => lumo.LanternAndLoverData.festivalData[type]?.remark ?? '';
/**
 * Covers both details that have not come and details whose title is null.
 */
const titleOf = (details: { main_title: string | null } | null): string => details?.main_title ?? '';

/**
 * A type without a row gives undefined, so readers need `?.`. The names must match the classes
 * exactly, since `hasScreen` finds them by name, and some also serve as keys elsewhere, as in the
 * table of waiting rewards in `hubs`.
 */
export const panelTable: Readonly<Record<number, PanelRow | undefined>> = {
  [Type.Activty_Seven]: page('SevenDays', 718001),
  [Type.CumulativeCharge]: page('CumulativeCharge', 718002),
  [Type.Activty_Signature]: page('SignatureView', 718003),
  [Type.AccumulateRecharge]: page('AccRecharge', 710800),
  [Type.SingleRecharge]: page('SingleRecharge', 732100),
  [Type.SpendGold]: page('SpendGold', 710900),
  [Type.EveryRecharge]: page('RechargePanel2', 744300),
  [Type.CompanyGift]: page('RechargePanel3', 744400),
  [Type.TotalRecharge]: page('RechargePanel4', 710800),
  [Type.TotalChipResearch]: page('RechargePanel5', 722400),
  [Type.NewSerialRecharge]: page('RechargePanel6', 744360),
  [Type.ExchangeMarket]: page('ExchangeMarket', 722700),
  [Type.StaffUpgrade]: page('StaffUpragdeView', 722600),
  [Type.CoinLuckyRoller]: page('CoinLuckyRoller', 744151),
  [Type.SuperVip]: page('SuperVipInfo', 723800),
  [Type.Treasury]: page('TreasuryPanel', 716501),
  [Type.CumulativeLogin]: page('CumulativeLogin', 724000),
  [Type.TotalConsume]: page('TotalConsume', 713100),
  [Type.OfficialStrive]: page('OfficialStriveInfo', 715200),
  [Type.TopNegoScore]: page('TopNegoScoreInfo', 715100),
  [Type.BlackTradeDiscount]: page('BlackTradeDiscount', 690800),
  [Type.ScratchTicket]: page('ScratchTicketView', () => remarkOf(Type.ScratchTicket)),
  [Type.GrowthFund]: page('GrowthFund', 724500),
  [Type.Hollowmas]: page('Hallowmas', () => remarkOf(Type.Hollowmas)),
  [Type.Expedition]: page('ExpeditionView', 724800),
  [Type.LearnSkill]: page('RechargePanel8', 724900),
  [Type.FestivalRoller]: page('FestivalRoller', 744550),
  [Type.BuildingAdvertisement]: page('BuildingAdvertisementView', () =>
    titleOf(lumo.PromotionData.BuildingAdvertisementData),
  ),
  [Type.LoginRedPack]: page('LoginRedPackPanel', 744602),
  [Type.FruitRoller]: page('FruitRollerView', () => titleOf(lumo.FruitRollerData.FruitMachineInfo)),
  [Type.GodOfWealth]: page('GodOfWealthPanel', 744801),
  [Type.LanternFestival]: page('LanternFestivalView', 745301),
  [Type.RichForest]: page('RichForestActivityView', 717800),
  [Type.GoldDouble]: page('GoldDoubleView', 745500),
  [Type.GoldWheel]: page('GoldWheelView', 745600),
  [Type.ItemWheel]: page('ItemWheelView', 744552),
  [Type.ActivityNotice]: page('ActivityNotice', () => lumo.ActivityData.ActivityNoticeData?.title ?? ''),
  [Type.AdditionPanel]: page('AdditionPanel', 713002),
  [Type.Activity_DailyFeast]: page('DailyFeastView', 723900),
  [Type.DiscountPanel]: page('StaffDiscount', 724700),
  [Type.Activity_Rolling_Recharge]: page('LuckyRoller_Recharge', 744101),
  [Type.Activity_Rolling_Pay]: page('LuckyRoller_Pay', 744103),
  [Type.ActivityFund]: page('ActivityFund', 731200),
  [Type.ActivityAddQQGroup]: page('ActivityAddQQGroupPanel', 744902),
  [Type.ActivityAddWechat]: page('ActivityAddWechatPanel', 744901),
  [Type.ActivitySuperValuePack]: page('SuperValuePackPanel', () => ''),
};

/** No button and no tab leads to a screen that this client does not have, whatever the server runs. */
export const hasScreen = (name: string | undefined): boolean =>
  Boolean(name && (!lateScreens.areThere || classByName(name)));
/**
 * A type that has no row counts as having no page, even before the late screens are there.
 */
export const hasPage = ({ type }: { type: number }): boolean => hasScreen(panelTable[type]?.panel);
