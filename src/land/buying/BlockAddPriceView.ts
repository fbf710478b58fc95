/*
 * Lets the player choose an amount of cash to put into a block and shows what a takeover would
 * then cost. The worth comes from the server first; it is kept in `valuation`, and the slider
 * stays hidden until then. Moving the slider redraws the amount and the takeover price, and
 * confirming checks the purse, sends the request and asks for the worth anew, which sets the
 * slider's range again.
 */
import { MoneyEvent } from '../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { Config } from '../../core/tables/Config.ts';
import type { TileGID } from '../../core/TileGID.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { SelectProgress } from '../../ui/bars/SelectProgress.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { LocationTip } from '../../ui/icons/LocationTip.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { BlockPreview } from '../block/BlockPreview.tsx';

const ADDED = 599054;

/** Puts cash into an own block, so that it is dearer to take over. */
export class BlockAddPriceView extends BasePanel<TileGID> {
  declare locationTip: LocationTip;
  declare preview: BlockPreview;
  declare BlockWorth: Label;
  declare TotalPrice: Label;
  declare SltProgress: SelectProgress;
  declare ConfirmBtn: ComButton;

  /**
   * Null until the first answer. Until then offerAmounts does nothing, showAmount counts the worth
   * as 0, and a tap on the button asks for the worth again instead of paying.
   */
  private valuation: number | null = null;

  constructor(private readonly tile: TileGID) {
    super(tile);
    this.initApp('sceneOper/BlockAddPriceSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { mapType, col, row, serverId } = this.tile;
    this.locationTip.setTip(mapType, col, row, serverId);
    this.preview.show(lumo.BlockData.getBlockData(this.tile)?.buildings ?? [], true);
    // The tip is written by showAmount with the cash sign and colour, so the slider must not
    // overwrite it with a text of its own.
    this.SltProgress.canAutoChangeTipText(false);
    this.SltProgress.addChangeCallBack(this.showAmount, this);
    this.tap(this.ConfirmBtn, this.confirm);
    this.hear(lumo.MenuCommand.UPDATEINFO, this.offerAmounts);
    this.askWorth();
  }

  /**
   * The slider may stand between whole numbers; rounding down keeps the amount shown and the
   * amount sent the same.
   */
  private get amount(): number {
    return Math.floor(this.SltProgress.getValue());
  }

  private askWorth(): void {
    const asked = lumo.SceneOperModel.getLandInfo(this.tile);
    asked.for(this, { shows: ({ land_valuation }) => this.showWorth(land_valuation) });
  }

  private showWorth(valuation: number): void {
    this.valuation = valuation;
    this.BlockWorth.text = lumo.Utils.ConvertNumberCommon(valuation);
    this.offerAmounts();
  }

  /** As much as the purse holds. */
  private offerAmounts(): void {
    if (this.valuation === null) return;
    const least = Number(Config.SystemScroll.Land_Capital_Add_Min.Value);
    const most = Number(Config.SystemScroll.Land_Capital_Add_Max.Value);
    const cash = lumo.RoleData.Cash;
    // With a least of 100 and a most of 1000, a purse of 400 offers 100 to 400. A purse of 50
    // cannot pay even the least, so the full 100 to 1000 is offered rather than a range whose end
    // lies below its start; MoneyCheck then deals with the shortage in confirm.
    this.SltProgress.offer(least, cash < least ? most : Math.min(most, cash), least);
    this.SltProgress.visible = true;
    this.showAmount();
  }

  private showAmount(): void {
    const { Utils } = lumo;
    const rate = Number(Config.ForcedBuySystem.ForcedBuy_Need_Cash.Value);
    // The rate counts in thousandths: a worth of 10000 with 500 added at a rate of 1500 gives
    // 10500 * 1500 / 1000 = 15750.
    this.TotalPrice.text = Utils.ConvertNumberCommon(Math.floor((((this.valuation ?? 0) + this.amount) * rate) / 1000));
    this.SltProgress.setTipText(
      `${Utils.getRichCash()}<color=#4d6d7c>${Utils.ConvertNumberCommon(this.amount)}</color>`,
    );
  }

  private confirm(): void {
    if (this.valuation === null) return this.askWorth();
    // Read once, so that the sum checked is also the sum sent, even if the slider moves in
    // between.
    const { amount } = this;
    lumo.MoneyManager.MoneyCheck(MoneyTypeConfig.MTC_CASH, amount, MoneyEvent.LandCapitalAdd, () => {
      lumo.SceneOperModel.BlockAddPriceReq(this.tile, amount).for(this, () => {
        lumo.MessageTip.AddMessageInfo2Tag(ADDED);
        this.SltProgress.isSet = false;
        this.askWorth();
      });
    });
  }
}
