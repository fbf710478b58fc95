import { pourProgress } from '../../src/company/role/skillProgress.ts';
import { exchangeRate, happened, MoneyEvent, on, pay, refuse } from '../kit/index.ts';
import { honorRow, skillOf, skillRow, standing } from '../role/standing.ts';

declare module '../kit/happenings.ts' {
  interface Happenings {
    roleHonor: object;
    roleSkillLevelNum: { skill: number; level: number };
  }
}

/** The rule by which the money log names a skill. */
const NAMES_SKILL = 2;
const TOP_SKILL = 15017;
const TOP_TITLE = 119314;

on('GReqUpgradeRoleHonor', (_, player) => {
  const role = standing(player);
  const next = honorRow(role.honor + 1) ?? refuse(TOP_TITLE);
  if (
    role.leader_exp < next.LeadershipLimit ||
    role.charm_exp < next.CharmLimit ||
    role.prestige_exp < next.PrestigeLimit
  )
    refuse('refused.honorExperience');
  pay(player, { personalCash: next.NeedPersonalCash }, MoneyEvent.UpRoleHonor);
  role.honor++;
  happened(player, 'roleHonor', {});
  return {};
});

on('GReqRoleSkillInfo', (_, player) => ({ list: standing(player).skills }));

on('GReqRoleLearnSkill', (request, player) => {
  const skill = Number(request.skill_id);
  const opening = skillRow(skill, 0);
  if (!opening || player.role.company_level < opening.NeedLevel) refuse('refused.skillClosed');
  if (skillOf(player, skill)) refuse('refused.skillLearned');
  pay(player, { silver: skillRow(skill, 1)!.NeedSilver }, [MoneyEvent.LearnSkill, NAMES_SKILL, skill]);
  standing(player).skills.push({ skill_id: skill, level: 1, progress: 0 });
  happened(player, 'roleSkillLevelNum', { skill, level: 1 });
  return {};
});

on('GReqRoleSkillUp', (request, player) => {
  const [skill, silver] = [Number(request.skill_id), Number(request.up_value)];
  const record = skillOf(player, skill) ?? refuse('refused.skillUnlearned');
  const before = record.level;
  if (!skillRow(skill, before + 1)) refuse(TOP_SKILL);
  pay(player, { silver }, [MoneyEvent.UpRoleLevelGropress, NAMES_SKILL, skill]);
  const rate = exchangeRate('RoleSkil_Silver');
  pourProgress(record, (silver * rate.Value1) / rate.Value2, (level) => skillRow(skill, level)?.NeedSilver);
  if (record.level > before) happened(player, 'roleSkillLevelNum', { skill, level: record.level });
  return {};
});
