import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';

interface PrizeRow {
  /** Under the prizes. */
  tray: Image;
  rewardGroup: Group;
}

const [PLAIN, QUIET] = [0xffffff, 0xcdbfa8];

/** Prizes that wait to be claimed lie in the light, those still to be won on the colour of their event; taken ones fade. */
export function lightTray({ tray, rewardGroup }: PrizeRow, state: 'short' | 'due' | 'taken', colour: number): void {
  tray.source = state === 'due' ? 'FActivityHub_TrayLit_png' : 'FActivityHub_Tray_png';
  tray.tint = { short: colour, due: PLAIN, taken: QUIET }[state];
  rewardGroup.alpha = state === 'taken' ? 0.6 : 1;
}
