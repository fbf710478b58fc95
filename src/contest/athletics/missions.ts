import { Config } from '../../core/tables/Config.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { GResBattle } from '../../net/messages.ts';

export const MISSIONS_A_TYPE = 5;
const MISSION_NAMES = 308700;
const COMPUTER = { skill_add: 0, savvy: 3 };

export const missionName = (type: number, mission: number): string => text(MISSION_NAMES + 10 * type + mission);

export const lastMission = () => Config.ClanPve[Config.ClanPve.length - 1];

export const contestSetting = (key: string): number => Number(Config.ClanSystem[key]?.Value);

/** The computer's fighters all wear the same card. */
export function dressComputer(battle: GResBattle | null): void {
  for (const { defender } of battle?.rounds ?? []) if (defender) Object.assign(defender, COMPUTER);
}

/** After a win at the frontier. Says whether that was the last mission of its type. */
export function advanceFrontier(): boolean {
  const { ClanInfo, ConfigClanPve } = lumo;
  const endsType = ClanInfo.PassedStage === MISSIONS_A_TYPE;
  if (!endsType) ClanInfo.PassedStage++;
  else if (ConfigClanPve.GetConfigByKey(ClanInfo.PassedType + 1, 1)) {
    ClanInfo.PassedType++;
    ClanInfo.PassedStage = 1;
  }
  ClanInfo.Type = ClanInfo.PassedType;
  ClanInfo.Stage = ClanInfo.PassedStage;
  return endsType;
}
