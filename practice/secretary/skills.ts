import type { AutoPurchaseRecord } from '../../data/schema/messages.d.ts';
import { SecretarySkill } from '../../src/core/shared/secretaryTypes.ts';
import { addsToRole, corner, HOUR, type Player, refuse, share, table } from '../kit/index.ts';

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

/** What follows when goods of `Type` 7 have been paid for; their `SubType` is the skill. */
export function hireSecretary(player: Player, skill: SecretarySkill): void {
  if (hasSkill(player, skill)) refuse('refused.hiredAlready');
  secretarySkills(player).owned.push(skill);
  player.push('GResAssistantBuy', {});
}

addsToRole((player) => {
  const { owned, companion, purchases } = secretarySkills(player);
  return { skill_id: owned, secretary_skill_id: companion, role_detail: { auto_purchase_switch: purchases } };
});

export const secretarySkillShare = share('secretary-skills', [], (player, { kind }) => {
  if (kind !== 'tycoon') return;
  const { Visit, Stock, Reward, Purchase, Auction } = SecretarySkill;
  const own = secretarySkills(player);
  own.owned.push(Stock, Auction, Reward, Visit, Purchase);
  own.purchaseLog = [386_400, 512_900, UNPAID, 274_150].map((cash, n) => ({
    cash,
    purchase_time: player.seconds - (20 + 7 * n) * HOUR,
  }));
});
