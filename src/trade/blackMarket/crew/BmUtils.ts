import type { StaffModel } from '../../../staff/model/StaffModel.ts';

const BEFORE_FIRST_SLOT = 500000;

/** The position code of a slot of the crew. */
export const crewPost = (slot: number): number => BEFORE_FIRST_SLOT + slot;

export class BmUtils {
  /** The sailor whose place is being handed over. */
  static EditTeamTempData: StaffModel | null = null;
}
