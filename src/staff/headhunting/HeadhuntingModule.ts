import { freshAtLogout } from '../../core/atLogout.ts';
import { IEffectType } from '../../anim/celebration/IEffectType.ts';
import { MoneyEvent } from '../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { Config } from '../../core/tables/Config.ts';
import { notify, rich } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { EmployedStaff, GResStaffPoach, SearchedCompany, StaffSurvey } from '../../net/messages.ts';
import { isWaiting, query, request } from '../../net/request.ts';
import { StaffModel } from '../model/StaffModel.ts';
import { StaffUtil } from '../model/StaffUtil.ts';
import { PoachType } from './poachTypes.ts';

/** A member of another company's staff. */
export type PoachTarget = StaffModel & { rid: number };

const TEXT = { ownCompany: 292261, targetTooYoung: 292268, tooYoung: 292272 };

/** The headhunting centre: its three lists, surveys of companies, and the poach itself. */
export class HeadhuntingModule {
  static search_list: SearchedCompany[] = [];
  /** The companies whose staff can be seen. */
  static survey_list: StaffSurvey[] = [];
  /** Which of them the second page shows. */
  static target_rid = 0;
  /** Whom the last poach was for, and on which page it began. */
  static poach_staff_info: PoachTarget | null = null;
  static panel_type = 0;

  /** A list is absent until its answer has come. */
  private static lists: Partial<Record<PoachType, PoachTarget[]>> = {};

  static readonly clear = freshAtLogout(this);

  // ── The lists ──────────────────────────────────────────────────────────────────────────────────────────────────

  static listOf(type: PoachType): PoachTarget[] | undefined {
    return this.lists[type];
  }

  static loadRecommended() {
    return query(lumo.ConfigProto.GReqStaffHunterList, {}, ({ staffs }) => this.keep(PoachType.Recommended, staffs));
  }

  static loadLost() {
    return query(lumo.ConfigProto.GReqStaffJobHoppingList, {}, ({ staffs }) => this.keep(PoachType.Lost, staffs));
  }

  static loadSurveys() {
    return query(lumo.ConfigProto.GReqStaffCompanySurveyList, {}, ({ list }) => (this.survey_list = list));
  }

  /** The second page turns to this company; to none with 0. */
  static chooseCompany(rid: number): void {
    if (rid !== this.target_rid) delete this.lists[PoachType.Surveyed];
    if (!rid) this.lists[PoachType.Surveyed] = [];
    this.target_rid = rid;
  }

  static loadCompany(rid: number) {
    return query(
      lumo.ConfigProto.GReqStaffCompanyScan,
      { rid },
      ({ staffs }) => rid === this.target_rid && this.keep(PoachType.Surveyed, staffs),
    );
  }

  private static keep(type: PoachType, entries: readonly EmployedStaff[]): void {
    this.lists[type] = entries.flatMap(({ rid, staff }) =>
      staff ? Object.assign(StaffModel.loadData(staff), { rid }) : [],
    );
  }

  static RemoveStaffInWnd(type: PoachType, staffId: number): void {
    const list = this.lists[type];
    if (list) this.lists[type] = list.filter(({ staff_id }) => staff_id !== staffId);
    notify(lumo.HeadhuntingCenterCommand.REFRESH_POACH_TIMES);
  }

  // ── Surveys ────────────────────────────────────────────────────────────────────────────────────────────────────

  /** Kind 1 looks for a company's name, 2 for its clan's. */
  static HeadhuntingSearchCompanyReq(kind: number, name: string) {
    return query(lumo.ConfigProto.GReqStaffSearchCompany, { search_type: kind, name }, ({ list }) => {
      this.search_list = list;
      notify(lumo.HeadhuntingCenterCommand.REFRESH_COMPANYSURVEY);
    });
  }

  static get surveyPrice() {
    const amount = StaffUtil.setting('Poach_Company_Survey_Gold');
    return { money: MoneyTypeConfig.MTC_GOLD, amount, reason: MoneyEvent.StaffCompanySurvey };
  }

  /** Without `ask` the caller has seen to the gold. */
  static HeadhuntingCompanySurveyReq(company: { rid: number; company_level: number }, ask = true): void {
    const refusal = whyNotSurveyed(company);
    if (refusal !== null) return lumo.MessageTip.AddMessageError(refusal);
    const { rid } = company;
    const then = {
      answered() {},
      done: () => {
        this.chooseCompany(rid);
        notify(lumo.HeadhuntingCenterCommand.SECOND);
      },
      addsTo: () => this.survey_list.some((survey) => survey.rid === rid),
      reads: () => this.loadSurveys(),
    };
    const send = (): unknown => request(lumo.ConfigProto.GReqStaffCompanySurvey, { rids: [rid] }, then);
    const { money, amount, reason } = this.surveyPrice;
    if (ask) lumo.MoneyManager.MoneyCheck(money, amount, reason, send);
    else send();
  }

  // ── Poaching ───────────────────────────────────────────────────────────────────────────────────────────────────

  static poach(type: PoachType, target: PoachTarget): void {
    const { GReqStaffPoach } = lumo.ConfigProto;
    if (isWaiting(GReqStaffPoach)) return;
    this.panel_type = type;
    this.poach_staff_info = target;
    const offer = { poach_type: type, staff_id: target.staff_id, salary_times: 1, rid: target.rid };
    request(GReqStaffPoach, offer, {
      answered: (answer) => this.HeadhuntingPoachResp(answer),
      reads: () => lumo.StaffModule.loadRoster(),
    });
  }

  static HeadhuntingPoachResp(answer: GResStaffPoach | null): void {
    if (!answer) return;
    const listed = Object.values(this.lists).flat();
    const old = listed.find(({ staff_id }) => staff_id === answer.old_staff_id) ?? this.poach_staff_info;
    const newcomer = answer.new_staff?.staff_id ? StaffModel.loadData(answer.new_staff) : null;
    if (old) showDuel(answer, old, newcomer);
    const detail = lumo.RoleData.RoleDetail;
    if (detail) {
      detail.poach_time = lumo.Utils.getServerTime() + (Config.StaffPoach[old?.level ?? 0]?.NeedTime ?? 0);
      detail.poach_count++;
    }
    if (newcomer) {
      lumo.StaffData.addStaffToList(newcomer);
      lumo.StaffData.addCollectData(newcomer.head);
      // He may stand on more than one page.
      for (const type of Object.keys(this.lists)) this.RemoveStaffInWnd(Number(type), old?.staff_id ?? 0);
    }
    notify(lumo.HeadhuntingCenterCommand.REFRESH_POACH_TIMES);
  }
}

function whyNotSurveyed({ rid, company_level }: { rid: number; company_level: number }): string | null {
  const level = StaffUtil.setting('Poach_Protect_Level');
  if (lumo.RoleData.CompanyLevel < level) return rich(TEXT.tooYoung, level);
  if (company_level < level) return rich(TEXT.targetTooYoung, level);
  return rid === lumo.RoleData.RoleID ? rich(TEXT.ownCompany) : null;
}

function showDuel(answer: GResStaffPoach, old: StaffModel, newcomer: StaffModel | null): void {
  const { RoleData } = lumo;
  lumo.EffectManager.startupEffect(IEffectType.HeadhuntingPoach, {
    is_success: newcomer !== null,
    staff_id: (newcomer ?? old).staff_id,
    staff_head: old.head,
    staff_level: old.level,
    staff_name: StaffUtil.nameOf(old),
    new_role_head: RoleData.Head,
    new_role_name: RoleData.Nick,
    new_role_head_url: RoleData.Head_img.length,
    new_role_rid: Number(RoleData.RoleID),
    cur_role_head: answer.old_role_head,
    cur_role_name: answer.old_role_name ?? '',
    cur_role_head_url: answer.head_url,
    cur_role_rid: answer.rid,
  });
}
