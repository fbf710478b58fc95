/*
 * Shows a guest at the feast with the drinks still to go and what a toast or outlasting them
 * brings. Captions are set once in `childrenCreated`. The figures in `dataChanged` join two
 * sources: the guest's own record and the drink table's row for the way they joined.
 */
import type { BanquetDrinker } from '../../../data/schema/messages.d.ts';
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { text } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { RoleHead } from '../../ui/icons/RoleHead.ts';

const TEXT = { unit: 725272, left: 725277, social: 725278, toast: 725279, outlasted: 725280, amount: 725281 };

/** A guest who may be challenged, and what it brings. */
export class FamousBanquetFeastItem extends ListItemRenderer<BanquetDrinker> {
  declare roleHead: RoleHead;
  declare lblName: Label;
  declare lblLeftTitle: Label;
  declare lblLeft: Label;
  declare lblSocialTitle: Label;
  declare lblSocial: Label;
  declare lblToastTitle: Label;
  declare lblToast: Label;
  declare lblDrunkTitle: Label;
  declare lblDrunk: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('FamousBanquet', 'FamousBanquetFeastItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.lblLeftTitle.text = text(TEXT.left);
    this.lblSocialTitle.text = text(TEXT.social);
    this.lblToastTitle.text = text(TEXT.toast);
    this.lblDrunkTitle.text = text(TEXT.outlasted);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { nick, company_level, join_type, drink } = this.data;
    const row = lumo.Config.PartyDrink[join_type];
    // Without a table row there are no figures to show, so this leaves before any part is touched.
    if (!row) return;
    // The guest's record is handed over whole and serves as the role of the head.
    this.roleHead.role = this.data;
    this.lblName.text = `${nick ?? ''}   Lv ${company_level}`;
    // What is left never drops below zero: of a target of 10, 4 drunk leaves 6, and 12 drunk
    // leaves 0.
    this.lblLeft.text = text(TEXT.amount, Math.max(0, row.DrinTarget - drink)) + text(TEXT.unit);
    this.lblSocial.text = text(TEXT.amount, row.DrunkSocialPoint);
    this.lblToast.text = text(TEXT.amount, row.ToastAtmosphere);
    this.lblDrunk.text = text(TEXT.amount, row.DrunkAtmosphere);
  }
}
