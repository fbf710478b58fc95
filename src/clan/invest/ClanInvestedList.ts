/*
 * Shows the clan's investments and pending offers with their totals, and leads the president on to
 * choosing another member. Opening the page asks for both the list and the log, then draws
 * whatever summary is already held; later refresh events draw it again. A tap on a row opens a
 * menu about that player, and rows of either class fill the same parts through one dataChanged.
 */
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { ClanPosition } from '../../core/shared/clanTypes.ts';
import { known, notify, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ClanInvestmentEntry } from '../../net/messages.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { RoleHead } from '../../ui/icons/RoleHead.ts';
import { aboutPlayer, toggleMenu } from '../../ui/menu/rowMenu.ts';
import { UIMenuType } from '../../ui/menu/UIMenuType.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import { figure, isOwn } from '../economy/shown.ts';

const TEXT = { level: 360105, onlyPresident: 360116 };
const OFFERED = 0;
const MENU_X = 150;

/** The members in whom the clan has invested, or to whom it has made an offer. */
export class ClanInvestedList extends BasePanel {
  declare lblCount: Label;
  declare lblCash: Label;
  declare lblDividend: Label;
  declare investments: ListBox<ClanInvestmentEntry>;
  declare btnInvest: ComButton;

  constructor() {
    super();
    this.initApp('clanInvest/ClanInvestedListSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { ClanCommand, ClanInfo, ClanMudule } = lumo;
    this.investments.onItemTap(({ rid, level, state }, _place, row) => {
      if (isOwn(rid)) return;
      const entries = aboutPlayer(rid, level);
      // An offer not yet taken up can be withdrawn, so its menu gets one entry more than that of a
      // settled investment.
      if (state === OFFERED) entries.push([UIMenuType.CancelInvestment, [rid]]);
      toggleMenu(row, entries, { x: MENU_X });
    });
    // The button is greyed for others but still has an answer for them, a notice that this is for
    // the president.
    this.tap(this.btnInvest, () => {
      if (ClanInfo.Position === ClanPosition.President) notify(ClanCommand.INVESTED_SELECTED);
      else lumo.MessageTip.AddMessageInfo2Tag(TEXT.onlyPresident);
    });
    // Listening starts before the requests go out, so that their refresh is not missed.
    this.hear(ClanCommand.refresh_ClanInvestedList, this.onrefresh);
    ClanMudule.GReqClanMemberInvestmentList();
    ClanMudule.GReqClanMemberInvestmentLogList();
    this.onrefresh();
  }

  override onrefresh(): void {
    const summary = lumo.ClanMudule.m_clanInvest;
    // Set ahead of the summary check, as the post is known without it.
    this.btnInvest.gray = lumo.ClanInfo.Position !== ClanPosition.President;
    if (!summary) return;
    this.lblCount.text = `${summary.invested_num}/${summary.invest_limite}`;
    this.lblCash.text = `${figure(summary.invested_cash)}/${figure(summary.invest_cash_limite)}`;
    this.lblDividend.text = figure(summary.dividend);
    // The list's length decides, not invested_num, so a single pending offer gets the large layout
    // too. The class is set before the items so that the rows are built with it.
    this.investments.rowClass = summary.invested_list.length === 1 ? LoneInvestedItem : ClanInvestedItem;
    this.investments.items = summary.invested_list;
  }
}

export class ClanInvestedItem extends ListItemRenderer<ClanInvestmentEntry> {
  declare head: RoleHead;
  declare lblName: Label;
  declare lblPost: Label;
  declare lblCash: Label;
  declare grpDividend: Group;
  declare lblDividend: Label;
  declare tagPending: Group;

  /**
   * The skin is a parameter so that a subclass can change the looks alone. Whatever skin is passed
   * must supply the parts declared above, as dataChanged writes to them unchecked.
   */
  constructor(skin = 'ClanInvestedItemSkin') {
    super();
    this.skinName = lumo.Utils.getAppSkin('clanInvest', skin);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { nick, level, position, state, investment_cash, dividend } = this.data;
    this.head.role = this.data;
    this.lblName.text = known`${nick} ${text(TEXT.level, level)}`;
    this.lblPost.text = lumo.ClanInfo.getPosition(position);
    this.lblCash.text = figure(investment_cash);
    this.lblDividend.text = figure(dividend);
    // Exactly one of the two is shown: the tag while the offer is open, the dividend afterwards.
    this.tagPending.visible = state === OFFERED;
    this.grpDividend.visible = state !== OFFERED;
  }
}

/** The only investment has the page to itself. */
export class LoneInvestedItem extends ClanInvestedItem {
  constructor() {
    super('LoneInvestedSkin');
  }
}
