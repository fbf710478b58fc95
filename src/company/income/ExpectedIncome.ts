/*
 * Compares the forecast income with what the company's level asks, and lists what would raise it.
 * The gauge reads the income live and is redrawn on every UPDATEINFO, while the list is rebuilt
 * only in onrefresh, which also runs once the request for the guide is through. That request goes
 * out when the panel is created and whenever refresh_ExpectedIncome is heard.
 */
import { Config, type Row } from '../../core/tables/Config.ts';
import { figure, markup, notify, rich, text } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { IncomeGuideData } from './IncomeGuideData.ts';

/** How far the gauge's needle leans to either side, in degrees. */
const SWING = 78;
const TEXT = { atTop: 300729, gap: 416011, reached: 416012, toCompany: 416013 };

/** How far the income is from what the next level asks, and what would raise it. */
export class ExpectedIncome extends BasePanel {
  declare lbl_preIncome: Label;
  declare needle: Image;
  declare lbl_tip: Rich;
  declare lbl_jump: Label;
  declare m_pList: ListBox<Row<'GuideIncome'>>;
  declare ReturnBtn: ComButton;

  constructor() {
    super();
    this.initApp('company/ExpectedIncomeSkin');
  }

  override onCreate(): void {
    super.onCreate();
    lumo.Utils.setLineLabel(this.lbl_jump, text(TEXT.toCompany));
    this.tap(this.lbl_jump, () => notify(lumo.CompanyCommand.COMPANY));
    this.tap(this.ReturnBtn, () => lumo.UpManager.history());
    this.hear(lumo.CompanyCommand.refresh_ExpectedIncome, this.ask);
    this.hear(lumo.MenuCommand.UPDATEINFO, this.showIncome);
    this.showIncome();
    this.ask();
  }

  override onrefresh(): void {
    this.showIncome();
    this.m_pList.items = IncomeGuideData.initGuideData();
  }

  /** The answer holds nothing that the suggestions need, so they are shown without it too. */
  private ask(): void {
    IncomeGuideData.ask().for(this, { free: () => this.onrefresh() });
  }

  private showIncome(): void {
    const income = lumo.ShopData.ExpIncome;
    const level = lumo.RoleData.CompanyLevel;
    const isAtTop = level >= lumo.ConfigCompanyLevel.GetLevelLimit();
    // At the top level nothing is asked, so any income from 0 up counts as reached. A level
    // without a row asks 0 as well.
    const needed = isAtTop ? 0 : (Config.CompanyLevel[level]?.Income ?? 0);
    const isReached = income >= needed;
    this.lbl_preIncome.text = figure(income);
    // An income of 30 where 120 is needed gives 2 * 0.25 - 1 = -0.5, so the needle leans 39
    // degrees to the left; half of the need puts it upright. Math.max holds a negative income at
    // the left stop instead of letting the needle swing past it.
    this.needle.rotation = isReached ? SWING : (2 * Math.max(0, income / needed) - 1) * SWING;
    this.lbl_jump.visible = isReached && !isAtTop;
    this.lbl_tip.text = isReached
      ? rich(isAtTop ? TEXT.atTop : TEXT.reached)
      : rich(TEXT.gap, markup`<color=F7E18E>${figure(needed - income)}</color>`);
  }
}
