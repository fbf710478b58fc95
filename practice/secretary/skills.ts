/*
 * Keeps which secretaries a company has hired and what they did, in one corner of the player that
 * everything here reads or changes. A sale at the cashier checks that corner, pays out the goods'
 * gold and then adds the skill. The role's answer takes its skill fields from the same place, and
 * a tycoon's share fills it with five skills and a short purchase log.
 */
import type { AutoPurchaseRecord } from '../../data/schema/messages.d.ts';
import { IGoldType } from '../../src/core/shared/paidGoods.ts';
import { SecretarySkill } from '../../src/core/shared/secretaryTypes.ts';
import { sells } from '../cashier/orders.ts';
import { addsToRole, corner, give, HOUR, MoneyEvent, type Player, refuse, share, table } from '../kit/index.ts';

/** The `cash` of an order that could not be paid. */
export const UNPAID = -1;

/** What a company's secretaries can do for it, and what they have been told to do. */
export const secretarySkills = corner('secretary-skills', () => ({
  owned: [] as number[],
  companion: SecretarySkill.None as number,
  visits: 0,
  purchases: 0,
  briefcaseTime: 0,
  /** The newest first. */
  purchaseLog: [] as AutoPurchaseRecord[],
}));

export const hasSkill = (player: Player, skill: SecretarySkill): boolean =>
  secretarySkills(player).owned.includes(skill);

export const skillValueOf = (skill: SecretarySkill): number =>
  table('SecretarySkill').find(({ Type }) => Type === skill)?.Value ?? 0;

export function hireSecretary(player: Player, skill: SecretarySkill): void {
  // Adds without looking for a double; that question is asked by the check of the sale below.
  secretarySkills(player).owned.push(skill);
  player.push('GResAssistantBuy', {});
}

// The goods' `SubType` is the skill.
sells(IGoldType.sec, {
  check: (player, { SubType }) => hasSkill(player, SubType) && refuse('refused.hiredAlready'),
  deliver(player, { SubType, RechargeGold }) {
    give(player, { gold: RechargeGold }, MoneyEvent.RechargeAddGold);
    hireSecretary(player, SubType);
  },
});

addsToRole((player) => {
  const { owned, companion, purchases } = secretarySkills(player);
  return { skill_id: owned, secretary_skill_id: companion, role_detail: { auto_purchase_switch: purchases } };
});

export const secretarySkillShare = share('secretaries', [], (player, { kind }) => {
  if (kind !== 'tycoon') return;
  const { Visit, Stock, Reward, Purchase, Auction } = SecretarySkill;
  const own = secretarySkills(player);
  // The set drops doubles and keeps the first of each, so skills already owned stay in front.
  own.owned = [...new Set([...own.owned, Stock, Auction, Reward, Visit, Purchase])];
  // Counts back from now by 20, 27, 34 and 41 hours, which keeps the newest first; the third is an
  // order that could not be paid.
  own.purchaseLog = [386_400, 512_900, UNPAID, 274_150].map((cash, n) => ({
    cash,
    purchase_time: player.seconds - (20 + 7 * n) * HOUR,
  }));
});
