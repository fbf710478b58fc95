import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';

const RATE = 740416;
const SLOTS = 740455;
const PLACE = 599632;

/** A rate in thousandths, as a percentage. */
export const rateText = (perMille: number): string => text(RATE, perMille / 10);

export const slotsText = (free: number): string => text(SLOTS, Math.max(0, free), lumo.BankData.pledgeSlots);

export const placeText = (shopId: number, x: number, y: number): string =>
  text(PLACE, lumo.ConfigBuildingShop.GetAreaNameByBuildingID(shopId), x, y);

/** The bank's small print breaks its lines with the letter n; one inside a word is just a letter. */
export const withBreaks = (print: string): string =>
  print.replace(/[A-Za-z]+/g, (word) => (word === 'n' ? '<br>' : word));
