import { Config } from '../../core/tables/Config.ts';
import { text } from '../../core/words.ts';
import { resources } from '../../engine/resource/Resources.ts';
import { lumo } from '../../lumo.ts';
import type { Milestone } from '../../net/messages.ts';

export enum CompanyPhylogenyType {
  Open,
  Close,
  Next,
}

/** With its place in the history, 1 for the oldest. */
export type NumberedMilestone = Milestone & { pages: number };

export interface HistoryWish {
  state: CompanyPhylogenyType;
  data?: NumberedMilestone;
}

const TEXT = { titles: 410000, descriptions: 412000 };
/** By `ParaConvert`, the family of texts that a value names: none, departments, maps, honour titles. */
const FAMILIES = [0, 601001, 500100, 110000];
const LAST_VALUE = 2;

export const titleOf = ({ type }: Milestone): string => text(TEXT.titles + type);

/** Who was there when it happened; none for a kind that is newer than our photos. */
export function photoOf({ type }: Milestone): string | null {
  const photo = `FCompanyPhoto_${type}_png`;
  return resources.knows(photo) ? photo : null;
}

export const dateOf = ({ happen_time }: Milestone): string => lumo.Utils.dateFormat('yyyy-MM-dd', happen_time);

/** The newest first. */
export const numbered = (milestones: readonly Milestone[]): NumberedMilestone[] =>
  milestones
    .toSorted((a, b) => b.happen_time - a.happen_time)
    .map((milestone, index) => ({ ...milestone, pages: milestones.length - index }));

export function byDay(milestones: readonly NumberedMilestone[]): NumberedMilestone[][] {
  const days: NumberedMilestone[][] = [];
  for (const milestone of milestones) {
    const day = days.at(-1);
    if (day && dateOf(day[0]) === dateOf(milestone)) day.push(milestone);
    else days.push([milestone]);
  }
  return days;
}

/** `write` is `text` for a plain label and `rich` for one that reads mark-up. */
export function describe(milestone: Milestone, write: (key: number, ...values: string[]) => string): string {
  const row = Config.CompanyPhylogeny[milestone.type];
  const family = row && FAMILIES[row.ParaConvert];
  if (!row || family === undefined || row.ConvertOrder > LAST_VALUE) return '';
  const values = [milestone.value_one, milestone.value_two].map((value, index) =>
    index + 1 === row.ConvertOrder ? text(family + Number(value)) : shown(value),
  );
  return write(TEXT.descriptions + milestone.type, ...values);
}

/** A name that only begins with figures is no number. */
function shown(value: string | null): string {
  return /^-?\d+(\.\d+)?$/.test(value ?? '') ? lumo.Utils.ConvertNumberCommon(value) : (value ?? '');
}
