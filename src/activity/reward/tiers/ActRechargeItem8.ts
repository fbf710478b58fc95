import { notify } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import { ActRechargeItem3 } from './ActRechargeItem3.ts';

/** A tier of the skills that the staff have learned. */
export class ActRechargeItem8 extends ActRechargeItem3 {
  protected override readonly colour: number = 0x2fa56a;
  protected override words = { below: 724951, due: 724952, progress: 724902 };

  constructor() {
    super('Tiers/ActRechargeItemSkin');
  }

  protected override goAhead(): void {
    notify(lumo.StaffCommand.STAFF_CENTER);
  }
}
