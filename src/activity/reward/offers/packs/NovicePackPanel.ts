/*
 * Shows the stage that the player has reached on the ladder of packs. It keeps no progress of its
 * own: stage and state are read from `ConfigBuyGift` each time, and `PackPanel` does the drawing,
 * ordering and claiming with them.
 */
import { rich } from '../../../../core/words.ts';
import { lumo } from '../../../../lumo.ts';
import { closeWindow } from '../../../../ui/panel/closeWindow.ts';
import { PackPanel } from './PackPanel.ts';
import { type PackPrize, prizesOf } from './packPrizes.ts';
import { PackState } from './PackState.ts';

const CAR = { title: 731623, content: 731624 };
const EXTRA_TIME = 731625;

/** The pack that the player has come to: the novice pack, as long as it is offered. */
export class NovicePackPanel extends PackPanel {
  static get m_packStage(): number {
    return lumo.ConfigBuyGift.m_packStage;
  }

  static get m_packState(): number {
    return lumo.ConfigBuyGift.m_packState;
  }

  constructor() {
    super();
    this.initApp('activity/NovicePackPanelSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.every(1000, () => {
      // The extra gold counts down, and goes.
      if (this.packStage === 0 && this.m_giftList.items.some(({ isExtra }) => isExtra))
        this.m_giftList.items = this.prizes;
    });
  }

  protected get packStage(): number {
    return NovicePackPanel.m_packStage;
  }

  protected get packState(): PackState {
    // `received` cannot occur here, because a received stage is passed over at once.
    return NovicePackPanel.m_packState === 1 ? PackState.bought : PackState.open;
  }

  private get extraTime(): number {
    const { oneYuanLeftTime, oneYuanResTime } = lumo.ConfigBuyGift;
    // Counts down from the last answer: 60 told and 45 gone by leaves 15, and it stops at 0.
    return Math.max(0, oneYuanLeftTime - (lumo.Utils.getServerTime() - oneYuanResTime));
  }

  protected get prizes(): PackPrize[] {
    const { row, extraTime, packStage: stage } = this;
    if (!row) return [];
    const isExtra = stage === 0 && extraTime > 0;
    const { bindingGold } = isExtra ? row.ExtraReward : row.Content;
    const prizes = prizesOf(stage, { ...row.Content, bindingGold }, CAR);
    if (isExtra && bindingGold) {
      // Relies on `prizesOf` putting the gold first.
      Object.assign(prizes[0], { isExtra, content: rich(EXTRA_TIME, lumo.Utils.formatTime(extraTime)) });
    }
    return prizes;
  }

  override onrefresh(): void {
    super.onrefresh();
    // Past the last stage the last pack stays on show, but without a button.
    this.m_comBtn.visible = lumo.ConfigBuyGift.hasGift();
  }

  protected markBought(): void {
    lumo.ConfigBuyGift.m_packState = 1;
  }

  protected received(stage: number): void {
    // The server may have told of the next stage already.
    if (this.packStage === stage) lumo.ConfigBuyGift.enterNextStage();
    closeWindow(this);
    lumo.MenuBtnData.RemoveBtn('BuyGift');
  }
}
