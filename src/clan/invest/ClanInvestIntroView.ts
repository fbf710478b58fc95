/*
 * Lets an investment be offered to one clan member, with a slider for the amount. The slider's
 * bounds need two answers, the clan's investment list and the wealth of the member's company, so
 * askBounds fetches them in turn and setBounds applies them. Until then the slider rests at 0 and
 * wealth is null, which makes submit ask again instead of sending.
 */
import { Config } from '../../core/tables/Config.ts';
import { text } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import { request } from '../../net/request.ts';
import type { SelectProgress } from '../../ui/bars/SelectProgress.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { RoleHead } from '../../ui/icons/RoleHead.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import { closeWindow } from '../../ui/panel/closeWindow.ts';
import { figure, warnedIf } from '../economy/shown.ts';
import type { ClanMemberRecord } from '../model/records.ts';

const TEXT = { level: 360105, overLimit: 360211, note: 360253, rate: 360264, sent: 360266, noCash: 18014 };
const HOURS_TO_ANSWER = 24;

/**
 * Turns a setting in thousandths into a factor: a Value of 50 gives 0.05.
 */
const perMille = (key: string): number => Number(Config.ClanSystem[key].Value) / 1000;

/** The president's offer to one member. */
export class ClanInvestIntroView extends BasePanel<ClanMemberRecord> {
  declare head: RoleHead;
  declare lblName: Label;
  declare lblLevel: Label;
  declare lblIncome: Label;
  declare lblNote: Label;
  declare lblRate: Label;
  declare slider: SelectProgress;
  declare btnSubmit: ComButton;

  /** Of the member's company; null until the server has told it. */
  private wealth: number | null = null;

  constructor(member: ClanMemberRecord) {
    super(member);
    this.initApp('clanInvest/ClanInvestIntroSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { nick, level, yes_income } = this.viewData;
    this.head.role = this.viewData;
    this.lblName.text = nick;
    this.lblLevel.text = text(TEXT.level, level);
    this.lblIncome.text = figure(yes_income);
    this.lblNote.text = text(TEXT.note, HOURS_TO_ANSWER);
    this.slider.canAutoChangeTipText(false);
    this.slider.addChangeCallBack(() => this.showAmount());
    this.slider.initSlider(0, 0);
    this.showAmount();
    this.tap(this.btnSubmit, this.submit);
    this.askBounds();
  }

  private askBounds(): void {
    // The clan's own limit has to be known first. Once the list has been answered this method runs
    // again and goes on to the company's wealth.
    if (lumo.ClanInfo.CanInvestCash === undefined) {
      lumo.ClanMudule.GReqClanMemberInvestmentList().for(this, () => this.askBounds());
      return;
    }
    request(ConfigProto.GReqCompanyWealth, { rid: this.viewData.rid }, () => {}).for(this, {
      shows: ({ companyWealth }) => this.setBounds(companyWealth),
    });
  }

  /** Where the clan cannot afford even the least share, the slider rests on that, and the offer is refused. */
  private setBounds(wealth: number): void {
    const { CanInvestCash = 0, CashStorage } = lumo.ClanInfo;
    this.wealth = wealth;
    // Say wealth is 1,000,000, the limits are 50 and 200 per mille, and the clan may invest
    // 150,000 with more in store. Then most is 150,000 and least 50,000. Were only 30,000 allowed,
    // the slider would be pinned at 50,000 and submit would refuse it.
    const most = Math.floor(Math.min(wealth * perMille('Investment_Stock_Upper_Limit'), CanInvestCash, CashStorage));
    const least = most > 0 ? Math.ceil(wealth * perMille('Investment_Stock_Least_Limit')) : 0;
    this.slider.offer(least, Math.max(least, most), least);
    this.showAmount();
  }

  private get amount(): number {
    return Math.floor(this.slider.getValue());
  }

  private showAmount(): void {
    const { ClanInfo, Utils } = lumo;
    const { amount, wealth } = this;
    // Unknown or zero wealth shows a rate of 0 rather than dividing by it.
    this.lblRate.text = text(TEXT.rate, Utils.toFixed(wealth ? (100 * amount) / wealth : 0, 1));
    this.slider.setTipText(`${Utils.getRichCash()} ${warnedIf(ClanInfo.CashStorage < amount, figure(amount))}`);
  }

  private submit(): void {
    const { ClanInfo, ClanMudule, MessageTip } = lumo;
    if (this.wealth === null) return this.askBounds();
    const { CanInvestCash = 0, CashStorage } = ClanInfo;
    // Read once, so that the checks, the offer and the later deduction use the same number even if
    // the slider moves meanwhile.
    const { amount } = this;
    // The second half matters when nothing may be invested: the slider then stands at 0, which is
    // not above a limit of 0.
    if (amount > CanInvestCash || CanInvestCash <= 0) return MessageTip.AddMessageError2Tag(TEXT.overLimit);
    if (amount > CashStorage || CashStorage <= 0) return MessageTip.AddMessageError2Tag(TEXT.noCash);
    if (amount <= 0) return MessageTip.AddMessageError2Tag('clanInvest.worthless');
    const answered = (): void => {
      // The store is lowered here by the amount offered, ahead of what the requests in reads bring
      // back.
      ClanInfo.CashStorage -= amount;
      ClanMudule.GReqClanMemberInvestmentList();
      MessageTip.AddMessageInfo2Tag(TEXT.sent);
      ClanMudule.GReqClanMemberInvestmentLogList();
    };
    const offer = { rid: this.viewData.rid, add_cash: amount };
    const reads = () => [ClanMudule.SendClanInfo(), ClanMudule.GReqClanMemberInvestmentList()];
    request(ConfigProto.GReqSendInvestmentEmail, offer, { answered, reads }).for(this, () => closeWindow(this));
  }
}
