/*
 * Runs the hall that leads into the trade and regional trees. On creation it hangs its listeners
 * first and then sends its requests; the notices are read afresh from the store at each refresh
 * event, while the news comes as the payload of its own event. Both boards are filled by one loop,
 * with rows drawn by VoteTipItem and a host shown where there are none. The news rolls by a timer
 * that shares `msg_list` and `m_iMsgPlayIndex` with the event, so new lines can be swapped in
 * while it runs.
 */
import type { Stop } from '../../core/chores.ts';
import { notify, rich, text } from '../../core/words.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import { Collection } from '../../engine/kit/Collection.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { List } from '../../engine/kit/List.ts';
import { Tween } from '../../engine/time/Tween.ts';
import { lumo } from '../../lumo.ts';
import type { OfficialNews } from '../../net/messages.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { DataUserOfficialInfo as Store, isMe } from '../model/DataUserOfficialInfo.ts';
import { OfficialType } from '../model/enums.ts';
import { treeOf } from '../model/posts.ts';
import type { Tip } from './VoteTipItem.ts';

/**
 * `news` is a base: the type of a news item is added to it, so type 2 reads 741593, and the bare
 * key is used when there is no news.
 */
const TEXT = { noNotices: 741187, howToStand: 741188, news: 741591 };
const PRIVILEGES = { trade: [741160, 741161], regional: [741163, 741164] };
/**
 * In milliseconds. A move must end before the next begins: setBoard drops running tweens, and with
 * them the call that advances the index, so a longer move would keep showing the same two lines.
 */
const [MOVE_EVERY, MOVE_TAKES] = [5000, 1000];
/** What a board takes for its head, and for each notice; without any, its host speaks. */
const ROOM = { head: 90, notice: 76, host: 230 };

/** The way into the two trees, with what concerns the player there and the latest news. */
export class OfficialGuildHallView extends BasePanel {
  declare TradeElectionBtn: Group;
  declare RegionalElectionBtn: Group;
  declare TradeElectionNotice: DisplayObject;
  declare RegionalElectionNotice: DisplayObject;
  declare TradePrivilege1: Rich;
  declare TradePrivilege2: Rich;
  declare RegionalPrivilege1: Rich;
  declare RegionalPrivilege2: Rich;
  declare grpTrade: Group;
  declare grpRegional: Group;
  declare industry_list: List;
  declare area_list: List;
  declare IndustryTips: Label;
  declare IndustryTips1: Label;
  /** Who says that there is nothing. */
  declare industryHost: Group;
  declare areaHost: Group;
  declare m_pMsgGroup: Group;
  declare boardMask: DisplayObject;
  declare UpMsg: Label;
  declare DownMsg: Label;

  msg_list: string[] = [];
  /** The text on top of the board. */
  m_iMsgPlayIndex = 0;
  m_pMsgTimer: Stop | null = null;

  constructor() {
    super();
    this.initApp('Official/OfficialGuildHallSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { OfficialCommand, OfficialModule, OfficialModule2 } = lumo;
    [this.TradePrivilege1.text, this.TradePrivilege2.text] = PRIVILEGES.trade.map((key) => rich(key));
    [this.RegionalPrivilege1.text, this.RegionalPrivilege2.text] = PRIVILEGES.regional.map((key) => rich(key));
    this.industry_list.virtual = this.area_list.virtual = false;
    this.industry_list.rowClass = this.area_list.rowClass = lumo.VoteTipItem;
    // The mask covers the same window as the group, which hides the line parked below and the one
    // that has left at the top.
    this.m_pMsgGroup.mask = this.boardMask;
    this.showRedDots();
    this.tap(this.TradeElectionBtn, () => enter(OfficialType.Trade), { spring: true });
    this.tap(this.RegionalElectionBtn, () => enter(OfficialType.Regional), { spring: true });
    this.hear(OfficialCommand.HALL_REFRESH, this.showNotices);
    this.hear(OfficialCommand.HALL_SCROLL, this.showNews);
    OfficialModule2.GReqOfficialBuildingList();
    OfficialModule.ReqOfficialInfo();
    this.onBack();
    this.showGuideWithType(lumo.GuideUI.OfficialGuildHallView);
  }

  override onBack(): void {
    lumo.OfficialModule.ReqOfficialMainUI();
    lumo.OfficialModule.GReqOfficialScrollBarUI();
  }

  private showRedDots(): void {
    const isTrade = (post: number): boolean => post < lumo.ConfigOfficial.PresidentId.Regional;
    const posts = lumo.RedPoint.idsOf(lumo.RedPointType.Official);
    // With no ids `some` is false and `every` is true, so neither dot shows; ids on both sides of
    // the boundary light both.
    this.TradeElectionNotice.visible = posts.some(isTrade);
    this.RegionalElectionNotice.visible = !posts.every(isTrade);
  }

  private showNotices(): void {
    for (const [tree, board, list, tip, host] of [
      [OfficialType.Trade, this.grpTrade, this.industry_list, this.IndustryTips, this.industryHost],
      [OfficialType.Regional, this.grpRegional, this.area_list, this.IndustryTips1, this.areaHost],
    ] as const) {
      const rows = noticesOf(tree);
      // One notice asks for 90 + 76 = 166, three or more for 318, and the host for 230. Further
      // rows are reached by scrolling.
      board.grow = rows.length ? ROOM.head + ROOM.notice * Math.min(rows.length, 3) : ROOM.host;
      list.dataSource = new Collection(rows);
      host.visible = !rows.length;
      tip.text = `${text(TEXT.noNotices)}\n${text(TEXT.howToStand)}`;
    }
  }

  private showNews(news: readonly OfficialNews[]): void {
    const lines = news.map(({ type, args }) =>
      rich(TEXT.news + type, ...lumo.NetArgDecoder.DecodeMutiParam(args).map(String)),
    );
    this.msg_list = lines.length ? lines : [rich(TEXT.news)];
    // A moving board picks the new lines up at its next move; going on from here would add a
    // second timer.
    if (this.m_pMsgTimer) return;
    this.m_iMsgPlayIndex = 0;
    if (this.msg_list.length === 1) return this.setBoard(this.msg_list[0], '');
    this.m_pMsgTimer = this.every(MOVE_EVERY, this.moveBoard);
    this.moveBoard();
  }

  private setBoard(upper: string, lower: string): void {
    const { UpMsg, DownMsg } = this;
    for (const label of [UpMsg, DownMsg]) Tween.removeTweens(label);
    lumo.Utils.setRichLabel(UpMsg, upper);
    lumo.Utils.setRichLabel(DownMsg, lower);
    UpMsg.y = 0;
    DownMsg.y = this.m_pMsgGroup.height;
  }

  private moveBoard(): void {
    const lines = this.msg_list;
    // The lines may have been replaced by fewer: index 4 of 3 lines falls back to 0. `next` wraps
    // at the end, so 2 of 3 leads to 0.
    const top = this.m_iMsgPlayIndex < lines.length ? this.m_iMsgPlayIndex : 0;
    const next = (top + 1) % lines.length;
    this.setBoard(lines[top], lines[next]);
    this.tween(this.UpMsg).to({ y: -this.m_pMsgGroup.height }, MOVE_TAKES);
    this.tween(this.DownMsg)
      .to({ y: 0 }, MOVE_TAKES)
      .call(() => (this.m_iMsgPlayIndex = next));
  }
}

function enter(type: OfficialType): void {
  lumo.RedPoint.putOut(lumo.RedPointType.Official);
  notify(lumo.OfficialCommand.OFFICIAL_MAIN, { type });
}

/** The player's own first, the latest on top. Where nothing concerns him, the posts that he may stand for. */
function noticesOf(tree: OfficialType): Tip[] {
  const notices = Store.TipRecord.filter(({ official_id }) => treeOf(official_id) === Number(tree));
  // Type 0 has no entry in VoteTipItem's NOTICES, so these rows read as suggestions.
  if (!notices.length)
    return lumo.OfficialModule.CheckCanElection(tree).map((official_id) => ({ official_id, type: 0 }));
  // `filter` yields new arrays, so `reverse` leaves the store's order alone. With a and c the
  // player's own, a stored a, b, c comes out as c, a, b.
  return [...notices.filter(({ rid }) => isMe(rid)).reverse(), ...notices.filter(({ rid }) => !isMe(rid))];
}
