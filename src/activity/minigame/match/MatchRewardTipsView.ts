import { text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import { matchRewards } from './MatchRewardItem.ts';

const TEXT = { left: 718517, noneLeft: 718518, canBring: 718519, gotIt: 723640 };
const IN_VIEW = 3;

/** All that a single match can bring, and how many more of today do. */
export abstract class MatchRewardTipsView extends BasePanel {
  declare imgGift: Image;
  declare lblName: Label;
  declare m_Tip: Label;
  declare itemList: Group;
  declare imgLeft: Image;
  declare imgRight: Image;
  declare m_Get: ComButton;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('bag/CompanyLevelGift');
  }

  /** So many matches of a day bring a reward. */
  protected abstract readonly rewarded: number;
  protected abstract readonly played: number;
  /** Cells of rewards: the random ones, that of a win, that of a defeat. */
  protected abstract cells(): unknown[];

  override onCreate(): void {
    super.onCreate();
    this.imgGift.source = 'FTeamMatch_Gifts_png';
    this.lblName.text = text(TEXT.canBring);
    const left = this.rewarded - this.played;
    this.m_Tip.text = left > 0 ? text(TEXT.left, left) : text(TEXT.noneLeft);
    // No cars come from a single match.
    const rewards = this.cells().flatMap((cell) => matchRewards({ ...(cell as object), cars: [] }));
    for (const { type, typeId, value } of rewards)
      this.itemList
        .addChild(new lumo.ActivityShareItem())
        .setData({ itemType: type, itemId: typeId, itemCount: value });
    this.imgLeft.visible = this.imgRight.visible = rewards.length > IN_VIEW;
    this.m_Get.text = text(TEXT.gotIt);
    this.tap(this.m_Get, () => lumo.UpManager.history());
  }
}
