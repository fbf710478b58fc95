import { lumo } from '../../lumo.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';

/** A line of a battle report, as its skin shows it. */
export class EffectBattleReportItem extends CComponent {
  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('effects', 'Battle/BattleReportItemSkin');
  }
}
