import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';

interface PrizeRow {
  itemIndex?: number;
  /** Behind a stop. */
  road?: Image;
  /** On a shelf, beside them. */
  hoard?: Image;
  /** Under the prizes. */
  tray: Image;
  rewardGroup: Group;
}

const HOARDS = 5;
const [PLAIN, QUIET] = [0xffffff, 0xcdbfa8];

/** Prizes that wait to be claimed lie in the light, those still to be won on the colour of their event; taken ones fade. */
export function lightTray(row: PrizeRow, state: 'short' | 'due' | 'taken', colour: number): void {
  const { tray, rewardGroup } = row;
  const form = (tray.source as string).replace(/(Lit)?_png$/, '');
  tray.source = `${form}${state === 'due' ? 'Lit' : ''}_png`;
  tray.tint = { short: colour, due: PLAIN, taken: QUIET }[state];
  rewardGroup.alpha = state === 'taken' ? 0.6 : 1;
  windRoad(row);
  if (!row.hoard) return;
  // What is taken has gone from its shelf.
  row.hoard.visible = state !== 'taken';
  const size = Math.min(HOARDS, Math.max(0, row.itemIndex ?? 0) + 1);
  row.hoard.source = (row.hoard.source as string).replace(/\d(?=_png$)/, String(size));
}

/** A road winds: every other bend is seen mirrored. */
function windRoad({ itemIndex = 0, road }: PrizeRow): void {
  if (!road) return;
  const isMirrored = itemIndex % 2 === 1;
  road.scaleX = isMirrored ? -1 : 1;
  road.x = isMirrored ? road.width : 0;
}
