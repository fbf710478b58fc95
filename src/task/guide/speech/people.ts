import { text } from '../../../core/words.ts';
import { resources } from '../../../engine/resource/Resources.ts';
import { lumo } from '../../../lumo.ts';
import { GuidePerson } from '../table/rows.ts';

const NAMES = { [GuidePerson.Investor]: 743903, [GuidePerson.Stranger]: 743904 };

export const secretaryId = (): number => lumo.RoleData.accompanySecID() ?? 1;

export function nameOf(person: GuidePerson): string {
  if (person === GuidePerson.Player) return lumo.RoleData.Nick;
  return person === GuidePerson.Secretary ? lumo.SourceUtils.getSecName(secretaryId()) : text(NAMES[person]);
}

export function portraitOf(person: GuidePerson, dark = false): string {
  const figures: Partial<Record<GuidePerson, string>> = {
    [GuidePerson.Player]: `Role${lumo.RoleData.Head}`,
    [GuidePerson.Secretary]: `Secretary${secretaryId()}`,
  };
  return lumo.IconHelper.getPlayerHalf(figures[person] ?? 'Npc8', dark);
}

/** Whoever soon speaks to each other comes as soon as the line is free. */
export function fetchPair(): void {
  for (const person of [GuidePerson.Player, GuidePerson.Secretary]) {
    for (const isDark of [false, true]) resources.load(portraitOf(person, isDark), () => {}, { priority: 0 });
  }
}
