/*
 * Takes its claim from `ActRechargeItem3` and changes the colour, the texts, the skin and where a
 * player who is short is sent.
 */
import { notify } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import { ActRechargeItem3 } from './ActRechargeItem3.ts';

/** A tier of the pieces that were researched. */
export class ActRechargeItem4 extends ActRechargeItem3 {
  protected override readonly colour: number = 0x1f9fa6;
  protected override words = { below: 722404, due: 722405, progress: 722403 };

  constructor() {
    super('Tiers/ActRechargeItemSkin');
  }

  protected override goAhead(): void {
    notify(lumo.DevelopmentCommand.DevelopmentResearchPanel, undefined);
  }
}
