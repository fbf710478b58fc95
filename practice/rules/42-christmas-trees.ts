/*
 * Lets a player water the Christmas trees for small rewards. A watering uses up one count of the
 * tree and one of the player's own, then starts a rest. Gold buys further waterings up to a limit,
 * or ends the rest early. The handlers share the record from watering(player) and change it in
 * place.
 */
import { christmas, festive, treeAt, watering } from '../activity/christmasTrees.ts';
import { exchangeRate, give, MoneyEvent, on, pay, type Player, refuse } from '../kit/index.ts';
import type { Place } from '../land/ground.ts';

const [IS_FINISHED, BOUGHT_ALL] = [44002, 44007];
/** Seconds between two waterings. */
const REST = 60;
const SMALL_THINGS = [9871, 9872, 9873];

function treeOf(player: Player, place: Place) {
  christmas.require(player);
  return treeAt(player, place) ?? refuse(IS_FINISHED);
}

on('GReqSeekNPCView', (request, player) => {
  const { count } = treeOf(player, request);
  const { count: role_count, rests: cd_time, bought: day_buy_time } = watering(player);
  return { count, role_count, cd_time, day_buy_time };
});

/** The client takes the chance off by itself. */
on('GReqSeekNPCAction', (request, player, world) => {
  const tree = treeOf(player, request);
  const own = watering(player);
  if (tree.count < 1) refuse(IS_FINISHED);
  if (own.count < 1 || own.rests > player.seconds) refuse('refused.christmasRest');
  tree.count--;
  // The watering that brings the count to 0 stamps the time; later ones are refused above, so the
  // stamp stays.
  if (!tree.count) tree.finished = player.seconds;
  own.count--;
  own.rests = player.seconds + REST;
  give(player, { silver: 50, item: [{ id: world.dice.pick(SMALL_THINGS), num: 1 }] }, MoneyEvent.EventReward);
  return { count: tree.count, cd_time: own.rests };
});

on('GReqSeekNPCBuyCount', (_, player) => {
  christmas.require(player);
  const own = watering(player);
  if (own.bought >= festive('Beat_Times_Buy_Beat_Limit')) refuse(BOUGHT_ALL);
  pay(player, { gold: festive('Beat_Times_Buy_Need_Gold') }, MoneyEvent.EventCost);
  own.bought++;
  own.count += festive('Beat_Times_Buy_Beat_Times');
  return { role_count: own.count, day_buy_time: own.bought };
});

on('GReqSeekNPCCleanCD', (_, player) => {
  christmas.require(player);
  const own = watering(player);
  const { Value1, Value2 } = exchangeRate('Cd_Gold');
  const left = Math.max(0, own.rests - player.seconds);
  // The price is Value2 gold per Value1 seconds left, rounded up: at 1 gold per 60 seconds, 90
  // seconds cost 2. With no rest left the sum is 0.
  pay(player, { gold: Math.ceil((Number(Value2) * left) / Number(Value1)) }, MoneyEvent.EventCost);
  own.rests = player.seconds;
  return { cd_time: own.rests };
});
