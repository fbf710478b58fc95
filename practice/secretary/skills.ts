import { SecretarySkill } from '../../src/core/shared/secretaryTypes.ts';
import { addsToRole, corner, share } from '../kit/index.ts';

/** What a company's secretaries can do for it. */
export const secretarySkills = corner('secretary-skills', () => ({ owned: [] as number[] }));

addsToRole((player) => ({ skill_id: secretarySkills(player).owned }));

export const secretarySkillShare = share('secretary-skills', [], (player, { kind }) => {
  if (kind === 'tycoon') secretarySkills(player).owned.push(SecretarySkill.Stock, SecretarySkill.Auction);
});
