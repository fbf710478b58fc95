/*
 * Fills the shared upgrade card for a department. SetData works out the gain from the table rows
 * of the old and the new level, hands it to the card and then puts its own pictures in place. The
 * overridden hooks add the sounds and run the caller's callback before closing. SetData has to
 * come first, because playWordAnimation reads the gains it stores.
 */
import { departmentYield } from '../../core/shared/departments.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { type Gain, UpgradeCard } from '../upgrade/UpgradeCard.ts';

const TITLE = 600004;
/**
 * Names lie ten apart by department type: type 2 reads text 604021.
 */
const FEATURE_NAMES = 604001;
const GAIN_SOUND = 'DepartmentUpgrade-1';
const FANFARE = 'DepartmentUpgrade-2';

/** In the frame of the card's picture. */
const HEAD = { left: -143, right: -143, top: -113, bottom: -44 };
/**
 * Distances from the frame's edges, where a negative one reaches past the edge: the sign begins 98
 * left of the frame and ends 6 below it.
 */
const SIGN = { left: -98, right: 372, top: 280, bottom: -6 };

interface Upgrade {
  type: number;
  new_level: number;
  callback?: (() => unknown) | null;
}

/** A department has risen a level. */
export class EffectDepartmentUpgrade extends UpgradeCard<Upgrade> {
  private gains: Gain[] = [];

  constructor() {
    super('fromLevel25');
  }

  override SetData(upgrade: Upgrade): void {
    this.gains = gainsOf(upgrade);
    this.showCard(lumo.IconHelper.getDepartmentIcon(upgrade.type), text(TITLE), this.gains);
    // Its head stands in the light, with the department's sign at the side.
    Object.assign(this.plate, { source: `FDepartmentRoom_Glad${upgrade.type}_png`, ...HEAD });
    // This comes after showCard, so these places stand over what the card has set.
    Object.assign(this.m_pIcon, SIGN);
    for (const sound of [GAIN_SOUND, FANFARE]) lumo.Sound.fetch(sound);
  }

  protected override onBackingShown(): void {
    lumo.Sound.loadSound(FANFARE, true);
  }

  protected override beforeClose({ callback }: Upgrade): void {
    callback?.();
  }

  protected override playWordAnimation(): void {
    // With no gain there is no row to roll, so its sound is left out.
    if (this.gains.length) lumo.Sound.loadSound(GAIN_SOUND, true);
    super.playWordAnimation();
  }
}

/**
 * Gives one gain or none: the list is empty when either level has no row in the table, or when the
 * yield has not grown.
 */
function gainsOf({ type, new_level }: Upgrade): Gain[] {
  const before = lumo.DepartmentData.getCfgCompanyDepartment(type, new_level - 1);
  const after = lumo.DepartmentData.getCfgCompanyDepartment(type, new_level);
  if (!before || !after) return [];
  const { column, isPerMille } = departmentYield(type);
  // The table's whole numbers roll, and are divided only to be written.
  const write = (value: number): string =>
    isPerMille ? `${Math.round(value) / 10}%` : lumo.Utils.currencyForamt(Math.round(value));
  const amount = after[column] - before[column];
  const name = text(FEATURE_NAMES + 10 * type);
  // For a per mille yield going from 120 to 135, before reads "12%" and the amount of 15 reads
  // "+1.5%". Only the amount carries the plus sign.
  return amount > 0 ? [{ name, before: write(before[column]), amount, write: (value) => `+${write(value)}` }] : [];
}
