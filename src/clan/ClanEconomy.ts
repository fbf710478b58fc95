import { unbuilt } from '../core/unbuilt.ts';
import { lumo } from '../lumo.ts';
import { ConfigProto } from '../net/ConfigProto.ts';
import type { GResClanConsumeLog, GResClanSkillUI } from '../net/messages.ts';
import { request } from '../net/request.ts';
import { ClanContests } from './ClanContests.ts';
import type { ClanInvestData } from './model/ClanInvestData.ts';

/** The requests of `ClanMudule` for the clan's economy. */
export class ClanEconomy extends ClanContests {
  static m_clanInvest: ClanInvestData | null = null;

  static HandleClanCancelInvestment = unbuilt.sayMissing;
  static GResClanDonation = unbuilt.ignore;

  static SendClanSkillUI(_clanId?: number) {
    return request(ConfigProto.PRO_REQ_CLAN_SKILLUI, {}, (answer) => this.GetClanSkillUI(answer));
  }

  static GetClanSkillUI({ list }: GResClanSkillUI): void {
    lumo.ClanInfo.ClanSkill = list;
    lumo.ClanMudule.SetConfigClanDetail();
  }

  static GReqClanConsumeLog(callback: (answer: GResClanConsumeLog) => void = () => {}) {
    return request(ConfigProto.GReqClanConsumeLog, {}, callback);
  }
}
