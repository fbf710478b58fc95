/*
 * Fills one row of the applications: who applies, with rank, income and VIP level, and whether he
 * is ticked. The row decides nothing; a tap is handled by the view, which hands over a new record
 * with the other tick.
 */
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { known } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ConsortiumApplicant } from '../../net/messages.ts';
import type { RoleHead } from '../../ui/icons/RoleHead.ts';

export interface ListedApplicant extends ConsortiumApplicant {
  /**
   * Not part of what the server sends; ConsortiumVerifyView adds it to its own copies.
   */
  is_check: boolean;
}

/** One application, with its tick. */
export class ConsortiumVerifyItem extends ListItemRenderer<ListedApplicant> {
  declare head: RoleHead;
  declare lblName: Label;
  declare lblRank: Label;
  declare lblIncome: Label;
  declare vip: Group;
  declare lblVip: Label;
  declare imgTick: Image;
  declare highlight: Image;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('Consortium', 'ConsortiumVerifyItemSkin');
  }

  protected override dataChanged(): void {
    const applicant = this.data;
    if (!applicant) return;
    const { Utils } = lumo;
    // One flag drives both signs, so they cannot disagree.
    this.highlight.visible = this.imgTick.visible = applicant.is_check;
    // The head gets a copy with hanger_id set to 0, and the applicant's record stays as it is.
    this.head.role = { ...applicant, hanger_id: 0 };
    this.lblName.text = known`${applicant.nick} Lv ${applicant.company_level}`;
    // A rank of 0 or an empty one is shown as a dash.
    this.lblRank.text = applicant.company_run_rank || '–';
    this.lblIncome.text = Utils.ConvertNumberCommon(applicant.yes_income, 0);
    // The VIP group appears from level 1 on, and is hidden at 0.
    this.vip.visible = applicant.vip_level >= 1;
    this.lblVip.text = `VIP ${applicant.vip_level}`;
  }
}
