/*
 * The common part of the gift and draw rows: it fills the name and rewards of the koi. The labels
 * for entrants and winners are declared here but worded by the subclasses, which must call
 * `super.dataChanged()` first.
 */
import { ListItemRenderer } from '../../../../core/ListItemRenderer.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import { lumo } from '../../../../lumo.ts';
import type { KoiPrize } from '../../../../net/messages.ts';

/** What every row of a koi prize shows. */
export abstract class KoiItem extends ListItemRenderer<KoiPrize> {
  declare lblKoi: Label;
  declare koiRewards: Group;
  declare lblJoined: Label;
  declare lblWinners: Label;

  protected override childrenCreated(): void {
    super.childrenCreated();
    lumo.ActivityReItem.explainIn(this, this.koiRewards);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    this.lblKoi.text = this.data.koi_name ?? '';
    lumo.ActivityReItem.fill(this.koiRewards, lumo.ActivityData.parseReward(this.data.koi_reward));
  }
}
