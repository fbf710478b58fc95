import { freshAtLogout } from '../../core/atLogout.ts';
import { IEffectType } from '../../anim/celebration/IEffectType.ts';
import { SecretaryType } from '../../core/shared/SecretaryType.ts';
import { AttachmentType, SecretaryKindType, SecretaryPanelType } from '../../core/shared/secretaryTypes.ts';
import { notify, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { GResAssistantView, GResMsgList, SecretaryMessage } from '../../net/messages.ts';
import { type Failure, isWaiting, query, request } from '../../net/request.ts';
import { secretariesOf } from '../hub/secretaries.ts';
import { followLink } from './links.ts';
import { MailDecision } from './MessageActions.ts';
import { CLAN_BOX, SecretaryData } from './SecretaryData.ts';
import { decoded } from './wording.ts';

const { SPT_PANEL_EMAIL, SPT_PANEL_REMIND } = SecretaryPanelType;
const { AT_CAR, AT_ELECTION_TICKET, AT_IMPEACH_TICKET } = AttachmentType;

const TEXT = {
  noClan: 11022,
  agreed: 400589,
  refused: 400590,
  mapFrom: 598908,
  toBag: 598950,
  notice: 720152,
  toCarport: 720255,
  bagIsFull: 730199,
  expired: 10000010,
  carportIsFull: 10000013,
};
/** The `error_tips` of claiming all. */
const FULL = { bag: 1, carport: 2 };
const FIRST_ITEM = 100;
const TICKET_PICTURE = 'FCommonEx1_impeach_png';

/** For answers that say nothing, and would else be taken for news. */
const unread = { aside: true, answered() {} };

/** Between the secretary's inbox and the server. */
export class SecretaryModule {
  /** The page of mails that was asked for last; -1 while there is only what the login brought. */
  static email_page = -1;
  /** Until a page of mails has come back empty. */
  static can_req_email = true;
  /** An action clears it when the answer to a question has not gone through, and the mail must stay. */
  static can_remove_email = true;
  /** Items were claimed from a mail: their arrival is announced. */
  static secretary_receive_item = false;
  static auto_purchase_switch = 0;

  static readonly clear = freshAtLogout(this);

  // ── Lists ──────────────────────────────────────────────────────────────────────────────────────────────────────

  /** The newest mails, at the login and on a new line. What lies between them and the older ones comes page by page. */
  static receiveNewest(answer: GResMsgList): void {
    this.email_page = -1;
    this.can_req_email = true;
    this.ResMsgListResp(answer);
    this.GReqMsgList(SecretaryKindType.Reminder, 0);
  }

  static GReqMsgList(type: SecretaryKindType, page: number, failed?: () => void): void {
    const change = (): (() => void) => {
      const before = this.email_page;
      if (type === SecretaryKindType.Mail) this.email_page = page;
      return () => (this.email_page = before);
    };
    const answered = (answer: GResMsgList): void => {
      this.ResMsgListResp(answer);
      // Once the mailbox is read anew, an older page says nothing about its end.
      const isNewest = type === SecretaryKindType.Mail && page === this.email_page;
      if (isNewest && !answer.list.length) this.can_req_email = false;
    };
    request(lumo.ConfigProto.GReqMsgList, { type, page }, { change, answered, failed });
  }

  /** A page, or the news of what has just come. */
  static ResMsgListResp(answer: Pick<GResMsgList, 'list'> | null): void {
    if (!answer) return;
    const showsTitles = lumo.SourceUtils.isWanBaOrWeiXin();
    for (const message of answer.list) {
      if (message.type !== SecretaryType.RoleTitleFriend || showsTitles) SecretaryData.AddMessage(message);
    }
    SecretaryData.MapToArray();
    SecretaryData.CheckMesssagePop();
    this.RefreshSecretaryEmailView();
    notify(lumo.SSecretaryCommand.Refresh_Secretary_Remind);
  }

  static RefreshSecretaryEmailView(): void {
    notify(lumo.SSecretaryCommand.Refresh_Secretary_Email);
  }

  // ── Reading ────────────────────────────────────────────────────────────────────────────────────────────────────

  static MsgReadReq(msg_id: number): void {
    request(lumo.ConfigProto.PRO_REQ_SECRET_GReqMsgRead, { msg_id }, unread);
  }

  static AllReadReq(panel: SecretaryPanelType): void {
    const msg_type = panel === SPT_PANEL_REMIND ? SecretaryKindType.Reminder : SecretaryKindType.Mail;
    request(lumo.ConfigProto.GReqMsgReadAll, { msg_type }, unread);
  }

  static GReqWorldMsgRead(): void {
    request(lumo.ConfigProto.GReqWorldMsgRead, {}, unread);
  }

  static GReqClanMailRead(): void {
    const answered = (): void => {
      for (const message of SecretaryData.MessageList) if (message.big_type === CLAN_BOX) message.is_new = 0;
      SecretaryData.CheckMesssagePop(SPT_PANEL_EMAIL);
    };
    request(lumo.ConfigProto.GReqClanMailRead, {}, { aside: true, answered });
  }

  // ── Claiming and answering ─────────────────────────────────────────────────────────────────────────────────────

  static MsgProcessReq(message: SecretaryMessage, isClaim = false): void {
    const { ConfigProto, SSecretaryCommand } = lumo;
    const { can_req_email: hasMore, email_page: page } = this;
    const answered = ({ msg }: { msg: SecretaryMessage | null }): void => {
      if (!msg && isClaim) message.state = 1;
      if (isClaim) showTickets(message);
      const kept = msg ?? (isClaim ? message : null);
      if (kept) {
        SecretaryData.UpdateMessage(kept);
        this.RefreshSecretaryEmailView();
        notify(SSecretaryCommand.SSECRETARY_RECEIEVE_REFRESH, kept);
      } else {
        this.ReadAndRemoveReq(message, false);
        notify(SSecretaryCommand.SSECRETARY_RECEIEVE_CLOSE, message);
        // The rest has moved up by one place: that page ends with a mail that no later one brings.
        if (hasMore) this.GReqMsgList(SecretaryKindType.Mail, Math.max(0, page));
      }
      lumo.MainTaskModule.CheckFinishTask('carNum');
    };
    const then = isClaim ? this.unlessRefused() : this.lookFor(message);
    request(ConfigProto.PRO_REQ_SECRET_GReqMsgProcess, { msg_id: message.msg_id }, { answered, ...then });
  }

  /** Whether a question still waits is seen in the list. Refused, it stays open for another try. */
  static lookFor(question: SecretaryMessage) {
    return this.unlessRefused(() => notify(lumo.SSecretaryCommand.SSECRETARY_RECEIEVE_CLOSE, question));
  }

  /** Without an answer, the mailbox tells what has become of it. A refusal changes nothing: he keeps his place there. */
  private static unlessRefused(then?: () => void) {
    let isRefused = false;
    return {
      failed: (why: Failure): void => void (isRefused = why === 'refused'),
      reads: (): void => {
        if (!isRefused) {
          this.readMailboxAnew();
          then?.();
        }
        // Asked to read once more, he has got his answer after all: the error was meant for another request.
        isRefused = false;
      },
    };
  }

  static ReadAndRemoveReq(message: SecretaryMessage, process = true): void {
    if (process) this.MsgProcessReq(message);
    SecretaryData.RemoveMessage(message.msg_id, message.big_type);
    this.RefreshSecretaryEmailView();
  }

  static ReceiveRewardHandle(message: SecretaryMessage): void {
    if (isWaiting(lumo.ConfigProto.PRO_REQ_SECRET_GReqMsgProcess, { msg_id: message.msg_id })) return;
    const { attachments } = message;
    const cars = attachments.reduce((sum, { item_id, amount }) => sum + (item_id === AT_CAR ? amount : 0), 0);
    if (cars > 0 && lumo.RoleData.CheckCarPortFull(cars)) return offerCarport();
    for (const { item_id, info } of attachments) {
      if (item_id < FIRST_ITEM) continue;
      const [expiry] = decoded(info);
      if (expiry !== undefined && !this.itemIsExpire(Number(expiry), TEXT.expired)) this.secretary_receive_item = true;
    }
    this.MsgProcessReq(message, true);
  }

  /** Says so, if it has. */
  static itemIsExpire(expiry: number, textKey: number): boolean {
    const hasExpired = lumo.Utils.getServerTime() >= expiry;
    if (hasExpired) lumo.MessageTip.AddMessageError(text(textKey));
    return hasExpired;
  }

  static GReqMsgProcessAll(): void {
    request(lumo.ConfigProto.GReqMsgProcessAll, {}, this.afterAll());
  }

  static GReqMsgDeleteAllRead(): void {
    request(lumo.ConfigProto.GReqMsgDeleteAllRead, {}, this.afterAll());
  }

  private static afterAll() {
    const answered = (answer: { error_tips: number }): void => this.GResMsgProcessAll(answer);
    return { answered, ...this.unlessRefused() };
  }

  static GResMsgProcessAll({ error_tips }: { error_tips: number }): void {
    if (error_tips === FULL.carport) offerCarport();
    if (error_tips === FULL.bag) offerBag();
    this.readMailboxAnew();
  }

  /** From its first page, as any mail may have changed. */
  private static readMailboxAnew(): void {
    const before = SecretaryData.GetDataWithType(SPT_PANEL_EMAIL);
    SecretaryData.DeleteEmail();
    this.can_req_email = true;
    // An old list is better than none.
    this.GReqMsgList(SecretaryKindType.Mail, 0, () => this.ResMsgListResp({ list: before }));
    SecretaryData.CheckMesssagePop(SPT_PANEL_EMAIL);
  }

  static CompanymemberAddCapitalReq(
    message: SecretaryMessage,
    rid: number,
    amount: number,
    decision: MailDecision,
  ): void {
    const isAgreed = decision === MailDecision.Agree;
    // A yes counts once the server has taken it. Until then the mail stays.
    this.can_remove_email = !isAgreed;
    if (isAgreed && lumo.RoleData.Cash < amount) return void lumo.FailGuideUtil.Instance.Show(lumo.FailGuideType.Cash);
    const answer = { company_rid: Number(rid), capital_flag: decision };
    const answered = (): void => {
      lumo.MessageTip.AddMessageInfo(text(isAgreed ? TEXT.agreed : TEXT.refused));
      this.MsgProcessReq(message);
      // The server hears of this mail twice, whatever the answer: after a no, the view has told it already.
      this.ReadAndRemoveReq(message, isAgreed);
    };
    request(lumo.ConfigProto.PRO_REQ_MEMBER_ADD_CAPITAL, answer, { answered, ...this.lookFor(message) });
  }

  // ── Assistants ─────────────────────────────────────────────────────────────────────────────────────────────────

  static GReqAutoPurchaseRecordList() {
    return request(lumo.ConfigProto.GReqAutoPurchaseRecordList, {}, unread);
  }

  /** The news does not say who was hired, and may come long after the hub has closed. */
  static GResAssistantBuy(_news?: unknown): void {
    this.loadAssistants();
  }

  static loadAssistants() {
    return query(lumo.ConfigProto.GReqAssistantView, {}, (answer) => {
      this.setAutoPurchase(answer.auto_purchase_switch);
      lumo.RoleData.secretary_skill_id = answer.secretary_skill_id;
      this.welcomeNewcomers(answer);
    });
  }

  /** The purchase centre reads the role's copy. */
  static setAutoPurchase(value: number | null): void {
    this.auto_purchase_switch = value ?? 0;
    if (lumo.RoleData.RoleDetail) lumo.RoleData.RoleDetail.auto_purchase_switch = this.auto_purchase_switch;
  }

  private static welcomeNewcomers(answer: GResAssistantView): void {
    for (const secretary of secretariesOf(answer)) {
      const { skill_id } = secretary;
      if (!answer.skill_id.includes(skill_id) || SecretaryData.isOpenSkill(skill_id)) continue;
      lumo.RoleData.setSkillId(skill_id);
      const callback = (): void => notify(lumo.SSecretaryCommand.SSecretary_Buy_Skill, skill_id);
      lumo.EffectManager.startupEffect(IEffectType.EmploySec, { ...secretary, callback });
    }
  }

  // ── Links ──────────────────────────────────────────────────────────────────────────────────────────────────────

  /** False for a link that it does not take: a reminder then runs its type's action. */
  static clickHyperlinks(link: string): boolean {
    return followLink(link);
  }

  static checkHasClan(showError = true): boolean {
    const hasClan = lumo.ClanInfo.ClanId > 0;
    if (!hasClan && showError) lumo.MessageTip.AddMessageError(text(TEXT.noClan));
    return hasClan;
  }

  /** Tells the level that a map asks for, if the company lacks it. */
  static checkJumpMap(mapType: number): boolean {
    if (!lumo.Config.District[mapType]) return false;
    const level = lumo.SceneData.levelMissingFor(mapType);
    if (level) lumo.MessageTip.AddMessageInfo(text(TEXT.mapFrom, level));
    return !level;
  }
}

function showTickets({ attachments }: SecretaryMessage): void {
  for (const { item_id, amount } of attachments) {
    if (item_id === AT_ELECTION_TICKET || item_id === AT_IMPEACH_TICKET)
      lumo.GainEffectManager.getInstance().AddMessage(null, amount, null, TICKET_PICTURE);
  }
}

function offerCarport(): void {
  const go = (): unknown => notify(lumo.RoleCommand.ROLE_CARINFO);
  lumo.UpManager.offer(text(TEXT.carportIsFull), text(TEXT.toCarport), go, text(TEXT.notice));
}

function offerBag(): void {
  lumo.UpManager.offer(text(TEXT.bagIsFull), text(TEXT.toBag), () => notify(lumo.BagCommand.BAG));
}
