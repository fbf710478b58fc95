/*
 * Shows news in two lists, one for the stock being traded and one for the whole market. Both are
 * filled from StockData: asLine cuts each entry down to a NewsLine, and the shared row class turns
 * that into a coloured headline, a picture and a time. The view asks for the market's list only if
 * none is held yet, draws at once with what there is, and draws again when refresh_StockBoardView
 * is heard.
 */
import type { StockNews } from '../../../../data/schema/messages.d.ts';
import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import { text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../ui/pieces/ListBox.tsx';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import { StockCommand } from '../StockCommand.ts';
import { StockData } from '../StockData.ts';
import { StockModule } from '../StockModule.ts';

interface NewsLine {
  msg: string;
  time: number;
  board_id: number;
}

const HEADLINE = 100081;
/** Room for the news of one stock, and what a single one takes of it. */
export const OWN_NEWS = 318;
/**
 * One article gives the upper group a height of 106 and two give 212; three reach OWN_NEWS exactly
 * (3 * 106 = 318), and longer lists stay at that height.
 */
const ARTICLE = 106;
/**
 * Board names lie 100 ids apart: board 3 reads text 100300.
 */
const boardName = (board: number): string => text(100000 + 100 * board);

const asLine = ({ board_id, news_content_id, date_time }: StockNews): NewsLine => ({
  msg: text(news_content_id),
  time: date_time,
  board_id,
});

/** The news of the stock that is being traded, above those of the whole market. */
export class StockBoardView extends BasePanel {
  declare grpOwn: Group;
  declare m_pListViewTop: ListBox<NewsLine>;
  declare m_pListViewBottom: ListBox<NewsLine>;
  declare ScrollViewCurEmpty: Label;
  declare ScrollViewAllEmpty: Label;

  constructor() {
    super();
    this.initApp('stock/StockBoardSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.m_pListViewTop.rowClass = this.m_pListViewBottom.rowClass = StockBoardItem;
    this.hear(StockCommand.refresh_StockBoardView, this.onrefresh);
    if (!StockData.BoardList.length) StockModule.ReqBoardList();
    this.onrefresh();
  }

  override onrefresh(): void {
    const { stock_id, BoardList } = StockData;
    // StockView sets stock_id back to 0 when it ends; without a stock the upper list stays empty.
    const own = stock_id ? StockData.newsOf(stock_id).map(asLine) : [];
    this.m_pListViewTop.items = own;
    // The rest of the paper closes up to a short list; an empty one shows its picture.
    this.grpOwn.height = Math.min(own.length * ARTICLE || OWN_NEWS, OWN_NEWS);
    // Empty entries of the market's list are dropped here, since asLine could not take them apart.
    this.m_pListViewBottom.items = BoardList.flatMap((news) => (news ? asLine(news) : []));
  }
}

export class StockBoardItem extends ListItemRenderer<NewsLine> {
  /** The trade that the news is about. */
  declare Board: Image;
  declare Msg: Rich;
  declare Time: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('stock', 'StockBoardItemSkin');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { msg, time, board_id } = this.data;
    const { dateFormat, getColorStr } = lumo.Utils;
    this.Msg.text = getColorStr(text(HEADLINE, boardName(board_id)), '#E77F3B') + getColorStr(msg, '#286892');
    this.Board.source = `FStock_Board${board_id}_png`;
    this.Time.text = dateFormat('hh:mm:ss', time);
  }
}
