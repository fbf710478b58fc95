import { DepartmentSign } from '../../core/shared/companyTypes.ts';
import { notify } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import type { GResBattle } from '../../net/messages.ts';
import { query, request } from '../../net/request.ts';
import type { TeamMember } from '../../shop/robbing/RobbedData.ts';
import { FULL_CONTROVERSY } from './prices.ts';

type Campaign = readonly [building: number, owner: number];

const PULLED_DOWN = 598452;

/** The development department's team and its campaigns against public buildings. Reached as `DevelopmentData`. */
export class PublicPressure {
  static departmentNegoTeam: TeamMember[] = [];
  /** The seat that the editor is filling. */
  static team_position_id = 0;
  /** What the open campaign screen is about. */
  static campaign: Campaign | null = null;

  // ── The team: its messages are those of the other departments' teams ───────────────────────────────────────────

  static GetDevelopmentNegoTeam(): TeamMember[] {
    return [...lumo.RobbedModule.followRoster(this.departmentNegoTeam)];
  }

  static takeTeam(team: TeamMember[]): void {
    this.departmentNegoTeam = team;
    notify(lumo.DevelopmentCommand.Refresh_DepartmentNegoInfo);
  }

  static GetDepartmentNegoInfo(department: number) {
    return lumo.RobbedModule.GetDepartmentNegoInfo(department);
  }

  static GReqDepartmentNegoOneKey(keyOffice: boolean, department: number) {
    return lumo.RobbedModule.GReqDepartmentNegoOneKey(keyOffice, department);
  }

  static GReqDepartmentNegoSet(staffId: number, department: number, seat: number, moveCards: number, replaced = 0) {
    return lumo.RobbedModule.GReqDepartmentNegoSet(staffId, department, seat, moveCards, replaced);
  }

  // ── Campaigns ──────────────────────────────────────────────────────────────────────────────────────────────────

  static GReqPublicPressureInfo(building_public_id: number, target_rid: number) {
    return query(ConfigProto.GReqPublicPressureInfo, { building_public_id, target_rid }, (info) => {
      // The screen may be about another building by now.
      if (this.campaign?.[0] === building_public_id)
        notify(lumo.DevelopmentCommand.Refresh_DevelopmentStrikeView, info);
    });
  }

  /** For whoever learns that the open campaign screen, if there is one, no longer tells the truth. */
  static refreshCampaign(): void {
    if (this.campaign) this.GReqPublicPressureInfo(...this.campaign);
  }

  /** `controversy` is the building's before this campaign. */
  static GReqPublicPressure(building_public_id: number, target_rid: number, controversy: number) {
    const reads = (): unknown => this.GReqPublicPressureInfo(building_public_id, target_rid);
    const afterwards = (added: number): void => {
      if (controversy + added < FULL_CONTROVERSY) return void reads();
      lumo.MessageTip.AddMessageInfo2Tag(PULLED_DOWN);
      lumo.UpManager.close(false);
    };
    return request(
      ConfigProto.GReqPublicPressure,
      { building_public_id, target_rid },
      { answered: ({ battle, sub_controversy }) => replay(battle, () => afterwards(sub_controversy)), reads },
    );
  }

  /** Tells the campaign's state anew, which has the cooldown. */
  static GReqPublicPressureClearCd(building_public_id: number, target_rid: number) {
    const reads = (): unknown => this.GReqPublicPressureInfo(building_public_id, target_rid);
    return request(ConfigProto.GReqPublicPressureClearCd, {}, { answered: reads, reads });
  }

  static GReqPublicPressureRecordList() {
    return query(ConfigProto.GReqPublicPressureRecordList, {}, ({ records }) =>
      notify(lumo.DevelopmentCommand.Refresh_PublicPressureRecordList, records),
    );
  }

  static GReqPublicPressureRecordDetail(record_id: number) {
    return request(ConfigProto.GReqPublicPressureRecordDetail, { record_id }, ({ battle }) => replay(battle, null));
  }
}

function replay(battle: GResBattle | null, callback: (() => void) | null): void {
  const pk_type = DepartmentSign.DEVELOPMENT_DEPARTMENT;
  notify(lumo.ClanCommand.AthleticeVsView, { pk_type, battle, callback });
}
