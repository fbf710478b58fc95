/*
 * Turns the harbour tab into the warehouse tab: the same list, refresh and flight, but with rows
 * for storing and loading and with its own effects. prepare runs once from the inherited onCreate
 * and asks for the stock if none is known; each refresh then goes through rowsFor, which also sets
 * the look of the tab.
 */
import type { EImageSprite } from '../../anim/images/EImageSprite.ts';
import { Tween } from '../../engine/time/Tween.ts';
import { lumo } from '../../lumo.ts';
import { type FlyingGoods, TradeCommand } from '../TradeCommand.ts';
import { TradeData } from '../TradeData.ts';
import { type Hold, type PortRow, warehouseRows } from './goodsRows.ts';
import { storeCapacity } from './TradeGoodsHeading.ts';
import { TradePortView } from './TradePortView.ts';

/** Moves goods between a boat and the warehouse. */
export class TradeStoreDetail extends TradePortView {
  private eHaloSprite!: EImageSprite;

  /**
   * Does not call the inherited version, so this tab hears nothing of cash, purchases or
   * smuggling.
   */
  protected override prepare(): void {
    const { Eff_BuyGoods, Eff_HaloPaleBlue } = lumo.ImageEffectType;
    this.m_pSpirte = this.spriteAround(this.grpBurst, Eff_BuyGoods, 1.5);
    this.eHaloSprite = this.addSprite(Eff_HaloPaleBlue, this.Group_Halo, { scale: 0.8 });
    this.hear(TradeCommand.REFRESH_TRADE_STORE_DETAIL, () => this.onrefresh());
    this.hear(TradeCommand.Anim_Save_Goods, this.playStoring);
    // An empty list may mean an empty warehouse as well as one not yet read, so both are asked
    // for.
    if (!TradeData.store_list.length) TradeData.askStore().for(this, { shows: () => this.onrefresh() });
  }

  protected override rowsFor(hold: Hold): PortRow[] {
    // Full racks stand in it, or the gate is seen.
    this.currentState = TradeData.GetTradeStoreCount() ? 'Store' : '';
    // With room for 100 and 25 stored, 75 is left. warehouseRows treats a result below 0 as no
    // room.
    return warehouseRows(hold, TradeData.GetTradeStoreData(), storeCapacity() - TradeData.GetTradeStoreCount());
  }

  /** The goods rise from the boat, and settle in their row. */
  private playStoring(goods: FlyingGoods): void {
    const { ImageEffect, NTweenAction } = lumo;
    const [row, boat] = this.beginFlight(goods);
    const [flying, halo] = [this.Eff_Group_Goods, this.Group_Halo];
    for (const group of [flying, this.grpBurst]) Object.assign(group, { x: boat.x, y: boat.y });
    ImageEffect.setIsReverse(this.m_pSpirte, true);
    ImageEffect.setFramesToHold(this.m_pSpirte, 3);
    ImageEffect.runAction(this.m_pSpirte);

    // Only the icon flies; the background returns on landing, before endFlight hides the whole
    // group.
    this.Eff_GoodsBg.visible = false;
    const track = NTweenAction.create(flying).set().scaleTo(0).wait(10);
    track
      .next(20)
      .scaleTo(200)
      .orderToY(boat.y - 100);
    // The results of these calls are dropped, since the track gathers its steps in place until
    // play.
    track.next(50).scaleTo(100).orderTo(row.x, row.y);
    track.play(() => {
      this.Eff_GoodsBg.visible = true;
      this.endFlight();
    });

    Tween.removeTweens(Object.assign(halo, { x: row.x, y: row.y }));
    // Hidden until its action runs, or the halo would stand in the row before the goods arrive.
    this.eHaloSprite.visible = false;
    const glow = NTweenAction.create(halo).set().scaleTo(100).wait(50);
    glow.call(() => ImageEffect.runAction(this.eHaloSprite));
    glow.wait(100).next(115).scaleTo(10);
    glow.play(() => (halo.visible = false));
    this.m_pPortTopInfo.doBoatAnim(false);
  }
}
