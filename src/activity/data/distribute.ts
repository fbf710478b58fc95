import { ActivityTyps as Type } from '../../core/shared/activityTypes.ts';
import { notify } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { GResActivity } from '../../net/messages.ts';
import type { FestivalRecord } from '../hub/LanternAndLoverData.ts';

const IS_OVER = 744599;

interface Listing {
  /** Whether now lies strictly between its dates. */
  runs: boolean;
  all: readonly GResActivity[];
}

interface Rule {
  take?: (record: GResActivity, listing: Listing) => unknown;
  /** Its details are asked for. */
  details?: true;
  /** Outside its dates it is dropped. */
  timely?: true;
}

/** The festival hub and its pages know the dates by other names. */
const hubCopy = (record: GResActivity): FestivalRecord => ({
  ...record,
  start_time: record.start_date,
  end_time: record.end_date,
});

function toFestival(record: GResActivity): void {
  lumo.LanternAndLoverData.festivalData[record.type] = hubCopy(record);
}

function toOthers(record: GResActivity): void {
  lumo.LanternAndLoverData.othersData[record.type] = hubCopy(record);
}

/** Gives a model its dates, and the bar one of its own buttons. */
function dates(model: () => { startTime?: number; endTime?: number }, button?: string, isTold = true) {
  return ({ start_date, end_date }: GResActivity): void => {
    Object.assign(model(), { startTime: start_date, endTime: end_date });
    if (button) lumo.MenuBtnData.initBtn(button, isTold);
  };
}

/** What some models keep: the calendar's record, until the details take its place. */
export type Known<Details> =
  | Details
  | (GResActivity & { [Field in Exclude<keyof Details, keyof GResActivity>]?: undefined });

function addButton(
  name: string,
  icon: string,
  lan: number,
  open: () => void,
  { isOpen = (): boolean => true, point = (): boolean => false } = {},
): void {
  const command = (): void => {
    if (isOpen()) return open();
    lumo.MessageTip.AddMessageInfo2Tag(IS_OVER);
    lumo.MenuBtnData.RemoveBtn(name);
  };
  lumo.MenuBtnData.AddBtn({ name, icon, lan, command, point, visible: () => true, effct: () => false }, true);
}

const each = (types: Type[], rule: Rule): Record<number, Rule> => Object.fromEntries(types.map((type) => [type, rule]));

/** A type without a rule gets all it needs by messages of its own. */
const RULES: Record<number, Rule | undefined> = {
  // The activity centre.
  ...each([Type.Activty_Seven, Type.Activty_Signature, Type.SingleRecharge, Type.SpendGold], {
    take: (record) => lumo.ActivityData.m_pActList.push(record),
  }),

  // The festival hub.
  ...each(
    [
      Type.EveryRecharge,
      Type.CompanyGift,
      Type.TotalRecharge,
      Type.TotalChipResearch,
      Type.NewSerialRecharge,
      Type.ExchangeMarket,
      Type.StaffUpgrade,
      Type.CoinLuckyRoller,
      Type.SuperVip,
      Type.Treasury,
      Type.CumulativeLogin,
      Type.TotalConsume,
      Type.BlackTradeDiscount,
      Type.ScratchTicket,
      Type.Hollowmas,
      Type.Expedition,
      Type.LearnSkill,
      Type.FestivalRoller,
      Type.LoginRedPack,
      Type.FruitRoller,
      Type.GodOfWealth,
      Type.LanternFestival,
      Type.RichForest,
      Type.GoldWheel,
      Type.ItemWheel,
    ],
    { take: toFestival, details: true },
  ),
  ...each([Type.OfficialStrive, Type.TopNegoScore], { take: toFestival }),
  ...each([Type.StaffStarDiscount, Type.StaffSkillDiscount, Type.StaffLuckyDiscount], {
    take: (record) => (lumo.LanternAndLoverData.DiscountList[record.type] = record),
  }),
  ...each([Type.StockAddition, Type.TradeAddition, Type.ClanAreanAddition], {
    take: (record) => (lumo.LanternAndLoverData.openList[record.type] = record),
  }),
  [Type.GoldDouble]: {
    timely: true,
    details: true,
    take(record, { all }) {
      toFestival(record);
      lumo.GoldDoubleData.initActivitysData(all.map((one) => ({ ...one })));
      lumo.GoldDoubleData.initRewardData();
    },
  },

  // Those that only need their details.
  ...each(
    [Type.OLAward, Type.TimelimitIndiana, Type.NewYearGift, Type.FestivalLogin, Type.Presell, Type.RichWealthTotalTop],
    { details: true },
  ),

  // Those whose model keeps the record.
  [Type.CrossWar]: { take: () => lumo.CrossWarModule.GReqCSWStageInfo() },
  [Type.RedPacket]: { take: (record) => (lumo.ActivityData.RedPacketData = record) },
  [Type.Activity_First]: { take: (record) => (lumo.ActivityData.FirstChargeData = record) },
  [Type.OneRecharge]: { take: (record) => (lumo.ConfigBuyGift.OneRechargeData = record) },
  [Type.RedWars]: { take: (record) => (lumo.RedWarsData.redWarsConfigData = record) },
  [Type.LimitBuyShop]: { details: true, take: (record) => (lumo.MallData.limitTimeData = record) },
  [Type.TimeLimeiGroupBuy]: { details: true, take: (record) => (lumo.GroupBuyMudule.GroupBuyData = record) },
  [Type.SuperFund]: { details: true, take: (record) => (lumo.SuperFundModule.SuperFundData = record) },
  [Type.ShareReward]: { details: true, take: (record) => lumo.ActivityShareData.showMenuBtn(record) },

  // Those whose model keeps the dates.
  [Type.JonSendGift]: { timely: true, take: dates(() => lumo.JonSendGiftData, 'JonSendGiftBtn', false) },
  [Type.CollectionWord]: { timely: true, details: true, take: dates(() => lumo.CollectWordData) },
  [Type.CollectItem]: { timely: true, details: true, take: dates(() => lumo.CollectItemModule, 'CollectItemBtn') },
  [Type.LimitTimeGift]: { timely: true, details: true, take: dates(() => lumo.LimitTimeGiftData) },
  [Type.ChnValentine]: { timely: true, details: true, take: dates(() => lumo.ChnValentineData) },
  [Type.DoubleEleven]: { timely: true, details: true, take: dates(() => lumo.DoubleElevenData) },
  [Type.RichRedPacket]: { details: true, take: dates(() => lumo.RedPacketData, 'RedPacketBtn') },
  [Type.DecodeNumber]: { details: true, take: dates(() => lumo.DecodeModule, 'DecodeBtn') },
  [Type.DelimitLand]: { details: true, take: dates(() => lumo.DelimitLandData, 'DelimitLandBtn') },
  [Type.NewYearPig]: { details: true, take: dates(() => lumo.NewYearPigData, 'NewYearPigBtn') },

  // Those that bring a button which the bar does not know.
  [Type.FootBallInfo]: {
    timely: true,
    take: () =>
      addButton('FootBallInfo', 'FootBallInfoIcon_png', 724100, () =>
        notify(lumo.ActivityCommand.FootBallInfo, undefined),
      ),
  },
  [Type.BuildingAdvertisement]: {
    timely: true,
    details: true,
    take(record) {
      toOthers(record);
      const open = (): void => notify(lumo.ActivityCommand.BuildingAdvertisementView, record);
      addButton('BuildingAdvertisementView', 'FActivity_DoubleBuildingIcon_png', 620300, open);
    },
  },
  [Type.RichWealthTop]: {
    details: true,
    take(record, { runs }) {
      const { RichRankingsData: rankings } = lumo;
      if (runs) Object.assign(rankings, { start_time: record.start_date, end_time: record.end_date });
      const open = (): void => notify(lumo.ActivityCommand.RichRankingsView);
      addButton('RichRankingsBtn', 'FActivity_Icon88_png', 725000, open, { isOpen: () => rankings.RankisOpen() });
    },
  },
  [Type.PokerGame]: {
    take(record) {
      dates(() => lumo.PokerData)(record);
      const open = (): void => notify(lumo.ActivityCommand.PokerGameView, undefined);
      addButton('PokerGameBtn', 'FActivity_Icon74_png', 732700, open, { isOpen: () => lumo.PokerData.isOpen() });
    },
  },
  [Type.RoyalRank]: {
    timely: true,
    details: true,
    take(record) {
      toOthers(record);
      lumo.RoyalRankData.showEndTime = record.end_date;
      addButton('RoyalRankBtn', 'FActivity_Icon75_png', 745401, () => notify(lumo.ActivityCommand.RoyalRankView), {
        isOpen: () => lumo.RoyalRankData.isOpen(),
        point: () => lumo.RoyalRankData.RoyalRankRedPoint,
      });
    },
  },
};

/** Hands a copy of each record to whoever keeps it. Returns the types whose details are to be asked for. */
export function distribute(all: readonly GResActivity[]): number[] {
  const now = lumo.Utils.getServerTime();
  const wanted = new Set<number>();
  for (const record of all) {
    const rule = RULES[record.type];
    const runs = record.start_date < now && now < record.end_date;
    if (!rule || (rule.timely && !runs)) continue;
    rule.take?.({ ...record }, { runs, all });
    if (rule.details) wanted.add(record.type);
  }
  return [...wanted];
}

/** What the bar calls the buttons that would outlast their events. */
const BUTTONS: Partial<Record<Type, string>> = {
  [Type.BuildingAdvertisement]: 'BuildingAdvertisementView',
  [Type.ChnValentine]: 'ChnValentine',
  [Type.CollectItem]: 'CollectItem',
  [Type.CollectionWord]: 'CollectWord',
  [Type.DecodeNumber]: 'DecodeBtn',
  [Type.DelimitLand]: 'DelimitLandBtn',
  [Type.DoubleEleven]: 'DoubleEleven',
  [Type.FestivalLogin]: 'FestivalLogin',
  [Type.FootBallInfo]: 'FootBallInfo',
  [Type.JonSendGift]: 'JonSendGiftBtn',
  [Type.NewYearPig]: 'NewYearPigBtn',
  [Type.PokerGame]: 'PokerGameBtn',
  [Type.RichRedPacket]: 'RedPacketBtn',
  [Type.RichWealthTop]: 'RichRankingsBtn',
  [Type.RoyalRank]: 'RoyalRankBtn',
};

/** Takes away the buttons of events that are not listed any more. */
export function removeEnded(all: readonly GResActivity[]): void {
  const listed = new Set(all.map(({ type }) => type));
  for (const [type, name] of Object.entries(BUTTONS)) if (!listed.has(Number(type))) lumo.MenuBtnData.RemoveBtn(name);
}
