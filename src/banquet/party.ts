import { figure } from '../core/words.ts';
import { lumo } from '../lumo.ts';

/** "900/4,000". */
export const figuresOf = (...counts: number[]): string => counts.map(figure).join('/');

/** A number of the table `PartySystem`. */
export const party = (key: string): number => Number(lumo.Config.PartySystem[key]?.Value);
