import { lumo } from '../../lumo.ts';
import type { UpgradeCom } from '../../ui/upgrade/UpgradeCom.ts';

const INK = '#3A4672';
/** Takes back the room that a hidden title keeps. */
const WITHOUT_TITLE = -46;

export function dropTitle(block: UpgradeCom): void {
  block.hideTitle();
  block.setLeftTopSpan(20, WITHOUT_TITLE, 20);
}

export const inInk = (line: string): string => lumo.Utils.getColorStr(line, INK);

/** `wayOut` is taken when the player taps that a condition is not met. */
export function addCondition(block: UpgradeCom, line: string, isMet: boolean, wayOut?: () => void): void {
  block.addReachListener((go?: () => void) => go?.(), block);
  const row = block.appendItem(inInk(line), isMet, true, true, wayOut, !isMet && Boolean(wayOut));
  // There is room for one line.
  row.m_pInfoLbl.fit = 'shrink';
}
