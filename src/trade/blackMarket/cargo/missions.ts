/*
 * Small lookups that the cargo views share, for a mission's table row, its name and its risk.
 */
import { text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';

const GOODS_NAMES = 105200;

/**
 * Level 2 with goods 7 reads the row "2_7".
 */
export const missionRow = (level: number, goods: number) => lumo.Config.NavigationMission[`${level}_${goods}`];

export const cargoName = (goods: number): string => text(GOODS_NAMES + goods);

/**
 * The chance is in tenths of a percent and rounds up: 125 gives 13%.
 */
export const pirateRisk = ({ PirateChance }: { PirateChance: number }): string => `${Math.ceil(PirateChance / 10)}%`;
