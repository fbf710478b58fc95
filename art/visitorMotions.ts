import type { MapMotion } from './landmarkMotions.ts';
import { at, type Svg } from './paint/svg.ts';
import { ghost, godOfWealth, mallet, type WealthAct, witch } from './city/visitors.ts';
import { picture } from './recipe.ts';

type Size = readonly [width: number, height: number];

/** Stands in the middle of its picture, `foot` above the lower edge. */
const caller = ([width, height]: Size, foot: number, size: number, draw: (moment: number) => Svg): MapMotion => ({
  frame: (time) => picture(width, height, () => at(width / 2, height - foot, draw(time), size)),
  scale: 1,
});

/** The scenes show them much larger, and count on these sizes to have them in the middle. */
const GHOST: Size = [346, 420];
const WITCH: Size = [283, 396];
const wealth = (width: number, act: WealthAct): MapMotion =>
  // He fills the screen, with fine lines in his robe.
  ({ ...caller([width, 440], 32, 0.8, (time) => godOfWealth(time, act)), scale: 1.4 });

/** Whoever calls on the player by himself, by the name of the animation. */
export const visitorMotions = new Map<string, MapMotion>([
  ['Eff_GhostWait', caller(GHOST, 32, 0.79, (time) => ghost(time, false))],
  ['Eff_GhostHurt', caller(GHOST, 32, 0.79, (time) => ghost(time, true))],
  ['Eff_Hammer', caller([280, 280], 150, 1, mallet)],
  ['Eff_WitchWait', { ...caller(WITCH, 28, 0.63, (time) => witch(time, false)), scale: 1.4 }],
  ['Eff_WitchWave', { ...caller(WITCH, 28, 0.63, (time) => witch(time, true)), scale: 1.4 }],
  ['Eff_GodOfWealthWait', wealth(408, 'waits')],
  ['Eff_GodOfWealthWave', wealth(422, 'greets')],
  ['Eff_GodOfWealthEnd', wealth(406, 'leaves')],
]);
