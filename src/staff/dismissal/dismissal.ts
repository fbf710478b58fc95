import { MoneyEvent } from '../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { Config } from '../../core/tables/Config.ts';
import { rich, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { StaffModel } from '../model/StaffModel.ts';
import { StaffUtil } from '../model/StaffUtil.ts';

/** Their severance pay. */
export function severanceOf(staff: readonly StaffModel[]) {
  const amount = staff.reduce((sum, { level }) => sum + (Config.StaffLevel[level]?.FireSilver ?? 0), 0);
  return { money: MoneyTypeConfig.MTC_SILVER, amount, reason: MoneyEvent.StaffFire };
}

/** Says what it costs, and dismisses them if the player agrees. */
export function askToDismiss(staff: readonly StaffModel[]): void {
  const { money, amount, reason } = severanceOf(staff);
  if (!lumo.MoneyManager.MoneyCheck(money, amount, reason)) return;
  const question =
    staff.length === 1
      ? rich('staff.fire.askOne', StaffUtil.nameOf(staff[0]), amount)
      : rich('staff.fire.askSeveral', staff.length, amount);
  const warning = staff.some((one) => StaffUtil.isTeamMember(one)) ? `\n${text('staff.fire.teamWarning')}` : '';
  const staffIds = staff.map(({ staff_id }) => staff_id);
  lumo.UpManager.dialog(question + warning, (agreed) => agreed && lumo.StaffModule.fire(staffIds));
}
