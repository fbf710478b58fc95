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
    // Fixed now, so that a late answer does not count again what a reloaded role has already told.
    const honor = lumo.RoleData.Honor + 1;
    return request(
      ConfigProto.PRO_REQ_ROLE_UP_HONOR,
      {},
      {
        answered: () => {
          lumo.RoleData.Honor = Math.max(lumo.RoleData.Honor, honor);
          lumo.MainTaskModule.CurrCheckKeyType(lumo.TaskKey.roleHonor);
          lumo.EffectManager.startupEffect(lumo.IEffectType.MainRoleHonorLevelUp);
        },
        reads: () => lumo.RoleData.reload(),
      },
    );
  }

  static learnSkill(skillId: number) {
    return request(
      ConfigProto.PRO_REQ_ROLE_LEARNSKILL,
      { skill_id: skillId },
      {
        answered: () => {
          RoleSkillManager.addSkillProgress(skillId, 0);
          lumo.MainTaskModule.CurrCheckKeyType(lumo.TaskKey.roleSkillLevelNum);
          lumo.EffectManager.startupEffect(lumo.IEffectType.MainRoleSkillLearn, { skillId });
        },
        reads: () => lumo.GameData.reload(ConfigProto.PRO_REQ_ROLESKILLINFO),
      },
    );
  }

  /** The tab celebrates a rise, since that plays on its bar. */
  static investInSkill(skillId: number, silver: number) {
    const before = RoleSkillManager.GetSkillLevel(skillId);
    return request(
      ConfigProto.PRO_REQ_ROLE_UPSKILL,
      { skill_id: skillId, up_value: silver },
      {
        pays: true,
        answered: () => {
          const [progress, price] = ConfigExchange.getExchage('RoleSkil_Silver');
          lumo.MessageTip.AddMessageInfo(
            rich(SILVER_INVESTED, skillName(skillId), lumo.Utils.ConvertNumberCommon(silver)),
          );
          RoleSkillManager.addSkillProgress(skillId, (silver * progress) / price);
          if (RoleSkillManager.GetSkillLevel(skillId) > before)
            lumo.MainTaskModule.CurrCheckKeyType(lumo.TaskKey.roleSkillLevelNum);
        },
        reads: () => lumo.GameData.reload(ConfigProto.PRO_REQ_ROLESKILLINFO),
      },
    );
  }
}
