/*
 * Shows one opened mail and carries out the player's answer to it. RefreshData has to come first:
 * it stores the mail in data, fills in sender, text and attachments, and chooses the buttons,
 * whose handlers then work on data. Answers return as events, and these close or redraw the view
 * only if they are about the mail now open. AgreeBtnClick also heeds can_remove_email, a flag
 * shared through SecretaryModule, before it asks for the mail to be removed.
 */
import { SecretaryHandleType, SecretarySubViewType } from '../../core/shared/secretaryTypes.ts';
import { notify, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { Scroller } from '../../engine/kit/Scroller.ts';
import { lumo } from '../../lumo.ts';
import type { SecretaryMessage } from '../../net/messages.ts';
import { isWaiting } from '../../net/request.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { sideArrows } from '../../ui/controls/sideArrows.ts';
import type { RoleHead } from '../../ui/icons/RoleHead.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { RichTextEvent } from '../../ui/text/RichTextEvent.ts';
import { MailDecision } from '../messages/MessageActions.ts';
import { isSameMessage } from '../messages/SecretaryData.ts';
import { RewardItem } from '../RewardItem.ts';
import { SecretaryMoveView } from './SecretaryMoveView.ts';
import { ADMIN_HEAD, senderOf } from './sender.ts';

const { SST_CommonDialogView, SST_ReceiveRewardView } = SecretarySubViewType;

const TEXT = { back: 402099, enclosed: 10000025, claimed: 10000045, claim: 12010121 };
/** Ids up to this one are the game's own senders. */
const LAST_SYSTEM_ID = 10000000;
const LEFT_ARROW_FROM = 20;
/** The highest texts that leave room for a picture: above what is enclosed, and without. */
const SHORT = { enclosing: 110, plain: 290 };

/** Its letters, and those of a text that fills the sheet. */
const [LETTER, LONG_LETTER] = [28, 25];

/** An open mail: its text, and what it encloses or asks. */
export class SecretaryReceiveView extends SecretaryMoveView {
  declare roleHead: RoleHead;
  declare MessageName: Label;
  declare MessageTitle: Label;
  declare Message: Rich;
  declare MessageTime: Label;
  /** Says what the letter is about, where its text leaves room. */
  declare scene: Image;
  declare RewardGroup: Group;
  declare RewardTitle: Label;
  declare contentList: Group;
  declare scroller: Scroller;
  declare leftArrow: Image;
  declare rightArrow: Image;
  declare ReturnClose: ComButton;
  declare BtnGroup: Group;
  declare AgreeBtn: ComButton;
  declare RefuseBtn: ComButton;

  /**
   * Has no value until the first RefreshData, and the handlers read it without a check.
   */
  data!: SecretaryMessage;
  /**
   * Set by RefreshData; decides whether ReturnClose claims the attachments or just goes back.
   */
  hasItem = false;
  /**
   * Does nothing until onCreate puts the function from sideArrows in its place.
   */
  onScrollerChange = (): void => {};

  constructor(slideBack: () => void) {
    super(slideBack);
    this.initApp('sSecretary/SecretaryReceiveSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { SSecretaryCommand } = lumo;
    this.tap(this.ReturnClose, this.CloseBtnClick);
    this.tap(this.AgreeBtn, this.AgreeBtnClick);
    this.tap(this.RefuseBtn, this.RefuseBtnClick);
    this.tap(this.roleHead, this.HeadClick);
    this.listen(this.Message, RichTextEvent.Link, this.LinkClick);
    this.onScrollerChange = sideArrows(this, {
      scroller: this.scroller,
      left: this.leftArrow,
      right: this.rightArrow,
      leftFrom: LEFT_ARROW_FROM,
    });
    // An answer may be for a mail that was open before.
    this.hear(SSecretaryCommand.SSECRETARY_RECEIEVE_CLOSE, (mail) => {
      if (isSameMessage(mail, this.data)) this.ExitAction();
    });
    this.hear(SSecretaryCommand.SSECRETARY_RECEIEVE_REFRESH, (mail) => {
      if (isSameMessage(mail, this.data)) this.RefreshData(mail, SST_ReceiveRewardView);
    });
    // After silence the list is read anew, and may tell that all has been paid.
    this.hear(SSecretaryCommand.Refresh_Secretary_Email, () => {
      const listed = lumo.SecretaryData.MessageList.find((mail) => isSameMessage(mail, this.data));
      // The same object in the list means there is nothing new to draw. Another object for the
      // same message is a fresh copy, perhaps with a changed state.
      if (this.hasItem && listed && listed !== this.data) this.RefreshData(listed, SST_ReceiveRewardView);
    });
  }

  RefreshData(mail: SecretaryMessage, view: SecretarySubViewType, handle = SecretaryHandleType.SHT_NONE): void {
    this.data = mail;
    // Goes back to the usual size before the text is set, because illustrate may have shrunk the
    // letters for the mail before, and it measures the height of this one.
    this.Message.size = LETTER;
    this.showSender(mail);
    this.Message.text = lumo.SecretaryData.GetBriefString(mail, mail.type, false, true);
    this.MessageTime.text = lumo.Utils.dateFormat('yyyy-MM-dd', mail.create_time);

    // Attachments count only in the reward view; opened as another view, the same mail shows none
    // and its button does not claim.
    this.hasItem = view === SST_ReceiveRewardView && mail.attachments.length > 0;
    this.RewardGroup.visible = this.hasItem;
    if (this.hasItem) this.showAttachments(mail);

    const isClaimed = this.hasItem && mail.state === 1;
    // The two answer buttons and ReturnClose exclude each other: a question must be answered with
    // yes or no.
    this.BtnGroup.visible = view === SST_CommonDialogView && handle === SecretaryHandleType.SHT_DOUBLE_HANDLE;
    this.ReturnClose.visible = !this.BtnGroup.visible;
    // With attachments and state 1 the button says claimed and is disabled; with attachments in
    // another state it says claim; without attachments it says back.
    this.ReturnClose.text = text(isClaimed ? TEXT.claimed : this.hasItem ? TEXT.claim : TEXT.back);
    this.ReturnClose.disabled = isClaimed;
    // Has to be last, as it reads hasItem, the visibility of BtnGroup and the height of the
    // finished text.
    this.illustrate();
  }

  private illustrate(): void {
    const { hasItem, scene } = this;
    const isQuestion = this.BtnGroup.visible;
    // A text 200 high leaves room for the picture in a plain mail, where 290 is the limit, but not
    // above attachments, where it is 110. Without the picture the letters shrink from 28 to 25.
    scene.visible = this.Message.height <= (hasItem ? SHORT.enclosing : SHORT.plain);
    if (!scene.visible) this.Message.size = LONG_LETTER;
    else scene.source = `FNoticeScene_${hasItem ? 'Parcel' : isQuestion ? 'Deal' : 'Mail'}_png`;
  }

  private showSender(mail: SecretaryMessage): void {
    const { sender_head: head, sender_rid: rid, head_url, hanger_id } = mail;
    const { name, title, portrait } = senderOf(mail);
    this.MessageName.text = name;
    this.MessageTitle.text = title;
    // A portrait from senderOf wins over the head in the mail. With neither, the administrator's
    // head is shown.
    if (portrait || !head) this.roleHead.setHeadwithHanger(portrait ?? ADMIN_HEAD);
    else this.roleHead.setHeadId(head, rid, Number(head_url) || Boolean(head_url), hanger_id);
  }

  private showAttachments({ attachments, state }: SecretaryMessage): void {
    this.RewardTitle.text = text(TEXT.enclosed, attachments.length);
    this.contentList.removeChildren();
    this.contentList.alpha = state ? 0.5 : 1;
    for (const attachment of attachments) this.contentList.addChild(new RewardItem()).initView(attachment);
    // Put off until the items just added can have been laid out, since the arrows depend on how
    // far the content reaches.
    this.later(this.onScrollerChange);
  }

  /**
   * Claiming leaves the view open; the refresh event then redraws it as claimed.
   */
  private CloseBtnClick(): void {
    if (this.hasItem) lumo.SecretaryModule.ReceiveRewardHandle(this.data);
    else this.ExitAction();
  }

  /** The answer to the last tap is on its way. */
  private get isAnswered(): boolean {
    // A pending capital request blocks the buttons whichever mail it was for, while the other
    // request is matched by msg_id, so an answer under way for another mail does not block this
    // one.
    const { PRO_REQ_MEMBER_ADD_CAPITAL, PRO_REQ_SECRET_GReqMsgProcess } = lumo.ConfigProto;
    return (
      isWaiting(PRO_REQ_MEMBER_ADD_CAPITAL) || isWaiting(PRO_REQ_SECRET_GReqMsgProcess, { msg_id: this.data.msg_id })
    );
  }

  private AgreeBtnClick(): void {
    const { SecretaryData, SecretaryModule } = lumo;
    if (this.isAnswered) return;
    SecretaryData.func_list[this.data.type]?.func?.(this.data, MailDecision.Agree);
    // Read after the handler has run, so a handler can keep the mail in the box by clearing the
    // flag, for instance until the server has agreed. ExitAction and the end of the view set it
    // again.
    if (SecretaryModule.can_remove_email) SecretaryModule.ReadAndRemoveReq(this.data);
  }

  private RefuseBtnClick(): void {
    if (this.isAnswered) return;
    lumo.SecretaryData.func_list[this.data.type]?.func?.(this.data, MailDecision.Refuse);
    // A refusal does not ask can_remove_email: the view slides back at once and the mail is
    // removed in any case.
    this.ExitAction();
    lumo.SecretaryModule.ReadAndRemoveReq(this.data);
  }

  private HeadClick(): void {
    const rid = this.data.sender_rid;
    // Neither a system sender nor the player himself opens a card.
    if (rid > LAST_SYSTEM_ID && rid !== lumo.RoleData.RoleID) notify(lumo.RoleCommand.ROLE_CARDINFO, rid);
  }

  private LinkClick(link: RichTextEvent): void {
    lumo.SecretaryModule.clickHyperlinks(link.text);
  }
}
