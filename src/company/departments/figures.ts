import { departmentYield } from '../../core/shared/departments.ts';
import { inColour, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { colours } from '../../ui/skins/look.ts';

const LEVEL = 600003;
const PERCENT = 740456;
const POST_NAMES = 609000;
const YIELD_NAMES = 604001;
const BUTTONS = 600020;

export const levelText = (level: number): string => text(LEVEL, level);

export const postName = (slot: number): string => text(POST_NAMES + slot - 1);

export const percentText = (perMille: number): string => text(PERCENT, perMille / 10);

/** What a department yields at a level, as its table has it. */
export const yieldAt = (type: number, level: number): number =>
  lumo.DepartmentData.getCfgCompanyDepartment(type, level)?.[departmentYield(type).column] ?? 0;

export const yieldName = (type: number): string => text(YIELD_NAMES + 10 * type);

/** Of a department's buttons; after its features comes the upgrade. */
export const buttonName = (type: number, place: number): string => text(BUTTONS + 100 * type + place);

export function yieldText(type: number, level: number): string {
  const amount = yieldAt(type, level);
  return departmentYield(type).isPerMille ? percentText(amount) : lumo.Utils.ConvertNumberCommon(amount);
}

/** A price in a rich text, in the colour that says whether it can be paid. */
export const priceFigure = (price: number, canPay: boolean) => inColour(price, canPay ? colours.met : colours.unmet);
