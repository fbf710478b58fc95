// The picture of the road is drawn from the same figures.

export const ROAD = { width: 658, height: 620 };

/** The foot of each mission's name, from the first to the fifth. */
export const PLOTS: readonly [x: number, y: number][] = [
  [120, 610],
  [400, 596],
  [548, 410],
  [200, 368],
  [390, 258],
];
