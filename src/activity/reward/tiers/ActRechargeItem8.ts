import { notify, rich } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import type { FestivalTier } from './ActRechargeItem.ts';
import { ActRechargeItem3 } from './ActRechargeItem3.ts';
import { tinted } from './progress.ts';

/** A tier of the skills that the staff have learned. */
export class ActRechargeItem8 extends ActRechargeItem3 {
  protected override words = { below: 724951, due: 724952, progress: 724902 };

  protected override goAhead(): void {
    notify(lumo.StaffCommand.STAFF_CENTER);
  }

  protected override progress({ spend_sum, condition }: FestivalTier): string {
    return rich(
      this.words.progress,
      tinted(spend_sum >= condition, Math.min(spend_sum, condition)),
      tinted(spend_sum >= condition, condition),
    );
  }
}
