/*
 * Lists the members the clan can still invest in, above them the places and cash that are left.
 * The panel and its rows both read the summary in lumo.ClanMudule.m_clanInvest: the panel redraws
 * from it on each refresh event, while a row consults it at the moment of the tap. A row that
 * passes the checks sends its member along with the command for the offer window.
 */
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { ClanPosition } from '../../core/shared/clanTypes.ts';
import { notify, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { RoleHead } from '../../ui/icons/RoleHead.ts';
import { aboutPlayer } from '../../ui/menu/rowMenu.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { figure, isOwn } from '../economy/shown.ts';
import type { ClanMemberRecord } from '../model/records.ts';

const TEXT = { level: 360105, income: 360205, noPlace: 360210, noCash: 360211 };

/** The members in whom the clan could still invest. */
export class ClanInvestSelect extends BasePanel {
  declare lblPlaces: Label;
  declare lblCash: Label;
  declare members: ListBox<ClanMemberRecord>;

  constructor() {
    super();
    this.initApp('clanInvest/ClanInvestSelectSkin');
  }

  override onCreate(): void {
    super.onCreate();
    // Set before the first onrefresh, which may already hand over items.
    this.members.rowClass = ClanInvestSelectItem;
    this.hear(lumo.ClanCommand.refresh_ClanInvestSelect, this.onrefresh);
    this.onrefresh();
    // The list beneath has asked for this, but may not have heard.
    if (!lumo.ClanMudule.m_clanInvest) lumo.ClanMudule.GReqClanMemberInvestmentList();
  }

  override onrefresh(): void {
    const summary = lumo.ClanMudule.m_clanInvest;
    // Without a summary the page stays as it is until the refresh event comes.
    if (!summary) return;
    // With a limit of 5 and 3 invested, 2 places are left.
    this.lblPlaces.text = summary.invest_limite - summary.invested_num;
    this.lblCash.text = figure(lumo.ClanInfo.CanInvestCash ?? 0, 1);
    // The list gets an array of its own, though the member records in it are still those of the
    // summary.
    this.members.items = [...summary.can_invest_list];
  }
}

export class ClanInvestSelectItem extends ListItemRenderer<ClanMemberRecord> {
  declare head: RoleHead;
  declare lblName: Label;
  declare lblIncome: Rich;
  declare grpPost: Group;
  declare imgPost: Image;
  declare lblPost: Label;
  declare btnInvest: ComButton;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('clanInvest', 'ClanInvestSelectItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tap(this.btnInvest, this.invest);
    this.tap(this.head, (event) => {
      // Keeps a tap on the head from also counting as a tap on what lies around it.
      event.stopPropagation();
      const member = this.data;
      if (member && !isOwn(member.rid)) this.head.showMenu(aboutPlayer(member.rid, member.level));
    });
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { nick, level, position, yes_income } = this.data;
    this.head.role = this.data;
    this.lblName.text = `${nick}  ${text(TEXT.level, level)}`;
    this.lblIncome.text = `${text(TEXT.income)}<color=#CE6C6C>${figure(yes_income)}</color>`;
    this.grpPost.visible = position !== ClanPosition.Member;
    // Plain members have their post hidden, so no picture is set for them.
    if (this.grpPost.visible) this.imgPost.source = `FClan_Position${position}_png`;
    this.lblPost.text = lumo.ClanInfo.getPosition(position);
    // Other posts see the same rows without the button.
    this.btnInvest.visible = lumo.ClanInfo.Position === ClanPosition.President;
  }

  private invest(): void {
    const summary = lumo.ClanMudule.m_clanInvest;
    if (!this.data || !summary) return;
    // Limits are checked at the tap, since the summary may have changed after the row was drawn.
    // Reaching a limit is enough: 5 of 5 places refuses. Places come before cash, so if both are
    // used up the message is about places.
    if (summary.invested_num >= summary.invest_limite) lumo.MessageTip.AddMessageError2Tag(TEXT.noPlace);
    else if (summary.invested_cash >= summary.invest_cash_limite) lumo.MessageTip.AddMessageError2Tag(TEXT.noCash);
    else notify(lumo.ClanCommand.ClanInvestIntroView, this.data);
  }
}
