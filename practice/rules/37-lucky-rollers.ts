/*
 * Runs two wheels in one activity, whose draws are earned by recharging gold or by spending it.
 * Money events add to the gold of a kind, `drawsLeft` turns that into draws less those already
 * made, and a red point appears when the first one becomes free. A draw request is held against
 * the same figure. Gold, wheels, prizes and costs are all lists with the recharge at place 0 and
 * the spending at place 1.
 */
import { RedPointType } from '../../src/boot/main/RedPointType.ts';
import { ActivityTyps } from '../../src/core/shared/activityTypes.ts';
import { runs } from '../activity/timetable.ts';
import { asItems, drawPrizes, freshWheel, type Prize, rivalsWin, winsOf } from '../activity/wheels.ts';
import { dayOf, kindOf, MoneyEvent, on, type Player, refuse, seasonOf, when } from '../kit/index.ts';
import { showsDots } from '../redPoints.ts';

type Kind = 0 | 1;
const [RECHARGE, SPEND] = [0, 1] as const;

export const luckyPrizes: readonly (readonly Prize[])[] = [
  [
    [9087, 1, 1],
    [9061, 2, 14],
    [9045, 1, 2],
    [9054, 3, 16],
    [9060, 1, 8],
    [9062, 1, 16],
    [9042, 1, 6],
    [9055, 3, 16],
    [9053, 2, 10],
    [9052, 2, 10],
  ],
  [
    [9072, 1, 1],
    [9055, 2, 16],
    [9056, 2, 16],
    [9104, 1, 4],
    [9062, 1, 14],
    [9064, 1, 10],
    [9054, 2, 16],
    [9071, 1, 4],
    [9061, 1, 12],
    [9053, 1, 8],
  ],
];
/** Gold that earns a draw. */
const COST = [100, 200] as const;
/** A tycoon has played before. */
const HEAD_START = [12, 62] as const;
/** By the message's `lottery_type`. */
const BATCHES = [1, 10, 50];
const WHY = MoneyEvent.CoinLuckyRoller;

const rollers = runs(ActivityTyps.Activity_Rolling, {
  // They come in a push of their own, and not with the list.
  listed: () => null,
  unasked(player, tell) {
    tell('GResWheelActivityConfig', { list: [RECHARGE, SPEND].map((kind) => recordOf(player, kind)) });
  },
});
/**
 * Both lists go by kind. The gold is only ever added to, as draws are counted in the wheels and
 * not paid out of it.
 */
export const luckyProgress = rollers.progress(() => ({ gold: [0, 0], wheels: [freshWheel(), freshWheel()] }));
/**
 * The shared helpers take a function from a player to a wheel, so this makes one for either kind.
 */
const wheelOf = (kind: Kind) => (who: Parameters<typeof luckyProgress>[0]) => luckyProgress(who).wheels[kind];

function recordOf(player: Player, kind: Kind) {
  const { start, end } = seasonOf(player);
  return {
    id: 1000 * dayOf(start) + ActivityTyps.Activity_Rolling_Recharge + kind,
    type: ActivityTyps.Activity_Rolling,
    sub_type: kind,
    start_date: start,
    end_date: end,
    list: asItems(luckyPrizes[kind]),
    switch_state: 1,
    remark: JSON.stringify({ rechargeRmb: COST[RECHARGE], spendGold: COST[SPEND] }),
  };
}

/**
 * The head start is added on reading and never stored. For a tycoon it is 12 × 100 = 1200 gold
 * recharged and 62 × 200 = 12400 spent.
 */
const goldOf = (player: Player, kind: Kind): number =>
  luckyProgress(player).gold[kind] + (kindOf(player) === 'tycoon' ? HEAD_START[kind] * COST[kind] : 0);

/**
 * Gold short of a full draw is kept for later: 450 recharged at 100 a draw makes 4, and with 3
 * made 1 is left. Another 50 then makes it 2.
 */
const drawsLeft = (player: Player, kind: Kind): number =>
  Math.floor(goldOf(player, kind) / COST[kind]) - wheelOf(kind)(player).draws;

const dot = (kind: Kind) => ({ red_point_type: RedPointType.Wheel, red_point_id: kind });

showsDots((player) => [RECHARGE, SPEND].filter((kind) => rollers.isOn(player) && drawsLeft(player, kind) > 0).map(dot));

function count(player: Player, kind: Kind, gold: number): void {
  if (!rollers.isOn(player)) return;
  const before = drawsLeft(player, kind);
  luckyProgress(player).gold[kind] += gold;
  // The push goes out only on the step from no draws to some. Later gains need none, because the
  // point is already showing.
  if (before <= 0 && drawsLeft(player, kind) > 0) player.push('GResRedPointInfo', dot(kind));
}

when('recharge', (player, { goods }) => count(player, RECHARGE, goods.Gold));
// Spending arrives as a negative change, so its sign is turned. Gold and binding gold count alike;
// other money and gains do not.
when('money', (player, { money, change }) => {
  if (change < 0 && (money === 'gold' || money === 'bindingGold')) count(player, SPEND, -change);
});

/**
 * The kind is used as a place in several lists, so any other number is refused before it gets
 * there.
 */
const kindFor = (sub_type: number): Kind =>
  sub_type === 0 || sub_type === 1 ? sub_type : refuse('refused.wheelOption');

on('GReqWheelRoleInfo', (_, player) => ({
  rechange_gold: goldOf(player, RECHARGE),
  rechange_reward_time: wheelOf(RECHARGE)(player).draws,
  consume_gold: goldOf(player, SPEND),
  consume_reward_time: wheelOf(SPEND)(player).draws,
}));

on('GReqGetWheelActivity', ({ sub_type, lottery_type }, player) => {
  rollers.require(player);
  const kind = kindFor(sub_type);
  // Types 0, 1 and 2 stand for 1, 10 and 50 draws. The whole batch must be free: with 9 left, a
  // request for ten is refused rather than cut short.
  const draws = BATCHES[lottery_type] ?? refuse('refused.wheelOption');
  if (drawsLeft(player, kind) < draws) refuse('refused.wheelDraws');
  return drawPrizes(player, wheelOf(kind), luckyPrizes[kind], draws, WHY);
});

on('GReqWheelRewardList', ({ sub_type }, _player, world) => winsOf(wheelOf(kindFor(sub_type)), world));

// Each wheel has rivals of its own under a separate name, so their wins stay apart too.
rivalsWin('recharge-roller', wheelOf(RECHARGE), luckyPrizes[RECHARGE]);
rivalsWin('spending-roller', wheelOf(SPEND), luckyPrizes[SPEND]);
