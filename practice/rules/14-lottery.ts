/*
 * Runs a lottery in fixed rounds and stores nothing of a round but the player's own stakes. The
 * rivals, their tickets and the winners are worked out anew from dice made for the round's end and
 * the kind, so the pool, the draw and the record agree. A first bet stores a stake and schedules
 * the draw for the round's end. A win then brings gold, a mail and a red point, which opening the
 * record clears.
 */
import { RedPointType } from '../../src/boot/main/RedPointType.ts';
import { lotteryKinds, prizesOf } from '../../src/social/charity/terms.ts';
import { SecretaryType } from '../../src/core/shared/SecretaryType.ts';
import {
  corner,
  diceFor,
  due,
  give,
  MINUTE,
  MoneyEvent,
  on,
  pay,
  type Player,
  refuse,
  sendMail,
  table,
} from '../kit/index.ts';
import { clearRedPoint, raiseRedPoint } from '../redPoints.ts';

const ROUND = 5 * MINUTE;
const RIVALS_A_ROUND = 8;
const ROUNDS_SHOWN = 3;
const BETS_KEPT = 12;

/** Each player plays against the rivals alone, whose tickets and luck follow from the round's end. */
const lottery = corner('lottery', () => ({ bets: [] as { end: number; type: number; bet_num: number }[] }));

/**
 * The end lies strictly ahead: with rounds of 300 seconds, 599 gives 600 and 600 already gives
 * 900.
 */
const roundEnd = ({ seconds }: Player): number => (Math.floor(seconds / ROUND) + 1) * ROUND;
const termsOf = (kind: number) => table('Lottery').find(({ Type }) => Type === kind) ?? refuse('refused.tickets');
const betOf = (player: Player, end: number, kind: number) =>
  lottery(player).bets.find((bet) => bet.end === end && bet.type === kind);

/**
 * The dice are handed back with their sequence advanced past the tickets, and winnersOf goes on
 * from there. Another roll in here would change the winners of past rounds as well.
 */
function roundOf(player: Player, end: number, kind: number) {
  const dice = diceFor('lottery', end, kind);
  const rivals = dice.shuffled(player.world.rivals).slice(0, RIVALS_A_ROUND);
  const holders = rivals.map((holder) => ({ holder, tickets: dice.between(1, 6) }));
  const own = betOf(player, end, kind);
  // Joins after the rivals' rolls, so a stake enlarges the pool but leaves their tickets as they
  // were.
  if (own) holders.push({ holder: player, tickets: own.bet_num });
  const gold = holders.reduce((sum, { tickets }) => sum + tickets, 0) * termsOf(kind).NeedGold;
  return { dice, holders, gold };
}

/** Every ticket has the same chance, and nobody wins twice. */
function winnersOf(player: Player, end: number, kind: number) {
  const { dice, holders, gold } = roundOf(player, end, kind);
  return prizesOf(gold, termsOf(kind)).map((money) => {
    const winner = dice.pick(holders, ({ tickets }) => tickets);
    // The list was built for this call alone, so taking the winner out affects no other
    // calculation.
    holders.splice(holders.indexOf(winner), 1);
    return { rid: winner.holder.role.rid, nick: winner.holder.role.nick, money };
  });
}

const draw = due('lottery-draw', (player, { end, kind }: { end: number; kind: number }) => {
  const won = winnersOf(player, end, kind).find(({ rid }) => rid === player.role.rid);
  if (!won) return;
  give(player, { gold: won.money }, MoneyEvent.LotteryWinning);
  sendMail(player, SecretaryType.MLotteryWin, { detail: [won.money] });
  raiseRedPoint(player, RedPointType.Lottery);
});

on('GReqLotteryScan', (_, player) => {
  const time = roundEnd(player);
  return { lottery_pool: lotteryKinds.map((type) => ({ type, time, gold: roundOf(player, time, type).gold })) };
});

on('GReqCharityRoleLottery', (_, player) => ({
  lottery_list: lotteryKinds.map((type) => ({ type, bet_num: betOf(player, roundEnd(player), type)?.bet_num ?? 0 })),
}));

on('GReqLotteryBetting', ({ lottery_type: kind, betting_num }, player) => {
  if (!(betting_num > 0)) refuse('refused.tickets');
  pay(player, { gold: termsOf(kind).NeedGold * betting_num }, MoneyEvent.LotteryBetting);
  const end = roundEnd(player);
  const bet = betOf(player, end, kind);
  // A further bet in the same round only adds tickets. A second draw would pay the same prize
  // twice.
  if (bet) bet.bet_num += betting_num;
  else {
    const own = lottery(player);
    own.bets = [...own.bets, { end, type: kind, bet_num: betting_num }].slice(-BETS_KEPT);
    draw.at(player, end, { end, kind });
  }
  return { gold: roundOf(player, end, kind).gold };
});

/** The last few rounds, and older ones in which the player had a stake. */
on('GReqLotteryScanRecord', (_, player) => {
  clearRedPoint(player, RedPointType.Lottery);
  // At 700 seconds the open round ends at 900, so these are 600, 300 and 0.
  const latest = Array.from({ length: ROUNDS_SHOWN }, (__, ago) => roundEnd(player) - (ago + 1) * ROUND);
  const older = lottery(player).bets.filter(({ end }) => end < Math.min(...latest));
  const draws = [...latest.flatMap((end) => lotteryKinds.map((type) => ({ end, type }))), ...older];
  return {
    records: draws.map(({ end, type }) => ({ time: end, lottery_type: type, infos: winnersOf(player, end, type) })),
  };
});
