import { text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import { GiftPanel } from '../../reward/free/GiftPanel.ts';
import { matchRewards } from './MatchRewardItem.ts';

const TEXT = { left: 718517, noneLeft: 718518, canBring: 718519, gotIt: 723640 };

/** All that a single match can bring, and how many more of today do. */
export abstract class MatchRewardTipsView extends GiftPanel {
  constructor() {
    super(undefined);
  }

  /** So many matches of a day bring a reward. */
  protected abstract readonly rewarded: number;
  protected abstract readonly played: number;
  /** Cells of rewards: the random ones, that of a win, that of a defeat. */
  protected abstract cells(): unknown[];

  override onCreate(): void {
    super.onCreate();
    this.scene = 'Evening';
    this.imgGift.source = 'FTeamMatch_Gifts_png';
    this.lblName.text = text(TEXT.canBring);
    const left = this.rewarded - this.played;
    this.m_Tip.text = left > 0 ? text(TEXT.left, left) : text(TEXT.noneLeft);
    // No cars come from a single match.
    const rewards = this.cells().flatMap((cell) => matchRewards({ ...(cell as object), cars: [] }));
    this.showRewards(rewards.map(({ type, typeId, value }) => ({ itemType: type, itemId: typeId, itemCount: value })));
    this.m_Get.text = text(TEXT.gotIt);
    this.tap(this.m_Get, () => lumo.UpManager.history());
  }
}
