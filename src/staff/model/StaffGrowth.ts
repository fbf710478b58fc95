/*
 * Sends the requests that train staff, add stars and alter skills, and writes the answers onto the
 * roster. Each answer that alters a member goes through `change`, which looks him up by id,
 * applies the alteration, updates the staff data and then notifies the views. The `reads` given
 * with a request reload the roster, and after a course the role and the departments too. The one
 * state kept here is `raisedOdds`, filled by `raiseOdds`, emptied for a member by `learnSkill` and
 * cleared at logout.
 */
import { atLogout } from '../../core/atLogout.ts';
import { DepartmentType } from '../../core/shared/departments.ts';
import { Config, type Row } from '../../core/tables/Config.ts';
import { notify } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { request } from '../../net/request.ts';
import { StaffModel } from './StaffModel.ts';

export type Course = Row<'StaffTrain'>;

const loadRoster = (): void => lumo.StaffModule.loadRoster();

/** Courses, single stars and skills. The roster takes each answer, whether or not the view that asked is still open. */
export class StaffGrowth {
  // ── Courses ────────────────────────────────────────────────────────────────────────────────────────────────────

  static coursesOf(type: number): Course[] {
    return Object.values(Config.StaffTrain).filter(({ TypeId }) => TypeId === type);
  }

  /** Of all kinds together, today. */
  static get coursesLeft(): number {
    return lumo.DepartmentData.GetOperationNum(DepartmentType.Administration);
  }

  /**
   * Never below 0: with `FreeTimes` 1 and a count of 3 already used, the result is 0 and not -2.
   */
  static freeLeft({ TypeId, Way, FreeTimes }: Course): number {
    return Math.max(0, FreeTimes - lumo.RoleData.getTrainFree(TypeId, Way));
  }

  static train(course: Course, staffIds: readonly number[]) {
    const { TypeId: type, Way: way } = course;
    return request(
      lumo.ConfigProto.PRO_REQ_STAFF_TRAIN_LIST,
      { type, way, staff_ids: staffIds },
      {
        pays: true,
        answered: ({ staffs, leader_exp, charm_exp }) => {
          const { RoleData, DepartmentData } = lumo;
          // An answer may leave either amount out, and then the present one stays. A 0 is an
          // amount and is taken over.
          RoleData.LeaderExp = leader_exp ?? RoleData.LeaderExp;
          RoleData.CharmExp = charm_exp ?? RoleData.CharmExp;
          // The free count is asked before it is raised. With `FreeTimes` 2 and 1 used, one is
          // left, so this course counts as free; with 2 used, nothing is added.
          if (this.freeLeft(course)) RoleData.addTrainFree(type, way);
          // One course is taken off per request, however many staff attended.
          DepartmentData.SetOperationNum(DepartmentType.Administration, this.coursesLeft - 1);
          for (const entry of staffs) {
            // Writes onto the existing record, so whoever holds it sees the new values. `loadData`
            // fills every field, so one that the entry leaves out becomes 0, false or an empty
            // list.
            change(entry.staff_id, (record) => Object.assign(record, StaffModel.loadData(entry)));
          }
        },
        // A course touches three stores: the members, the experience and free count of the role,
        // and the departments' count of operations.
        reads() {
          loadRoster();
          lumo.RoleData.reload();
          lumo.GameData.reload(lumo.ConfigProto.PRO_REQ_DEPARTMENTLIST);
        },
      },
    );
  }

  // ── Stars ──────────────────────────────────────────────────────────────────────────────────────────────────────

  static tryStar(staffId: number, moneyType: number) {
    return request(
      lumo.ConfigProto.PRO_REQ_STAFF_UP_STAR,
      { staff_id: staffId, money_type: moneyType },
      {
        pays: true,
        hold: ['labels'],
        answered({ success }) {
          // The answer is read only for success, so the new star is counted up here. The task
          // check that follows runs whether or not a star was gained.
          if (success === 1) change(staffId, (record) => record.stars++);
          lumo.MainTaskModule.CurrCheckKeyType('staffStar');
        },
        reads: loadRoster,
      },
    );
  }

  // ── Skills ─────────────────────────────────────────────────────────────────────────────────────────────────────

  /** Whose next study has had its chance raised. The server keeps count, and charges nobody twice. */
  static readonly raisedOdds = new Set<number>();

  /**
   * The set is emptied and not replaced, so a reference to it stays good after logout.
   */
  static {
    atLogout(() => this.raisedOdds.clear());
  }

  static raiseOdds(staffId: number, skillId: number) {
    return request(
      lumo.ConfigProto.PRO_REQ_STAFF_SKILL_ADDRATE,
      { staff_id: staffId, skill_id: skillId },
      () => void this.raisedOdds.add(staffId),
    );
  }

  static learnSkill(staffId: number, skillId: number) {
    return request(
      lumo.ConfigProto.PRO_REQ_STAFF_SKILL_LEARN,
      { staff_id: staffId, skill_id: skillId },
      {
        pays: true,
        answered: ({ stat }) => {
          // Comes before the look at `stat`, so a study that fails uses up the raised chance as
          // well.
          this.raisedOdds.delete(staffId);
          if (stat !== 1) return;
          change(staffId, ({ skill }) => skill.push({ skill_id: skillId, level: 1 }));
          refreshLearningEvent();
        },
        reads: loadRoster,
      },
    );
  }

  static raiseSkills(staffId: number, skillIds: readonly number[], moneyType: number) {
    return request(
      lumo.ConfigProto.PRO_REQ_STAFF_SKILL_UP,
      { staff_id: staffId, money_type: moneyType, skill_ids: skillIds },
      {
        pays: true,
        answered: ({ skills }) =>
          change(staffId, (record) => {
            // Levels are taken from the answer and not counted up. A skill the answer does not
            // list keeps its level: with 7 at level 2 and 8 at level 1, an answer of 7 at level 3
            // changes only the first.
            for (const own of record.skill) {
              own.level = skills.find(({ skill_id }) => skill_id === own.skill_id)?.level ?? own.level;
            }
          }),
        reads: loadRoster,
      },
    );
  }

  static swapSkill(staffId: number, skillId: number, moneyType: number) {
    return request(
      lumo.ConfigProto.PRO_REQ_STAFF_SKILL_TRANS,
      { staff_id: staffId, skill_id: skillId, money_type: moneyType },
      { pays: true, answered: (answer) => replaceSkill(staffId, skillId, answer.skill_id), reads: loadRoster },
    );
  }

  static aimSkill(staffId: number, skillId: number, targetId: number) {
    // The skill written down is the one in the answer, not `targetId`.
    return request(
      lumo.ConfigProto.GReqStaffSkillSpecify,
      { staff_id: staffId, skill_id: skillId, target_id: targetId },
      { pays: true, answered: (answer) => replaceSkill(staffId, skillId, answer.skill_id), reads: loadRoster },
    );
  }
}

/** He may have left while the answer was on its way. */
function change(staffId: number, apply: (record: StaffModel) => unknown): void {
  // Looked up when the answer arrives, because the roster may have put another object in the old
  // one's place since the request went out.
  const record = lumo.StaffData.m_pStaffList[staffId];
  if (!record) return;
  apply(record);
  lumo.StaffData.UpdateStaffInfo(record);
  notify(lumo.StaffCommand.RefreshStaffInfo, staffId);
}

function replaceSkill(staffId: number, oldId: number, newId: number | null): void {
  // Null or 0 means there is no new skill, and the old one stays with its level.
  if (!newId) return;
  change(staffId, (record) => {
    // The new skill takes the old one's place in the list and starts at level 1, whatever level
    // the old one had. The other entries are kept.
    record.skill = record.skill.map((one) => (one.skill_id === oldId ? { skill_id: newId, level: 1 } : one));
  });
}

/** An event may be counting the skills that are learned. */
function refreshLearningEvent(): void {
  const { LearnSkill } = lumo.ActivityTyps;
  if (!lumo.ActivityComData.checkActivityIsOpen(LearnSkill)) return;
  lumo.ActivityData.getActivityDetailedInfo([LearnSkill]);
}
