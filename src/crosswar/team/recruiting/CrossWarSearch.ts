import { text } from '../../../core/words.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import type { List } from '../../../engine/kit/List.ts';
import type { TextInput } from '../../../engine/kit/TextInput.ts';
import type { Mediator } from '../../../engine/notify.ts';
import { lumo } from '../../../lumo.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import type { SelectTag } from '../../../ui/filter/SelectTag.ts';
import { BaseMediator } from '../../../ui/panel/BaseMediator.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import { CrossWarSearchItem, type FoundCompany } from './CrossWarSearchItem.ts';

const TEXT = { byCompany: 714401, byClan: 714402, nothingTyped: 714409, tooSmall: 714412, nobodyChosen: 714416 };

/** Finds a company and invites it. Where the list comes from, and what is sent, can be replaced. */
export class CrossWarSearch extends BasePanel {
  declare OrderCombo: SelectTag;
  declare AccountInput: TextInput;
  declare SearchBtn: ComButton;
  declare contentList: List;
  declare TipLabel: Label;
  declare ProboBtn: ComButton;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('CrossWar/CrossWarSearchList');
  }

  override onCreate(): void {
    super.onCreate();
    this.OrderCombo.dataSource = [TEXT.byCompany, TEXT.byClan].map((key) => ({ title: text(key) }));
    this.tap(this.ProboBtn, this.clickInvite);
    this.tap(this.SearchBtn, this.clickSearch);
    this.setCostText();
    this.contentList.choice = { by: ({ rid }: FoundCompany) => rid, shows: () => this.RefreshSurveyCost() };
    this.contentList.dataSource = [];
  }

  setCostText(): void {
    this.contentList.rowClass = CrossWarSearchItem;
  }

  getList(): readonly FoundCompany[] {
    return lumo.CrossWarData.searchList;
  }

  search(searchType: number, name: string): void {
    lumo.CrossWarModule.searchCompany(searchType, name);
  }

  invite(rid: number, companyLevel: number): void {
    const isTooSmall = companyLevel < Number(lumo.Config.AllServersSystem.Open_Level.Value);
    if (isTooSmall) lumo.MessageTip.AddMessageInfo2Tag(TEXT.tooSmall);
    else lumo.CrossWarModule.invite(rid);
  }

  override mediator(): Mediator<unknown> {
    return new BaseMediator(this, 'CrossWarSearchRefresh');
  }

  override regNotification(): string[] {
    return [lumo.CrossWarCommand.SEARCHLIST_REFRESH];
  }

  override refreshPanel(): void {
    this.SearchCallback();
  }

  SearchCallback(): void {
    const found = this.getList();
    this.TipLabel.visible = found.length === 0;
    this.contentList.dataSource = found;
  }

  get m_iSelectIndex(): number {
    return this.contentList.selectedIndex;
  }

  GetCurrentSelectedRids(): FoundCompany | null {
    return this.contentList.selectedItem as FoundCompany | null;
  }

  RefreshSurveyCost(): void {
    this.ProboBtn.gray = this.m_iSelectIndex < 0;
  }

  private clickSearch(): void {
    const name = this.AccountInput.text;
    if (!name) return lumo.MessageTip.AddMessageError2Tag(TEXT.nothingTyped);
    this.contentList.selectedIndex = -1;
    this.search(this.OrderCombo.selectIndex + 1, name);
  }

  private clickInvite(): void {
    const company = this.GetCurrentSelectedRids();
    if (company) this.invite(company.rid, company.company_level);
    else lumo.MessageTip.AddMessageError2Tag(TEXT.nobodyChosen);
  }
}
