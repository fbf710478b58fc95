import { rich, text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import { Collection } from '../../../engine/kit/Collection.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { List } from '../../../engine/kit/List.ts';
import { lumo } from '../../../lumo.ts';
import type { Asked } from '../../../net/request.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';

const TEXT = { accept: 303005, reject: 303006, firstRule: 321051 };
const TOAST = { accepted: 723778, rejected: 723779, nobodyChosen: 723786, teamIsFull: 723797 };

interface Applicant {
  rid: number;
  nick: string | null;
  is_select: boolean;
}

/** A team leader's tab: who asks to join, and who may. */
export abstract class TeamApplicants<One extends Applicant> extends BasePanel {
  declare m_pListView: List;
  declare NoticeLbl: Label;
  declare AcceptBtn: ComButton;
  declare RejectBtn: ComButton;
  declare SettingBtn: ComButton;
  declare m_pSettingGroup: Group;
  declare Setting1: ComButton;
  declare Setting2: ComButton;
  declare Setting3: ComButton;

  protected readonly applicants = new Collection<One>();

  protected abstract readonly isTeamFull: boolean;
  protected abstract settingClick(rule: number): void;
  protected abstract agree(rid: number): Asked<object> | null;
  protected abstract refuse(rid: number): Asked<object> | null;

  /** In the order of the rules. */
  private get ruleButtons(): ComButton[] {
    return [this.Setting1, this.Setting2, this.Setting3];
  }

  override onCreate(): void {
    super.onCreate();
    this.m_pSettingGroup.visible = false;
    this.AcceptBtn.text = text(TEXT.accept);
    this.RejectBtn.text = text(TEXT.reject);
    for (const [rule, button] of this.ruleButtons.entries()) {
      button.text = text(TEXT.firstRule + rule);
      this.tap(button, () => {
        this.m_pSettingGroup.visible = false;
        this.settingClick(rule);
      });
    }
    this.tap(this.SettingBtn, () => (this.m_pSettingGroup.visible = !this.m_pSettingGroup.visible));
    this.tap(this.AcceptBtn, this.AcceptBtnClick);
    this.tap(this.RejectBtn, this.RejectBtnClick);
    this.listen(this.m_pListView, List.ITEM_TAP, ({ itemIndex }) => this.onListSelect(itemIndex));
  }

  protected changeTeamVerifySetting(chosen: number): void {
    const { ST_SRED, ST_BLUE } = lumo.ComButton;
    this.ruleButtons.forEach((button, rule) => {
      button.setStyle(rule === chosen ? ST_SRED : ST_BLUE);
      button.ticked = rule === chosen;
    });
  }

  /** The first is chosen, unless the player has chosen another while the list was on its way. */
  protected showApplicants(list: readonly Omit<One, 'is_select'>[]): void {
    const chosen = this.applicants.source.find(({ is_select }) => is_select)?.rid;
    const found = list.findIndex(({ rid }) => rid === chosen);
    this.applicants.source = list.map((one, place) => ({ ...one, is_select: place === Math.max(0, found) }) as One);
    this.m_pListView.dataSource = this.applicants;
    this.NoticeLbl.visible = this.AcceptBtn.gray = this.RejectBtn.gray = list.length === 0;
  }

  protected onListSelect(index: number): void {
    for (const [place, one] of this.applicants.source.entries()) {
      one.is_select = place === index;
      this.applicants.itemUpdated(one);
    }
  }

  private AcceptBtnClick(): void {
    const isAnybody = this.applicants.source.some(({ is_select }) => is_select);
    if (isAnybody && this.isTeamFull) lumo.MessageTip.AddMessageInfo2Tag(TOAST.teamIsFull);
    else this.settle(this.agree, TOAST.accepted);
  }

  private RejectBtnClick(): void {
    this.settle(this.refuse, TOAST.rejected);
  }

  private settle(ask: (rid: number) => Asked<object> | null, toast: number): void {
    const chosen = this.applicants.source.find(({ is_select }) => is_select);
    if (!chosen) return lumo.MessageTip.AddMessageInfo2Tag(TOAST.nobodyChosen);
    ask.call(this, chosen.rid)?.for(this, () => lumo.MessageTip.AddMessageInfo(rich(toast, chosen.nick ?? '')));
  }
}
