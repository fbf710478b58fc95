import type { Schema } from '../../src/net/Schema.ts';
import { PUSHES } from '../../src/net/protocols.ts';
import { ownNames } from '../kit/texts.ts';

/** Lists that another server may fill further than our tables do, and the numbers that go on from row to row. */
const LISTS: Record<string, readonly string[]> = {
  // What can be won, bought or reached.
  'GResAccumulateRecharge.rewards': ['type', 'money'],
  'GResSingleRechargeActivity.reward': ['type', 'money'],
  'GResAccumulateSpendGold.rewards': ['type', 'condition'],
  'GResCompanyGiftActivity.info': ['type', 'condition'],
  'GResEveryRecharge.info': ['type', 'condition'],
  'GResTotalActivity.infos': ['type', 'condition'],
  'GResStaffUpgradeActivity.info': ['type', 'condition'],
  'GResExchangeItemActivity.info': ['type'],
  'GResLimitBuyShop.info': [],
  'GResConsumeInfo.dataInfos': ['condition'],
  'GResSpendWheelInfo.point_reward': ['need_times'],
  'GResFestivalWheelInfo.point_reward': ['need_times'],
  'GResItemWheelInfo.point_reward': ['need_times'],
  'GResFruitMachineInfo.point_reward': ['need_times'],
  'GResScratchCardInfo.list': ['type'],
  'GResSnatchTreasureInfo.itemInfos': ['key'],
  'GResSendWorldRichTopRewardInfo.rewards': ['startRank', 'endRank'],
  'GResPokerInfo.reward': ['start_rank', 'end_rank'],
  'GResIslandIncomeTopMessage.rewards': ['start_rank', 'end_rank'],
  'GResNewSingleCollectMessage.rewards': ['start_rank', 'end_rank'],
  'GResSingleCollectMessage.exchanges': ['type'],
  'GResLimitGiftMessage.message': ['type'],
  // Who has won, bid or stands for election.
  'GResWheelRewardList.List': [],
  'GResSpendWheelRewardList.List': [],
  'GResFestivalWheelRewardList.List': [],
  'GResItemWheelRewardList.List': [],
  'GResTreasureRewardList.List': [],
  'GResFruitMachineLogList.List': [],
  'GResKoiRewardWinners.winners': ['rid'],
  'GResRedPacketDetail.logs': ['rid'],
  'GResLotteryDraw.infos': [],
  'GResAuctionLog.logs': [],
  'GResAuctionLot.records': [],
  'GResOfficialInfo.role_rank': ['rid'],
  'GResOfficialRankInfo.official_ranks': ['rid'],
  'GResCSWSearchPlayer.players': ['rid'],
  'GResFriendSearch.friends': ['rid'],
  'GResRecommendFriends.friend': ['rid'],
  'GResOpenBriefcaseRecord.list': [],
  // Rankings.
  'GResPokerRank.tops': ['rank', 'rid'],
  'GResIslandIncomeTopRank.list': ['rank', 'rid'],
  'GResSendWorldRichTop.list': ['rank', 'rid'],
  'GResWorldBossChart.boss_charts': ['rank', 'rid'],
  'GResCharityYesterdayRank.list': ['rid'],
  'GResClanGroupBuyingScoreRank.clan_list': ['clan_id'],
  'GResPurchaseRankInfo.ranks': ['rank', 'clan_id'],
  'GResNewServerRank.player_bean': ['rank', 'rid'],
  'GResNewServerRank.clan_bean': ['rank', 'clan_id'],
};

/** So many rows more at least, and not fewer than there are. */
const MORE_ROWS = 5;
const DAY = 86_400;
const MONTH = 31 * DAY;
/** What tells of an event that ends at its `end_time`. */
const EVENTS = new Set<string>([
  'GResActivity',
  ...PUSHES.flatMap(([id, name]) => (Math.floor(id / 1000) === 1237 ? name : [])),
]);
const ENDS = ['end_time', 'end_date', 'activityendTime'];
/** How long a name may be at most, in letters and in Chinese characters. */
const NAMES = [
  { of: 'rival.', letters: 18, characters: 6 },
  { of: 'rivalClan.', letters: 16, characters: 16 },
];
const FILLING = { letters: 'WorldwideHoldings', characters: '环球控股集团有限公司总部' };
let longNames: Map<string, string> | undefined;

type Row = Record<string, unknown>;

/** Longer lists and names than ours, and events that go on for another month unless they end today. */
export function large(schema: Schema, name: string, record: object, now: number): object {
  const messages = new Map(schema.fieldsOf(name).map((field) => [field.name, field.message]));
  return Object.fromEntries(
    Object.entries(record).map(([key, value]: [string, unknown]) => {
      const message = messages.get(key);
      if (typeof value === 'string') return [key, (longNames ??= lengthened()).get(value) ?? value];
      if (Number(value) > now + DAY && EVENTS.has(name) && ENDS.includes(key)) return [key, Number(value) + MONTH];
      if (!message || !value) return [key, value];
      if (!Array.isArray(value)) return [key, large(schema, message, value, now)];
      const rows = value.map((one: object) => large(schema, message, one, now) as Row);
      const series = LISTS[`${name}.${key}`];
      return [key, series && rows.length ? [...rows, ...following(rows, series)] : rows];
    }),
  );
}

/** As many rows again, like the last one, with numbers that go on. */
function following(rows: Row[], series: readonly string[]): Row[] {
  const last = rows.at(-1)!;
  return Array.from({ length: Math.max(rows.length, MORE_ROWS) }, (_, n) => {
    const numbers = series.map((key) => {
      const step = Number(last[key]) - Number(rows.at(-2)?.[key]);
      return [key, Number(last[key]) + (step > 0 ? step : 1) * (n + 1)];
    });
    return { ...last, ...Object.fromEntries(numbers) };
  });
}

function lengthened(): Map<string, string> {
  return new Map(
    NAMES.flatMap(({ of, letters, characters }) =>
      ownNames(of).map((name) => {
        const isChinese = /[^ -~]/.test(name);
        const long = name.replace(/[^\p{L}\d]/gu, '') + (isChinese ? FILLING.characters : FILLING.letters);
        return [name, long.slice(0, isChinese ? characters : letters)];
      }),
    ),
  );
}
