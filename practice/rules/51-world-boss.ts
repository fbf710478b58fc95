/*
 * Lets players watch, fight and be ranked against a boss that belongs to their world. A player's
 * fights, points, claimed rewards and purchases are kept in effort, while the boss's hp is read
 * through the world. Player fights and rivals alike land their blows through hit.
 */
import { bossOf, effort, hit, metBy, rankingOf, timeLeft, viewOf, watchers, watches } from '../activity/boss.ts';
import { setting } from '../activity/dailyHours.ts';
import { computerSide, fight, sideOf } from '../contest/battle.ts';
import { give, type Goods, MoneyEvent, named, on, pay, type Player, refuse, rivalsAct, table } from '../kit/index.ts';
import { wornFrame } from '../role/frames.ts';

const TEAM_INCOMPLETE = 308110;
/** What a fight does at the least, and more for each duel that is won. */
const [SCRATCH, BLOW] = [4, 6];

on('GReqWorldBossUI', ({ operation }, player) => {
  watches(player, operation === 1);
  return viewOf(player);
});

function requireBoss(player: Player): void {
  const isGrown = player.role.company_level >= setting('World_Boss_Open_Level');
  if (!isGrown || timeLeft(player) <= 0 || bossOf(player.world).hp <= 0) refuse('refused.bossAway');
}

on('GReqWorldBossFight', (_, player) => {
  requireBoss(player);
  const own = sideOf(player);
  // The team and the remaining fights are checked before one is used up, so an incomplete team
  // costs nothing.
  if (own.includes(null)) refuse(TEAM_INCOMPLETE);
  if (effort(player).fights < 1) refuse('refused.bossNoFights');
  effort(player).fights--;
  const battle = fight(own, computerSide(metBy(player), named('boss')));
  // With no duel won the blow is 4; an atk_point of 3 makes it 4 + 6 * 3 = 22.
  const get_point = hit(player, SCRATCH + BLOW * battle.atk_point);
  // Read after hit, so that the reply shows the state the blow left behind.
  const { fights, points } = effort(player);
  return { pk_times: fights, def_point: points, get_point, battle };
});

on('GReqWorldBossChart', (_, player) => ({
  boss_charts: rankingOf(player).map(({ player: one, rank, score }) => {
    const { rid, nick, head, company_level } = one.role;
    return { rank, rid, nick, head, hanger_id: wornFrame(one), company_level, def_point: score };
  }),
}));

on('GReqWorldBossRewardInfo', (_, player) => ({ def_point: effort(player).points, types: effort(player).taken }));

on('GReqWorldBossGetReward', ({ type }, player) => {
  const { points, taken } = effort(player);
  const row = table('WorldBossPointReward').find(({ Type }) => Type === type);
  if (!row || taken.includes(type) || points < row.NeedPoint) return refuse('refused.bossReward');
  give(player, row.Reward as Goods, MoneyEvent.WorldBossReward);
  taken.push(type);
  return { result: true };
});

on('GReqWorldBossBuyTimes', (_, player) => {
  requireBoss(player);
  const own = effort(player);
  const rows = table('WorldBossBuyTimes');
  // Each purchase moves to the next row and the last row then repeats: with three rows, a fifth
  // purchase has bought at 4 and takes index 2.
  const { CostGold, GetBattleTimes } = rows[Math.min(own.bought, rows.length - 1)];
  pay(player, { gold: CostGold }, MoneyEvent.WorldBossFights);
  own.bought++;
  own.fights += GetBattleTimes;
  return { pk_times: own.fights, bought_times: own.bought };
});

/** The others are at it too, as one sees on the boss's page. */
rivalsAct('boss-hit', 4, (rival, player) => {
  // Rivals strike only while this player is among the watchers and the boss is still there to be
  // hit.
  const isThere = watchers(player.world).includes(player) && timeLeft(player) > 0 && bossOf(player.world).hp > 0;
  if (isThere && rival.role.company_level >= setting('World_Boss_Open_Level'))
    hit(rival, player.world.dice.between(3, 24));
});
