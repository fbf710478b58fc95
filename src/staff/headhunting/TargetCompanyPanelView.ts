import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { SelectTag } from '../../ui/filter/SelectTag.ts';
import { Countdown } from '../../ui/pieces/Countdown.ts';
import { HeadhuntingModule } from './HeadhuntingModule.ts';
import { HeadhuntingPage } from './HeadhuntingPage.ts';
import { PoachType } from './poachTypes.ts';

/** The staff of one of the companies that are under survey. */
export class TargetCompanyPanelView extends HeadhuntingPage {
  declare m_pCompanies: SelectTag;
  declare Lbl_SurveyLeft: Countdown;
  declare Btn_Survey: ComButton;

  /** The combo also tells of the choices that are made for it. */
  private isFilling = false;

  constructor() {
    super('TargetCompanyPanelSkin');
  }

  protected get type(): PoachType {
    return PoachType.Surveyed;
  }

  protected get whyEmpty(): string {
    return text(HeadhuntingModule.target_rid ? 'poach.empty.company' : 'poach.empty.surveys');
  }

  override onCreate(): void {
    super.onCreate();
    this.m_pCompanies.addSelectListener(this, ({ selectData }) => {
      if (!this.isFilling) this.turnTo(Number(selectData?.value));
    });
    this.listen(this.Lbl_SurveyLeft, Countdown.END, this.showCompanies);
    this.tap(this.Btn_Survey, () =>
      lumo.UpManager.tabOneView(text('poach.survey.title'), text('poach.survey.tab'), 'CompanySurveyView'),
    );
  }

  protected load(): void {
    HeadhuntingModule.loadSurveys().for(this, { shows: () => this.showCompanies() });
  }

  private showCompanies(): void {
    const running = HeadhuntingModule.survey_list.filter(({ end_time }) => end_time > lumo.Utils.getServerTime());
    const entries = running.map(({ rid, company_name }) => ({ title: company_name ?? '', value: rid }));
    const index = Math.max(
      0,
      running.findIndex(({ rid }) => rid === HeadhuntingModule.target_rid),
    );
    this.isFilling = true;
    this.m_pCompanies.dataSource = entries.length ? entries : [{ title: text('poach.noCompany'), value: 0 }];
    this.m_pCompanies.selectIndex = index;
    this.isFilling = false;
    this.turnTo(running.at(index)?.rid ?? 0);
  }

  private turnTo(rid: number): void {
    HeadhuntingModule.chooseCompany(rid);
    this.Lbl_SurveyLeft.until = HeadhuntingModule.survey_list.find((survey) => survey.rid === rid)?.end_time ?? null;
    this.Btn_Survey.changeCurrentState(rid ? 'SBlue' : 'SYellow');
    this.show();
    if (rid) HeadhuntingModule.loadCompany(rid).for(this, { shows: () => this.show() });
  }
}
