/*
 * Shows the company's facts, what the next level asks and brings, and raises the level when the
 * conditions are met. Figures are drawn straight from lumo: UPDATEINFO redraws facts, money and
 * income at once, while onrefresh also redoes the departments, the awards and which groups are
 * visible. What the company earns has to be asked for, which happens on creation and whenever the
 * forecast has changed; the answer leads back into onrefresh. At the top level the conditions,
 * awards and upgrade button give way to two substitute groups.
 */
import { MoneyEvent } from '../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { RoleDot } from '../../core/RoleDot.ts';
import { Config } from '../../core/tables/Config.ts';
import { figure, markup, notify, rich, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { Meter } from '../../ui/pieces/Meter.tsx';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { colours } from '../../ui/skins/look.ts';
import { RichTextEvent } from '../../ui/text/RichTextEvent.ts';
import { companyWealth, profitRate, wholeAmount } from '../report/figures.ts';
import { CompanyAwardItemType as Award, ConfigCompanyLevel } from './ConfigCompanyLevel.ts';

/**
 * The entry awards is a base to which the award's number is added: awards 1 to 6 use the texts
 * 402131 to 402136.
 */
const TEXT = {
  founded: 402102,
  rank: 402103,
  level: 730000,
  income: 402121,
  departments: 402122,
  incomeGap: 402123,
  awards: 402130,
  askForIncome: 770004,
  raiseIncome: 770005,
  departmentsLag: 770006,
};
const LISTING_TAB = 3;
const IN_PERCENT = [Award.STAFFSCOREADDITION, Award.LEVELADDITION];
/**
 * The numbers are used both as award types and as endings of the label names lblAward1 to
 * lblAward6.
 */
export const AWARDS = [1, 2, 3, 4, 5, 6] as const;

/** The company's first tab: its facts, what the next level asks and gives, and the button that raises it. */
export class CompanyInfoPanel extends BasePanel {
  declare CompanyName: Label;
  declare CompanyLevel: Label;
  declare CompanyRank: Label;
  declare BuildingTime: Label;
  declare EarnNumber: Label;
  declare CompanyWealth: Label;
  declare LandNumber: Label;
  declare EmpolyeeNumber: Label;
  declare ProfitRateNumber: Label;
  declare btnWealth: Group;
  declare btnLand: Group;
  declare btnProfitRate: Group;
  declare btnListing: Group;

  declare grpIncome: Group;
  declare lblIncome: Rich;
  declare incomeMeter: Meter;
  declare markIncome: Image;
  declare grpDepartments: Group;
  declare lblDepartments: Rich;
  declare markDepartments: Image;
  declare grpNoConditions: Group;

  declare grpAwards: Group;
  declare grpNoAwards: Group;
  declare lblAward1: Rich;
  declare lblAward2: Rich;
  declare lblAward3: Rich;
  declare lblAward4: Rich;
  declare lblAward5: Rich;
  declare lblAward6: Rich;

  declare grpUpgrade: Group;
  declare UpgradeCostNumber: Label;
  declare m_pUpgradeBtn: ComButton;

  /** The forecast for which the page has asked what the company earns. */
  private forecast = NaN;

  constructor() {
    super();
    this.initApp('company/CompanyInfoSkin');
  }

  /**
   * This and the getters below are worked out at each read, so a change in lumo counts without a
   * refresh, also at the moment of a tap.
   */
  private get level(): number {
    return lumo.RoleData.CompanyLevel;
  }

  private get isAtTop(): boolean {
    return this.level >= ConfigCompanyLevel.GetLevelLimit();
  }

  /**
   * The row of the present level holds the price of leaving it, not the price once paid for
   * reaching it; incomeNeeded reads the same row. A missing row asks for nothing.
   */
  private get cost(): number {
    return Config.CompanyLevel[this.level]?.RequiredCash ?? 0;
  }

  private get incomeNeeded(): number {
    return Config.CompanyLevel[this.level]?.Income ?? 0;
  }

  private get isIncomeMet(): boolean {
    return lumo.ShopData.ExpIncome >= this.incomeNeeded;
  }

  /**
   * Undefined means that no department lags. Callers test the result for truth, so a department
   * type must not be 0.
   */
  private get firstLagging(): number | undefined {
    return ConfigCompanyLevel.departmentNeeds().find(({ isMet }) => !isMet)?.type;
  }

  /**
   * Cash is left out on purpose of this test: a lack of it is a matter for MoneyCheck in upgrade.
   */
  private get canRise(): boolean {
    return !this.isAtTop && this.isIncomeMet && !this.firstLagging;
  }

  override onCreate(): void {
    super.onCreate();
    const { CompanyCommand, BourseCommand } = lumo;
    const spring = { spring: true };
    this.tap(this.btnWealth, () => notify(CompanyCommand.COMPANY_ASSET), spring);
    this.tap(this.btnLand, () => notify(CompanyCommand.COMPANY_LAND_INFO), spring);
    this.tap(this.btnProfitRate, () => notify(CompanyCommand.Company_ProfitRate_Panel), spring);
    this.tap(this.btnListing, () => notify(BourseCommand.BourseCenter, LISTING_TAB), spring);
    this.tap(this.markIncome, () => notify(CompanyCommand.ExpectedIncome));
    this.tap(this.markDepartments, () => showDepartment(this.firstLagging));
    // The link's text is the department type that showDepartments wrote into the line for each
    // unmet need.
    this.listen(this.lblDepartments, RichTextEvent.Link, (link: RichTextEvent) => showDepartment(Number(link.text)));
    this.tap(this.m_pUpgradeBtn, this.upgrade);
    this.hear(CompanyCommand.refresh_CompanyInfoPanel, this.onrefresh);
    // The visible groups and department needs are left alone here; they follow through onrefresh
    // when askForEarnings has its answer.
    this.hear(lumo.MenuCommand.UPDATEINFO, () => {
      this.showFigures();
      this.askForEarnings();
    });
    this.onrefresh();
    this.askForEarnings();
  }

  /** They are told only to who asks, and change with the forecast: a department has risen, or the company. */
  private askForEarnings(): void {
    const { ExpIncome } = lumo.ShopData;
    // The forecast starts as NaN, which equals nothing, so the first call gets through in any
    // case.
    if (ExpIncome === this.forecast) return;
    // Noted before the requests go out, so that an UPDATEINFO arriving in the meantime with the
    // same forecast does not ask again.
    this.forecast = ExpIncome;
    lumo.CompanyModule.ReqCompanyLevelRank();
    lumo.RoleData.updateRoleData().for(this, { shows: () => this.onrefresh() });
  }

  override onrefresh(): void {
    const { isAtTop } = this;
    this.showFigures();
    for (const part of [this.grpIncome, this.grpDepartments, this.grpAwards, this.grpUpgrade]) part.visible = !isAtTop;
    this.grpNoConditions.visible = this.grpNoAwards.visible = isAtTop;
    // Beyond the top level there is nothing to compare with, and the groups for it have just been
    // hidden.
    if (!isAtTop) {
      this.showDepartments();
      for (const award of AWARDS) this[`lblAward${award}`].text = awardLine(this.level, award);
    }
    if (!this.canRise && lumo.TaskGuide.isForeGuide()) lumo.TaskGuide.stopGuide();
    else this.showGuideWithType(lumo.GuideUI.CompanyInfo);
  }

  private showFigures(): void {
    this.showFacts();
    this.showMoney();
    if (!this.isAtTop) this.showIncome();
  }

  private showFacts(): void {
    const { RoleData, Utils } = lumo;
    this.CompanyName.text = RoleData.Nick;
    this.CompanyLevel.text = text(TEXT.level, this.level);
    this.CompanyRank.text = text(TEXT.rank, RoleData.CompanyLevelRank);
    this.BuildingTime.text = text(TEXT.founded, Utils.formatCreateTime(RoleData.CompanyCreateTime));
    // ExIncome is not the forecast: the condition, the meter and askForEarnings go by ExpIncome.
    this.EarnNumber.text = wholeAmount(RoleData.ExIncome);
    this.LandNumber.text = String(lumo.BlockData.BlockDataList.length);
    this.EmpolyeeNumber.text = String(lumo.StaffData.everybody.length);
    this.ProfitRateNumber.text = profitRate();
  }

  private showIncome(): void {
    const [have, need] = [lumo.ShopData.ExpIncome, this.incomeNeeded];
    const gap = this.isIncomeMet ? '' : rich(TEXT.incomeGap, figure(need - have));
    this.lblIncome.text = rich(TEXT.income, figure(need)) + gap;
    this.incomeMeter.colour = this.isIncomeMet ? 'green' : 'yellow';
    // Capped so that the meter ends at full: 150 earned where 100 are needed gives 100 of 100.
    this.incomeMeter.progress = [Math.min(have, need), need];
    mark(this.markIncome, this.isIncomeMet);
  }

  private showMoney(): void {
    this.CompanyWealth.text = wholeAmount(companyWealth());
    this.UpgradeCostNumber.text = lumo.Utils.ConvertNumberCommon(this.cost, 1);
    // Cash that exactly equals the cost is enough and keeps the normal colour.
    this.UpgradeCostNumber.textColor = this.cost > lumo.RoleData.Cash ? colours.unmet : colours.text;
  }

  private showDepartments(): void {
    const needs = ConfigCompanyLevel.departmentNeeds();
    this.grpDepartments.visible = needs.length > 0;
    // Leaving here also keeps needs.at(-1) below from meeting an empty list.
    if (!needs.length) return;
    // Only unmet departments become coloured links; the type inside is what the listener in
    // onCreate reads back.
    const names = needs.map(({ type, isMet }) => {
      const name = lumo.DepartmentData.getDepartmentName(type);
      return isMet ? name : `<clk=${type}><color=E43571>${name}</color></clk>`;
    });
    // A platform's text may have a place for each of them.
    const places = text(TEXT.departments).match(/%[sd]/g) ?? [];
    // The text needs one place per department and one more for the level. With two departments, a
    // text of three places gets each name by itself; any other number of places gets both names
    // joined into one, followed by the level.
    const listed = places.length === names.length + 1 ? names : [names.join(text('company.listComma'))];
    this.lblDepartments.text = rich(TEXT.departments, ...listed.map(markup), needs.at(-1)!.level);
    mark(this.markDepartments, !this.firstLagging);
  }

  /**
   * Income is judged before departments: if both fall short the player is offered the income
   * advice, and the message about departments appears only once the income suffices.
   */
  private upgrade(): void {
    if (this.canRise) {
      // The level is raised only from within the callback, so nothing is sent unless MoneyCheck
      // runs it.
      lumo.MoneyManager.MoneyCheck(MoneyTypeConfig.MTC_CASH, this.cost, MoneyEvent.UpCompany, () => {
        lumo.DotUtils.sendTPUpCompanyDot(RoleDot.D_BTN_UPGRADE_C);
        lumo.CompanyModule.CompanyUpgrade();
      });
    } else if (this.isIncomeMet) {
      lumo.MessageTip.AddMessageInfo2Tag(TEXT.departmentsLag);
    } else {
      const advise = () => notify(lumo.CompanyCommand.ExpectedIncome);
      lumo.UpManager.offer(text(TEXT.askForIncome), text(TEXT.raiseIncome), advise);
      lumo.TaskGuide.stopGuide();
    }
  }
}

/**
 * Types count from 1 and the tab's selection from 0, so type 3 selects 2. Undefined, when nothing
 * lags, and NaN, from a link that is no number, both do nothing.
 */
function showDepartment(type: number | undefined): void {
  if (type) notify(lumo.CompanyCommand.COMPANY, { select: type - 1 });
}

/** Only the mark of an open condition leads anywhere. */
function mark(image: Image, isMet: boolean): void {
  image.source = isMet ? 'FCompany_Met_png' : 'FCompany_Unmet_png';
  image.touchEnabled = !isMet;
}

function awardLine(level: number, award: Award): string {
  // Awards are stored one row behind the level: at level 5 the present value comes from row 4 and
  // the next from row 5.
  const [now, next] = [level - 1, level].map((from) => ConfigCompanyLevel.GetAwardNum(from, award));
  const unit = IN_PERCENT.includes(award) ? '%' : '';
  // Rounded to one decimal, since 1.5 - 1.2 would otherwise show as 0.30000000000000004.
  const growth = Math.round((next - now) * 10) / 10;
  return `${rich(TEXT.awards + award, now)}${unit}<color=E77F3A> +${growth}${unit}</color>`;
}
