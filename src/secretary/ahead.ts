// The secretary's services and the islands' houses: what others need of the classes that are still to come. See docs/ahead.md.
import { unbuilt } from '../core/unbuilt.ts';
import { text } from '../core/words.ts';
import { lumo } from '../lumo.ts';

// ──

// ──

export const SecretaryData = {
  isOpenSkill: (skill: number): boolean => lumo.RoleData.skill_id.includes(skill),
  Secre_Red: false,
  GetDataWithType: unbuilt.none,
  CheckMesssagePop: unbuilt.ignore,
  _init: unbuilt.ignore,
  clear: unbuilt.ignore,
};

// ──

export const SecretaryModule = {
  secretary_receive_item: false,
  // Tells whether the player has a clan and shows the error itself when there is none, so a caller
  // only has to stop on false.
  checkHasClan(): boolean {
    if (!lumo.ClanInfo.ClanId) lumo.MessageTip.AddMessageError(text(11022));
    return lumo.ClanInfo.ClanId > 0;
  },
  // A map type without a configured level needs level 0. If 5 is needed, a company at 4 gets the
  // message and false, while one at 5 gets true and no message.
  checkJumpMap(mapType: number): boolean {
    const level = Number(lumo.Config.District[mapType]?.CompanyNeedLevel ?? 0);
    if (lumo.RoleData.CompanyLevel < level) lumo.MessageTip.AddMessageInfo(text(598908, level));
    return lumo.RoleData.CompanyLevel >= level;
  },
  GReqMsgList: unbuilt.ignore,
  ResMsgListResp: unbuilt.ignore,
  GResAssistantBuy: unbuilt.ignore,
};
