/*
 * Fills the rows of the stock lists. dataChanged writes what the rows have in common from the
 * config and StockData, then hands the record to showOwn, where each kind adds its part: holding
 * and gain in one, bottom price and watch button in the other. A tap opens the stock's view or
 * sends a request; the row does not change its record itself, but leaves that to StockModule when
 * the answer comes.
 */
import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import { SecretarySkill } from '../../../core/shared/secretaryTypes.ts';
import { notify, text } from '../../../core/words.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import { ConfigStock } from '../ConfigStock.ts';
import { bottomPrice, wireScale } from '../prices.ts';
import { StockCommand } from '../StockCommand.ts';
import { StockData, type StockRecord } from '../StockData.ts';
import { StockModule } from '../StockModule.ts';
import { fallColour, listedPrice, riseColour, type StockPriceBar } from './StockPriceBar.ts';

const [GAIN, HIGH, LOW, HELD, OPENS_AT] = [100003, 100004, 100005, 100007, 100008];
const BUYS_AT = 99108;
/** And one further for a stock that is followed. */
const FOLLOW = 99151;

/** A stock with its price between the ends of its range. */
abstract class StockRow extends ListItemRenderer<StockRecord> {
  declare Icon: Image;
  declare NameText: Label;
  declare MinText: Label;
  declare MaxText: Label;
  declare bar: StockPriceBar;

  protected override dataChanged(): void {
    // A row can be without data, and then it keeps what it last showed.
    if (!this.data) return;
    const { stock_id } = this.data;
    const { PriceMin, PriceMax } = ConfigStock.GetConfig(stock_id);
    this.Icon.source = StockData.iconOf(stock_id);
    this.NameText.text = StockData.nameOf(stock_id);
    this.MinText.text = text(LOW) + lumo.NumberUtil.ConvertNumberDegree(PriceMin, 1);
    this.MaxText.text = text(HIGH) + lumo.NumberUtil.ConvertNumberDegree(PriceMax, 1);
    this.bar.show(this.data);
    this.showOwn(this.data);
  }

  protected abstract showOwn(stock: StockRecord): void;

  protected openStock(): void {
    if (this.data) notify(StockCommand.StockView, this.data.stock_id);
  }
}

/** With the player's holding and what it has gained. */
export class StockListItem extends StockRow {
  static readonly GREEN = riseColour;
  static readonly PINK = fallColour;

  declare GainText: Rich;
  declare RetainText: Label;
  declare UnOpenText: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('stock', 'StockListItemNSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    // The whole row opens the stock here; in StockAutoBottomItem only the icon does, since that
    // row has a button of its own.
    this.tap(this, this.openStock);
  }

  protected showOwn({ stock_id, hold_number, total_cost }: StockRecord): void {
    const isOpen = StockData.IsOpen(stock_id);
    this.GainText.visible = this.RetainText.visible = isOpen;
    this.UnOpenText.visible = !isOpen;
    // A closed stock keeps its prices but is dimmed, and the level it opens at takes the place of
    // the gain.
    this.Icon.alpha = this.bar.alpha = isOpen ? 1 : 0.55;
    this.UnOpenText.text = text(OPENS_AT, ConfigStock.GetConfig(stock_id).OpenLevel);

    // A holding without a cost counts as none, so its gain is 0 and not its whole value. Otherwise
    // 200 units that cost 48000, listed at 5.2, give 200 × 520 - 48000 = 56000, in hundredths like
    // total_cost.
    const held = total_cost > 0 ? hold_number : 0;
    // In whole hundredths: a product of fractions can fall just short of the true sum.
    const gain = held && held * Math.round(listedPrice(stock_id) * wireScale) - total_cost;
    const { ConvertNumberCommon, getColorStr } = lumo.Utils;
    const shown = ConvertNumberCommon(gain);
    this.RetainText.text = text(HELD) + ConvertNumberCommon(held);
    // Only a gain is given a plus sign here; a loss is just coloured, and zero stays plain.
    this.GainText.text =
      text(GAIN) +
      (gain > 0 ? getColorStr(`+${shown}`, riseColour) : gain < 0 ? getColorStr(shown, fallColour) : shown);
  }
}

/** With the price at which the secretary would buy, and the button that has her watch it. */
export class StockAutoBottomItem extends StockRow {
  declare background: Image;
  declare txt_price: Rich;
  declare txt_btn: ComButton;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('stock', 'StockAutoBottomItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tap(this.Icon, this.openStock, { spring: true });
    this.tap(this.txt_btn, this.toggle);
  }

  /** For the row that stands outside the list. */
  setDatas(stock: StockRecord): void {
    this.data = stock;
  }

  protected showOwn({ stock_id, follow }: StockRecord): void {
    this.background.source = follow ? 'FCommon_ListItemSelBg2_png' : 'FCommon_ListItemBg_png';
    // follow is 0 or 1 and so picks text 99151 or 99152; another number would bring up an
    // unrelated text.
    this.txt_btn.text = text(FOLLOW + follow);
    const price = bottomPrice(ConfigStock.GetConfig(stock_id));
    this.txt_price.text = text(BUYS_AT) + lumo.Utils.getColorStr(lumo.Utils.currencyForamt(price), riseColour);
  }

  private toggle(): void {
    // The record is read at the tap, so the choice between following and stopping goes by its
    // present flag. Without the skill neither request is sent.
    const { stock_id, follow } = this.data!;
    if (!lumo.SecretaryData.isOpenSkill(SecretarySkill.Stock)) {
      lumo.FailGuideUtil.Instance.Show(lumo.FailGuideType.SecretaryNoHaveStock);
    } else if (follow) {
      StockModule.GReqAssistantStockCancel(stock_id);
    } else {
      StockModule.ReqSetStockBottom(stock_id);
    }
  }
}
