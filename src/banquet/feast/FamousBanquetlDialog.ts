/*
 * Shows the rules of the drinking game in nine labels, above a button that goes back through
 * UpManager's history.
 */
import { text } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';

/**
 * The first of nine ids in a row, up to 725260. The order of the labels in onCreate decides which
 * rule each one gets: RuleLabel has 725252, RuleLabel0 has 725253, so moving a label there moves
 * its rule.
 */
const FIRST_RULE = 725252;
const AGREE = 741123;

/** How the drinking game goes. */
export class FamousBanquetlDialog extends BasePanel {
  declare RuleLabel: Label;
  declare RuleLabel0: Label;
  declare RuleLabel1: Label;
  declare RuleLabel2: Label;
  declare RuleLabel3: Label;
  declare RuleLabel4: Label;
  declare RuleLabel5: Label;
  declare RuleLabel6: Label;
  declare RuleLabel7: Label;
  declare btn_create: ComButton;

  constructor() {
    super();
    this.initApp('FamousBanquet/FamousBanquetFeastDialogSkin');
  }

  override onCreate(): void {
    super.onCreate();
    [
      ...[this.RuleLabel, this.RuleLabel0, this.RuleLabel1, this.RuleLabel2, this.RuleLabel3],
      ...[this.RuleLabel4, this.RuleLabel5, this.RuleLabel6, this.RuleLabel7],
    ].forEach((label, n) => (label.text = text(FIRST_RULE + n)));
    this.btn_create.text = text(AGREE);
    this.tap(this.btn_create, () => lumo.UpManager.history());
  }
}
