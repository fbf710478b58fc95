import { text } from '../../../../core/words.ts';
import { ActivityItem } from '../../../notice/ActivityItem.ts';

const TEXT = { level: 732051, names: 732060 };

export interface RushLevel {
  /** The level. */
  SubType: number;
  type: number;
  isSelect: boolean;
  /** A pack waits to be claimed. */
  isShowRedPoint: boolean;
}

/** One pack of the rush buy, to be chosen. */
export class ActivityRushBuyItem extends ActivityItem<RushLevel> {
  protected override dataChanged(): void {
    if (!this.data) return;
    const { SubType, isSelect, isShowRedPoint } = this.data;
    this.Group_Select.visible = isSelect;
    this.redSpot.visible = isShowRedPoint;
    this.Img_Icon.source = `FActivity_RushBuy_Type_${SubType}_png`;
    this.Lbl_Title.text = text(TEXT.level, text(TEXT.names + SubType));
  }
}
