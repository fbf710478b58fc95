import { text } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { TextInput } from '../../engine/kit/TextInput.ts';
import { lumo } from '../../lumo.ts';
import type { SearchedCompany } from '../../net/messages.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { SelectTag } from '../../ui/filter/SelectTag.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { CompanySurveyItem } from './CompanySurveyItem.ts';
import { HeadhuntingModule } from './HeadhuntingModule.ts';
import { CompanySearchKind } from './poachTypes.ts';

const TEXT = { company: 203, clan: 206, typeAName: 292254, cost: 292257, chooseOne: 292260 };

/** Finds a company by its name or its clan's, and has its staff surveyed. Heirs do other things with the one chosen. */
export class CompanySurveyView<Data = unknown> extends BasePanel<Data> {
  declare m_pKind: SelectTag;
  declare m_pInput: TextInput;
  declare Btn_Search: ComButton;
  declare m_pList: ListBox<SearchedCompany>;
  /** For officials, who search by right of their post. */
  declare Lbl_Right: Label;
  declare Lbl_Tip: Label;
  declare Lbl_Cost: Rich;
  declare Btn_Probe: ComButton;

  constructor(data?: Data) {
    super(data as Data);
    this.initApp('HeadhuntingCenter/CompanySurveyViewSkin');
  }

  protected get rowClass(): new () => CompanySurveyItem {
    return CompanySurveyItem;
  }

  protected get found(): readonly SearchedCompany[] {
    return HeadhuntingModule.search_list;
  }

  protected get tip(): string {
    return text('poach.survey.tip');
  }

  /** `showFound` is to follow the answer. */
  protected search(kind: CompanySearchKind, name: string): void {
    HeadhuntingModule.HeadhuntingSearchCompanyReq(kind, name);
  }

  override onCreate(): void {
    super.onCreate();
    this.m_pKind.dataSource = [
      { title: text(TEXT.company), value: CompanySearchKind.Company },
      { title: text(TEXT.clan), value: CompanySearchKind.Clan },
    ];
    this.m_pList.rowClass = this.rowClass;
    this.m_pList.choice = { by: ({ rid }) => rid, shows: (company) => (this.Btn_Probe.gray = !company) };
    this.m_pList.items = [];
    this.Lbl_Tip.text = this.tip;
    this.setCostText();
    this.tap(this.Btn_Search, this.onSearch);
    this.listen(this.m_pInput, TextInput.ENTER, this.onSearch);
    this.tap(this.Btn_Probe, this.OnProboBtn);
    this.hear(lumo.HeadhuntingCenterCommand.REFRESH_COMPANYSURVEY, this.showFound);
  }

  protected setCostText(gold = HeadhuntingModule.surveyPrice.amount): void {
    const { Utils } = lumo;
    this.Lbl_Cost.text = `${text(TEXT.cost)} ${Utils.getRichGold()}${Utils.ConvertNumberCommon(gold)}`;
  }

  GetCurrentSelectedRids(): number[] {
    const { chosen } = this.m_pList;
    return chosen ? [chosen.rid] : [];
  }

  protected OnProboBtn(): void {
    const { chosen } = this.m_pList;
    if (chosen) HeadhuntingModule.HeadhuntingCompanySurveyReq(chosen);
    else lumo.MessageTip.AddMessageError2Tag(TEXT.chooseOne);
  }

  protected showFound(): void {
    this.m_pList.empty = text('poach.survey.nothing');
    this.m_pList.items = this.found;
    this.m_pList.scrollToItem(0);
  }

  private onSearch(): void {
    const name = this.m_pInput.text.trim();
    if (!name) return lumo.MessageTip.AddMessageError2Tag(TEXT.typeAName);
    this.m_pList.chosen = null;
    this.search(Number(this.m_pKind.selectData?.value), name);
  }
}
