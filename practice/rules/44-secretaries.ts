// The secretaries' page, and the assistants that visit and restock by themselves.
import { ItemId } from '../../src/core/shared/itemTypes.ts';
import { SecretaryType } from '../../src/core/shared/SecretaryType.ts';
import { SecretarySkill } from '../../src/core/shared/secretaryTypes.ts';
import { goodsWanted } from '../../src/shop/model/formulas.ts';
import { company } from '../company.ts';
import { companySetting } from '../company/holders.ts';
import {
  dayOf,
  every,
  give,
  happened,
  MINUTE,
  MoneyEvent,
  MsgRule,
  on,
  pay,
  type Player,
  refuse,
  sendMail,
  tried,
} from '../kit/index.ts';
import { isRestricted } from '../purchase/centres.ts';
import { receive } from '../role/guests.ts';
import { standing } from '../role/standing.ts';
import { hasPrestigeFor, prestigeOfVisit, rewardedVisits } from '../role/visits.ts';
import { hasSkill, secretarySkills, skillValueOf, UNPAID } from '../secretary/skills.ts';
import { capacityOf } from '../shop/figures.ts';
import { settleShops } from '../shop/shops.ts';
import { unitPriceOf } from '../shop/supplies.ts';
import { who } from '../social/chat.ts';
import { addsStaffScore } from '../staff/roster.ts';

const { Visit, Reward, Purchase, StaffGrade } = SecretarySkill;
const COME_TOMORROW = 9999035;
const TOO_SMALL_TO_VISIT = 9999017;
const LOG_LINES = 50;

/**
 * Checks one skill but hands back the record of them all, so that a caller can test and write in a
 * single expression.
 */
const hired = (player: Player, skill: SecretarySkill) =>
  hasSkill(player, skill) ? secretarySkills(player) : refuse('refused.notHired');

on('GReqAssistantView', (_, player) => {
  const { owned, companion, visits, purchases, briefcaseTime } = secretarySkills(player);
  return {
    skill_id: owned,
    secretary_skill_id: companion,
    auto_visit_switch: visits,
    auto_purchase_switch: purchases,
    get_briefcase_time: briefcaseTime,
  };
});

on('GReqAssistantSet', ({ secretary_skill_id: skill }, player) => {
  // Taking a companion needs her skill; sending her away, with 0 or nothing, does not.
  if (skill) hired(player, skill);
  secretarySkills(player).companion = skill ?? SecretarySkill.None;
  return {};
});

on('GReqSecretaryBriefcase', (_, player) => {
  const own = hired(player, Reward);
  // Compares calendar days, not hours passed, so a briefcase fetched late in the day can be
  // followed by another soon after the day changes.
  if (dayOf(own.briefcaseTime) === dayOf(player.seconds)) refuse(COME_TOMORROW);
  give(
    player,
    { item: [{ id: ItemId.Briefcase, num: skillValueOf(Reward) }] },
    MoneyEvent.SecretaryMailAttachmentReward,
  );
  // Stamped after the gift, so a give that fails does not use up the day.
  own.briefcaseTime = player.seconds;
  return { get_briefcase_time: own.briefcaseTime };
});

on('GReqAutoVisitSwitch', (request, player) => {
  if (player.role.company_level < companySetting('Visit_Level_Limit')) refuse(TOO_SMALL_TO_VISIT);
  hired(player, Visit).visits = request.switch ? 1 : 0;
  return {};
});

on('GReqAutoPurchaseSwitch', (request, player) => {
  hired(player, Purchase).purchases = request.switch ? 1 : 0;
  return {};
});

on('GReqAutoPurchaseRecordList', (_, player) => ({ list: secretarySkills(player).purchaseLog }));

// One call at a time, for as long as the day's visits bring prestige.
every('visiting-assistant', 2 * MINUTE, (player) => {
  if (!secretarySkills(player).visits) return;
  // A rival stays a candidate as long as a visit there still brings prestige; once none is left,
  // the job does nothing.
  const hosts = player.world.rivals.filter(({ role }) => hasPrestigeFor(player, role.rid));
  if (!hosts.length) return;
  const host = player.world.dice.pick(hosts);
  // The skill value is a bonus in thousandths, rounded up: a base of 15 with a value of 100 gives
  // 15 * 1100 / 1000 = 16.5, so 17.
  const prestige = Math.ceil((prestigeOfVisit(player) * (1000 + skillValueOf(Visit))) / 1000);
  receive(host, player);
  rewardedVisits(player).hosts.push(host.role.rid);
  standing(player).prestige_exp += prestige;
  happened(player, 'dreamVisit', { host: host.role.rid });
  sendMail(player, SecretaryType.RSecretaryVisit, { detail: [[MsgRule.SecretaryName, Visit], ...who(host), prestige] });
});

// She fills every shop that is less than half full, or none.
every('purchasing-assistant', MINUTE, (player) => {
  const own = secretarySkills(player);
  if (!own.purchases) return;
  // Has to come before the stock is read, or the orders would rest on unsettled figures.
  settleShops(player);
  const orders = company(player)
    .shops.filter((shop) => shop.inventory < capacityOf(player, shop) / 2 && !isRestricted(player, shop.building_type))
    .map((shop) => ({ shop, amount: goodsWanted(capacityOf(player, shop), 1, shop.inventory) }));
  // Rounded once over the whole bill, not shop by shop: 10.4 and 20.3 come to 31, where separate
  // rounding would make 32.
  const cash = Math.ceil(orders.reduce((sum, { shop, amount }) => sum + amount * unitPriceOf(player, shop), 0));
  // No shop running low means an empty sum of 0, and then neither a log line nor a mail.
  if (!cash) return;
  const note = (spent: number): void => {
    const log = secretarySkills(player).purchaseLog;
    // New lines go in front, so the splice below cuts off the oldest once there are more than
    // LOG_LINES.
    log.unshift({ cash: spent, purchase_time: player.seconds });
    log.splice(LOG_LINES);
  };
  if (!tried(() => pay(player, { cash }, MoneyEvent.ShopPurchase))) {
    // A failed payment is noted once: while the newest line is already UNPAID no other is added,
    // or a player short of cash would fill the log minute by minute.
    if (secretarySkills(player).purchaseLog.at(0)?.cash !== UNPAID) note(UNPAID);
    return;
  }
  // The stock grows after the one payment for the whole bill has gone through, so no shop is
  // filled on credit.
  for (const { shop, amount } of orders) shop.inventory += amount;
  note(cash);
  sendMail(player, SecretaryType.RSecretaryPurchase, { detail: [[MsgRule.SecretaryName, Purchase], cash] });
});

addsStaffScore((player) => (hasSkill(player, StaffGrade) ? skillValueOf(StaffGrade) : 0));
