import type { BourseTradeRecord } from '../../../../data/schema/messages.d.ts';
import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import { Utils } from '../../../core/Utils.ts';
import { known, rich } from '../../../core/words.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../ui/pieces/ListBox.tsx';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import { BourseCommand } from '../BourseCommand.ts';
import { BourseData } from '../BourseData.ts';
import { BourseModel } from '../BourseModel.ts';
import { BourseTradeType, LOT } from '../bourseTypes.ts';
import { BourseUtil } from '../BourseUtil.ts';

const TEXT = { bought: 420251, sold: 420252, boughtAsOrdered: 420253, subscribed: 420254 };

/** The player's filled orders, the newest first. */
export class EquityMarketTradeRecord extends BasePanel {
  declare records: ListBox<BourseTradeRecord>;

  constructor() {
    super();
    this.initApp('Bourse/EquityMarketTradeRecordSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.records.rowClass = EquityMarketTradeRecordItem;
    this.hear(BourseCommand.EquityMarketTradeRecordRefresh, (records) => {
      this.records.items = records.toSorted((a, b) => b.time - a.time);
    });
    const tellAnew = (): unknown => this.records.items.length && (this.records.items = [...this.records.items]);
    // Whether a stock is the player's own is part of the story.
    if (!BourseData.ListingInfo) BourseModel.GReqCompanyListingInfo().for(this, { shows: tellAnew });
    BourseModel.GReqBourseExchangeRecord();
  }
}

export class EquityMarketTradeRecordItem extends ListItemRenderer<BourseTradeRecord> {
  declare imgSide: Image;
  declare lblStory: Rich;
  declare lblTime: Label;

  constructor() {
    super();
    this.skinName = Utils.getAppSkin('Bourse', 'EquityMarketTradeRecordItemSkin');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    this.imgSide.source = this.data.type === BourseTradeType.Sell ? 'FBourse_Sold_png' : 'FBourse_Bought_png';
    this.lblStory.text = storyOf(this.data);
    this.lblTime.text = Utils.dateFormat('yyyy-MM-dd hh:mm:ss', this.data.time);
  }
}

function storyOf({ type, difference_status, stock_price, num, stock_name, stock_code }: BourseTradeRecord): string {
  const price = BourseUtil.ConvertPrice(stock_price);
  const [lots, amount] = [num / LOT, price * num].map((figure) => Utils.ConvertNumberCommon(figure));
  const isSale = type === BourseTradeType.Sell;
  if (isSale && stock_code === BourseData.ListingInfo?.stock_code) return rich(TEXT.subscribed, price, lots, amount);
  const story = isSale ? TEXT.sold : difference_status === 0 ? TEXT.boughtAsOrdered : TEXT.bought;
  return rich(story, price, lots, known`${stock_name} (${stock_code})`, amount);
}
