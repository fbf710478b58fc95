import type { Group } from '../../../engine/display/Group.ts';
import { Component } from '../../../engine/kit/Component.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import type { AnySkin } from '../../../engine/skin/skin.ts';
import { lumo } from '../../../lumo.ts';
import { colours } from '../../../ui/skins/look.ts';
import { ConfigStock } from '../ConfigStock.ts';
import { placeInRange } from '../prices.ts';
import { StockData, type StockRecord } from '../StockData.ts';

export const barWidth = 442;
/** So far the price may stand out over the bar's ends: beyond that the row ends. */
const OVERHANG = 24;
export const [riseColour, fallColour] = ['#209D0F', '#CE6C6C'];

/** The price that the lists show: the guide's where that holds, to one decimal. */
export const listedPrice = (stockId: number): number =>
  lumo.Utils.toFixedNumber(StockData.GetStock(stockId)?.price ?? 0, 1);

/** Where a stock's price stands in its range, and which way it last went. */
export class StockPriceBar extends Component {
  declare thumb_green: Image;
  declare curGroup: Group;
  declare CurText: Label;
  /** Marks the bottom price, where that matters. */
  declare img_arrow: Image;

  constructor() {
    super();
    this.takeUsualSkin();
  }

  protected override usualSkin(): AnySkin {
    return lumo.StockPriceBarSkin;
  }

  set marksBottom(marks: boolean) {
    this.img_arrow.visible = marks;
  }

  show({ stock_id, price_change }: StockRecord): void {
    const price = listedPrice(stock_id);
    const width = Math.max(0, placeInRange(ConfigStock.GetConfig(stock_id), price)) * barWidth;
    const colour = price_change === 1 ? riseColour : price_change === -1 ? fallColour : null;
    this.thumb_green.width = width;
    this.thumb_green.source = colour === fallColour ? 'FCommon_Progress1Red_png' : 'FCommon_Progress1Green_png';
    const { width: size } = this.curGroup;
    this.curGroup.x = Math.max(-OVERHANG, Math.min(barWidth + OVERHANG - size, width - size / 2));
    this.CurText.text = lumo.Utils.toFixed(price, 1);
    this.CurText.textColor = colour ? parseInt(colour.slice(1), 16) : colours.text;
  }
}
