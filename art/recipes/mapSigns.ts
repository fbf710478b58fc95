import { contour } from '../paint/form.ts';
import { buildingSite, closedBlock, soldSign, wildLand } from '../city/landSigns.ts';
import { at, type Svg } from '../paint/svg.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';

const BLOCK = 174;

/** Covers a block; `shown` is how much larger the map shows it, and `high` how far it reaches above the block's middle. */
const onBlock = (shown: number, high: number, draw: () => Svg): Recipe => {
  const [width, height] = [(2 * BLOCK) / shown, (2 * high) / shown].map(Math.round);
  return picture(width, height, () => at(0, height / 2, draw(), 1 / shown));
};

const fence = (isMine: boolean): Svg => {
  const drawing = soldSign(isMine);
  return at(40, 72, contour(drawing, 3, 2.4) + drawing, 1 / 1.2);
};

/** The map shows these without waiting, so they are loaded before it is entered. */
export const landSigns = pictures(
  'Map_chunk',
  {
    mapBlock: onBlock(1.2, 100, wildLand),
    mapUnOpen: onBlock(1.2, 100, buildingSite),
    // The sign turns about its foot when it is planted.
    mapFence: picture(80, 144, () => fence(true)),
    mapFence_Other: picture(80, 144, () => fence(false)),
    mapSuspend: onBlock(1.7, 122, () => closedBlock(false)),
    mapSuspend_Bottom: onBlock(1.7, 122, () => closedBlock(true)),
  },
  { scale: 1.8, scenery: true, soft: true },
);
