import {
  SecretaryHandleType,
  SecretaryKindType,
  SecretaryPanelType,
  SecretarySubViewType,
} from '../../core/shared/secretaryTypes.ts';
import { text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import { Rect } from '../../engine/geometry.ts';
import { Scroller } from '../../engine/kit/Scroller.ts';
import { Tween } from '../../engine/time/Tween.ts';
import { lumo } from '../../lumo.ts';
import type { SecretaryMessage } from '../../net/messages.ts';
import { isWaiting } from '../../net/request.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { CommonView } from '../../ui/panel/CommonView.ts';
import { destroyPanel } from '../../ui/panel/destroyPanel.ts';
import type { PopUpComponent } from '../../ui/panel/PopUpComponent.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import { HUB_TIPS, isUnclaimed } from '../messages/SecretaryData.ts';
import { decoded, idOfLink } from '../messages/wording.ts';
import { EmailChatView } from './EmailChatView.ts';
import { SecretaryEmailItem } from './SecretaryEmailItem.ts';
import { SecretaryReceiveView } from './SecretaryReceiveView.ts';

const TEXT = { claimAll: 10000039, deleteRead: 10000040, nothingToClaim: 10000041, nothingToDelete: 10000042 };
const SLIDE = 300;

/** The mailbox: a list, and beside it, out of sight, the one mail that is open. */
export class EmailView extends CommonView {
  /** Slides, with list and mail on it. */
  declare Main: Group;
  declare grpList: Group;
  declare contentList: ListBox<SecretaryMessage>;
  declare scroller: Scroller;
  declare AllGetBtn: ComButton;
  declare AllDeleteBtn: ComButton;

  override PanelType = SecretaryPanelType.SPT_PANEL_EMAIL;
  /** The id of a mail that waits to be opened. */
  Open_message: number | null = null;
  ReceiveView: SecretaryReceiveView | EmailChatView | null = null;
  /** The title bar, while its arrow leads back to the list. */
  private bar: PopUpComponent | null = null;

  constructor() {
    super();
    this.initApp('sSecretary/SecretaryContentSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { SSecretaryCommand } = lumo;
    this.contentList.rowClass = SecretaryEmailItem;
    this.contentList.onItemTap((mail) => this.ClickCallBack(mail));
    this.listen(this.scroller, Scroller.CHANGE, this.fetchAtEnd);
    this.tap(this.AllGetBtn, this.onGetClick);
    this.tap(this.AllDeleteBtn, this.onDeleteClick);
    this.hear(SSecretaryCommand.Refresh_Secretary_Email, this.displayDataList);
    this.hear(SSecretaryCommand.SSECRETARY_OPEN_MESSAGE, (id) => {
      this.Open_message = Number(id);
      this.DirectOpenMessage();
    });
    this.atEnd(() => this.dropView());
    this.displayDataList();
    lumo.SecretaryModule.GReqClanMailRead();
  }

  protected override applyBox(width: number, height: number): void {
    super.applyBox(width, height);
    this.mask = new Rect(0, 0, width, height + 11);
    if (this.ReceiveView) this.ReceiveView.height = height;
  }

  /** Forced when its tab is chosen. */
  override onrefresh(force = false): void {
    this.displayDataList();
    if (force) this.clearView();
  }

  override onGotoOther(): void {
    this.clearView();
  }

  displayDataList(): void {
    const mails = this.GetListData();
    if (mails.length < this.data_list.length) this.scroller.scrollY = 0;
    this.contentList.items = this.data_list = mails;
    if (!mails.length) lumo.UpManager.hideTagTips(HUB_TIPS, this.PanelType);
    const hasSpent = mails.some((mail) => !mail.is_new && !isUnclaimed(mail));
    this.AllGetBtn.whyNot = mails.some(isUnclaimed) ? null : text(TEXT.nothingToClaim);
    this.AllDeleteBtn.whyNot = hasSpent ? null : text(TEXT.nothingToDelete);
    // A list that is shorter than its window is at its end without being scrolled.
    this.later(this.fetchAtEnd);
  }

  private fetchAtEnd(): void {
    const { ConfigProto, SecretaryModule } = lumo;
    const isAtEnd = this.scroller.scrollY >= this.scroller.maxScrollY - 1;
    if (!isAtEnd || !SecretaryModule.can_req_email || isWaiting(ConfigProto.GReqMsgList)) return;
    // The login has brought page 0.
    SecretaryModule.GReqMsgList(SecretaryKindType.Mail, Math.max(0, SecretaryModule.email_page) + 1);
  }

  private onGetClick(): void {
    lumo.UpManager.dialog(text(TEXT.claimAll), (yes) => yes && lumo.SecretaryModule.GReqMsgProcessAll());
  }

  private onDeleteClick(): void {
    lumo.UpManager.dialog(text(TEXT.deleteRead), (yes) => yes && lumo.SecretaryModule.GReqMsgDeleteAllRead());
  }

  // ── The open mail ──────────────────────────────────────────────────────────────────────────────────────────────

  private ClickCallBack(mail: SecretaryMessage): void {
    if (this.ReceiveView) return;
    lumo.Sound.play('BtnClick');
    if (this.OpenTheMessage(mail)) this.moveAction();
  }

  private DirectOpenMessage(): void {
    const mail = this.GetListData().find(({ msg_id }) => msg_id === this.Open_message);
    if (!mail) return;
    this.Open_message = null;
    this.clearView();
    if (this.OpenTheMessage(mail)) this.moveAction();
  }

  /** Says whether there was anything to open. */
  private OpenTheMessage(mail: SecretaryMessage): boolean {
    const { dialog_type = SecretarySubViewType.SST_ReceiveRewardView, handle_type = SecretaryHandleType.SHT_NONE } =
      lumo.SecretaryData.func_list[mail.type] ?? {};
    if (dialog_type === SecretarySubViewType.SST_EmailChatView) {
      const [friend] = decoded(mail.content?.hidden);
      if (friend === undefined) return false;
      lumo.PrivateChatView.friend_id = idOfLink(friend);
      this.ReceiveView = this.Main.addChild(new EmailChatView());
    } else {
      const view = this.Main.addChild(new SecretaryReceiveView(() => this.ExitAction()));
      view.RefreshData(mail, dialog_type, handle_type);
      this.ReceiveView = view;
    }
    this.ReceiveView.height = this.height;
    this.ReceiveView.Reset();
    this.rewriteBackListener(true);
    lumo.SecretaryData.ReadMessage(mail);
    this.displayDataList();
    return true;
  }

  private moveAction(): void {
    this.slideTo(-(this.ReceiveView?.WIDTH_ACTION ?? 0), () => (this.grpList.visible = false));
  }

  ExitAction(): void {
    this.grpList.visible = true;
    if (this.ReceiveView) this.ReceiveView.touchChildren = false;
    this.slideTo(0, () => this.clearView());
  }

  private slideTo(x: number, arrived: () => void): void {
    Tween.removeTweens(this.Main);
    this.tween(this.Main).to({ x }, SLIDE).call(arrived);
  }

  /** Back to the list, at once. */
  private clearView(): void {
    Tween.removeTweens(this.Main);
    this.Main.x = 0;
    this.grpList.visible = true;
    this.dropView();
  }

  private dropView(): void {
    if (!this.ReceiveView) return;
    destroyPanel(this.ReceiveView);
    this.ReceiveView.removeFromParent();
    this.ReceiveView = null;
    this.rewriteBackListener(false);
  }

  private rewriteBackListener(leadsToList: boolean): void {
    // By the time the mail closes, another window may lie on top.
    this.bar?.addBackListener(null, null);
    this.bar = leadsToList ? lumo.UpManager.getPopUpComponent() : null;
    this.bar?.addBackListener(this, this.ExitAction);
  }
}
