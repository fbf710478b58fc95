import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';

interface PrizeRow {
  itemIndex?: number;
  /** Of a stop on a road, beside what stands on it. */
  road?: Image;
  stop?: Group;
  sign?: Group;
  /** On a shelf, beside them. */
  hoard?: Image;
  /** Under the prizes. */
  tray: Image;
  rewardGroup: Group;
}

const HOARDS = 5;
/** The land is seen around what stands on it. */
const EDGE = 10;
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

/** The stops of a road lie by turns at its left and at its right. */
function windRoad({ itemIndex = 0, road, stop, sign }: PrizeRow): void {
  if (!road || !stop || !sign) return;
  const isLeft = itemIndex % 2 === 0;
  road.scaleX = isLeft ? 1 : -1;
  road.x = isLeft ? 0 : road.width;
  [stop.left, stop.right] = isLeft ? [EDGE, null] : [null, EDGE];
  [sign.left, sign.right] = isLeft ? [null, EDGE] : [EDGE, null];
}
