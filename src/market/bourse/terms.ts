// How the listing and the titles tell what a step needs and what it brings.
import { NumberUtil } from '../../core/NumberUtil.ts';
import { UIColorTypeStr } from '../../core/shared/uiStyles.ts';
import { markup, text } from '../../core/words.ts';
import type { Markup, TextKey, TextValue } from '../../core/words.ts';
import type { UpgradeCom } from '../../ui/upgrade/UpgradeCom.ts';

export type Condition = readonly [line: string, isMet: boolean];

const GOLD = '#f7e092';
const BOX = { frame: 76, line: 52 };

export const inGreen = (value: TextValue): Markup => markup`<color=${UIColorTypeStr.Green}>${value}</color>`;

/** For the dark banners. */
export const inGold = (value: TextValue): Markup => markup`<color=${GOLD}>${value}</color>`;

export const perMille = (value: number): string => NumberUtil.ConvertNumberPrecent(value / 10);

/** A value with what the next level adds to it; at the top, the value alone. */
export function rising(
  now: number,
  next: number | undefined,
  write: (value: number) => string = String,
  writeRise = write,
): Markup {
  return next === undefined ? inGreen(write(now)) : markup`${write(now)} + ${inGreen(writeRise(next - now))}`;
}

export function showLines(box: UpgradeCom, title: TextKey, lines: readonly string[]): void {
  box.setTitle(text(title));
  box.clearItems();
  for (const line of lines) box.appendEff(line);
}

/** True when all are met. At the top, `conditions` is the line that says so. */
export function showConditions(box: UpgradeCom, title: number, conditions: readonly Condition[] | string): boolean {
  const isTop = typeof conditions === 'string';
  showLines(box, title, isTop ? [conditions] : []);
  box.height = BOX.frame + BOX.line * (isTop ? 1 : conditions.length);
  if (isTop) return false;
  for (const [line, isMet] of conditions) box.appendItem(line, isMet, true, true, null, false);
  return conditions.every(([, isMet]) => isMet);
}
