import { ConfigExchange } from '../../core/tables/ConfigExchange.ts';
import { rich, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import { request } from '../../net/request.ts';
import { RoleSkillManager } from './RoleSkillManager.ts';

const SILVER_INVESTED = 118283;
const SKILL_NAMES = 111000;

export const skillName = (skill: number): string => text(SKILL_NAMES + skill);

/** Buys the role a higher honour title and better skills. Nothing changes before the server has agreed. */
export class RoleGrowth {
  static upgradeHonor() {
    return request(ConfigProto.PRO_REQ_ROLE_UP_HONOR, {}, () => {
      lumo.RoleData.Honor++;
      lumo.MainTaskModule.CurrCheckKeyType(lumo.TaskKey.roleHonor);
      lumo.EffectManager.startupEffect(lumo.IEffectType.MainRoleHonorLevelUp);
    });
  }

  static learnSkill(skillId: number) {
    return request(ConfigProto.PRO_REQ_ROLE_LEARNSKILL, { skill_id: skillId }, () => {
      RoleSkillManager.addSkillProgress(skillId, 0);
      lumo.MainTaskModule.CurrCheckKeyType(lumo.TaskKey.roleSkillLevelNum);
      lumo.EffectManager.startupEffect(lumo.IEffectType.MainRoleSkillLearn, { skillId });
    });
  }

  /** The tab celebrates a rise, since that plays on its bar. */
  static investInSkill(skillId: number, silver: number) {
    return request(ConfigProto.PRO_REQ_ROLE_UPSKILL, { skill_id: skillId, up_value: silver }, () => {
      const before = RoleSkillManager.GetSkillLevel(skillId);
      const [progress, price] = ConfigExchange.getExchage('RoleSkil_Silver');
      lumo.MessageTip.AddMessageInfo(rich(SILVER_INVESTED, skillName(skillId), silver));
      RoleSkillManager.addSkillProgress(skillId, (silver * progress) / price);
      if (RoleSkillManager.GetSkillLevel(skillId) > before)
        lumo.MainTaskModule.CurrCheckKeyType(lumo.TaskKey.roleSkillLevelNum);
    });
  }
}
