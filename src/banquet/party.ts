import { lumo } from '../lumo.ts';

/** A number of the table `PartySystem`. */
export const party = (key: string): number => Number(lumo.Config.PartySystem[key]?.Value);
