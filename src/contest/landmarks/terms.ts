import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { contestSetting } from '../athletics/missions.ts';

const NAMES = 312100;

export const landmarkName = (type: number): string => text(NAMES + type);

export const landmarkPicture = (type: number): string => `Landmark_${type}_png`;

export const isOwnClan = (clanId: number): boolean => clanId > 0 && clanId === lumo.ClanInfo.ClanId;

/** Whole seconds from now. */
export const secondsUntil = (time: number): number => Math.floor(time - lumo.Utils.getServerTimeMill() / 1000);

/** The server tells when a seat ends; the player reads how long it has been held. */
export function heldFor(occeuped_time: number): string {
  const longest = contestSetting('LandMark_Auto_Get_Off_Time');
  return lumo.TimeUtil.FormatTime(Math.max(0, longest - Math.max(0, secondsUntil(occeuped_time))), 3);
}
