import { ActivityRewardType } from '../../core/shared/ActivityRewardType.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { rarityGround } from '../../ui/icons/prizeGround.ts';
import { type Award, PrizeRow } from './PrizeRow.ts';

const VALUABLE = 731807;

export class BriefcaseItemRender extends PrizeRow<Award> {
  protected override dataChanged(): void {
    if (!this.data) return;
    const { item_id, number } = this.data;
    this.show(ActivityRewardType.Item, item_id, number);
    const isValuable = lumo.Config.Briefcase[item_id]?.IsValuable === 1;
    this.item.m_pItemBg.source = rarityGround(isValuable, item_id);
    this.plate.source = isValuable ? 'FBag_PrizeRare_png' : 'FBag_Prize_png';
    if (!isValuable) return;
    this.lbl_name.text = `${lumo.IconHelper.getItemName(item_id)}<color=#CE6C6C>${text(VALUABLE)}</color>`;
  }
}
