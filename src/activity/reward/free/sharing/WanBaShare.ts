import { text } from '../../../../core/words.ts';
import { lumo } from '../../../../lumo.ts';
import { tableRewards } from '../entries.ts';
import { GiftPanel } from '../GiftPanel.ts';
import { WanBaShareType } from './WanBaShareType.ts';

const TEXT = { claim: 722605, level: 722801, tip: 722802, share: 722803, building: 722804 };
const OPENING: Record<number, number> = { [WanBaShareType.Investment]: 722811, [WanBaShareType.BuildingShop]: 722812 };
const [BUILDING_NAMES, FIRST_BUILDING] = [500300, 2000];

/** A moment that can be shared, or (`Finish`) was, so that its reward waits. */
export interface ShareOffer {
  Type: number;
  /** The company's level, or the building's type. */
  Condition: number;
  Finish: boolean;
}

function occasion({ Type, Condition }: ShareOffer): string {
  if (Type === WanBaShareType.Company) return text(TEXT.level, Condition);
  if (Type !== WanBaShareType.Building) return text(OPENING[Type]);
  return text(TEXT.building, text(BUILDING_NAMES + Condition - FIRST_BUILDING));
}

/** Invites the player to share a great moment, and then to claim the reward. */
export class WanBaShare extends GiftPanel<ShareOffer | ShareOffer[]> {
  private offer!: ShareOffer;

  override onCreate(): void {
    super.onCreate();
    const { ActivityCommand, AppConfig } = lumo;
    this.scene = 'Dawn';
    this.imgGift.source = 'FFreeRewards_Share_png';
    this.tap(this.m_Get, this.act);
    this.hear(ActivityCommand.WanBaShareRefresh, (offer) => this.showOffer(offer));
    this.hear(ActivityCommand.WanBaShareClose, () => this.showNext());
    this.atEnd(() => Object.assign(AppConfig, { shareType: null, condition: undefined }));
    this.keepGuideAway();
    this.showNext();
  }

  /** Of a list the last comes first, and is taken off it. */
  private showNext(): void {
    const { viewData } = this;
    const next = Array.isArray(viewData) ? viewData.pop() : this.offer ? undefined : viewData;
    if (next) this.showOffer(next);
    else lumo.UpManager.close();
  }

  private showOffer(offer: ShareOffer): void {
    this.offer = offer;
    const { Type, Condition, Finish } = offer;
    this.canLeave = !Finish;
    this.lblName.text = occasion(offer);
    this.m_Tip.text = text(TEXT.tip);
    this.m_Get.currentState = Finish ? 'Yellow' : 'Blue';
    this.m_Get.text = text(Finish ? TEXT.claim : TEXT.share);
    this.showRewards(tableRewards(lumo.GameConfig.selectOne('ShareReward', { Type, Condition })?.Reward));
  }

  private act(): void {
    const { ActivityData, AppConfig, SourceUtils } = lumo;
    const { offer } = this;
    const { Type, Condition, Finish } = offer;
    if (Finish) {
      // Whatever the server says, nobody is held by a reward that does not give way to the next.
      const free = (): void => {
        if (this.offer === offer) this.canLeave = true;
      };
      ActivityData.WanBaShowShare(Type, Condition, 1)?.for(this, { free });
      return;
    }
    const kind = Object.entries(WanBaShareType).find(([, type]) => type === Type);
    Object.assign(AppConfig, { shareType: kind?.[0] ?? null, condition: Condition });
    if (SourceUtils.isWanBaOrWeiXin() && AppConfig.OPEN_DATA) AppConfig.showShareMenu?.();
  }
}
