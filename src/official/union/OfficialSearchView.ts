import { Config } from '../../core/tables/Config.ts';
import { clock } from '../../core/utils/clock.ts';
import { rich, text } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { TextInput } from '../../engine/kit/TextInput.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { SelectTag } from '../../ui/filter/SelectTag.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import { closeWindow } from '../../ui/panel/closeWindow.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { ConfigOfficial } from '../model/ConfigOfficial.ts';
import { DataUserOfficialInfo as Store, isMe } from '../model/DataUserOfficialInfo.ts';
import { isPresident } from '../model/posts.ts';
import { type FoundCompany, OfficialSearchItem } from './OfficialSearchItem.ts';

const TEXT = {
  anyCompany: 741501,
  ofTheGroup: 741503,
  seal: 741521,
  terms: 741543,
  coolsDown: 741544,
  typeAName: 741572,
  chooseOne: 741582,
  overOthers: 741584,
  oneself: 741585,
  presidentHasIt: 741586,
  tooSoon: 741589,
  tooSmall: 741596,
};
const MODES = [
  { value: 1, title: 741551, prompt: 741574, blank: TEXT.typeAName },
  { value: 2, title: 741561, prompt: 741573, blank: 741573 },
];

interface SealingPost {
  unique_id: number;
  /** Until when it cannot seal again. */
  cd_time: number;
}

/** Finds a company by its name or its clan's, and seals it. */
export class OfficialSearchView extends BasePanel<SealingPost> {
  declare m_pKind: SelectTag;
  declare m_pInput: TextInput;
  declare Btn_Search: ComButton;
  declare m_pList: ListBox<FoundCompany>;
  /** What the post allows, on the board. */
  declare Lbl_Right: Label;
  declare Lbl_Tip: Label;
  declare Lbl_Cost: Rich;
  declare Btn_Probe: ComButton;

  private post = 0;
  private stopTicking: (() => void) | undefined;

  constructor(data: SealingPost) {
    super(data);
    this.initApp('HeadhuntingCenter/CompanySurveyViewSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.post = Store.GetOfficial(this.viewData.unique_id)?.official_id ?? 0;
    this.m_pKind.addSelectListener(this, () => this.selectSearchMode());
    const right = isPresident(this.post) ? TEXT.anyCompany : TEXT.ofTheGroup;
    Object.assign(this.Lbl_Right, { visible: true, text: text(right, ConfigOfficial.dutyName(this.post)) });
    // At first its words stand in the empty field.
    this.Lbl_Tip.visible = false;
    this.m_pKind.dataSource = MODES.map(({ value, title }) => ({ value, title: text(title) }));
    this.m_pList.choice = { by: ({ rid }) => rid, shows: (company) => (this.Btn_Probe.gray = !company) };
    this.m_pList.onItemTap(() => (this.m_pInput.prompt = text(TEXT.typeAName)));
    Object.assign(this.m_pList, { rowClass: OfficialSearchItem, items: [], empty: text('official.search.first') });
    this.Lbl_Cost.size = 21;
    Object.assign(this.Btn_Probe, { currentState: 'Blue', text: text(TEXT.seal) });
    this.tap(this.Btn_Search, this.searchClick);
    this.listen(this.m_pInput, TextInput.ENTER, this.searchClick);
    this.tap(this.Btn_Probe, this.OnProboBtn);
    this.hear(lumo.OfficialCommand.OFFICIAL_SEARCH_REFRESH, this.SearchCallback);
    if (this.coolDown > 0) this.stopTicking = this.every(1000, this.updateCd);
    this.updateCd();
  }

  // ── Searching ──────────────────────────────────────────────────────────────────────────────────────────────────

  private get mode() {
    return MODES[this.m_pKind.selectIndex];
  }

  private selectSearchMode(): void {
    this.m_pInput.prompt = this.Lbl_Tip.text = text(this.mode.prompt);
  }

  private searchClick(): void {
    const name = this.m_pInput.text.trim();
    if (!name) return lumo.MessageTip.AddMessageError2Tag(this.mode.blank);
    this.m_pList.chosen = null;
    lumo.OfficialModule2.GReqOfficialSearch(this.mode.value, name);
  }

  private SearchCallback(): void {
    const [found, index] = [lumo.OfficialModule2.search_list, this.m_pKind.selectIndex];
    this.Lbl_Tip.visible = !found.length;
    this.m_pList.empty = text('official.search.nothing');
    this.m_pList.items = found.map((company) => ({ ...company, index }));
    this.m_pList.scrollToItem(0);
  }

  GetCurrentSelectedRids(): number[] {
    const { chosen } = this.m_pList;
    return chosen ? [chosen.rid] : [];
  }

  // ── Sealing ────────────────────────────────────────────────────────────────────────────────────────────────────

  private get coolDown(): number {
    return this.viewData.cd_time - clock.getServerTime();
  }

  private get privilege() {
    return Object.values(Config.OfficialPrivilegeTrade).find(({ OfficialId }) => OfficialId === this.post);
  }

  private getCloseLimitTime(): number {
    return this.privilege?.CloseTime ?? 0;
  }

  private getCloseCdTime(): number {
    return this.privilege?.CloseCd ?? 0;
  }

  private updateCd(): void {
    const { TimeUtil, Utils } = lumo;
    if (this.coolDown > 0) return void (this.Lbl_Cost.text = rich(TEXT.coolsDown, TimeUtil.FormatTime8(this.coolDown)));
    const [lasts, rests] = [this.getCloseLimitTime(), this.getCloseCdTime()].map((time) => Utils.formatTime3(time));
    this.Lbl_Cost.text = rich(TEXT.terms, lasts, rests);
    this.stopTicking?.();
  }

  private isAlreadySealUp(rid: number): boolean {
    return Store.GetOfficialCloseOper(rid).length > 0;
  }

  private isBePresidentClose(rid: number): boolean {
    return Store.GetOfficialCloseOper(rid).some(isPresident);
  }

  private OnProboBtn(): void {
    const refuse = (key: number, ...values: number[]): void => lumo.MessageTip.AddMessageError(text(key, ...values));
    const company = this.m_pList.chosen;
    const level = ConfigOfficial.setting('Stop_Business_Level');
    if (!company) return refuse(TEXT.chooseOne);
    const { rid } = company;
    if (isMe(rid)) return refuse(TEXT.oneself);
    if (this.coolDown > 0) return refuse(TEXT.tooSoon);
    if (company.level < level) return refuse(TEXT.tooSmall, level);
    const { unique_id } = this.viewData;
    const seal = (): void => {
      lumo.OfficialModule2.GReqOfficialClose(rid, unique_id);
      closeWindow(this);
    };
    if (isPresident(this.post) && this.isAlreadySealUp(rid)) {
      const duties = Store.GetOfficialCloseOper(rid).map((post) => ConfigOfficial.dutyName(post));
      lumo.UpManager.dialog(rich(TEXT.overOthers, duties.join(text('official.and'))), (agrees) => agrees && seal());
    } else if (this.isBePresidentClose(rid)) refuse(TEXT.presidentHasIt);
    else seal();
  }
}
