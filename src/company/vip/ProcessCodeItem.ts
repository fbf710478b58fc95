/*
 * Draws one VIP code and carries out what its two buttons offer. Whether `use_rid` is set decides
 * nearly everything: a used code is greyed, names its user and can be deleted, an unused one can
 * be copied or shared. Sharing and deleting work through `RoleModule` and then send an event, on
 * which the `ProcessCode` panel hands out new rows.
 */
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { known, notify, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { VipCode } from '../../net/messages.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { colours } from '../../ui/skins/look.ts';

/** `state` is the seconds until it may be shared. */
export type CodeRow = VipCode & { state: number };

const TEXT = {
  points: 741802,
  unused: 741803,
  used: 741804,
  copy: 741806,
  delete: 741808,
  deleted: 741809,
  nobodyYet: 741810,
  copyTitle: 741813,
  share: 741814,
  shared: 741815,
  tooSoon: 741816,
  noClan: 741817,
  offer: 741831,
};

/** One channel's app gives no access to the clipboard. */
const canCopy = (): boolean => !(lumo.AppConfig.PLATFORM === 'vuskh5hf' && lumo.AppConfig.channel === 'morvel');

export class ProcessCodeItem extends ListItemRenderer<CodeRow> {
  declare imgTicket: Image;
  declare lblCode: Label;
  declare markNew: Group;
  declare lblPoints: Label;
  declare lblStatus: Label;
  declare lblTime: Label;
  declare btnLeft: ComButton;
  declare btnShare: ComButton;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('role', 'RoleProcessCodeItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    // One button with two jobs, chosen at the tap by the same `use_rid` test that gives it its
    // label in `dataChanged`.
    this.tap(this.btnLeft, () => this.data && (this.data.use_rid ? remove(this.data) : copy(this.data)));
    this.tap(this.btnShare, () => this.data && share(this.data));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { Utils } = lumo;
    const { code, process, read, use_rid, user_nick, use_time, state } = this.data;
    const isUsed = Boolean(use_rid);
    this.imgTicket.source = `${isUsed ? 'gray_' : ''}FMainRole_VIP_Voucher_png`;
    this.lblCode.text = code;
    this.lblCode.textColor = isUsed ? colours.quiet : colours.text;
    // A used code is not marked as new, even if it was never read.
    this.markNew.visible = !read && !isUsed;
    this.lblPoints.text = Utils.ConvertNumberCommon(process) + text(TEXT.points);
    this.lblStatus.text = text(isUsed ? TEXT.used : TEXT.unused);
    this.lblStatus.textColor = isUsed ? colours.quiet : colours.met;
    // A used code tells who took it and when, an unused one that nobody has yet.
    this.lblTime.text = isUsed
      ? known`${user_nick} ${Utils.dateFormat('yyyy-MM-dd hh:mm:ss', use_time)}`
      : text(TEXT.nobodyYet);
    // Deleting needs no clipboard, so the button is hidden just for unused codes where copying is
    // impossible.
    this.btnLeft.visible = isUsed || canCopy();
    this.btnLeft.currentState = isUsed ? 'SRed' : 'SBlue';
    this.btnLeft.text = text(isUsed ? TEXT.delete : TEXT.copy);
    this.btnShare.visible = !isUsed;
    // While the wait runs the button is grey and counts down, as in "(7)" after its label; at 0
    // both go.
    this.btnShare.gray = state > 0;
    this.btnShare.text = text(TEXT.share) + (state > 0 ? `(${state})` : '');
  }
}

function copy({ code }: CodeRow): void {
  lumo.Utils.CopyString(code ?? '', text(TEXT.copyTitle));
}

/**
 * Runs its steps once the request calls back. The code is dropped from `RoleModule` before the
 * event goes out, because the panel rebuilds its rows from that module's list when it hears it.
 */
function remove({ id }: CodeRow): void {
  lumo.RoleModule.RoleDeleteVipCodeReq(id, () => {
    lumo.RoleModule.DeleteCode(id);
    lumo.MessageTip.AddMessageInfo2Tag(TEXT.deleted);
    notify(lumo.RoleCommand.ROLE_CODE_DELETE);
  });
}

/**
 * Posts the code in the clan's chat. The checks run from the wait to the clan to the sending
 * itself, and a message that was not sent starts no wait, so the player may try again directly.
 */
function share({ code }: CodeRow): void {
  const { MessageTip, RoleModule } = lumo;
  if (!RoleModule.can_share_code) return MessageTip.AddMessageError2Tag(TEXT.tooSoon);
  if (!lumo.ClanInfo.ClanId) return MessageTip.AddMessageError2Tag(TEXT.noClan);
  if (!lumo.ChatModel.GroupChatReq(lumo.ChatServerTypeConfig.Clan, text(TEXT.offer, code ?? ''), false)) return;
  MessageTip.AddMessageInfo2Tag(TEXT.shared);
  // Set before the event: a countdown that starts at 0 sets the flag back to true at once, and in
  // the opposite order it could stay false.
  RoleModule.can_share_code = false;
  notify(lumo.RoleCommand.PROCESS_CODE_TIMER);
}
