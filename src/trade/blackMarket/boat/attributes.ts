/*
 * Turns raw attribute values into what the panels print: shownValue scales and rounds the number,
 * then withUnit formats it and adds the unit.
 */
import { text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import type { Attribute } from '../voyage.ts';

/**
 * An attribute without a unit text gets either a percent sign or nothing from withUnit.
 */
const TEXTS: Record<Attribute, { caption: number; unit?: number }> = {
  Speed: { caption: 690322, unit: 690330 },
  Capacity: { caption: 690323, unit: 690331 },
  Voyage: { caption: 690324, unit: 690332 },
  StaffAddition: { caption: 690325 },
  Lucky: { caption: 690326 },
};

export const captionOf = (name: Attribute): number => TEXTS[name].caption;

/** A table's value as the player reads it: the crew's bonus in whole percent, luck whole. */
export function shownValue(name: Attribute, value: number): number {
  // The table counts in tenths of a percent, and rounding goes up: 25 becomes 3.
  if (name === 'StaffAddition') return Math.ceil(value / 10);
  return name === 'Lucky' ? Math.ceil(value) : value;
}

/**
 * Expects a number that has been through shownValue already; a raw StaffAddition of 25 would read
 * 25% instead of 3%.
 */
export function withUnit(name: Attribute, shown: number): string {
  const { unit } = TEXTS[name];
  return lumo.Utils.ConvertNumberCommon(shown) + (unit ? text(unit) : name === 'StaffAddition' ? '%' : '');
}
