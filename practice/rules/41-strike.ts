/*
 * Lets a player strike a competitor's shop to lower its satisfaction. The request checks
 * protection, competition and the team, then takes the turn and the gold, and only then fights. A
 * won strike lowers satisfaction, counts towards the shop's protection and may raze it. Fights are
 * recorded for both sides and can be listed and replayed.
 */
import { strikeGold } from '../../src/shop/robbing/terms.ts';
import { DepartmentType } from '../company/departments.ts';
import { attackerWon, fight, strengthOfSide } from '../contest/battle.ts';
import { companySetting } from '../company/holders.ts';
import { exchangeRate, MoneyEvent, on, pay, refuse } from '../kit/index.ts';
import { raze, recordFight, records, replayOf, spendTurn } from '../robbing/duels.ts';
import { findShop } from '../robbing/robbings.ts';
import { competesWith, countStrikes, strikesOn } from '../robbing/strikes.ts';
import { attackOf, defenceOf, requireWholeTeam } from '../robbing/teams.ts';
import { keptShopOn } from '../shop/neighbourhood.ts';
import { levelRow, premisesOf } from '../shop/premises.ts';

const { Marketing } = DepartmentType;
const PROTECTED = 36015;

on('GReqStrikeDefendInfo', ({ building_shop_id }, player, world) => {
  const target = findShop(player, building_shop_id);
  // The score measures the owner's marketing defence, the same side a strike would have to beat.
  return {
    head: target.owner.role.head,
    score: strengthOfSide(defenceOf(target.owner, Marketing)),
    strike_competive: competesWith(player, target),
    shop_strike_num: strikesOn(world, building_shop_id),
  };
});

on('GReqShopStrike', ({ building_shop_id }, player, world) => {
  const target = findShop(player, building_shop_id);
  const { type, size } = premisesOf(target.shop);
  // Enough won strikes protect a shop from more, as countStrikes runs only after a victory.
  if (strikesOn(world, building_shop_id) >= companySetting('Shop_Strike_Protect_Num')) refuse(PROTECTED);
  if (!competesWith(player, target)) refuse('refused.noCompetitor');
  // These checks stand before spendTurn, so a refused strike does not use up the turn.
  requireWholeTeam(player, Marketing);
  spendTurn(player, Marketing, 'Marketing_Attack_Cd');
  const share = companySetting('Shop_Strike_Cost_Rate');
  const gold = strikeGold(type, size, levelRow(target.shop.level), share, exchangeRate('ShopStrikeCash_Gold'));
  pay(player, { gold }, MoneyEvent.StrikeCosts);

  const battle = fight(attackOf(player, Marketing), defenceOf(target.owner, Marketing));
  recordFight('strike', [player, target.owner], target, battle);
  // A lost strike has still cost the gold and the turn, but leaves the shop as it was.
  if (!attackerWon(battle)) return { battle, satisfaction_down: 0 };
  // The change below goes to the shop returned here, not to the one read from target above.
  const { shop } = keptShopOn(target);
  // The setting is in thousandths, rounded up: with a maximum of 100 and a setting of 25, 2.5
  // becomes 3.
  const satisfaction_down = Math.ceil((type.SatisfactionMax * companySetting('Shop_Strike_Satisfaction_Down')) / 1000);
  shop.satisfaction -= satisfaction_down;
  // Feeds the protection check at the top of the next strike and the number shown in the defence
  // info.
  countStrikes(world, building_shop_id);
  // Found anew: its block may have been stored only just now.
  if (shop.satisfaction <= 0) raze(findShop(player, building_shop_id));
  return { battle, satisfaction_down };
});

on('GReqShopStrikeRecordList', (_, player) => ({ records: records(player).strike }));
on('GReqViewShopStrikeRecord', replayOf('strike'));
