/*
 * Registers the commands that open the auction pages, and the notes that tell those pages of new
 * data. The opening commands are answered here and do nothing while the function limit for
 * 'auction_init' is shut. The notes have no handler here: AuctionData sends several of them once
 * an answer has come, and the views that hear them redraw.
 */
import { FeatureCommand } from '../../core/FeatureCommand.ts';
import { note, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { AuctionRecord, GResAuctionLog, GResNewAuctionNotice } from '../../net/messages.ts';
import type { OrderSummary } from './assistant/orders.ts';
import type { LotInfo } from './AuctionData.ts';

const TEXT = { house: 740801, auction: 722001, assistant: 9999151, log: 9999300, confirm: 711001 };

/**
 * Asked on each call, so a command follows the limit as it stands at that moment.
 */
const isOpen = (): boolean => lumo.ConfigFunctionLimit.FunctionIsOpen('auction_init');

function enter(saleroom: 'AuctionView' | 'LuxuryAuctionView'): void {
  if (isOpen()) lumo.UpManager.tabView(text(TEXT.house), [text(TEXT.auction)], [saleroom])?.playMusic('Auction');
}

/** Opens the auction house and its two salerooms. */
export class AuctionCommand extends FeatureCommand {
  static readonly AUCTION_INIT = this.answers('auction_init', (tab: number | undefined) => {
    if (!isOpen()) return;
    // Titles and view names belong together by position. A missing tab turns into NaN, so the page
    // opens on tab 0.
    lumo.UpManager.tabView(
      text(TEXT.house),
      lumo.UpManager.tabTitles([TEXT.auction, TEXT.assistant, TEXT.log]),
      ['AuctionListView', 'AuctionAssistantView', 'AuctionAssistantLog'],
      Number(tab) || 0,
    );
    lumo.UpManager.setTitleIcon('Auction');
  });
  static readonly AUCTION_SILVER = this.answers('auction_silver', () => enter('AuctionView'));
  static readonly AUCTION_LUXURY = this.answers('auction_luxury', () => enter('LuxuryAuctionView'));
  static readonly AUCTION_ASSISTANT_SAVE_TIP = this.answers('AUCTION_ASSISTANT_SAVE_TIP', (rows: OrderSummary[]) => {
    if (!isOpen()) return;
    lumo.UpManager.popSmallView(new lumo.AuctionAssistantConfigTips(rows), text(TEXT.confirm));
    lumo.UpManager.IsClickBackClose = false;
  });

  /**
   * The history in here has already been cut by historyOf.
   */
  static readonly AUCTION_REFRESH = note<{ auction_info: LotInfo; auction_detail: AuctionRecord[] }>('auction_refresh');
  static readonly AUCTION_LIST_REFRESH = note('auction_list_refresh');
  /**
   * Has no body: AuctionData sets luxury_auction_info before sending this, and hearers read it
   * there.
   */
  static readonly LUXURY_AUCTION_REFRESH = note('luxury_auction_refresh');
  static readonly LUXURY_AUCTION_ROUND_END = note<GResNewAuctionNotice>('luxury_auction_round_end');
  static readonly LUXURY_AUCTION_WAITTING = note('luxury_auction_waitting');
  static readonly AUCTION_ASSISTANT = note('AUCTION_ASSISTANT');
  static readonly AUCTION_ASSISTANT_SWITCH = note('AUCTION_ASSISTANT_SWITCH');
  static readonly AUCTION_ASSISTANT_REFRESH = note('AUCTION_ASSISTANT_REFRESH');
  static readonly AUCTION_ASSISTANT_MODIFIED = note('AUCTION_ASSISTANT_MODIFIED');
  static readonly AUCTION_ASSISTANT_SAVE = note('AUCTION_ASSISTANT_SAVE');
  static readonly AUCTION_ASSISTANT_SAVE_END = note('AUCTION_ASSISTANT_SAVE_END');
  /**
   * The answer travels in the note itself, since AuctionData keeps no copy of it.
   */
  static readonly AUCTION_ASSISTANT_LOG_REFRESH = note<GResAuctionLog>('AUCTION_ASSISTANT_LOG_REFRESH');
}
