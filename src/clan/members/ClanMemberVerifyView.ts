import { text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import { request } from '../../net/request.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import type { ClanRoster } from '../model/records.ts';

const TEXT = { noPlace: 321086, nobodyApplies: 321081 };
const ACCEPT = { type: 1, done: 321082, noneChosen: 321084 };
const REFUSE = { type: 2, done: 321083, noneChosen: 321085 };

export type Applicant = NonNullable<ClanRoster['JoinRoles']>[number];

/** The officers take or refuse applicants, and say who may join at all. */
export class ClanMemberVerifyView extends BasePanel {
  declare lblPlaces: Label;
  declare btnSetting: ComButton;
  declare grpRules: Group;
  declare applicants: ListBox<Applicant>;
  declare btnAll: ComButton;
  declare btnRefuse: ComButton;
  declare btnAccept: ComButton;

  /** What the next press on "select all" does. */
  private selectsAll = true;
  /** Whom the player has left ticked by his own hand; null as long as the list ticks by itself. */
  private ticked: ReadonlySet<number> | null = null;

  constructor() {
    super();
    this.initApp('clanMember/ClanMemberVerifySkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { ClanCommand, ClanMudule, RedPoint, RedPointType } = lumo;
    RedPoint.putOut(RedPointType.ClanVerify);
    this.hear(ClanCommand.refresh_ClanMemberVerifyView, () => this.onrefresh());
    this.hear(ClanCommand.refresh_ClanMainView, this.showSetting);
    this.tap(this.btnSetting, () => (this.grpRules.visible = !this.grpRules.visible));
    this.grpRules.children.forEach((button, n) =>
      this.tap(button, () => {
        ClanMudule.ReqModifyClanMemberVerifySetting(n + 1);
        this.grpRules.visible = false;
      }),
    );
    this.tap(this.btnAll, this.selectAll);
    this.tap(this.btnAccept, () => this.decide(ACCEPT));
    this.tap(this.btnRefuse, () => this.decide(REFUSE));
    this.applicants.onItemTap((applicant) => this.select([applicant], !applicant.is_select));
    this.showSetting();
    ClanMudule.ReqClanMemberVerifyList();
  }

  override onrefresh(): void {
    const waiting = lumo.ClanInfo.ClanRoles.JoinRoles;
    waiting?.forEach((applicant, place) => {
      applicant.is_select = this.ticked ? this.ticked.has(applicant.rid) : place < this.freePlaces;
    });
    this.applicants.items = waiting ?? null;
    this.btnAll.gray = this.btnAccept.gray = this.btnRefuse.gray = !waiting?.length;
    this.showSetting();
  }

  override get losesWhenRemade(): boolean {
    return this.ticked !== null;
  }

  private get freePlaces(): number {
    return Math.max(0, (lumo.ClanInfo.ConfigClanDetail?.MemberNumber ?? 0) - lumo.ClanInfo.Count);
  }

  private showSetting(): void {
    const buttons = this.grpRules.children as readonly ComButton[];
    const current = buttons[lumo.ClanInfo.MemberVerifySetting - 1];
    for (const button of buttons) button.currentState = button === current ? 'SYellow' : 'SBlue';
    this.lblPlaces.text = text('clan.freePlaces', this.freePlaces, current?.text ?? '');
  }

  private select(chosen: readonly Applicant[], is_select: boolean): boolean {
    if (!this.freePlaces || !chosen.length) {
      lumo.MessageTip.AddMessageError2Tag(this.freePlaces ? TEXT.nobodyApplies : TEXT.noPlace);
      return false;
    }
    for (const applicant of chosen) applicant.is_select = is_select;
    this.ticked = new Set(this.chosen);
    this.applicants.items = [...this.applicants.items];
    return true;
  }

  private get chosen(): number[] {
    return this.applicants.items.filter(({ is_select }) => is_select).map(({ rid }) => rid);
  }

  private selectAll(): void {
    if (this.select(this.applicants.items, this.selectsAll)) this.selectsAll = !this.selectsAll;
  }

  private decide({ type, done, noneChosen }: typeof ACCEPT): void {
    const { ClanMudule, MessageTip } = lumo;
    const rids = this.chosen;
    if (!rids.length) return MessageTip.AddMessageError2Tag(noneChosen);
    const reads = (): void => {
      ClanMudule.SendClanInfo();
      ClanMudule.SendClanUserList();
      ClanMudule.ReqClanMemberVerifyList();
    };
    const answered = (): void => {
      MessageTip.AddMessageInfo(text(done, rids.length));
      this.ticked = null;
      reads();
    };
    request(ConfigProto.GReqClanVerifyCourse, { type, rids }, { answered, reads });
  }
}
