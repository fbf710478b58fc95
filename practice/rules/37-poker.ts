/*
 * Runs a poker minigame in which a player is dealt a hand, swaps cards and cashes the hand in for
 * goods and points. The hand on the player's table decides what is allowed: dealing needs an empty
 * one, changing and cashing in need cards. Cashing in empties it again, which opens the way to the
 * next deal. The ranking reads the points gathered this way.
 */
import { judge } from '../../src/activity/minigame/poker/hands.ts';
import {
  deal,
  drawInstead,
  groupOf,
  playsUntil,
  poker,
  pokerScore,
  prizesAreSent,
  showHand,
  tableOf,
  uses,
} from '../activity/poker.ts';
import { give, type Goods, MoneyEvent, on, pay, type Player, ranking, refuse, table } from '../kit/index.ts';
import { wornFrame } from '../role/frames.ts';

const MOST_RANKED = 30;

function requireGame(player: Player): void {
  poker.require(player);
  if (player.seconds >= playsUntil(player)) refuse('refused.poker.over');
}

/** The price of the next use, when this many free ones are left. */
function payFor(player: Player, left: number, prices: readonly { NeedGold: number }[], why: MoneyEvent): void {
  // Below zero, left counts the paid uses so far: 0 takes the first price, -2 the third, and past
  // the end the last price stays.
  if (left <= 0) pay(player, { gold: prices[Math.min(-left, prices.length - 1)].NeedGold }, why);
}

on('GReqPokerRestart', (_, player, world) => {
  requireGame(player);
  const own = tableOf(player);
  if (own.hand.length) refuse('refused.poker.hand');
  payFor(player, uses(player).deals, table('ActivityRichPokerGameTimes'), MoneyEvent.PokerRestart);
  // Goes down after paid deals too, since the negative count picks the next price.
  uses(player).deals--;
  own.hand = deal(world.dice);
  own.spent = [];
  return { group: groupOf(own.hand) };
});

on('GReqPokerChange', ({ index }, player, world) => {
  requireGame(player);
  const own = tableOf(player);
  const old = own.hand.at(index) ?? refuse('refused.poker.noHand');
  payFor(player, uses(player).changes, table('ActivityRichPokerChangeTimes'), MoneyEvent.PokerChange);
  uses(player).changes--;
  own.hand[index] = drawInstead(own, world.dice);
  // The old card is still in the hand during the draw and counts as spent from here on.
  own.spent.push(old);
  return { group: groupOf(own.hand) };
});

on('GReqPokerReward', (_, player) => {
  requireGame(player);
  const own = tableOf(player);
  if (!own.hand.length) refuse('refused.poker.noHand');
  // The table needs a row for whatever judge returns; without one this destructuring throws.
  const { Reward, GetPoint } = table('ActivityRichPokerType').find(({ PokerType }) => PokerType === judge(own.hand))!;
  give(player, Reward as Goods, MoneyEvent.EventReward);
  own.score += GetPoint;
  const is_best = showHand(player, own.hand);
  own.hand = [];
  // One pending sending is enough for all hands, so later rewards add no second one.
  if (!prizesAreSent.pending(player).length) prizesAreSent.at(player, playsUntil(player), {});
  return { is_best };
});

on('GReqPokerRank', (_, player, world) => {
  poker.require(player);
  const tops = ranking(world, pokerScore)
    .slice(0, MOST_RANKED)
    .map(({ player: one, score, rank }) => {
      const { rid, nick, head, company_level } = one.role;
      return { rid, nick, score, rank, head_id: head, head_url: 0, hanger_id: wornFrame(one), company_level };
    });
  // Looks among the listed places alone, so a player below place 30 gets -1.
  return { tops, rank: tops.find(({ rid }) => rid === player.role.rid)?.rank ?? -1 };
});
