/*
 * Shows an entrance for each of the two auctions and decides whether the player may go in. The
 * page builds its entries once on creation, then asks the server where a bid is pending and
 * whether the assistant is at work. The answer comes back as AUCTION_LIST_REFRESH and only
 * re-marks the rows. A tap goes through the same conditions again before the entrance's command is
 * sent.
 */
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { type Note, notify, rich, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { AuctionAssistantSwitchType, AuctionType } from './auctionTypes.ts';
import { conditionsOf, isAdmitted, lotsOf, openingHours } from './terms.ts';

const TEXT = {
  hours: 740852,
  needsLevel: 740855,
  needsLevelAndVip: 740856,
  modes: 740857,
  bidsElsewhere: 740875,
  stopAssistant: 9999164,
  names: 9999190,
  ok: 720251,
};

interface Entrance {
  auctionType: AuctionType;
  companyLv: number;
  vipLv: number;
  goodsName: string;
  command: Note;
}

/**
 * With auction_type 0 neither entrance is barred; with a bid waiting in one auction, only the
 * other one is.
 */
const bidsElsewhere = (type: AuctionType): boolean => ![0, type].includes(lumo.AuctionData.auction_type);

/** The doors to the two salerooms. */
export class AuctionListView extends BasePanel {
  declare entrances: ListBox<Entrance>;
  declare hours: Rich;

  constructor(data?: unknown) {
    super(data);
    this.initApp('auction/AuctionListSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { AUCTION_SILVER, AUCTION_LUXURY, AUCTION_LIST_REFRESH } = lumo.AuctionCommand;
    const entrances = [
      entrance(AuctionType.TraditionAuction, AUCTION_SILVER),
      entrance(AuctionType.LuxuryAuction, AUCTION_LUXURY),
    ];
    this.entrances.items = entrances;
    this.entrances.onItemTap(enter);
    this.hours.text = rich(TEXT.hours, ...openingHours());
    this.hear(AUCTION_LIST_REFRESH, () => {
      // Nothing but the shut sign depends on this answer, so the rows are marked in place. A row
      // that rowAt does not give is skipped.
      entrances.forEach((_, n) => (this.entrances.list.rowAt(n) as AuctionListItem | null)?.mark());
    });
    // Asks only after the listener is in place, so the answer cannot be missed.
    this.onrefresh();
  }

  override onrefresh(): void {
    lumo.AuctionData.GReqAuctionMain();
  }
}

function entrance(auctionType: AuctionType, command: Note): Entrance {
  const names = lotsOf(auctionType).map(({ ItemID }) => lumo.IconHelper.getItemName(ItemID));
  return { auctionType, command, ...conditionsOf(auctionType), goodsName: names.join(text('common.comma')) };
}

/**
 * A bid pending elsewhere or an unmet condition refuses outright; an assistant at work only leads
 * to a question.
 */
function enter({ auctionType, companyLv, vipLv, command }: Entrance): void {
  if (bidsElsewhere(auctionType)) return lumo.MessageTip.AddMessageInfo2Tag(TEXT.bidsElsewhere);
  if (!isAdmitted(auctionType)) return lumo.MessageTip.AddMessageInfo(text(TEXT.needsLevelAndVip, companyLv, vipLv));
  if (!lumo.AuctionData.auto_type) return notify(command);
  const takeOver = (): void => {
    // The page opens without waiting for the answer to this request.
    lumo.AuctionData.GReqAutoAuctionSwitch(AuctionAssistantSwitchType.OFF);
    notify(command);
  };
  lumo.UpManager.ask(text(TEXT.stopAssistant), text(TEXT.ok), takeOver);
}

export class AuctionListItem extends ListItemRenderer<Entrance> {
  declare imgRoom: Image;
  declare lblName: Label;
  declare lblMode: Label;
  declare lblCondition: Label;
  declare lblGoods: Label;
  declare shut: Group;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('auction', 'AuctionListItem');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { auctionType, companyLv, vipLv, goodsName } = this.data;
    this.imgRoom.source = `Auction_${auctionType}_jpg`;
    // The auction type is an offset into the text ids: a type of 1 reads 9999191 here.
    this.lblName.text = text(TEXT.names + auctionType);
    this.lblMode.text = text(TEXT.modes + auctionType);
    const condition = auctionType === AuctionType.LuxuryAuction ? TEXT.needsLevelAndVip : TEXT.needsLevel;
    this.lblCondition.text = text(condition, companyLv, vipLv);
    this.lblGoods.text = goodsName;
    this.mark();
  }

  /**
   * Runs when the row gets its data and again after each refresh, as the pending bid may have
   * changed meanwhile.
   */
  mark(): void {
    if (this.data) this.shut.visible = bidsElsewhere(this.data.auctionType) || !isAdmitted(this.data.auctionType);
  }
}
