import { isOnView } from '../../core/pageOf.ts';
import { ActivityRewardType } from '../../core/shared/ActivityRewardType.ts';
import { NSActivityType } from '../../core/shared/activityTypes.ts';
import { IGoldType } from '../../core/shared/paidGoods.ts';
import { rich, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import type { NSRow } from './NSActivityBase.ts';
import { PlacePrizes } from './PlacePrizes.ts';

const TEXT = { recharge: 722211, buy: 722212, claim: 722213 };
const { Item, Coin, Car } = ActivityRewardType;
/** So many sizes of packs are told apart. */
const PACKS = 3;
const LOOK = { buy: 'SBlue', claim: 'SYellow' };

/** The pack that he has tapped last, until it is ordered: only once, and no other. */
let wanted: number | null = null;

/** A pack to be bought and claimed, or what a place in a ranking wins. */
export class NSActivityBigItem extends PlacePrizes<NSRow> {
  declare label_tip: Rich;
  declare button: ComButton;
  /** The place. */
  declare hasGet: Group;

  protected readonly kinds = [Item, Coin, Car];

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity', 'NSActivityBigItem');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tap(this.button, this.act);
  }

  protected override dataChanged(): void {
    super.dataChanged();
    if (!this.data) return;
    const { itemType, subType, value } = this.data;
    const isPack = itemType === NSActivityType.recharge;
    this.label_tip.visible = this.button.visible = isPack;
    this.hasGet.visible = !isPack;
    this.currentState = isPack ? 'pack' : '';
    if (!isPack) return;
    this.imgPlate.source = `FWinners_Pack${Math.min(subType, PACKS)}_png`;
    this.label_tip.text = rich(TEXT.recharge, lumo.Utils.ConvertNumberCommon(value));
    const state = lumo.NewServerModule.getNSActivitySingleState(subType - 1);
    if (state > 1) return;
    this.button.changeCurrentState(state ? LOOK.claim : LOOK.buy);
    this.button.text = text(state ? TEXT.claim : TEXT.buy);
  }

  private act(): void {
    const { subType } = this.data!;
    if (this.button.currentState === LOOK.claim) lumo.NewServerModule.GReqNewServerRechargeReward(subType);
    else this.order(subType);
  }

  /** It may be paid for already: payments are made elsewhere, and the news of one may have been lost. */
  private order(subType: number): void {
    const { BuyGoldData, ConfigBuyGift, NewServerModule } = lumo;
    wanted = subType;
    NewServerModule.GReqNewServerRechargePosition().for(
      {},
      {
        answered: () => {
          if (wanted !== subType) return;
          wanted = null;
          const isOpen = NewServerModule.getNSActivitySingleState(subType - 1) === 0;
          if (isOnView(this) && isOpen) BuyGoldData.recharge(ConfigBuyGift.getGiftIndex(IGoldType.nsSingle, subType));
        },
        failed: () => (wanted = null),
      },
    );
  }
}
