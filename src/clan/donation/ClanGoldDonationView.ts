import { MoneyEvent } from '../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { ClanDonationLogType, ClanPosition, ClanSkillType } from '../../core/shared/clanTypes.ts';
import { Config } from '../../core/tables/Config.ts';
import { notify, rich, text } from '../../core/words.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import type { ClanLogEntry } from '../../net/messages.ts';
import { isWaiting, request } from '../../net/request.ts';
import type { SelectProgress } from '../../ui/bars/SelectProgress.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import type { Meter } from '../../ui/pieces/Meter.tsx';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { CASH_UNIT, dailyDonationLimit } from '../economy/formulas.ts';
import { figure, isOwn, warnedIf } from '../economy/shown.ts';
import { ClanDonationLogItem, type LogLine } from './ClanDonationLogItem.ts';

const TEXT = {
  intro: 321102,
  lacking: 321112,
  full: 321113,
  toDirector: 321114,
  directors: 321115,
  limitReached: 321182,
  tooPoor: 711208,
};
/** The sum in which the introductions of all donations reckon. */
export const INTRO_SAMPLE = 10;

const levelRow = () => Config.ClanLevel[lumo.ClanInfo.ClanLevel];

/** Gives the company's cash to the clan. */
export class ClanGoldDonationView extends BasePanel {
  declare lblIntro: Label;
  declare linkExchange: Group;
  declare bar: Meter;
  declare lblAddition: Rich;
  declare btnHelp: Image;
  declare lblHelp: Label;
  declare log: ListBox<LogLine>;
  declare slider: SelectProgress;
  declare lblLimit: Label;
  declare btnDonate: ComButton;

  minValue = 0;
  maxValue = 0;
  /** The share of his cash that he may give is less than the least donation. */
  isLowerMin = false;
  donate_cash_num = 0;
  log_data: ClanLogEntry[] = [];

  constructor() {
    super();
    this.initApp('ClanFunction/ClanGoldDonationSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { ClanCommand, ClanMudule } = lumo;
    this.log.rowClass = ClanDonationLogItem;
    this.lblIntro.text = text(TEXT.intro, INTRO_SAMPLE);
    this.slider.canAutoChangeTipText(false);
    this.slider.addChangeCallBack(() => this.showAmount());
    this.tap(this.btnDonate, this.donate);
    this.tap(this.linkExchange, () => notify(ClanCommand.ClanSilverExchangeView), { spring: true });
    this.tap(this.btnHelp, () => (this.lblHelp.visible = !this.lblHelp.visible));
    this.hear(ClanCommand.refresh_ClanGoldDonationView, this.showLog);
    this.hear(ClanCommand.refresh_ClanMainView, () => this.onrefresh());
    this.hear(lumo.MenuCommand.UPDATEINFO, this.setBounds);
    this.onrefresh();
    // The login tells whose member he is, but not yet of the clan.
    if (!levelRow()) ClanMudule.SendClanInfo();
    ClanMudule.ReqDonationLog(ClanDonationLogType.LOG_TYPE_GOLD);
  }

  override onrefresh(): void {
    this.setBounds();
    this.showAddition();
  }

  /** The slider is set to what the guided task asks for. */
  override getGuideNode(): DisplayObject {
    const wanted = lumo.ConfigTask.GetTaskConditionValue(lumo.TaskData.CurrTaskGuidanceId);
    if (wanted > 0) {
      const { DailyIncomeLimit, DonateRate } = levelRow();
      const left = DailyIncomeLimit - lumo.ClanInfo.DonationNumToday;
      this.slider.setValue(Math.floor(Math.min(wanted, left) / DonateRate), true);
    }
    return this.btnDonate;
  }

  private setBounds(): void {
    const { ClanConfig, ClanInfo, ConfigClanSkill, RoleData } = lumo;
    // He was expelled, and the window is just closing; or the clan is not known yet.
    if (!ClanInfo.ClanId || !levelRow()) return;
    const { DailyIncomeLimit, DonateMinPerTimes: least } = levelRow();
    const { ClanDonate } = ClanSkillType;
    const raise = ConfigClanSkill.GetConfigByKey(ClanDonate, ClanInfo.getSkillLevel(ClanDonate))?.DonateLimitAdd ?? 0;
    const left =
      dailyDonationLimit(DailyIncomeLimit, raise, ClanConfig.ClanDonateSubNumber) - ClanInfo.DonationNumToday;
    const share = (Math.max(0, RoleData.Cash) * Number(Config.SystemScroll.Clan_Donate_Max_Rate.Value)) / 1000;

    this.isLowerMin = least > share;
    this.maxValue = this.isLowerMin ? least : Math.max(0, Math.floor(Math.min(share, left)));
    const lowest = Math.min(least, this.maxValue);
    this.minValue = lowest > 1 ? lowest : 0;
    const isSpent = this.maxValue <= 0;
    this.lblLimit.visible = isSpent;
    this.btnDonate.gray = isSpent || this.isLowerMin;
    this.slider.offer(this.minValue, this.maxValue, this.minValue);
    this.slider.setStepValue(Math.max(CASH_UNIT, this.slider.stepValue));
    this.slider.setTipVisible(!isSpent);
    this.slider.setGray(isSpent);
    this.showAmount();
    this.showGuideWithType(lumo.GuideUI.ClanDonate);
  }

  private get amount(): number {
    return Math.ceil(this.slider.getValue() / CASH_UNIT) * CASH_UNIT;
  }

  private showAmount(): void {
    const { amount } = this;
    const isShort = this.isLowerMin || amount > lumo.RoleData.Cash;
    this.slider.setTipText(lumo.Utils.getRichCash() + warnedIf(isShort, figure(amount)));
  }

  private donate(): void {
    if (this.isLowerMin) {
      const advice = lumo.FailGuideUtil.Instance.Show(lumo.FailGuideType.Cash);
      lumo.Utils.setRichLabel(advice?.labelTip, text(TEXT.tooPoor));
      return;
    }
    if (this.btnDonate.gray) return lumo.MessageTip.AddMessageError2Tag(TEXT.limitReached);
    const { amount } = this;
    if (amount < 1 || isWaiting(ConfigProto.GReqClanDonation)) return;
    lumo.MoneyManager.MoneyCheck(MoneyTypeConfig.MTC_CASH, amount, MoneyEvent.ClanDonation, () => {
      this.donate_cash_num = amount;
      request(
        ConfigProto.GReqClanDonation,
        { number: amount / CASH_UNIT },
        {
          answered: (answer) => {
            lumo.ClanMudule.GResClanDonation(answer);
            lumo.ClanInfo.DonationNumToday += amount;
            lumo.ClanInfo.RoleDonateLevel = answer.donate_level;
          },
          reads: () => lumo.ClanMudule.SendClanInfo(),
        },
      ).for(this, () => this.showDonation());
    });
  }

  private showDonation(): void {
    const { RoleData, Utils } = lumo;
    const own = { operator_rid: Number(RoleData.RoleID), operator_nick: RoleData.Nick, receiver_nick: '', item_id: 0 };
    this.showLog([{ ...own, number: this.donate_cash_num, time: Utils.getServerTime() }, ...this.log_data]);
    this.slider.isSet = false;
    this.setBounds();
  }

  private showLog(log: ClanLogEntry[]): void {
    this.log_data = log;
    this.log.items = log.map((entry) => ({ ...entry, log_type: ClanDonationLogType.LOG_TYPE_GOLD }));
    this.showAddition();
  }

  /** How much of his post's addition his donations earn him, and what would earn him more. */
  private showAddition(): void {
    const { ClanInfo, ClanUtil, GameConfig } = lumo;
    if (!levelRow()) return;
    const { ClanLevel, DonateTotal, RoleDonateLevel } = ClanInfo;
    const rowOf = (type: number) => GameConfig.selectOne('ClanDonateAddition', { type });
    const whole = ClanInfo.AddPositionFun();
    const earned = (whole * (rowOf(RoleDonateLevel)?.AdditionPercent ?? 1000)) / 1000;
    const isFull = earned === whole && !rowOf(RoleDonateLevel + 1);
    this.bar.progress = [earned, whole];
    this.bar.figure.text = `${figure(earned)}%/${figure(whole)}%`;
    this.btnHelp.visible = isFull && !ClanInfo.isDirectorUp();
    this.lblHelp.visible &&= this.btnHelp.visible;
    this.lblHelp.text = text(TEXT.directors, ClanUtil.getClanLevelConfig(ClanLevel)?.DirectorNumber ?? 0);
    if (!isFull) {
      const { UpgradeClanCash } = ClanUtil.getClanLevelConfig(ClanLevel + 1) ?? levelRow();
      const need = Math.max(0, Math.ceil(UpgradeClanCash / levelRow().MemberNumber - DonateTotal));
      this.lblAddition.text = `${rich(TEXT.lacking, figure(need), whole)}%`;
    } else {
      this.lblAddition.text = ClanInfo.isDirectorUp()
        ? text(TEXT.full)
        : rich(TEXT.toDirector, figure(gapToDirector()));
    }
  }
}

/** What he must give to pass the last of those who would be directors. */
function gapToDirector(): number {
  const { ClanRoles, DonateTotal } = lumo.ClanInfo;
  const others = (ClanRoles.list ?? [])
    .filter(({ rid, position }) => position > ClanPosition.VicePresident && !isOwn(rid))
    .sort((a, b) => b.donate - a.donate);
  const last = others[levelRow().DirectorNumber - 1];
  return CASH_UNIT + Math.max(0, (last?.donate ?? 0) - DonateTotal);
}
