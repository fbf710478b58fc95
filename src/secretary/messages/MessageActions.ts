import { SecretaryType } from '../../core/shared/SecretaryType.ts';
import { SecretaryHandleType, SecretarySubViewType } from '../../core/shared/secretaryTypes.ts';
import { notify, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { SecretaryMessage } from '../../net/messages.ts';
import { request } from '../../net/request.ts';
import { decoded, idOfLink } from './wording.ts';

/** The answer to a question mail, as the server numbers it. */
export enum MailDecision {
  Agree = 1,
  Refuse = 2,
}

interface MessageAction {
  handle_type?: SecretaryHandleType;
  dialog_type: SecretarySubViewType;
  /** Without a decision when a reminder's link leads here. */
  func?: (message: SecretaryMessage, decision?: MailDecision) => void;
}

const { SHT_NONE, SHT_HANDLE_NEXT, SHT_DOUBLE_HANDLE, SHT_SINGLE_HANDLE } = SecretaryHandleType;
const { SST_CommonDialogView, SST_EmailChatView, SST_ReceiveRewardView } = SecretarySubViewType;

const TEXT = { clanIsPoor: 18014, askForGifts: 711041, confirm: 711001, go: 711002 };
const TAB = { candidates: 1, vipCode: 1, donation: 2, repay: 2 };

const hidden = ({ content }: SecretaryMessage): unknown[] => decoded(content?.hidden);
const detail = ({ content }: SecretaryMessage): unknown[] => decoded(content?.detail);

function withHiddenId(message: SecretaryMessage, act: (id: number) => void): void {
  const id = Number(hidden(message)[0]);
  if (Number.isFinite(id)) act(id);
}

/** A team that is not ready says so itself; the invitation then keeps. */
function joinIfReady(squad: number, join: (squad: number) => void): void {
  const isReady = Boolean(lumo.CrossWarData.isCanJoinTeam());
  lumo.SecretaryModule.can_remove_email = isReady;
  if (isReady && squad) join(squad);
}

/** What the types of messages do when they are answered, or when their link is one that leads nowhere by itself. */
export abstract class MessageActions {
  static func_list: Partial<Record<number, MessageAction>> = {};

  static _init(): void {
    const action = (handle_type: SecretaryHandleType, func: MessageAction['func']): MessageAction => ({
      handle_type,
      dialog_type: SST_CommonDialogView,
      func,
    });
    const leads = (func: MessageAction['func']): MessageAction => action(SHT_HANDLE_NEXT, func);
    const asks = (func: MessageAction['func']): MessageAction => action(SHT_DOUBLE_HANDLE, func);
    this.func_list = {
      [SecretaryType.RShopLowSatisfaction]: leads(this.ShopSatisfactionLow),
      [SecretaryType.RStaffPoached]: leads(this.StaffPoached),
      [SecretaryType.RClanPresidentBeImpeached]: leads(this.ClanPresidentBeImpeached),
      [SecretaryType.RClanGroupBuyingSeatBeRob]: leads(this.ClanGroupBuyingSeatBeRob),
      [SecretaryType.RClanLandMarkSeatBeRob]: leads(this.ClanLandMarkSeatBeRob),
      [SecretaryType.ROfficialElection]: leads(this.OfficialElection),
      [SecretaryType.RClanMemberImpeach]: leads(this.ClanMemberImpeach),
      [SecretaryType.RTradeBoatTravelEnd]: leads(this.TradeBoatTravelEnd),
      [SecretaryType.RInvestCompanyStockSell]: leads(this.InvestCompanyStockSell),
      [SecretaryType.RSystemVipProcessCode]: leads(this.SystemVipProcessCode),
      [SecretaryType.RConsortiumUp]: { ...leads(this.ConsortiumUpgrade), dialog_type: SST_ReceiveRewardView },
      [SecretaryType.RBankReturn]: action(SHT_NONE, this.BankReturn),
      [SecretaryType.RCarLucky]: action(SHT_NONE, this.CarLucky),
      [SecretaryType.MCompanyAddCapital]: asks(this.CompanyAddCapital),
      [SecretaryType.RoleTitleFriend]: { dialog_type: SST_CommonDialogView },
      [SecretaryType.MFriendMail]: { handle_type: SHT_SINGLE_HANDLE, dialog_type: SST_EmailChatView },
      [SecretaryType.MClanInvestmentConfirm]: asks(this.ClanInvestmentConfirm),
      [SecretaryType.MConsortiumInvite]: asks(this.ConsortiumInvite),
      [SecretaryType.MClanAddCapital]: asks(this.ClanAddCapital),
      [SecretaryType.MGetInviteBattle]: asks(this.AgreeCrossWar),
      [SecretaryType.MGVEInvite]: asks(this.AgreeGVEWar),
    };
  }

  // ── Reminders ──────────────────────────────────────────────────────────────────────────────────────────────────

  static ShopSatisfactionLow(this: void): void {
    notify(lumo.BuildingCommand.BUILDING_VIEW);
  }

  static StaffPoached(this: void, message: SecretaryMessage): void {
    const poacher = idOfLink(detail(message)[1]);
    if (poacher) notify(lumo.RoleCommand.ROLE_CARDINFO, poacher);
  }

  static ClanPresidentBeImpeached(this: void): void {
    notify(lumo.ClanCommand.ImpeachmentView);
  }

  static ClanGroupBuyingSeatBeRob(this: void, message: SecretaryMessage): void {
    withHiddenId(message, (tab) => notify(lumo.ClanCommand.ClanPurchaseView, tab));
  }

  static ClanLandMarkSeatBeRob(this: void, message: SecretaryMessage): void {
    withHiddenId(message, (landmark) => notify(lumo.ClanCommand.ClanLandmarkMainView, landmark));
  }

  static OfficialElection(this: void, message: SecretaryMessage): void {
    withHiddenId(message, (id) => notify(lumo.OfficialCommand.OFFICIAL_ELECTION, { id, tabs: TAB.candidates }));
  }

  static ClanMemberImpeach(this: void, message: SecretaryMessage): void {
    withHiddenId(message, (id) => {
      if (lumo.DataUserOfficialInfo.GetOfficial(id)) notify(lumo.OfficialCommand.OFFICIAL_DELATE_AND_VOTE, { id });
    });
  }

  /** The port's id travels behind its name, where the decoder does not look. */
  static TradeBoatTravelEnd(this: void, { content }: SecretaryMessage): void {
    const { SplitFirst, SplitSecond, SplitThird } = lumo.NetArgSplitFlag;
    const port_id = Number(content?.detail?.split(SplitFirst)[1]?.split(SplitSecond)[1]?.split(SplitThird)[1]);
    if (port_id) notify(lumo.TradeCommand.TRADE_MAP, { port_id });
  }

  static InvestCompanyStockSell(this: void, message: SecretaryMessage): void {
    // Whatever it names, the finance centre has but one page.
    if (message.content?.hidden) notify(lumo.FinanceCenterCommand.FINANCE_CENTER);
  }

  static SystemVipProcessCode(this: void): void {
    notify(lumo.RoleCommand.ROLE_VIP, TAB.vipCode);
  }

  static ConsortiumUpgrade(this: void): void {
    notify(lumo.ConsortiumCommand.MAIN, TAB.donation);
  }

  static BankReturn(this: void): void {
    notify(lumo.BankCommand.LOAN_PANEL, { index: TAB.repay });
  }

  static CarLucky(this: void, { content }: SecretaryMessage): void {
    const car = Number(content?.detail?.split(lumo.NetArgSplitFlag.SplitSecond)[1]);
    if (!car) return;
    lumo.CarModule.luckCarId = car;
    notify(lumo.CarCommand.CAR_OPEN);
  }

  // ── Questions ──────────────────────────────────────────────────────────────────────────────────────────────────

  static CompanyAddCapital(this: void, message: SecretaryMessage, decision = MailDecision.Refuse): void {
    const [company, amount] = hidden(message);
    if (amount === undefined) return;
    lumo.SecretaryModule.CompanymemberAddCapitalReq(message, idOfLink(company), Number(amount), decision);
  }

  static ClanInvestmentConfirm(this: void, _: SecretaryMessage, decision = MailDecision.Refuse): void {
    lumo.ClanMudule.HandleGReqInvestmentEmailReply(decision);
    lumo.RoleModule.GReqPersonalCash();
  }

  static ConsortiumInvite(this: void, message: SecretaryMessage, decision?: MailDecision): void {
    if (decision !== MailDecision.Agree) return;
    withHiddenId(message, (id) => lumo.ConsortiumModule.GReqInvitationReplyData(id, MailDecision.Agree));
  }

  static ClanAddCapital(this: void, message: SecretaryMessage, decision = MailDecision.Refuse): void {
    const { ClanInfo, ConfigProto, SecretaryModule } = lumo;
    const [company, , amount] = detail(message);
    if (amount === undefined) return;
    const isAgreed = decision === MailDecision.Agree;
    // A yes counts once the server has taken it. Until then the mail stays.
    SecretaryModule.can_remove_email = !isAgreed;
    if (isAgreed && Number(amount) > ClanInfo.CashStorage) return askForDonations();
    const answer = { company_rid: idOfLink(company), capital_flag: decision };
    const answered = (): void => {
      if (!isAgreed) return;
      ClanInfo.CashStorage -= Number(amount);
      SecretaryModule.ReadAndRemoveReq(message);
    };
    const { failed, reads: look } = SecretaryModule.lookFor(message);
    const reads = () => [lumo.ClanMudule.SendClanInfo(), look()];
    request(ConfigProto.PRO_REQ_MEMBER_ADD_CAPITAL, answer, { answered, failed, reads });
  }

  static AgreeCrossWar(this: void, message: SecretaryMessage, decision?: MailDecision): void {
    if (decision !== MailDecision.Agree) return;
    joinIfReady(idOfLink(detail(message)[0]), (squad) => lumo.CrossWarModule.joinTeam(squad));
  }

  static AgreeGVEWar(this: void, message: SecretaryMessage, decision?: MailDecision): void {
    const { GVEModule } = lumo;
    const squad = Number(hidden(message)[0]) || 0;
    if (decision === MailDecision.Agree) joinIfReady(squad, (id) => GVEModule.GReqGveJoinTeam(id));
    else if (squad) GVEModule.GReqGveRejectInvite(squad);
  }
}

function askForDonations(): void {
  const donate = (): unknown => notify(lumo.ClanCommand.ClanGoldDonationView);
  lumo.MessageTip.AddMessageError(text(TEXT.clanIsPoor));
  lumo.UpManager.offer(text(TEXT.askForGifts), text(TEXT.go), donate, text(TEXT.confirm));
}
