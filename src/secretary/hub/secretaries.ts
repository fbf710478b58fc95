// Who the secretaries are. Each but the player's own brings one skill, by her place in the table.
import { SecretarySkill } from '../../core/shared/secretaryTypes.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { GResAssistantView } from '../../net/messages.ts';

export interface Secretary {
  /** Of her pictures and texts. */
  index: number;
  sex: number;
  skill_id: SecretarySkill;
  have: boolean;
  /** She is the companion. */
  servant: boolean;
  selected: boolean;
  msg: GResAssistantView;
}

/** Where a skill's texts lie among its ten keys. The question for switching off follows that for switching on. */
const SKILL_TEXTS = { effect: 1, about: 2, button: 3, switchOn: 4, switchOff: 5, whileOn: 6 };

export const skillText = (skill: SecretarySkill, which: keyof typeof SKILL_TEXTS): number =>
  9999000 + 10 * skill + SKILL_TEXTS[which];

/** In the order of the strip: the companion, the hired ones as the server lists them, one's own, and the rest. */
export function secretariesOf(msg: GResAssistantView): Secretary[] {
  const companion = msg.secretary_skill_id;
  const order = [companion, ...msg.skill_id, SecretarySkill.None];
  const placeOf = ({ have, skill_id }: Secretary): number => (have ? order.indexOf(skill_id) : order.length + skill_id);
  let skills = 0;
  const all = (lumo.GameConfig.select('SecretarySetting', { PlatformId: 1 }) ?? []).map(({ Index, Sex }): Secretary => {
    const skill_id = Number(Index) === lumo.RoleData.SecretaryID ? SecretarySkill.None : ++skills;
    const have = order.includes(skill_id);
    return { index: Index, sex: Sex, skill_id, have, servant: skill_id === companion, selected: false, msg };
  });
  return all.sort((a, b) => placeOf(a) - placeOf(b));
}

/** Percent, but for the number of briefcases. */
export function skillValue(skill: SecretarySkill): number {
  const value = Number(lumo.GameConfig.selectOne('SecretarySkill', { Type: skill })?.Value ?? 0);
  return skill === SecretarySkill.Reward ? value : value / 10;
}

export const skillLine = (skill: SecretarySkill): string =>
  skill ? text(skillText(skill, 'effect'), skillValue(skill)) : text('secretary.noSkill');

export function traitsOf(index: number): Record<'name' | 'character' | 'hobby', string> {
  const key = 112100 + 10 * index;
  return { name: text(key), character: text(key + 1), hobby: text(key + 2) };
}

/** The day ends at the device's midnight. */
export function hasBriefcase({ have, skill_id, msg }: Secretary): boolean {
  const dayOf = (time: number): string => new Date(time).toDateString();
  const isTaken = dayOf(1000 * msg.get_briefcase_time) === dayOf(lumo.Utils.getServerTimeMill());
  return have && skill_id === SecretarySkill.Reward && !isTaken;
}

export const figureOfSecretary = (index: number): string =>
  `PlayerHalf${lumo.AppConfig.IsChecking ? '1' : ''}_Secretary${index}_png`;
