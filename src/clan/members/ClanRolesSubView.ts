/*
 * Shows the clan's members with the count of those online, and two buttons whose use depends on
 * the player's post. The list comes from ClanInfo.ClanRoles; updateInfo copies it to the screen on
 * creation, on the refresh command and on onrefresh. The post is read afresh through presides at
 * each update and each tap, so a tap is judged by the present post even if the buttons were drawn
 * for an earlier one.
 */
import { MoneyEvent } from '../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { ClanPosition } from '../../core/shared/clanTypes.ts';
import { Config } from '../../core/tables/Config.ts';
import { markup, notify, rich, text } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import type { ClanMemberRecord } from '../model/records.ts';

const TEXT = {
  recruit: 320281,
  rightsArePresidents: 'clan.onlyPresidentRights',
  recruitingIs: 'clan.onlyPresidentRecruits',
};
const RECRUITMENT = 1;
const WHOLE_SERVER = 1;
/** So many rows are in view without scrolling. */
const FIRST_ROWS = 5;

/** The hub's second tab: every member, with a menu of what the player's post may do to him. */
export class ClanRolesSubView extends BasePanel {
  declare members: ListBox<ClanMemberRecord>;
  declare lblOnline: Label;
  declare btnPower: ComButton;
  declare btnRecruit: ComButton;

  constructor() {
    super();
    this.initApp('clan/ClanRolesSubViewSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.hear(lumo.ClanCommand.refresh_ClanMainView, this.updateInfo);
    this.tap(this.btnRecruit, this.recruit);
    this.tap(this.btnPower, () =>
      this.presides
        ? notify(lumo.ClanCommand.ClanSetPowerView)
        : lumo.MessageTip.AddMessageError2Tag(TEXT.rightsArePresidents),
    );
    this.updateInfo();
    // Runs once after creation, so later updates leave the scrolling alone. Index 4 is the fifth
    // row and still in view, index 5 is scrolled to; a player who is not in the list gives -1 and
    // nothing moves.
    this.later(() => {
      const own = this.members.items.findIndex(({ rid }) => rid === lumo.RoleData.RoleID);
      if (own >= FIRST_ROWS) this.members.scrollToItem(own);
    });
  }

  override onrefresh(): void {
    this.updateInfo();
  }

  private get presides(): boolean {
    return lumo.ClanInfo.Position === ClanPosition.President;
  }

  updateInfo(): void {
    const { list } = lumo.ClanInfo.ClanRoles;
    // The box gets an array of its own, so changes made in place to the stored list reach it with
    // the next update.
    this.members.items = list ? [...list] : null;
    this.lblOnline.text = text('clan.online', list?.filter(({ online }) => online).length ?? 0, list?.length ?? 0);
    this.btnPower.visible = this.presides;
    this.btnRecruit.enabled = lumo.ClanInfo.isViceUp();
    // Grey does not mean disabled here: one who passes isViceUp without presiding can still tap,
    // and recruit then tells him why not.
    this.btnRecruit.gray = !this.presides;
  }

  private recruit(): void {
    const { MessageTip, MoneyManager, OnlineMessageModule, UpManager, Utils } = lumo;
    if (!this.presides) return MessageTip.AddMessageError2Tag(TEXT.recruitingIs);
    const price = Config.MessagePush[RECRUITMENT].AllNeedGold;
    // Only wrapped here: MoneyCheck receives it after the player has agreed, together with the
    // same price that the dialog named.
    const call = () => OnlineMessageModule.GReqPushingMessageData(RECRUITMENT, WHOLE_SERVER, 0);
    UpManager.dialog(rich(TEXT.recruit, markup(Utils.getRichSilver()), price), (isAgreed) => {
      if (isAgreed) MoneyManager.MoneyCheck(MoneyTypeConfig.MTC_SILVER, price, MoneyEvent.ClanBuilding, call, '', true);
    });
  }
}
