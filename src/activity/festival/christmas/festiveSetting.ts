import { lumo } from '../../../lumo.ts';

/** Of the trees that stand in the city at Christmas. */
export const festiveSetting = (key: string): number => Number(lumo.Config.FestivalActivitySystem[key]?.Value ?? 0);
