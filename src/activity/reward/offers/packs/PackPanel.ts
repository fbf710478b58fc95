/*
 * Draws one stage of the paid packs and runs its button through buying and claiming. Subclasses
 * say which stage and state count, which prizes to list, and what to do once the pack is bought or
 * received. The window draws at once from what is known, asks for the list of packs, and draws
 * again when `RefreshNovicePackPanel` is heard.
 */
import { IGoldType } from '../../../../core/shared/paidGoods.ts';
import type { Row } from '../../../../core/tables/Config.ts';
import { text } from '../../../../core/words.ts';
import type { Image } from '../../../../engine/kit/Image.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import { lumo } from '../../../../lumo.ts';
import { ConfigProto } from '../../../../net/ConfigProto.ts';
import { request } from '../../../../net/request.ts';
import type { ComButton } from '../../../../ui/controls/ComButton.ts';
import { BasePanel } from '../../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../../ui/pieces/ListBox.tsx';
import type { PackPrize } from './packPrizes.ts';
import { hasRoomFor } from './packPrizes.ts';
import { PackState } from './PackState.ts';

const TEXT = { buy: 731697, claim: 731698, claimed: 731699 };

/** One stage of the paid packs: what it holds, what it costs, and a button that first buys and then claims it. */
export abstract class PackPanel<D = unknown> extends BasePanel<D> {
  declare m_giftList: ListBox<PackPrize>;
  declare m_comBtn: ComButton;
  declare m_imgBg: Image;
  declare m_bitOne: Label;
  declare m_bitNum0: Label;
  declare m_bitNum1: Label;
  declare lblName: Label;
  declare lblValue: Label;

  override onCreate(): void {
    super.onCreate();
    this.tap(this.m_comBtn, this.act);
    // The answer to the list of packs sends this without an argument and so only redraws. A true
    // value makes the panel look whether its own pack was paid for.
    this.hear(lumo.ActivityCommand.RefreshNovicePackPanel, (isPaid) => {
      if (isPaid && this.isPaidFor) this.markBought();
      this.onrefresh();
    });
    this.onrefresh();
    lumo.ConfigBuyGift.requestGifList();
  }

  protected abstract get packStage(): number;
  protected abstract get packState(): PackState;
  protected abstract get prizes(): PackPrize[];
  /** The pack can be claimed, though the server has not told its state yet. */
  protected abstract markBought(): void;
  protected abstract received(stage: number): void;

  /** The list of paid goods also comes after other payments, and when the mall first asks for it. */
  private get isPaidFor(): boolean {
    const goods = lumo.ConfigBuyGift.getGiftIndex(IGoldType.gift, this.packStage);
    // Looks for this pack's own goods in the list, and only while the pack is open, so a bought or
    // received one is never set back.
    return this.packState === PackState.open && Boolean(lumo.MallData.rechargeList?.[goods]);
  }

  /** Past the last stage the last one stays. */
  protected get row() {
    const { ConfigBuyGift } = lumo;
    // With 7 stages, a player at stage 7 still gets row 6.
    return ConfigBuyGift.getGiftById(Math.min(this.packStage, ConfigBuyGift.getGiftNumber() - 1));
  }

  override onrefresh(): void {
    const { ConfigBuyGift } = lumo;
    const stage = Math.min(this.packStage, ConfigBuyGift.getGiftNumber() - 1);
    const goods = ConfigBuyGift.getBuySecConfig(IGoldType.gift, stage);
    // Takes the unlimited stage, while picture, name and price use the limited one.
    this.currentState = this.packStage === 0 ? 'one' : 'normal';
    this.m_imgBg.source = `FActivity_Gift_Bg${stage}_jpg`;
    this.showPrice(goods);
    this.lblName.text = text(`offers.pack${stage}`);
    this.lblValue.text = text('offers.worth', this.row?.Value ?? 0);
    this.m_giftList.items = this.prizes;

    // `open` and `held` have no entry, so both fall back to the caption for buying.
    const caption = { [PackState.bought]: TEXT.claim, [PackState.received]: TEXT.claimed }[this.packState as number];
    this.m_comBtn.text = text(caption ?? TEXT.buy);
    this.m_comBtn.changeCurrentState(this.packState === PackState.bought ? 'Yellow' : 'Blue');
    this.m_comBtn.gray = this.packState === PackState.received;
  }

  protected showPrice(goods: Row<'BuyGold'> | undefined): void {
    this.m_bitOne.text = this.m_bitNum0.text = goods ? `¥${goods.Money}` : '';
    this.m_bitNum1.text = goods ? `+${lumo.Utils.ConvertNumberCommon(goods.Gold)}` : '';
  }

  private order(stage: number): void {
    lumo.BuyGoldData.recharge(lumo.ConfigBuyGift.getGiftIndex(IGoldType.gift, stage));
  }

  private act(): void {
    // Both are fixed before the request goes out. The player's stage may move on before the
    // answer, and `received` must get the stage that was claimed.
    const { packStage: stage, packState: state } = this;
    if (state === PackState.received) return;
    const { ConfigBuyGift } = lumo;
    if (state === PackState.open) return this.order(stage);
    // Room is needed for claiming and not for ordering, so a full player can still buy.
    if (!hasRoomFor(ConfigBuyGift.getGiftById(stage)?.Content)) return;
    const fields = { type: IGoldType.gift, sub_type: stage };
    request(ConfigProto.GReqReceiveGift, fields, {
      answered: () => this.received(stage),
      // Gives the request a way to ask for the true states anew.
      reads: () => ConfigBuyGift.requestGifList(),
    });
  }
}
